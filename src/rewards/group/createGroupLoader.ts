import { isNetworkV3Enabled } from '@/config/buildSwitches';
import { readFailure } from '@/core/http/readFailure';
import { watchAccount } from '@/lib/accountChange';
import { createAccountStore } from '@/lib/createAccountStore';
import { createLatest } from '@/lib/createLatest';
import { createStore } from '@/lib/createStore';
import { crashReporter } from '@/platform/crashReporter';
import type { V3Referrals } from '@/rewards/client/getV3Referrals';
import { getReferralLink, type ReferralLink } from '@/rewards/referral/getReferralLink';
import { getSocialGraphSnapshot, type SocialGraphSnapshot } from '@/rewards/referral/socialGraph';
import { type ConnectedPlatform, getConnectedPlatforms } from '@/rewards/socials/connectedPlatforms';

import { buildInviteLink, type InviteLink } from './buildInviteLink';
import {
  fetchMyGroupV3,
  mergeWithPrevious,
  type MyGroupFetchResult,
  type MyGroupSnapshot,
} from './groupSnapshot';
import { loadMyGroupSnapshot, peekMyGroupSnapshot, saveMyGroupSnapshot } from './snapshotCache';

export interface MyGroup {
  snapshot: MyGroupSnapshot | null;
  graph: SocialGraphSnapshot | null;
  /** The older count has answered, if only that there is none. */
  isCounted: boolean;
  platforms: ConnectedPlatform[] | null;
  link: InviteLink | null;
  /** The first attempt has ended, with a link or without. */
  isLinkSettled: boolean;
  sync: 'idle' | 'updating' | 'retrying' | 'failed';
  /** The last refresh found the session ended. */
  isSessionDead: boolean;
  /** Why the group, or the older count that stands in for it, could not be read. */
  failure?: unknown;
  /** Why the group came without its rank or the rewards. An older count stands in for them, and may be far off. */
  missed?: unknown;
}

const valueOf = <T>(result: PromiseSettledResult<T | null>) =>
  result.status === 'fulfilled' ? result.value : null;

const STATUSES = { ok: 'fulfilled', failed: 'rejected', sessionDead: 'rejected', cancelled: 'rejected' };

function reportLink(
  referrals: V3Referrals | undefined,
  link: InviteLink | null,
  result: MyGroupFetchResult | null,
  olderLink: ReferralLink | null,
) {
  const found = {
    hasReferCode: Boolean(referrals?.referCode),
    hasReferralCode: Boolean(referrals?.referralCode),
    hasReferralUrl: Boolean(referrals?.referralUrl),
  };
  const v3RefsStatus = result ? STATUSES[result.kind] : 'disabled';
  crashReporter.addBreadcrumb({
    category: 'referral',
    message: 'MyGroup:referrals',
    level: link ? 'info' : 'warning',
    data: {
      ...found,
      codeResolved: found.hasReferCode || found.hasReferralCode,
      linkResolved: link !== null,
      v3RefsStatus,
      v3Result: result?.kind ?? 'disabled',
    },
  });
  if (link) return;
  crashReporter.captureMessage('MyGroup: invite link could not be built', {
    level: 'warning',
    tags: { area: 'referral' },
    extra: {
      ...found,
      v3Enabled: isNetworkV3Enabled(),
      v3RefsStatus,
      v3RefsError: result?.kind === 'failed' ? readFailure(result.error).message : null,
      legacyLinkPresent: olderLink !== null,
    },
  });
}

/** With its counts, which the rewards service doesn't know: the next visit shows them at once. */
const lastOlderLink = createAccountStore<ReferralLink | null>(() => null);

/** Holds one member's group for as long as the page is open. Only the latest refresh changes it. */
export function createGroupLoader(userId: string, delaysMs?: readonly number[]) {
  const latest = createLatest();
  const known = peekMyGroupSnapshot(userId);
  const state = createStore<MyGroup>({
    snapshot: known,
    graph: null,
    isCounted: false,
    platforms: null,
    link: buildInviteLink(known?.referrals, lastOlderLink.get()),
    isLinkSettled: false,
    sync: 'idle',
    isSessionDead: false,
  });

  async function showStored() {
    const stored = await loadMyGroupSnapshot(userId);
    if (!stored || state.get().snapshot) return;
    const link = state.get().link ?? buildInviteLink(stored.referrals, lastOlderLink.get());
    state.update((now) => ({ ...now, snapshot: stored, link }));
  }

  /** `waitsMs`: before each further try of a group that could not be read. */
  async function refresh(waitsMs = delaysMs) {
    const signal = latest.begin();
    const isSameMember = watchAccount();
    const isStale = () => signal.aborted || !isSameMember();
    const show = (change: Partial<MyGroup>) => {
      if (!isStale()) state.update((now) => ({ ...now, ...change }));
    };

    /** The rewards service may take long to answer, or to be given up. */
    async function showOlderLink() {
      const found = await getReferralLink();
      if (isStale() || !found) return;
      lastOlderLink.set(found);
      const { link, snapshot } = state.get();
      if (link) show({ link: buildInviteLink(snapshot?.referrals, found) });
    }

    show({ sync: 'updating' });
    const olderCalls = Promise.allSettled([
      getSocialGraphSnapshot(),
      getConnectedPlatforms(),
      showOlderLink(),
    ]);
    const result = isNetworkV3Enabled()
      ? await fetchMyGroupV3({
          delaysMs: waitsMs,
          isCancelled: isStale,
          onRetry: () => show({ sync: 'retrying', isLinkSettled: true }),
        })
      : null;
    const [graph, platforms] = await olderCalls;
    if (isStale()) return;

    const olderLink = lastOlderLink.get();
    const shown = state.get();
    const lacksCount = graph.status === 'rejected' && !shown.graph;
    show({
      failure: result?.kind === 'failed' ? result.error : lacksCount ? graph.reason : undefined,
      missed: result?.kind === 'ok' ? result.missed : undefined,
      graph: valueOf(graph) ?? shown.graph,
      isCounted: shown.isCounted || graph.status === 'fulfilled',
      platforms: valueOf(platforms) ?? shown.platforms,
      isSessionDead: result?.kind === 'sessionDead',
      isLinkSettled: true,
    });
    if (result?.kind === 'sessionDead') return show({ sync: 'idle' });

    const snapshot = result?.kind === 'ok' ? mergeWithPrevious(result.data, shown.snapshot) : shown.snapshot;
    if (snapshot && result?.kind === 'ok') void saveMyGroupSnapshot(userId, snapshot);
    const built = buildInviteLink(snapshot?.referrals, olderLink);
    show({
      snapshot,
      sync: result?.kind === 'failed' ? 'failed' : 'idle',
      link: built ?? (result?.kind === 'failed' ? shown.link : null),
    });
    reportLink(snapshot?.referrals, built, result, olderLink);
  }

  return { state, showStored, refresh, close: latest.cancel };
}
