/*
 * Shows Apple's button where it is available, a divider, Google's button and any others the page
 * adds. A press runs the sign-in from `useProviderSignIn` with the page's `flow`. When that has to
 * ask about a deactivated account, it calls the function given to it here, which opens the modal
 * and returns a promise; YES or NO in the modal then settles it.
 */
import { useRef, type ReactNode } from 'react';

import { useStrings } from '@/i18n/useStrings';
import { appleSignIn } from '@/platform/appleSignIn';
import { ConfirmModal, type ConfirmModalHandle } from '@/ui/overlays/ConfirmModal';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { AppleButton } from './AppleButton';
import { GoogleLogo } from './GoogleLogo';
import type { ProviderFlow } from './ProviderFlow';
import { RoundProviderButton } from './RoundProviderButton';
import { useProviderSignIn } from './useProviderSignIn';

interface Props {
  flow: ProviderFlow;
  appleLabel: string;
  dividerLabel: string;
  /** Further round buttons, after Google's. */
  children?: ReactNode;
}

/** The ways in through another service, with the question for a deactivated account. */
export function ProviderButtons({ flow, appleLabel, dividerLabel, children }: Props) {
  const strings = useStrings();
  const question = useRef<ConfirmModalHandle>(null);
  // Holds the resolver of the question last asked. It is a ref because storing it needs no render,
  // and the modal's buttons read it only when pressed.
  const answer = useRef<(isWanted: boolean) => void>(undefined);
  // The resolver is stored before the modal is shown, so that an answer finds it in place. YES
  // resolves with `true`, NO with `false`.
  const signInWith = useProviderSignIn(
    flow,
    () =>
      new Promise((resolve) => {
        answer.current = resolve;
        question.current?.show();
      }),
  );

  return (
    <>
      {appleSignIn.isAvailable && <AppleButton label={appleLabel} onPress={() => signInWith('apple')} />}
      <View style={styles.divider}>
        <View style={styles.rule} />
        <Typography variant="eyebrow">{dividerLabel}</Typography>
        <View style={styles.rule} />
      </View>
      <View style={styles.buttons}>
        <RoundProviderButton label={strings.entryContinueWithGoogle} onPress={() => signInWith('google')}>
          <GoogleLogo />
        </RoundProviderButton>
        {children}
      </View>
      <ConfirmModal
        ref={question}
        hideHeader
        message={strings.entryReactivateTitle}
        submessage={strings.entryReactivateBody}
        yesTitle="YES"
        noTitle="NO"
        onPressYes={() => answer.current?.(true)}
        onPressNo={() => answer.current?.(false)}
      />
    </>
  );
}

/**
 * The two rules share the free width equally, which keeps the divider's label in the middle.
 */
const styles = StyleSheet.create({
  divider: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 8, marginBottom: 16 },
  rule: { flex: 1, height: 1, backgroundColor: P.line },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: 20 },
});
