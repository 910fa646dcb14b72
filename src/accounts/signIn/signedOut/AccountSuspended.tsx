import { backOrWelcome } from '@/accounts/signIn/form/backOrWelcome';
import { CaptionAction } from '@/accounts/signIn/form/CaptionAction';
import { env } from '@/env';
import { fill } from '@/i18n/fill';
import { useStrings } from '@/i18n/useStrings';
import { replace } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { links } from '@/platform/links';
import { BrandPrimaryButton } from '@/ui/buttons/BrandPrimaryButton';
import { StyleSheet } from '@/ui/primitives';
import { AuthScaffold } from '@/ui/screen/AuthScaffold';
import { Notice } from '@/ui/states/Notice';

function mailSupport() {
  // On a phone without a mail app, the address is still there to read.
  links.open(`mailto:${env.supportEmail}?subject=Account%20suspended`).catch(() => undefined);
}

export function AccountSuspended() {
  const strings = useStrings();
  return (
    <AuthScaffold
      tag={strings.suspTag}
      headline={strings.suspTitle}
      subhead={strings.suspText}
      onBackPress={backOrWelcome}
    >
      <Notice
        tone="neutral"
        icon="mail"
        message={fill(strings.suspHelp, { email: env.supportEmail })}
        style={styles.help}
      />
      <BrandPrimaryButton title={strings.suspContact} onPress={mailSupport} />
      <CaptionAction action={strings.suspBackToLogin} onPress={() => replace(screens.login)} />
    </AuthScaffold>
  );
}

const styles = StyleSheet.create({
  help: { marginBottom: 24 },
});
