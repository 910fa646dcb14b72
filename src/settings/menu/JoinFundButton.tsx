/*
 * Shows a pill-shaped button that leads to the fund screen, provided that the fundJoin feature is
 * on.
 */
import { useFeature, useRemoteText } from '@/config/appConfigStore';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { ButtonWrapper } from '@/ui/older/ButtonWrapper';
import { StyleSheet } from '@/ui/primitives';
import { AntonText } from '@/ui/text/AntonText';
import { P } from '@/ui/theme/P';
import { generateShadow } from '@/ui/theme/shadows';

const FUND_BLUE = '#1A73E8';

/** The way to the token pack that is bought by bank transfer. */
export function JoinFundButton() {
  // The label is read before the early return so that the hooks run in the same order whether or
  // not the feature is on. Below the return, it would be skipped while the feature is off, and
  // React would fail when that changed.
  const label = useRemoteText('fundButtonLabel', 'BUY vCVQ PACK');
  if (!useFeature('fundJoin')) return null;

  return (
    <ButtonWrapper onPress={() => navigate(screens.corvantaFund)} style={styles.pill}>
      <AntonText size={16} style={styles.label}>
        {label}
      </AntonText>
    </ButtonWrapper>
  );
}

/**
 * The shadow is spread first, so the properties after it win if both set the same one.
 */
const styles = StyleSheet.create({
  pill: {
    ...generateShadow(FUND_BLUE, 0, 4, 0.3, 8, 4),
    marginVertical: 8,
    borderRadius: 999,
    backgroundColor: FUND_BLUE,
  },
  label: { textAlign: 'center', color: P.white },
});
