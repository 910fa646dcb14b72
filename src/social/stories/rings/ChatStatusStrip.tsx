/*
 * Puts a small heading over the row of story rings and a thin line under it. StoryList gets no
 * props, as it reads its stores and refreshes them itself.
 */
import { usePack } from '@/i18n/usePack';
import { storyStrings } from '@/social/stories/storyStrings';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { StoryList } from './StoryList';

export function ChatStatusStrip() {
  const strings = usePack(storyStrings);
  return (
    <View style={styles.strip}>
      <Typography variant="eyebrow" color="mute" style={styles.label}>
        {strings.chatStatus}
      </Typography>
      <StoryList />
    </View>
  );
}

/**
 * The side margin is on the label alone, so the rings can scroll across the full width.
 */
const styles = StyleSheet.create({
  strip: { borderBottomWidth: 1, borderBottomColor: P.line },
  label: { marginTop: 8, marginHorizontal: 16 },
});
