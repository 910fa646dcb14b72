/*
 * Lets a member replace their password by giving the current one, the new one twice and an OTP.
 * The password change hook owns the three fields and both requests, while the OTP step decides
 * when each request is sent. Success opens a message, and its button leaves for another screen
 * without signing the member out here.
 */
import { useRef } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { extraScreens } from '@/navigation/extraScreens';
import { safeNavigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import type { ConfirmModalHandle } from '@/ui/overlays/ConfirmModal';
import { MessageModal } from '@/ui/overlays/MessageModal';
import { BrandScreen } from '@/ui/screen/BrandScreen';

import { credentialStrings } from './credentialStrings';
import { OtpStep } from './OtpStep';
import { PasswordField } from './PasswordField';
import { usePasswordChange } from './usePasswordChange';

export function EditPassword() {
  const common = useStrings();
  const strings = usePack(credentialStrings);
  const success = useRef<ConfirmModalHandle>(null);
  // The callback looks up the modal only when the change succeeds, as the ref is empty until the
  // modal has mounted.
  const { fieldOf, otpSentTo, requestOtp, updatePassword } = usePasswordChange(() => success.current?.show());

  // Each field takes its value and handlers from the hook by name. The autofill hints differ on
  // purpose: a password manager may offer the saved password for the first field and a fresh one
  // for the other two.
  return (
    <BrandScreen title={strings.change_pw} sending={[requestOtp, updatePassword]}>
      <PasswordField
        label={strings.currentPassword}
        placeholder={strings.type_your_current_pw}
        autoComplete="current-password"
        {...fieldOf('current')}
      />
      <PasswordField
        label={strings.newPassword}
        placeholder={strings.type_your_newpw}
        autoComplete="new-password"
        {...fieldOf('next')}
      />
      <PasswordField
        label={strings.confrimNewPassword}
        placeholder={strings.type_your_newpw}
        autoComplete="new-password"
        {...fieldOf('confirmation')}
      />
      <OtpStep
        sentTo={otpSentTo}
        request={requestOtp}
        confirm={updatePassword}
        confirmTitle={strings.change_pw}
      />
      <MessageModal
        ref={success}
        hideHeader
        message={strings.change_pw_success}
        yesTitle={common.yes}
        onPressYes={() => safeNavigate(extraScreens.buyerHome, undefined, screens.bottomTab)}
      />
    </BrandScreen>
  );
}
