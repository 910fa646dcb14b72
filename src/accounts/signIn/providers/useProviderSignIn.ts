import { useState } from 'react';

import { requestWithLoader } from '@/accounts/session/requestWithLoader';
import { track } from '@/config/analytics/track';
import { Auth } from '@/core/api/Auth';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { useSubmit } from '@/lib/useSubmit';

import { enterAppOrCompleteProfile } from './afterSignIn';
import { askApple } from './askApple';
import { askGoogle } from './askGoogle';
import type { Provider, ProviderFlow, ProviderProof } from './ProviderFlow';

const ASK = { apple: askApple, google: askGoogle };

/** `onDeactivated` asks whether to bring the account back; a yes calls `onReactiveAccount`. */
export function useProviderSignIn(flow: ProviderFlow, onDeactivated: () => void) {
  const dispatch = useAppDispatch();
  const [deactivated, setDeactivated] = useState<ProviderProof>();

  const start = useSubmit(async (provider: Provider) => {
    track(flow.events[provider].pressed);
    const proof = await ASK[provider](flow);
    if (!proof) return;

    await dispatch(
      proof.signIn((status) => {
        if (status !== 'removed') return void flow.onSignedIn(provider);
        track(flow.events[provider].deactivated);
        setDeactivated(proof);
        onDeactivated();
      }),
    );
  });

  const reactivation = useSubmit(async () => {
    track(flow.events.reactivate);
    const { failure } = await dispatch(requestWithLoader(flow.screen, Auth.reactiveAccount));
    if (failure || !deactivated) return;

    track(flow.events[deactivated.provider].reactivated);
    await dispatch(deactivated.signIn(() => void enterAppOrCompleteProfile()));
  });

  return { signInWith: start.submit, onReactiveAccount: reactivation.submit };
}
