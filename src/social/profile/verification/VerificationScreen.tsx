/*
 * Puts the verification page together: an introduction, the current status and the card for
 * buying. One call of useVerification feeds both parts, so the status, price and balance they show
 * come from the same state, and one reload renews them all. A failed load replaces both parts with
 * an error and a retry.
 */
import { usePack } from '@/i18n/usePack';
import { Card } from '@/ui/Card';
import { VerifiedTick } from '@/ui/marks/VerifiedTick';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { ErrorState } from '@/ui/states/ErrorState';
import { LoadingState } from '@/ui/states/LoadingState';
import { Typography } from '@/ui/text/Typography';

import { TickPurchaseCard } from './TickPurchaseCard';
import { TickStatus } from './TickStatus';
import { useVerification } from './useVerification';
import { verificationStrings } from './verificationStrings';

export function VerificationScreen() {
  const strings = usePack(verificationStrings);
  const verification = useVerification();
  // The loading and failed flags follow the offer, not the balance. A balance that cannot be read
  // leaves the page standing, with a dash in its place.
  const { status, isLoading, hasFailed, reload } = verification;

  // While the status loads it is undefined, so the purchase card already shows, its main button
  // disabled by the zero price. It goes away if the source turns out to be admin.
  return (
    <BrandScreen title={strings.verifyTitle} contentStyle={styles.content}>
      <View style={styles.hero}>
        <VerifiedTick size={56} />
        <Typography role="heading" variant="title" center>
          {strings.verifyHero}
        </Typography>
        <Typography color="mute" center>
          {strings.verifyHeroText}
        </Typography>
      </View>
      {hasFailed ? (
        <ErrorState onRetry={reload} />
      ) : (
        <>
          <Card style={styles.status}>
            <Typography variant="eyebrow">{strings.verifyStatus}</Typography>
            {isLoading ? <LoadingState style={styles.loading} /> : <TickStatus status={status} />}
          </Card>
          {status?.source !== 'admin' && <TickPurchaseCard verification={verification} />}
        </>
      )}
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16 },
  hero: { gap: 8, paddingHorizontal: 16, alignItems: 'center' },
  status: { gap: 6 },
  loading: { padding: 0 },
});
