/*
 * Sets a new password with the token that came with the route. A submit checks the two entries,
 * saves, and goes to login, where the member signs in with the new password. A bad entry gives a
 * toast and keeps the page, while a failed save goes to `reportFailure`, which tracks it and opens
 * an alert. The busy state of `save` drives both the button and the loader over the page.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';

import { CaptionAction } from '@/accounts/signIn/form/CaptionAction';
import { track } from '@/config/analytics/track';
import { readFailure } from '@/core/http/readFailure';
import { plainWords } from '@/core/sending/plainWords';
import { useSubmit } from '@/lib/useSubmit';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { showAlert } from '@/platform/alert';
import { BrandPrimaryButton } from '@/ui/buttons/BrandPrimaryButton';
import { AuthScaffold } from '@/ui/screen/AuthScaffold';
import { outcomeText } from '@/ui/screen/outcomeText';
import { CustomLoader } from '@/ui/states/CustomLoader';
import { toast } from '@/ui/toast';

import { newPasswordProblem, saveNewPassword } from './newPassword';
import { NewPasswordField } from './NewPasswordField';

function reportFailure(error: unknown) {
  const { message } = readFailure(error);
  // `||` rather than `??`, so that an empty message is replaced too.
  track('RESET_PASSWORD_FAILED', { error: message || 'api error' });
  showAlert({
    title: "Couldn't reset",
    message: outcomeText(error, plainWords(error, 'Try again in a moment.')),
  });
}

function goLogin() {
  track('RESET_PASSWORD_BACK_TO_LOGIN');
  navigate(screens.login);
}

export function ResetPassword() {
  // The token goes out with the new password. The address is not part of that request:
  // `saveNewPassword` needs it to check a lost answer by signing in, and to recover the lock.
  const { email, resetPasswordToken } = useRouteParams(screens.RESETPASSWORD);
  const [newPassword, setNewPassword] = useState('');
  const [confirmation, setConfirmation] = useState('');

  const save = useSubmit(
    async () => {
      track('RESET_PASSWORD_SUBMIT_CLICK');
      Keyboard.dismiss();
      // Checked before any request: 'abcde' entered twice stops here, being shorter than 6
      // characters.
      const problem = newPasswordProblem(newPassword, confirmation);
      if (problem) {
        toast.show(problem);
        // `false` keeps the member on the page with both entries as they are.
        return false;
      }

      // A rejection skips the success event and toast below and ends in `reportFailure`.
      await saveNewPassword({ email, newPassword, resetPasswordToken });
      track('RESET_PASSWORD_SUCCESS');
      toast.show('Password updated. Sign in to continue.');
      return true;
    },
    { onError: reportFailure, onDone: () => navigate(screens.login) },
  );

  return (
    <>
      <AuthScaffold
        sending={save}
        tag="RESET"
        headline="NEW PASSWORD"
        subhead="Pick a new password. Then sign in with it."
      >
        <NewPasswordField
          label="New password"
          placeholder="At least 6 characters"
          value={newPassword}
          onChangeText={setNewPassword}
        />
        <NewPasswordField
          label="Confirm new password"
          placeholder="Repeat the same password"
          value={confirmation}
          onChangeText={setConfirmation}
        />
        <BrandPrimaryButton title="SAVE PASSWORD" loading={save.busy} onPress={save.submit} />
        <CaptionAction caption="REMEMBER IT? " action="LOG IN" onPress={goLogin} />
      </AuthScaffold>
      {save.busy && <CustomLoader />}
    </>
  );
}
