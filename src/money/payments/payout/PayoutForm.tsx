/*
 * Collects what a payout needs: a token, an amount, and either a member or an outside address.
 * These sit in one draft that each field patches through `change`, and the button hands that draft
 * to `onNext` as it stands. The form refuses nothing itself, so the caller has to check the draft
 * before acting on it.
 */
import { useState } from 'react';

import { convertBlance } from '@/core/format/money/amounts';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { cleanAmountInput } from '@/lib/amount';
import { AddressField } from '@/money/wallet/forms/AddressField';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandInput } from '@/ui/inputs/BrandInput';
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { StyleSheet, View } from '@/ui/primitives';

import { AutocompleteInternalUser } from './AutocompleteInternalUser';
import { TO_MEMBER, TO_WALLET, type PayoutDraft, type RecipientKind } from './payoutRules';
import { payoutStrings } from './payoutStrings';
import { TokenDropdown } from './TokenDropdown';
import type { PayoutToken } from './usePayoutTokens';

interface Props {
  tokens: readonly PayoutToken[];
  /** What the member had entered, on coming back from the summary. */
  initial?: PayoutDraft;
  onNext: (draft: PayoutDraft) => void;
}

export function PayoutForm({ tokens, initial, onNext }: Props) {
  const strings = useStrings();
  const s = usePack(payoutStrings);
  // `initial` and the first token are read at mount only. With no tokens by then the token starts
  // empty, and a list that comes later does not change it.
  const [draft, setDraft] = useState<PayoutDraft>(
    initial ?? { token: tokens[0]?.token ?? '', amount: '', selectedWallet: TO_MEMBER, address: '' },
  );
  // The search text is kept apart from the draft: typing alone chooses nobody, only a pick sets
  // `member`. After coming back it starts with the chosen member's full name, not with what was
  // typed.
  const [name, setName] = useState(initial?.member?.username ?? '');
  // Merges into the latest draft, so two changes in one batch do not undo each other. Switching
  // the recipient kind keeps both `member` and `address`; `selectedWallet` tells which one counts.
  const change = (fields: Partial<PayoutDraft>) => setDraft((now) => ({ ...now, ...fields }));
  // Looked up on each render, so the hint follows a balance that loads later. An available 0 is
  // shown; only an unknown amount hides the hint.
  const chosen = tokens.find(({ token }) => token === draft.token);

  return (
    <View style={styles.form}>
      <TokenDropdown tokens={tokens} value={draft.token} onChange={(token) => change({ token })} />
      <BrandInput
        label={s.amount}
        placeholder="0.00"
        hint={
          chosen?.available === undefined
            ? undefined
            : fill(s.available, { amount: `${convertBlance(chosen.available)} ${chosen.name}` })
        }
        keyboardType="decimal-pad"
        value={draft.amount}
        onChangeText={(typed) => change({ amount: cleanAmountInput(typed) })}
        style={styles.field}
      />
      <BrandSegmented<RecipientKind>
        options={[
          { value: TO_MEMBER, label: s.toMember },
          { value: TO_WALLET, label: s.toWallet },
        ]}
        value={draft.selectedWallet}
        onChange={(selectedWallet) => change({ selectedWallet })}
      />
      {draft.selectedWallet === TO_MEMBER ? (
        <AutocompleteInternalUser
          text={name}
          onChangeText={setName}
          setInternalSelectedUser={(member) => change({ member })}
        />
      ) : (
        <AddressField
          placeholder={s.enterAddress}
          value={draft.address}
          onChangeText={(address) => change({ address: address.trim() })}
        />
      )}
      <BrandButton title={strings.next} onPress={() => onNext(draft)} />
    </View>
  );
}

const styles = StyleSheet.create({ form: { gap: 14 }, field: { marginBottom: 0 } });
