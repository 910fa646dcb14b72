import { difference, noop, union, without } from 'es-toolkit';
import { useEffect, useState } from 'react';

import { fetchActiveLives } from '@/calls/embed/fetchActiveLives';
import { endLive, endLiveAs, kickLiveViewer, type LiveRoomTicket, startLive } from '@/calls/live/liveApi';
import { liveStrings } from '@/calls/live/liveStrings';
import { askForDevices } from '@/calls/room/askForDevices';
import { isRefusal, isVerdict } from '@/core/http/readFailure';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { onMemberBlocked } from '@/core/user/blockedMembers';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { watchAccount } from '@/lib/accountChange';
import { createAccountStore } from '@/lib/createAccountStore';
import { useIsMounted } from '@/lib/useIsMounted';
import { useOnUnmount } from '@/lib/useOnUnmount';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { useCloseScreen } from '@/navigation/useCloseScreen';
import { showAlert } from '@/platform/alert';
import { confirmAlert } from '@/platform/confirmAlert';

type Phase =
  | { name: 'prepare' }
  | { name: 'live'; ticket: LiveRoomTicket }
  | { name: 'ending' }
  | { name: 'over'; liveId: string };

export const ALERT_TITLE = 'Live';
const WHAT = ['live'];

/** Lives that the service did not hear the end of. */
const unended = createAccountStore<readonly string[]>(() => []);

/** Without a line, the next start or the way out does it. */
async function endAgain(liveId: string) {
  unended.update((ids) => union(ids, [liveId]));
  const isOver = await endLive(liveId).then(() => true, isVerdict);
  if (isOver) unended.update((ids) => without(ids, liveId));
}

const endLost = () => unended.get().forEach((liveId) => void endAgain(liveId));

/** Ends it for everybody. The service does so by itself as well, once the host has left the room. */
const end = (liveId: string) =>
  endLive(liveId).catch((error: unknown) => {
    // The host has no need to wait for it, and may be on air with the next one by now.
    if (!isVerdict(error)) void endAgain(liveId);
  });

async function fetchOwnLives(): Promise<string[]> {
  const lives = await fetchActiveLives();
  return lives.filter(({ host }) => host.username === getCurrentUser()?.username).map(({ id }) => id);
}

/**
 * Nobody is in a live whose start got no answer, so it ends if it shows at once. Later it is left to the service, as is
 * what ran `before`: the host may be on air with another phone, and nothing else tells the two apart.
 */
async function endUnheard(before: Promise<readonly string[]>) {
  await Promise.all(difference(await fetchOwnLives(), await before).map(end));
}

/** A live from its preparation to its summary. It ends however the screen is left. */
export function useGoLive() {
  const strings = usePack(liveStrings);
  const { cancel } = useStrings();
  const closeScreen = useCloseScreen();
  const isHere = useIsMounted();
  const [title, setTitle] = useTyped(WHAT, '', 'title');
  const [phase, setPhase] = useState<Phase>({ name: 'prepare' });
  const ticket = phase.name === 'live' ? phase.ticket : undefined;
  const [host] = useState(() => ({ isSignedIn: watchAccount(), id: getCurrentUser()?.id ?? '' }));
  useOnUnmount(() => {
    if (!ticket) endLost();
    else if (host.isSignedIn()) void end(ticket.liveId);
    // A switch of the account takes the screen away once the next one is in use, whose live it is not.
    else void endLiveAs(host.id, ticket.liveId);
  });
  const liveId = ticket?.liveId;
  // A block alone lets them watch and write on.
  useEffect(
    () => (liveId ? onMemberBlocked((userId) => void kickLiveViewer(liveId, userId).catch(noop)) : undefined),
    [liveId],
  );

  const starting = useSubmit(
    async () => {
      const before = fetchOwnLives();
      // Only a failure asks for it.
      before.catch(noop);
      const { mayTalk, mayFilm } = await askForDevices({ camera: true });
      if (!mayTalk || !mayFilm)
        return showAlert({ title: strings.livePermissionsTitle, message: strings.livePermissions });
      if (!isHere()) return;
      endLost();
      const next = await startLive(title.trim() || undefined).catch(async (error: unknown) => {
        if (!isRefusal(error)) await endUnheard(before).catch(noop);
        throw error;
      });
      if (isHere()) setPhase({ name: 'live', ticket: next });
      else await end(next.liveId);
    },
    {
      what: WHAT,
      onError: () => isHere() && showAlert({ title: ALERT_TITLE, message: strings.liveStartError }),
    },
  );

  async function finish() {
    if (!ticket) return;
    setPhase({ name: 'ending' });
    await end(ticket.liveId);
    setPhase({ name: 'over', liveId: ticket.liveId });
  }

  async function close() {
    if (!ticket) return closeScreen();
    const isSure = await confirmAlert({
      title: strings.liveEndConfirm,
      cancelText: cancel,
      confirmText: strings.liveEnd,
      destructive: true,
    });
    if (isSure) await finish();
  }

  return {
    phase,
    ticket,
    title,
    setTitle,
    start: () => starting.submit(),
    starting,
    /** Asks first while the live is on. */
    close: () => void close(),
    /** Goes on to the summary at once. */
    finish: () => void finish(),
  };
}
