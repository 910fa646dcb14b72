/*
 * Holds the two strips that can stand above a group's messages: the pinned messages and a hint
 * about choosing a city. Both only draw what they are given. The screen decides when the city hint
 * is shown, while the pinned bar hides itself when it has nothing to list.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import type { HiddenGroupMessage } from '@/news/groups/store/HiddenGroup';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { ScrollView, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { groupChatText } from './groupChatStrings';
import { useExcerpt } from './useExcerpt';

export function PinnedBar({ pinned }: { pinned: HiddenGroupMessage[] }) {
  const strings = usePack(groupChatText);
  const excerptOf = useExcerpt();
  // Stands after the hooks, because React needs them to run in the same order on each render, also
  // when the list goes from empty to filled.
  if (pinned.length === 0) return null;
  return (
    <View style={styles.pinned}>
      <Typography variant="strong" color="info">
        {strings.pinned}
      </Typography>
      <ScrollView style={styles.entries}>
        {pinned.map((message) => (
          <Typography key={message.id} numberOfLines={1}>
            📌 {excerptOf(message)}
          </Typography>
        ))}
      </ScrollView>
    </View>
  );
}

/** Asks once for a city. */
export function CityBanner({ onOpen, onClose }: { onOpen: () => void; onClose: () => void }) {
  const strings = usePack(groupChatText);
  const shared = useStrings();
  // The text and the cross are separate targets side by side, so closing the hint does not also
  // open what it leads to.
  return (
    <View style={styles.banner}>
      <Touchable onPress={onOpen} style={styles.fill}>
        <Typography variant="strong">{strings.cityBannerTitle}</Typography>
        <Typography variant="caption">{strings.cityBannerBody}</Typography>
      </Touchable>
      <IconButton icon="x" label={shared.close} size={18} onPress={onClose} />
    </View>
  );
}

/**
 * The pinned entries scroll within 96 points, so a long list cannot push the chat off the screen.
 * The text beside the banner's cross takes the remaining width.
 */
const styles = StyleSheet.create({
  pinned: {
    gap: 2,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: P.line,
  },
  // Anybody can pin, and the messages need their place.
  entries: { flexGrow: 0, maxHeight: 96 },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    margin: 12,
    paddingStart: 14,
    paddingVertical: 8,
    borderRadius: 14,
    backgroundColor: P.yellowSoft,
  },
  fill: { flex: 1 },
});
