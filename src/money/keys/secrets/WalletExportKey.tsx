/*
 * Takes the member from a warning to the wallet's private key in two steps: the switch enables the
 * button, then the key's own read asks for confirmation. What that read gives goes into component
 * state, and that state decides whether the consent controls or the revealed key are drawn. Hiding
 * empties the state again, and leaving by DONE does the same before it navigates. A read that
 * fails and a read that gives nothing both end in one alert.
 */
import { useState } from 'react';

import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { myWallet } from '@/money/keys/record/phoneWallet';
import { ConsentRow } from '@/money/keys/views/ConsentRow';
import { WalletPage } from '@/money/keys/views/WalletPage';
import { goBack } from '@/navigation/navigate';
import { showAlert } from '@/platform/alert';
import { BackChevron } from '@/ui/buttons/BackChevron';
import { BrandPrimaryButton } from '@/ui/buttons/BrandPrimaryButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { StyleSheet } from '@/ui/primitives';
import { Notice } from '@/ui/states/Notice';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { describeClosedSecret } from './describeClosedSecret';
import { RevealedKey } from './RevealedKey';

const WARNING = [
  "You are about to export your Corvanta Pay wallet's private key.",
  'Anyone with this key can drain your wallet. Corvanta cannot recover it if lost — save it in a password manager or print it and keep it offline.',
  'Never share it. Corvanta will never ask for it for any reason.',
].join('\n\n');

export function WalletExportKey() {
  const strings = useStrings();
  // Hiding the key does not reset this, so the button is enabled at once for a second look, though
  // the key is read anew.
  const [hasUnderstood, setHasUnderstood] = useState(false);
  const [privateKey, setPrivateKey] = useState<string | null>(null);
  const hide = () => setPrivateKey(null);

  // Without an error the alert has the wording for a cancelled read; only an error that says the
  // secret is lost gets another text.
  const tellClosed = (error?: unknown) => showAlert(describeClosedSecret(error, strings.wsecReadKeyError));
  const reveal = useSubmit(async () => {
    // The wallet is fetched on each press, not held by the screen.
    const { key } = await myWallet();
    const unlocked = await key.read("Confirm to view your wallet's private key");
    if (unlocked) setPrivateKey(unlocked);
    else tellClosed();
  }, tellClosed);

  function finish() {
    // The key leaves the state first, so it does not depend on the navigation to unmount the
    // screen.
    hide();
    goBack();
  }

  return (
    <WalletPage back={<BackChevron label="" />} tag="EXPORT KEY" title={strings.wsecExportTitle}>
      <Notice
        tone="danger"
        icon="alert-triangle"
        title={strings.wsecReadFirst}
        message={WARNING}
        style={styles.warning}
      />
      {privateKey ? (
        <RevealedKey privateKey={privateKey} onHide={hide} />
      ) : (
        <>
          <ConsentRow label={strings.wsecUnderstood} value={hasUnderstood} onValueChange={setHasUnderstood} />
          <BrandPrimaryButton
            title={strings.wsecShowKey60}
            disabled={!hasUnderstood}
            loading={reveal.busy}
            onPress={reveal.submit}
          />
        </>
      )}
      <TextButton title="DONE" color={P.ink} onPress={finish} />
      <Typography variant="caption" center>
        {
          "Note: this screen doesn't block screenshots or screen recording. Make sure no one is watching or recording your device."
        }
      </Typography>
    </WalletPage>
  );
}

const styles = StyleSheet.create({ warning: { borderWidth: 2, borderColor: P.red } });
