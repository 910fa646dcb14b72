import { noop, omit } from 'es-toolkit';
import { useEffect, useState } from 'react';

import { isRefusal, mayStillRun } from '@/core/http/readFailure';
import { answerOrRepeat } from '@/core/sending/answerOrRepeat';
import { notSent } from '@/core/sending/notSent';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { useLanguage } from '@/i18n/appLanguage';
import { createAccountStore } from '@/lib/createAccountStore';
import { useInterval } from '@/lib/useInterval';
import { useRowSubmit } from '@/lib/useRowSubmit';
import { useStore } from '@/lib/useStore';
import { useIsWatched } from '@/navigation/useIsWatched';
import { userCountry } from '@/news/countries/flagColors';
import { foldMessages } from '@/news/groups/store/foldMessages';
import type { HiddenGroupMessage, HiddenGroupPayload } from '@/news/groups/store/HiddenGroup';
import { sendGroupPayload } from '@/news/groups/store/hiddenGroups';

import { createGroupReader } from './createGroupReader';
import { createMediaCopies } from './mediaCopies';

const POLL_MS = 5_000;

type WithoutReply<Payload> = Payload extends unknown ? Omit<Payload, 're'> : never;
export type GroupMessageDraft = WithoutReply<HiddenGroupPayload>;

interface Unanswered {
  draft: string;
  /** When each try went out. */
  sentAt: number[];
}

/** The last message that got no answer, by group, until another one has gone out. The same again may be there already. */
const unanswered = createAccountStore(() => new Map<string, Unanswered>());

/** What the member chose. Each try gives a photo another name, key and place. */
const contentOf = (message: GroupMessageDraft) =>
  JSON.stringify(
    message.k === 'media' ? { ...message, media: omit(message.media, ['name', 'key', 'blob']) } : message,
  );

/** The member has put the last message aside, so the same again is a new one. */
export const forgetUnanswered = (groupPublicId: string) => unanswered.get().delete(groupPublicId);

/** The chat of one group. `onSent` runs once a message of the member's own has come back. */
export function useGroupChat(groupPublicId: string, onSent: () => void) {
  const [reader] = useState(() => createGroupReader(groupPublicId));
  const [copies] = useState(() => createMediaCopies(groupPublicId));
  const { status, group, messages } = useStore(reader.state);
  const [replyTo, setReplyTo] = useState<HiddenGroupMessage | null>(null);
  const country = userCountry(useCurrentUser()?.countryCode, useLanguage());
  const isWatched = useIsWatched();

  useEffect(() => {
    copies.open();
    return copies.close;
  }, [copies]);
  useEffect(() => {
    if (isWatched) void reader.poll();
  }, [isWatched, reader]);
  useInterval(reader.poll, isWatched && status !== 'missing' ? POLL_MS : null);

  /** Whether one of the member's own messages from these moments has reached the group. Rejects when nobody can tell. */
  async function hasArrived(...moments: number[]) {
    await reader.look();
    const now = reader.state.get();
    return now.messages.some(
      ({ author, sentAt }) => author === now.group?.me && sentAt !== null && moments.includes(sentAt),
    );
  }

  /** `onMissing` runs for a message that is known not to have arrived. */
  async function post(
    payload: HiddenGroupPayload,
    sentAt = Date.now(),
    onMissing: (error: unknown) => void = noop,
  ) {
    try {
      await sendGroupPayload(groupPublicId, payload, country, sentAt);
    } catch (error) {
      if (isRefusal(error)) throw error;
      // Perhaps only the answer was lost, and the member would send it twice.
      const isThere = await hasArrived(sentAt).catch(noop);
      if (isThere) return;
      if (isThere === false && !mayStillRun(error)) onMissing(error);
      throw error;
    }
  }

  async function postOnce(message: GroupMessageDraft) {
    const draft = contentOf(message);
    const last = unanswered.get().get(groupPublicId);
    const tries = last?.draft === draft ? last.sentAt : [];
    const sentAt = Date.now();
    if (tries.length === 0 || !(await hasArrived(...tries))) {
      unanswered.get().set(groupPublicId, { draft, sentAt: [...tries, sentAt] });
      await post({ ...message, re: replyTo?.id ?? null }, sentAt, notSent);
    }
    unanswered.get().delete(groupPublicId);
  }
  const showSent = () => reader.read().then(onSent);

  async function sendMark(draft: GroupMessageDraft) {
    await post({ ...draft, re: null });
    await showSent();
  }
  // The same reaction again takes the first one back, so none is sent twice before it shows.
  const reaction = useRowSubmit('group reaction', ({ draft }: { id: string; draft: GroupMessageDraft }) =>
    sendMark(draft),
  );
  const idOfReaction = (messageId: string, emoji: string) => `${groupPublicId} ${messageId} ${emoji}`;

  return {
    status,
    group,
    fold: foldMessages(messages, group?.me),
    copies,
    replyTo,
    setReplyTo,
    reload: reader.read,
    /** Answers the message that the member has chosen to reply to. */
    async send(draft: GroupMessageDraft) {
      await postOnce(draft);
      // It has been sent, whatever becomes of the read.
      void showSent();
      setReplyTo((now) => (now === replyTo ? null : now));
    },
    isReacting: (messageId: string, emoji: string) => reaction.isBusy(idOfReaction(messageId, emoji)),
    /** Votes, answers, reactions and pins. A failure changes nothing and says nothing. */
    mark(draft: Extract<GroupMessageDraft, { t: string }>) {
      if (draft.k === 'react') reaction.submit({ id: idOfReaction(draft.t, draft.e), draft });
      // Of these the last one counts, so that one too many changes nothing.
      else answerOrRepeat([groupPublicId, draft.k, draft.t], () => sendMark(draft)).catch(noop);
    },
  };
}

export type GroupChat = ReturnType<typeof useGroupChat>;
