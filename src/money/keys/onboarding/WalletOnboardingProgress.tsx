/*
 * Shows the progress of a wallet set-up and lets the member retry or put it off. The set-up object
 * owns the stores for the steps, the error text and the slow flag; the screen subscribes to them
 * and starts a run when it mounts. The end of the set-up is first kept in state and acted on only
 * while the screen has focus. Unmounting stops the set-up, so a late result can no longer move the
 * member elsewhere.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { isCryptoRewardsEnabled } from '@/config/buildSwitches';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useStore } from '@/lib/useStore';
import { openPayHome } from '@/money/keys/openPayHome';
import { WalletPage } from '@/money/keys/views/WalletPage';
import { replace } from '@/navigation/navigate';
import { enterApp } from '@/navigation/resets';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { TextButton } from '@/ui/buttons/TextButton';
import { Card } from '@/ui/Card';
import { Notice } from '@/ui/states/Notice';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import { createWalletSetup } from './createWalletSetup';
import { onboardingStrings } from './onboardingStrings';
import { STEP_LABELS, type StepLetter } from './setupSteps';
import { StepRow } from './StepRow';

/**
 * A phrase still has to be backed up, so it goes on to the backup screen, which takes this one's
 * place. Without one there is nothing to back up.
 */
function leave(newPhrase?: string) {
  if (newPhrase) replace(screens.walletBackupMnemonic, { mode: 'onboarding', presetMnemonic: newPhrase });
  else openPayHome();
}

export function WalletOnboardingProgress() {
  const common = useStrings();
  const strings = usePack(onboardingStrings);
  const { resumeFrom = 'none', replaces } = useRouteParams(screens.walletOnboardingProgress);
  const isFocused = useIsFocused();
  // Undefined while the set-up is unfinished. An ending without a phrase is still an object, so it
  // also counts as finished.
  const [ending, setEnding] = useState<{ newPhrase?: string }>();
  // The initialiser runs once, so re-renders and retries share one set of stores and one wallet
  // creation. Later changes to the route parameters have no effect on it.
  const [setup] = useState(() =>
    createWalletSetup(resumeFrom, (newPhrase) => setEnding({ newPhrase }), replaces),
  );
  const steps = useStore(setup.steps);
  const errorText = useStore(setup.errorText);
  const isSlow = useStore(setup.isSlow);
  // Without crypto rewards the run marks D as skipped, so its row is left out.
  const shownSteps: StepLetter[] = isCryptoRewardsEnabled() ? ['A', 'B', 'C', 'D'] : ['A', 'B', 'C'];

  useEffect(() => {
    void setup.run();
    return setup.stop;
  }, [setup]);

  // A member who has opened something else meanwhile finds the phrase here when they come back.
  useEffect(() => {
    if (ending && isFocused) leave(ending.newPhrase);
  }, [ending, isFocused]);

  function cancel() {
    // Stopping comes before leaving, so that a step ending during the change of screen cannot
    // finish the set-up.
    setup.stop();
    toast.show(strings.obCompleteLater, toast.LONG);
    enterApp();
  }

  return (
    <WalletPage
      title={strings.obSettingUp}
      titleSize={26}
      lead="We'll create your Corvanta Pay wallet in a few seconds. You can cancel and finish later if you need to."
    >
      <Card>
        {shownSteps.map((step) => (
          <StepRow key={step} label={STEP_LABELS[step]} state={steps[step]} />
        ))}
      </Card>
      {isSlow && !errorText && <Notice tone="warning" icon="clock" message={strings.obTakingLonger} />}
      {errorText && (
        <Notice tone="danger" title={common.somethingWentWrong} message={errorText}>
          <TextButton title={strings.obRetry} onPress={() => void setup.run()} />
        </Notice>
      )}
      <TextButton title={strings.obCancelForNow} color={P.ink} onPress={cancel} />
      <Typography variant="caption" center>
        Cancelling is safe — you can complete wallet setup any time from the Corvanta Pay tab. The app works
        without a wallet for browsing, profile, and notifications.
      </Typography>
    </WalletPage>
  );
}
