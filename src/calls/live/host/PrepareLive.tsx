/*
 * Draws the form that comes before a live: a badge, a heading, a line of text, the title field and
 * the start button. It keeps no state of its own. Typing goes to live.setTitle, the button to
 * live.start and the closing of the screen to live.close, which asks nothing as long as there is
 * no ticket.
 */
import { liveStrings } from '@/calls/live/liveStrings';
import { LiveBadge } from '@/calls/live/stage/LiveBadge';
import { usePack } from '@/i18n/usePack';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { StyleSheet, Text, TextInput, View } from '@/ui/primitives';
import { DarkScreen } from '@/ui/screen/DarkScreen';
import { Form } from '@/ui/screen/Form';
import { FormScrollView } from '@/ui/screen/FormScrollView';
import { AntonText } from '@/ui/text/AntonText';
import { P } from '@/ui/theme/P';

import type { useGoLive } from './useGoLive';

/**
 * Limits what the field takes in. useGoLive does not check the length again; it trims the title
 * and sends none if nothing is left, so three spaces start a live without a title.
 */
const MAX_TITLE_LENGTH = 120;

/**
 * Takes the hook's result instead of calling useGoLive here, because a second call would have a
 * phase, a ticket and an unmount handler of its own.
 */
export function PrepareLive({ live }: { live: ReturnType<typeof useGoLive> }) {
  const strings = usePack(liveStrings);
  return (
    <DarkScreen onClose={live.close}>
      <Form sending={live.starting} title={strings.liveGoTitle}>
        <FormScrollView contentContainerStyle={styles.content}>
          <View style={styles.badge}>
            <LiveBadge />
          </View>
          <AntonText role="heading" size={38} style={styles.title}>
            {strings.liveGoTitle}
          </AntonText>
          <Text style={styles.text}>{strings.liveGoSub}</Text>
          <TextInput
            value={live.title}
            onChangeText={live.setTitle}
            maxLength={MAX_TITLE_LENGTH}
            returnKeyType="done"
            accessibilityLabel={strings.liveTitlePlaceholder}
            placeholder={strings.liveTitlePlaceholder}
            placeholderTextColor="rgba(255,255,255,0.7)"
            style={styles.field}
          />
          <BrandButton
            icon="radio"
            title={strings.liveStart}
            loading={live.starting.busy}
            onPress={live.start}
          />
        </FormScrollView>
      </Form>
    </DarkScreen>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: 'center', gap: 14, padding: 24, paddingBottom: 84 },
  badge: { flexDirection: 'row' },
  title: { textTransform: 'uppercase', color: P.white },
  text: { fontSize: 15, lineHeight: 22, color: P.white },
  field: {
    minHeight: 52,
    paddingHorizontal: 16,
    borderRadius: 14,
    fontSize: 16,
    color: P.white,
    backgroundColor: 'rgba(255,255,255,0.14)',
  },
});
