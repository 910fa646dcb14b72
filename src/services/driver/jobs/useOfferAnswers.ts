import { noop } from 'es-toolkit';

import { isVerdict, readFailure } from '@/core/http/readFailure';
import { answerOr } from '@/core/sending/answerOr';
import { useSubmit } from '@/lib/useSubmit';
import { requirePreciseLocation } from '@/services/kit/preciseLocation';
import { toast } from '@/ui/toast';

/** The server refuses an offer that is gone with one of these. */
const GONE = [400, 404, 409];

interface Source<Work, Answer> {
  accept: (id: string) => Promise<Answer>;
  decline: (id: string) => Promise<unknown>;
  active: () => Promise<Work | null>;
  /** Where `active` may name other work than the offer that was accepted. */
  findAccepted?: (offer: Work) => Promise<Work | null>;
  /** The work in hand after the server's answer, or nothing where it has ended already. */
  accepted: (offer: Work, answer: Answer) => Work | undefined;
}

interface Outcome<Work> {
  take: (job: Work) => void;
  dropOffer: (offer: Work) => void;
  doubtOffer: (offer: Work) => void;
  reloadActive: () => Promise<unknown>;
  reloadHistory: () => Promise<unknown>;
  goneText: string;
  errorText: (error: unknown) => string;
}

/** Takes an offer, or leaves it to others. */
export function useOfferAnswers<Work extends { id: string }, Answer>(
  source: Source<Work, Answer>,
  { take, dropOffer, doubtOffer, reloadActive, reloadHistory, goneText, errorText }: Outcome<Work>,
) {
  const accepting = useSubmit(async (offer: Work) => {
    // The permission is for the work. Whoever refuses it works all the same.
    await requirePreciseLocation().catch(noop);
    try {
      const accepting = source.accept(offer.id).then((answer) => ({ job: source.accepted(offer, answer) }));
      const findInHand = async () => {
        const inHand = await (source.findAccepted?.(offer) ?? source.active());
        return inHand?.id === offer.id ? { job: inHand } : undefined;
      };
      const { job } = await answerOr(accepting, findInHand, { afterRefusal: true });
      if (job) take(job);
      else {
        toast.show(goneText);
        void reloadHistory();
      }
    } catch (error) {
      const isGone = GONE.includes(readFailure(error).status ?? 0);
      toast.show(isGone ? goneText : errorText(error));
      // It may have gone through all the same, or never have arrived, and then it can be accepted again.
      if (!isVerdict(error)) doubtOffer(offer);
      await reloadActive();
      if (!isVerdict(error)) return;
    }
    dropOffer(offer);
  });

  /** Without a lock: the next offer may come before the server has answered. */
  function decline(offer: Work) {
    dropOffer(offer);
    // The offer runs out by itself.
    void source.decline(offer.id).catch(noop);
  }

  return { accepting, decline };
}
