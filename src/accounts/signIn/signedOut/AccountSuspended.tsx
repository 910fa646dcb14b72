/*
 * Tells the member that the account is suspended and offers two ways on: a mail to support, or
 * leaving for another account or the login page. The support address also stands in the notice,
 * which keeps it readable when no mail app opens.
 */
import { finishHandOver } from '@/accounts/saved/handOver';
import { backOrWelcome } from '@/accounts/signIn/form/backOrWelcome';
import { CaptionAction } from '@/accounts/signIn/form/CaptionAction';
import { env } from '@/env';
import { fill } from '@/i18n/fill';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { replace } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { links } from '@/platform/links';
import { BrandPrimaryButton } from '@/ui/buttons/BrandPrimaryButton';
import { StyleSheet } from '@/ui/primitives';
import { AuthScaffold } from '@/ui/screen/AuthScaffold';
import { Notice } from '@/ui/states/Notice';

/**
 * The subject is written percent-encoded, as a mailto address may not contain a plain space.
 */
function mailSupport() {
  // On a phone without a mail app, the address is still there to read.
  links.open(`mailto:${env.supportEmail}?subject=Account%20suspended`).catch(() => undefined);
}

/** Another account on this phone is not suspended with it. */
const goOn = async () => (await finishHandOver().catch(() => false)) || replace(screens.login);

export function AccountSuspended() {
  const strings = useStrings();
  // Leaving tries the hand-over to another account first. A false result and a failure are treated
  // alike and lead to the login page, which replaces this route so that going back does not return
  // here.
  const leaving = useSubmit(goOn);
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
      <CaptionAction action={strings.suspBackToLogin} onPress={leaving.submit} />
    </AuthScaffold>
  );
}

const styles = StyleSheet.create({
  help: { marginBottom: 24 },
});
