/*
 * Takes a member through changing their email address: type it twice, prove access to the current
 * address with a code, then confirm with an OTP. The email change hook holds the typed values and
 * both requests, and this screen only spreads them over the inputs and steps. When the change has
 * succeeded the hook calls back, and a message opens whose button signs the member out.
 */
import { useRef } from 'react';

import { logoutAction } from '@/accounts/session/signOutActions';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { usePack } from '@/i18n/usePack';
import { BrandInput } from '@/ui/inputs/BrandInput';
import { BrandInputDisabled } from '@/ui/inputs/BrandInputDisabled';
import type { ConfirmModalHandle } from '@/ui/overlays/ConfirmModal';
import { MessageModal } from '@/ui/overlays/MessageModal';
import { BrandScreen } from '@/ui/screen/BrandScreen';

import { credentialStrings } from './credentialStrings';
import { CurrentEmailStep } from './CurrentEmailStep';
import { OtpStep } from './OtpStep';
import { useEmailChange } from './useEmailChange';

/**
 * Shared by both address inputs so that the keyboard neither capitalises nor corrects one of them,
 * which would make equal addresses differ.
 */
const EMAIL_INPUT = { inputMode: 'email', autoCapitalize: 'none', autoCorrect: false } as const;

export function EditEmail() {
  const strings = usePack(credentialStrings);
  const dispatch = useAppDispatch();
  const success = useRef<ConfirmModalHandle>(null);
  // The ref is read inside the callback because it is still null during the first render; the
  // modal fills it on mounting.
  const form = useEmailChange(() => success.current?.show());

  // Both requests are handed to the screen as sending, since either may be under way while it is
  // open.
  return (
    <BrandScreen title={strings.change_email} sending={[form.requestOtp, form.onEditEmail]}>
      <BrandInputDisabled label={strings.current_email} value={form.currentEmail} />
      <BrandInput
        {...EMAIL_INPUT}
        label={strings.new_email}
        placeholder={strings.type_email_new}
        value={form.typedEmail}
        onChangeText={form.typeNewEmail}
      />
      <BrandInput
        {...EMAIL_INPUT}
        label={strings.confirm_new_email}
        placeholder={strings.type_email_new}
        value={form.typedAgain}
        onChangeText={form.setTypedAgain}
      />
      <CurrentEmailStep {...form.currentCode} />
      <OtpStep
        sentTo={form.otpSentTo}
        request={form.requestOtp}
        confirm={form.onEditEmail}
        confirmTitle={strings.change_email}
      />
      <MessageModal
        ref={success}
        hideHeader
        message={strings.change_email_success}
        yesTitle={strings.back_to_login}
        onPressYes={() => void dispatch(logoutAction())}
      />
    </BrandScreen>
  );
}
