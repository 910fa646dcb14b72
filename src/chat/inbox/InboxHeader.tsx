/*
 * Heads the inbox with a small line, the title, a menu button and a bell that leads to the
 * notifications. Sellers see in the small line that they are in seller mode, and everyone else
 * sees a fixed text that is not translated.
 */
import { useIsSeller } from '@/core/store/useIsSeller';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { IconButton } from '@/ui/buttons/IconButton';
import { StyleSheet, View } from '@/ui/primitives';
import { GradientText } from '@/ui/text/GradientText';
import { Typography } from '@/ui/text/Typography';
import { fonts } from '@/ui/theme/fonts';

import { inboxStrings } from './inboxStrings';
import { ChatListMenuButton } from './sheets/ChatListMenuButton';

export function InboxHeader() {
  const common = useStrings();
  const texts = usePack(inboxStrings);
  const isSeller = useIsSeller();

  return (
    <View style={styles.header}>
      <View style={styles.titles}>
        <Typography variant="eyebrow">{isSeller ? texts.sellerMode : 'Zwip · chat'}</Typography>
        <GradientText role="heading" style={styles.title}>
          {texts.myChat}
        </GradientText>
      </View>
      <ChatListMenuButton style={styles.button} />
      <IconButton
        icon="bell"
        variant="soft"
        label={common.notifications}
        onPress={() => navigate(screens.notificationScreens)}
        style={styles.button}
      />
    </View>
  );
}

/**
 * `titles` takes all the width that the buttons leave and so pushes them to the end. Its children
 * align at the start, so the title is only as wide as its text.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
  titles: { flex: 1, alignItems: 'flex-start' },
  title: { fontFamily: fonts.Anton, fontSize: 30, lineHeight: 40, textTransform: 'uppercase' },
  button: { borderRadius: 14 },
});
