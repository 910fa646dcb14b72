/*
 * Shows the way into the store builder as a plain button or as a card with a price. The status of
 * the builder decides first whether there is anything to show, and then what the card's badge
 * says. Both forms open the same screen and use the same wording.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { ui } from '@/ai/kit/ui';
import { isCryptoRewardsEnabled } from '@/config/buildSwitches';
import type { StringsOf } from '@/i18n/definePack';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { GradientText } from '@/ui/text/GradientText';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import type { AiStoreStatus } from './client/AiStoreStatus';
import { useZibboAiStatus } from './client/zibboAiStatus';
import { openZibboAi } from './openZibboAi';
import { zibboAiEntryStrings } from './zibboAiEntryStrings';

/** What the next generation costs, or nothing for a member who never pays. */
export function priceBadgeOf(
  { unlimited, freeAvailable, priceEur, pdfPriceEur }: AiStoreStatus,
  strings: StringsOf<typeof zibboAiEntryStrings>,
): string | undefined {
  // The order matters: a member without limits gets no badge, even if a free generation is
  // available too.
  if (unlimited) return undefined;
  if (freeAvailable) return strings.freeBadge;
  // Two decimals in both prices, so 4.9 reads as 4.90.
  return fill(strings.priceBadge, { price: priceEur.toFixed(2), pdf: pdfPriceEur.toFixed(2) });
}

interface Props {
  /**
   * Only the card shows the price badge.
   */
  variant?: 'button' | 'card';
  style?: StyleProp<ViewStyle>;
}

/** Invites a seller into the store builder. Nothing while the builder cannot be used. */
export function ZibboAiEntry({ variant = 'button', style }: Props) {
  const strings = usePack(zibboAiEntryStrings);
  const status = useZibboAiStatus();
  // Also covers the time when there is no status yet, so the entry appears once it is known and
  // does not flash up before.
  if (!status?.enabled || !status.hasModel) return null;
  // Whoever would have to pay sees the entry only with the build switch on. Unlimited members and
  // those with a free generation see it either way, so a price never shows while the switch is
  // off.
  if (!status.unlimited && !status.freeAvailable && !isCryptoRewardsEnabled()) return null;

  // The sparkles are for the eye alone: the accessibility label uses the plain text.
  const call = `✨ ${strings.aiCreate}`;
  if (variant === 'button') {
    return (
      <Touchable
        accessibilityLabel={strings.aiCreate}
        onPress={openZibboAi}
        style={[styles.yellow, styles.row, style]}
      >
        <View style={styles.texts}>
          <Text style={styles.call}>{call}</Text>
          <Text numberOfLines={3} style={styles.sub}>
            {strings.aiCreateSub}
          </Text>
        </View>
        <Icon name="arrow-right" size={20} color={P.onYellow} />
      </Touchable>
    );
  }
  // Undefined for a member without limits, and then the line is left out of the card.
  const badge = priceBadgeOf(status, strings);
  return (
    <Touchable
      accessibilityLabel={strings.aiCreate}
      pressedOpacity={0.88}
      onPress={openZibboAi}
      style={[ui.card, style]}
    >
      <Text style={ui.eyebrow}>{strings.eyebrow}</Text>
      <GradientText style={styles.title}>{strings.entryTitle}</GradientText>
      <Text style={ui.intro}>{strings.aiCreateSub}</Text>
      {badge && <Text style={ui.eyebrow}>{badge}</Text>}
      <View style={[styles.yellow, styles.pill]}>
        <Text style={styles.call}>{call}</Text>
        <Icon name="arrow-right" size={18} color={P.onYellow} />
      </View>
    </Touchable>
  );
}

/**
 * The yellow style is shared by the whole button and by the pill inside the card. The row and pill
 * styles come after it and add the padding and corners that differ.
 */
const styles = StyleSheet.create({
  yellow: { flexDirection: 'row', alignItems: 'center', gap: 10, backgroundColor: P.yellow },
  row: { paddingHorizontal: 16, paddingVertical: 12, borderRadius: 16 },
  pill: { alignSelf: 'flex-start', paddingHorizontal: 18, paddingVertical: 10, borderRadius: 999 },
  texts: { flex: 1 },
  title: { fontFamily: fonts.Anton, fontSize: 26, lineHeight: 36, textTransform: 'uppercase' },
  call: {
    flexShrink: 1,
    fontFamily: fonts.PoppinsSemiBold,
    fontSize: 15,
    lineHeight: 21,
    color: P.onYellow,
  },
  sub: { fontSize: 12, lineHeight: 17, color: P.onYellow },
});
