/*
 * Shows the first page of the wizard: a card with the price and the drafts that are left, then one
 * row for each way to begin, and a link for creating a store by hand. The rows come from
 * WIZARD_MODES, whose entries name their texts by key in the string pack, and a press hands the
 * mode's key to the parent, which then opens the interview.
 */
import { ui } from '@/ai/kit/ui';
import type { AiShopMode } from '@/ai/shop/client/AiStoreDraft';
import type { AiStoreStatus } from '@/ai/shop/client/AiStoreStatus';
import { createStoreByHand } from '@/ai/shop/openZibboAi';
import { priceBadgeOf } from '@/ai/shop/ZibboAiEntry';
import { zibboAiEntryStrings } from '@/ai/shop/zibboAiEntryStrings';
import { zibboAiStrings } from '@/ai/shop/zibboAiStrings';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { TextButton } from '@/ui/buttons/TextButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { WIZARD_MODES } from './questions';

interface Props {
  status: AiStoreStatus;
  /**
   * Called with the key of the pressed row. The list keeps no choice itself, so the parent has to
   * switch the page.
   */
  onChoose: (mode: AiShopMode) => void;
}

export function ModeList({ status, onChoose }: Props) {
  const strings = usePack(zibboAiStrings);
  const entryStrings = usePack(zibboAiEntryStrings);
  // Without a badge from priceBadgeOf the counter falls back to the text for a free generation.
  // The drafts line is left out only when draftsLeft is undefined, so a count of 0 is still shown,
  // which a plain truth test would hide.
  return (
    <>
      <View style={ui.card}>
        <Text style={ui.eyebrow}>{entryStrings.eyebrow}</Text>
        <Text style={ui.intro}>{strings.intro}</Text>
        <View style={ui.row}>
          <View style={ui.counter}>
            <Icon name="zap" size={13} />
            <Text style={ui.counterText}>{priceBadgeOf(status, entryStrings) ?? strings.payGenFree}</Text>
          </View>
          {status.draftsLeft !== undefined && (
            <Text style={[ui.small, styles.left]}>{fill(strings.draftsLeft, { n: status.draftsLeft })}</Text>
          )}
        </View>
      </View>
      <Text role="heading" style={ui.h2}>
        {strings.startHow}
      </Text>
      {WIZARD_MODES.map(({ key, icon, title, sub }) => (
        <Touchable key={key} onPress={() => onChoose(key)} style={[ui.card, styles.mode]}>
          <View style={styles.tile}>
            <Icon name={icon} size={20} color={P.onYellow} />
          </View>
          <View style={styles.texts}>
            <Text style={styles.title}>{strings[title]}</Text>
            <Text style={ui.small}>{strings[sub]}</Text>
          </View>
          <Icon name="chevron-right" size={20} color={P.mute} />
        </Touchable>
      ))}
      <TextButton underlined title={strings.manualCreate} onPress={createStoreByHand} />
    </>
  );
}

const styles = StyleSheet.create({
  left: { alignSelf: 'center' },
  mode: { flexDirection: 'row', alignItems: 'center' },
  tile: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: P.yellow,
  },
  texts: { flex: 1 },
  title: { fontFamily: fonts.PoppinsSemiBold, fontSize: 15, lineHeight: 21, color: P.ink },
});
