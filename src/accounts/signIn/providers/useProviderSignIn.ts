/*
 * Carries one press of a provider button from the first event to the signed-in app. The provider's
 * ask function yields a proof, the dispatched action sends it, and two callbacks steer the rest:
 * one puts the question about a deactivated account, the other picks what follows success.
 */
import { watchAdding } from '@/accounts/saved/addAccountMode';
import { track } from '@/config/analytics/track';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { useSubmit } from '@/lib/useSubmit';

import { enterAppOrCompleteProfile } from './afterSignIn';
import { askApple } from './askApple';
import { askGoogle } from './askGoogle';
import type { Provider, ProviderFlow } from './ProviderFlow';

const ASK = { apple: askApple, google: askGoogle };

/** `confirm` asks whether to bring a deactivated account back. */
export function useProviderSignIn(flow: ProviderFlow, confirm: () => Promise<boolean>) {
  const dispatch = useAppDispatch();

  const { submit } = useSubmit(async (provider: Provider) => {
    const events = flow.events[provider];
    track(events.pressed);
    // Must start before the provider is asked: the check after the wait then drops the proof
    // unsent if the member has gone back meanwhile.
    const hasGoneBack = watchAdding();
    const proof = await ASK[provider](flow);
    if (!proof || hasGoneBack()) return;

    async function confirmAndTrack() {
      track(events.deactivated);
      const isWanted = await confirm();
      if (isWanted) track(flow.events.reactivate);
      return isWanted;
    }

    function onDone(status: string | undefined) {
      // Any status but 'removed', undefined included, counts as an ordinary sign-in. A reactivated
      // account skips onSignedIn, so the flow's own success event is not tracked for it.
      if (status !== 'removed') return void flow.onSignedIn(provider);
      track(events.reactivated);
      void enterAppOrCompleteProfile();
    }

    const question = { screen: flow.screen, confirm: confirmAndTrack };
    await dispatch(proof.signIn({ question, onDone }));
  });

  return submit;
}
