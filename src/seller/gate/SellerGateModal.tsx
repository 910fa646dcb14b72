/*
 * Renders the dialog that `gateDialog` picks for the mode and gate, with `gateValues` filling the
 * number into its texts. It keeps no state: visibility, opening an account and closing are left to
 * the caller. A null gate still gives a complete dialog, with the fallback texts and a limit of 5.
 */
import { compact } from 'es-toolkit';

import { BrandButton } from '@/ui/buttons/BrandButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { Dialog } from '@/ui/overlays/Dialog';
import { StyleSheet, Text } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import type { SellerGate } from './fetchSellerGate';
import { type AccountKind, gateDialog, type GateMode, gateValues } from './gateDialog';
import { sgText } from './sgText';

interface Props {
  visible: boolean;
  mode: GateMode;
  gate: SellerGate | null;
  lang: string;
  onOpenAccount: (kind: AccountKind) => void;
  onClose: () => void;
}

/** Says why the member cannot sell, or not more, and offers the account that would change it. */
export function SellerGateModal({ visible, mode, gate, lang, onOpenAccount, onClose }: Props) {
  // `hasReason` decides whether the gate's reason follows the body: in entry mode KYC_REJECTED
  // shows it, KYC_IN_REVIEW drops it even when one was sent.
  const { title, body, hasReason, buttons } = gateDialog(mode, gate);
  const values = gateValues(gate);

  return (
    <Dialog visible={visible} onClose={onClose} closeOnBackdrop={false} title={sgText(lang, title, values)}>
      <Text style={styles.body}>
        {compact([sgText(lang, body, values), hasReason && gate?.reason]).join('\n\n')}
      </Text>
      {buttons.map(({ text, kind }, index) => (
        <BrandButton
          key={text}
          variant={index === 0 ? 'primary' : 'ghost'}
          title={sgText(lang, text)}
          onPress={() => onOpenAccount(kind)}
        />
      ))}
      <TextButton title={sgText(lang, 'later')} onPress={onClose} />
    </Dialog>
  );
}

const styles = StyleSheet.create({ body: { fontSize: 15, lineHeight: 22, color: P.ink } });
