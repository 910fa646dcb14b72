/*
 * Loads the ambassador board and shows it, an error with a retry, or a loading state.
 * `Leaderboard` owns the request and hands a finished board to `Standings`, which puts the
 * member's own row above the list. The exported screen wraps this in a profile gate, and that in
 * an error boundary, so the boundary covers the gate as well.
 */
import { withProfileGate } from '@/accounts/profile/withProfileGate';
import { readFailure } from '@/core/http/readFailure';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import {
  getAmbassadorLeaderboard,
  type AmbassadorLeaderboard,
} from '@/rewards/client/getAmbassadorLeaderboard';
import { withScreenErrorBoundary } from '@/ui/errors/withScreenErrorBoundary';
import { StyleSheet } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';
import { ErrorState } from '@/ui/states/ErrorState';
import { LoadingState } from '@/ui/states/LoadingState';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { AmbassadorRow } from './AmbassadorRow';
import { leaderboardStrings } from './leaderboardStrings';

/**
 * `getAmbassadorLeaderboard` cuts what it is asked for to 100, so a larger number here would bring
 * no more rows.
 */
const LIMIT = 50;

/** The service is down, or the phone has no connection. */
const isOutage = (error: unknown) => /HTTP 5\d\d|network|timeout/i.test(messageOf(error));

/**
 * An `Error` keeps its own message, and anything else is read by `readFailure`. `isOutage`
 * searches the result: "HTTP 503" counts as an outage, "HTTP 404" does not.
 */
const messageOf = (error: unknown) => (error instanceof Error ? error.message : readFailure(error).message);

/**
 * A listed entry is marked as a master by its own flag or by its place: with a cutoff of 10, place
 * 7 is marked without the flag. The key joins place and username, so two members who share a place
 * stay apart.
 */
function Standings({ board: { me, top, globalMastersCutoff } }: { board: AmbassadorLeaderboard }) {
  const strings = usePack(leaderboardStrings);
  return (
    <>
      <Typography color="mute">{strings.subtitle}</Typography>
      {me && (
        <>
          <Typography variant="eyebrow" role="heading">
            {strings.you}
          </Typography>
          <AmbassadorRow
            isOwn
            rank={me.rank}
            username={me.username}
            count={me.verifiedActiveCount}
            isGlobalMaster={me.isGlobalMaster}
          />
        </>
      )}
      {top.length === 0 ? (
        <EmptyState title={strings.empty} subtitle={strings.emptyText} />
      ) : (
        <Typography variant="eyebrow" role="heading">
          {fill(strings.top, { n: top.length })}
        </Typography>
      )}
      {top.map((entry) => (
        <AmbassadorRow
          key={`${entry.rank}-${entry.username}`}
          rank={entry.rank}
          username={entry.username}
          displayName={entry.displayName}
          count={entry.verifiedActiveCount}
          isGlobalMaster={entry.isGlobalMaster || entry.rank <= globalMastersCutoff}
        />
      ))}
    </>
  );
}

/**
 * Data is checked before the status, so the error shows only while there is no board to show.
 */
function Leaderboard() {
  const strings = usePack(leaderboardStrings);
  const board = useLoad(['ambassadors'], () => getAmbassadorLeaderboard(LIMIT));
  return (
    <BrandScreen eyebrow={strings.tag} title={strings.title} contentStyle={styles.page}>
      {board.data ? (
        <Standings board={board.data} />
      ) : board.status === 'failed' ? (
        <ErrorState
          title={strings.unavailable}
          message={isOutage(board.failure) ? strings.offline : strings.failed}
          retryLabel={strings.retry}
          onRetry={board.reload}
        />
      ) : (
        <LoadingState color={P.red} />
      )}
    </BrandScreen>
  );
}

export const FoundingAmbassadorLeaderboard = withScreenErrorBoundary(
  withProfileGate(Leaderboard),
  'FoundingAmbassador',
);

const styles = StyleSheet.create({ page: { gap: 10 } });
