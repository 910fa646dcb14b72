/*
 * Shows a paper clip button that opens a sheet with a grid of things to attach. A tap on a choice
 * closes the sheet and reports that choice through onPick. Nothing is attached here and no
 * permission is checked: Composer does both with the action it gets back.
 */
import { BRAND } from '@/chat/core/BRAND';
import { chatTheme } from '@/chat/core/chatTheme';
import type { AttachAction } from '@/chat/room/attachments/attachActions';
import { roomStrings } from '@/chat/room/roomStrings';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { Sheet } from '@/ui/overlays/Sheet';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { labelFit } from '@/ui/text/labelFit';
import { P } from '@/ui/theme/P';

/** The paper clip and its sheet. */
export function AttachButton({ onPick }: { onPick: (action: AttachAction) => void }) {
  const common = useStrings();
  const strings = usePack(roomStrings);
  const sheet = useSheet();
  // A row holds the action, its icon and its label, in the order of the grid. The action is also
  // the React key, so it may stand here once, and Composer uses it to look up the function in
  // attachActions.
  const choices: [AttachAction, IconName, string][] = [
    ['gallery', 'image', strings.attachGallery],
    ['camera', 'camera', strings.attachCamera],
    ['document', 'file-text', common.chatDocument],
    ['sticker', 'smile', strings.attachSticker],
    ['location', 'map-pin', common.plcChatLocation],
    ['store', 'shopping-bag', common.plcChatStore],
    ['poll', 'bar-chart-2', strings.poll],
    ['viewOnce', 'eye', strings.attachViewOnce],
  ];

  return (
    <>
      <IconButton
        icon="paperclip"
        label={strings.attach}
        size={20}
        color={chatTheme.mute}
        onPress={sheet.open}
      />
      <Sheet {...sheet.props} title={strings.attach} contentStyle={styles.grid}>
        {choices.map(([action, icon, label]) => (
          <Touchable
            key={action}
            aria-label={label}
            onPress={() => sheet.closeThen(() => onPick(action))}
            style={styles.choice}
          >
            <View style={styles.disc}>
              <Icon name={icon} size={24} color={BRAND.red} />
            </View>
            <Text {...labelFit(label)} style={styles.label}>
              {label}
            </Text>
          </Touchable>
        ))}
      </Sheet>
    </>
  );
}

/**
 * Three choices of 33.3% make 99.9% of the width, so the eight stand in rows of 3, 3 and 2. At
 * 33.4% the third would no longer fit (100.2%), nor would it with a gap in the grid, so the
 * spacing is padding inside each choice.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  choice: { width: '33.3%', alignItems: 'center', gap: 6, paddingVertical: 10, paddingHorizontal: 4 },
  disc: {
    width: 58,
    height: 58,
    borderRadius: 29,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: P.surfaceAlt,
  },
  label: { fontSize: 13, textAlign: 'center' },
});
