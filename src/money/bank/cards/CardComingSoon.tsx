/*
 * Shows a faded card face with dots for its number, a dark veil with a badge over it, and a panel
 * that explains in words. Screen readers meet the drawing as one image named by title and badge,
 * because both layers inside are hidden from them.
 */
import { Panel } from '@/money/bank/kit/Panel';
import { s } from '@/money/bank/kit/s';
import { useT } from '@/money/bank/kit/useT';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

import { CardFrame } from './faces/CardFrame';
import { FACE } from './faces/FACE';

/** The bank gives out no cards yet. */
export function CardComingSoon({ holder }: { holder: string }) {
  const t = useT();
  // Serves twice: as translated in the image's label, and in capitals on the veil.
  const badge = t('bqCardSoonBadge');
  return (
    <View style={styles.page}>
      <View accessible role="img" aria-label={`${t('bqCardSoonTitle')}: ${badge}`}>
        <View aria-hidden style={styles.faded}>
          <CardFrame
            grade=""
            number="••••  ••••  ••••  ••••"
            holder={holder}
            end={{ label: '', value: '••/••' }}
          />
        </View>
        <View aria-hidden style={styles.veil}>
          <Text style={styles.badge}>{badge.toUpperCase()}</Text>
        </View>
      </View>
      <Panel>
        <Text role="heading" style={s.h2}>
          {t('bqCardSoonTitle')}
        </Text>
        <Text style={s.p}>{t('bqCardSoonText')}</Text>
      </Panel>
    </View>
  );
}

/**
 * The veil is stretched over a wrapper that gets its height from the face alone. The opacity sits
 * on the face's own view, so the badge keeps its full strength.
 */
const styles = StyleSheet.create({
  page: { gap: 16 },
  faded: { opacity: 0.35 },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: 'rgba(0,0,0,0.55)',
  },
  badge: { fontFamily: fonts.Anton, fontSize: 26, lineHeight: 36, letterSpacing: 3, color: FACE.gold },
});
