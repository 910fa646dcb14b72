/*
 * Shows one announcement in a dialog and turns the web addresses in its message into links. The
 * parent owns the state: the dialog is visible while `announcement` is set, and `onClose` asks the
 * parent to clear it.
 */
import { openInternalUrl } from '@/ads/openInternalUrl';
import { WEB_ADDRESS } from '@/core/links/getURLFromString';
import { openWebUrl } from '@/core/openWebUrl';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLastPresent } from '@/lib/useLastPresent';
import { inboxStrings } from '@/notifications/inbox/inboxStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { Dialog } from '@/ui/overlays/Dialog';
import { ScrollView, StyleSheet, Text, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import type { InboxAnnouncement } from './announcementsApi';

// Its one group puts every address at an odd place of the split.
const ADDRESS = new RegExp(`(${WEB_ADDRESS.source})`);

interface Props {
  announcement: InboxAnnouncement | undefined;
  onClose: () => void;
}

export function AnnouncementDetail({ announcement, onClose }: Props) {
  const strings = useStrings();
  const { announcements } = usePack(inboxStrings);
  // Visibility follows the prop, but the text is drawn from this value, so that it does not vanish
  // from a dialog that is still closing.
  const shown = useLastPresent(announcement);

  // Closes the dialog first, so that it does not lie over the page that opens. An address that the
  // app does not open itself goes on to `openWebUrl`.
  function follow(url: string) {
    onClose();
    if (!openInternalUrl(url)) void openWebUrl(url);
  }

  // "See X now", with X an address, splits into "See ", X and " now": places 0 and 2 are plain
  // text, place 1 is a link. A message that starts with an address yields an empty piece at place
  // 0, so the rule still holds. Another capturing group in the pattern would add pieces and break
  // it.
  return (
    <Dialog visible={announcement !== undefined} label={announcements} onClose={onClose}>
      <View style={styles.header}>
        <Typography variant="eyebrow" color="redText">
          {announcements}
        </Typography>
        <IconButton icon="x" label={strings.close} onPress={onClose} />
      </View>
      <Typography role="heading" variant="heading">
        {shown?.title}
      </Typography>
      <ScrollView style={styles.message}>
        <Typography>
          {shown?.message.split(ADDRESS).map((piece, place) =>
            place % 2 === 0 ? (
              piece
            ) : (
              <Text key={place} role="link" onPress={() => follow(piece)} style={styles.link}>
                {piece}
              </Text>
            ),
          )}
        </Typography>
      </ScrollView>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginVertical: -10,
    marginEnd: -10,
  },
  message: { maxHeight: 360 },
  link: { color: P.info, textDecorationLine: 'underline' },
});
