/*
 * Shows the state of the token sale and of two migrations as a column of cards. The screen loads a
 * snapshot of four records, each of which may be missing, and hands it to `SaleStatus` for the
 * countdown and to `Cards` for the figures. The last snapshot is kept in a ref and passed into the
 * next load, so a failed reload leaves the figures standing. The same load is started again by a
 * pull, by the end of the countdown and through `useFailure`.
 */
import { type ReactNode, useRef } from 'react';

import { formatTokenAmount } from '@/core/format/money/tokenAmounts';
import { openWebUrl } from '@/core/openWebUrl';
import { env } from '@/env';
import { usePack } from '@/i18n/usePack';
import { toDecimalText } from '@/lib/amount';
import { useFailure } from '@/lib/useFailure';
import { useLoad } from '@/lib/useLoad';
import { FigureLine } from '@/rewards/FigureLine';
import { PaintedScreen } from '@/rewards/PaintedScreen';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Card } from '@/ui/Card';
import { AppLogo } from '@/ui/marks/AppLogo';
import { StyleSheet, View } from '@/ui/primitives';
import { LoadingState } from '@/ui/states/LoadingState';
import { ProgressBar } from '@/ui/states/ProgressBar';
import { AntonText } from '@/ui/text/AntonText';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { type FairlaunchSnapshot, getFairlaunchDashboard } from './fairLaunchApi';
import { fairLaunchStrings } from './fairLaunchStrings';
import { SaleStatus } from './SaleStatus';

/**
 * Stands for a figure that is undefined. A figure of 0 is known, and is formatted like any other.
 */
const MISSING = '—';

const count = (value: number | undefined) => (value === undefined ? MISSING : formatTokenAmount(value, 0));
/**
 * The check is repeated here so that a missing figure reads "—" and not "$—".
 */
const dollars = (value: number | undefined) => (value === undefined ? MISSING : `$${count(value)}`);

/** Without both figures, or with nothing to raise, there is no share to show. */
function raisedShare(raised = 0, cap = 0) {
  // 250,000 raised of 1,000,000 gives 0.25. The result isn't capped here: 1,200,000 of the same
  // cap gives 1.2.
  if (cap > 0) return raised / cap;
  // This keeps a cap of 0 out of the division. Anything raised without a cap fills the bar, and
  // nothing raised leaves it empty.
  return raised > 0 ? 1 : 0;
}

function InfoCard({ eyebrow, title, children }: { eyebrow: string; title: string; children: ReactNode }) {
  return (
    <Card style={styles.card}>
      <Typography variant="eyebrow" color="redText">
        {eyebrow}
      </Typography>
      <AntonText role="heading" size={24}>
        {title}
      </AntonText>
      {children}
    </Card>
  );
}

/**
 * Each record may be null on its own, hence the `?.` at every figure: one failed call turns its
 * own lines into "—" and leaves the others alone.
 */
function Cards({ snapshot: { fairlaunch, sale, qvr, hbqt } }: { snapshot: FairlaunchSnapshot }) {
  const strings = usePack(fairLaunchStrings);
  // The price belongs to the `sale` record, so it can be missing while the rest of its card is
  // known, and the other way round.
  const price = sale?.token_price_usd;
  return (
    <>
      <InfoCard eyebrow={strings.presale} title={strings.raise}>
        <FigureLine label={strings.raised} value={dollars(fairlaunch?.total_raised_usd)} />
        <ProgressBar
          label={strings.raised}
          progress={raisedShare(fairlaunch?.total_raised_usd, fairlaunch?.hard_cap_usd)}
        />
        <FigureLine label={strings.hardCap} value={dollars(fairlaunch?.hard_cap_usd)} />
        <FigureLine label={strings.softCap} value={dollars(fairlaunch?.soft_cap_usd)} />
        <FigureLine label={strings.contributors} value={count(fairlaunch?.num_contributors)} />
        <FigureLine
          label={strings.price}
          value={price === undefined ? MISSING : `$${toDecimalText(price)}`}
        />
        <FigureLine label={strings.minimum} value={dollars(fairlaunch?.min_contribution_usd)} />
      </InfoCard>
      <InfoCard eyebrow={strings.utility} title="$vCVQ">
        <Typography>{strings.utilityBody}</Typography>
      </InfoCard>
      <InfoCard eyebrow={strings.security} title="$CVRQ">
        <Typography>{strings.securityBody}</Typography>
      </InfoCard>
      <InfoCard eyebrow={strings.ethereum} title="QVR → vCVQ">
        <FigureLine label={strings.snapshotWallets} value={count(qvr?.snapshot_wallets)} />
        <FigureLine label={strings.totalQvr} value={count(qvr?.snapshot_total_qvr)} />
        <FigureLine label={strings.depositedWallets} value={count(qvr?.deposited_wallets)} />
      </InfoCard>
      <InfoCard eyebrow={strings.solana} title="HBQT → vCVQ">
        <FigureLine label={strings.totalWallets} value={count(hbqt?.total_wallets)} />
        <FigureLine label={strings.paidWallets} value={count(hbqt?.wallets_with_usdt)} />
        <FigureLine label={strings.usdtCollected} value={dollars(hbqt?.total_usdt_paid)} />
      </InfoCard>
    </>
  );
}

export function FairLaunchDashboard() {
  const strings = usePack(fairLaunchStrings);
  // Holds the latest snapshot for the next load to fall back on. Writing a ref draws nothing; the
  // redraw comes from `launch.data`.
  const known = useRef<FairlaunchSnapshot>(undefined);
  // The assignment both stores the new snapshot and returns it as the load's data. `known.current`
  // is read when the load starts, so it is still the earlier snapshot then, or undefined the first
  // time.
  const launch = useLoad(
    ['fair-launch'],
    async () => (known.current = await getFairlaunchDashboard(known.current)),
  );
  // Undefined until the first load has ended, and that is the only time the loading state is
  // shown.
  const snapshot = launch.data;
  // The load itself doesn't reject when a call fails, so the error travels inside the snapshot and
  // has to be handed on here. Without this line a pull in vain would look like one that worked.
  useFailure(snapshot?.missed, launch.reload, false);
  return (
    <PaintedScreen
      title={strings.title}
      background={P.red}
      color={P.onRed}
      mark={<AppLogo size={36} />}
      refresh={launch}
      contentStyle={styles.page}
    >
      {/* Its calls never fail: what is missing shows as such. */}
      {snapshot ? (
        <>
          <View style={styles.hero}>
            <Typography variant="eyebrow" color="onRed">
              {snapshot.fairlaunch?.phase ?? strings.eyebrow}
            </Typography>
            {snapshot.fairlaunch ? (
              <SaleStatus info={snapshot.fairlaunch} onOpen={() => void launch.reload()} />
            ) : (
              <AntonText size={40} style={styles.unknown}>
                {MISSING}
              </AntonText>
            )}
            <Typography color="onRed">{strings.terms}</Typography>
          </View>
          <Cards snapshot={snapshot} />
          <BrandButton
            variant="secondary"
            title={strings.contribute}
            onPress={() => void openWebUrl(`https://${env.webHost}/dashboard`)}
          />
          <Typography center color="onRed">
            {strings.checkout}
          </Typography>
        </>
      ) : (
        <LoadingState color={P.onRed} />
      )}
    </PaintedScreen>
  );
}

const styles = StyleSheet.create({
  page: { gap: 14 },
  hero: { gap: 4, paddingVertical: 8 },
  unknown: { color: P.onRed },
  card: { gap: 10 },
});
