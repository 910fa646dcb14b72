/*
 * Draws the last screen of a live for its viewer: a badge, the reason as a heading, the title
 * where there is one, and a button. The reason picks a text key from a table, and the text itself
 * comes from the live string pack. The screen's own close and the button both call onClose.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import type { CloseReason } from '@/platform/mediaRoom/MediaRoom';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { DarkScreen } from '@/ui/screen/DarkScreen';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { liveStrings } from './liveStrings';
import { LiveBadge } from './stage/LiveBadge';

interface Props {
  reason: CloseReason;
  title?: string;
  onClose: () => void;
}

/**
 * The values stay literal types through as const, so they can index the string pack and a misspelt
 * key fails the type check. For example, 'lost' shows strings.liveConnectionError.
 */
const TEXTS = { removed: 'liveKickedTitle', ended: 'liveEnded', lost: 'liveConnectionError' } as const;

/** Tells a viewer why there is nothing more to see. */
export function LiveOver({ reason, title, onClose }: Props) {
  const strings = usePack(liveStrings);
  const { ok } = useStrings();
  return (
    <DarkScreen onClose={onClose}>
      <View style={styles.place}>
        <View role="status" style={styles.card}>
          <LiveBadge label={reason === 'ended' ? strings.liveSummaryBadge : undefined} />
          <Text role="heading" style={styles.reason}>
            {strings[TEXTS[reason]]}
          </Text>
          {title ? <Text style={styles.title}>{title}</Text> : null}
          <BrandButton title={ok} onPress={onClose} style={styles.button} />
        </View>
      </View>
    </DarkScreen>
  );
}

/**
 * The 84 below replaces the general 24, so the centred card sits 30 higher than the middle, half
 * of the difference of 60.
 */
const styles = StyleSheet.create({
  place: { flex: 1, justifyContent: 'center', padding: 24, paddingBottom: 84 },
  card: {
    alignItems: 'center',
    gap: 14,
    padding: 24,
    borderRadius: 20,
    backgroundColor: 'rgba(255,255,255,0.12)',
  },
  reason: { fontFamily: fonts.PoppinsSemiBold, fontSize: 18, textAlign: 'center', color: P.white },
  title: { fontSize: 14, textAlign: 'center', color: P.white },
  button: { alignSelf: 'stretch' },
});
