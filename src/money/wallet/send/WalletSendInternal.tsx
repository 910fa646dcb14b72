/*
 * The screen for sending tokens to another member. `useSendForm` holds the state and the rules;
 * this component wires its values and handlers to the balance card, token chips, member picker,
 * amount and note. A successful send replaces the whole form by `SendSuccess`, within the same
 * route.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { WalletPage } from '@/money/keys/views/WalletPage';
import { AvailableCard } from '@/money/wallet/forms/AvailableCard';
import { FormError } from '@/money/wallet/forms/FormError';
import { BackChevron } from '@/ui/buttons/BackChevron';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Chip } from '@/ui/buttons/Chip';
import { BrandField } from '@/ui/inputs/BrandField';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { MemberPicker } from './MemberPicker';
import { SendAmount } from './SendAmount';
import { sendStrings } from './sendStrings';
import { SendSuccess } from './SendSuccess';
import { MAX_NOTE_LENGTH } from './transferApi';
import { useSendForm, visibleSendTokens } from './useSendForm';

export function WalletSendInternal() {
  const common = useStrings();
  const strings = usePack(sendStrings);
  // One object serves all the parts below, so a change of token reaches the balance card, the
  // chips and the amount field in the same render.
  const form = useSendForm();
  // Where this is empty the chips are left out, while `form.token` still names the token in use.
  const tokens = visibleSendTokens();

  // Stays below the hooks, which must run in every render. The form's state lives in this
  // component, above both views, so `startOver` can bring the fields back without navigation.
  if (form.success) return <SendSuccess sent={form.success} onSendAnother={form.startOver} />;
  // The page and the button both follow `form.sending`, while `isReady` alone decides whether Send
  // can be pressed. The note's hint and its `maxLength` share one constant, so the limit that is
  // told is the limit that is kept; `transferInternal` cuts to the same length once more.
  return (
    <WalletPage
      back={<BackChevron />}
      tag={strings.tag}
      title={strings.title}
      lead={strings.lead}
      sending={form.sending}
      footer={
        <>
          <FormError message={form.error} />
          <BrandButton
            title={common.send}
            loading={form.sending.busy}
            disabled={!form.isReady}
            onPress={form.onSubmit}
          />
        </>
      }
    >
      <AvailableCard
        label={strings.available}
        token={form.token}
        balance={form.balance}
        onMax={form.fillMax}
        onRetry={form.onRetry}
      />
      {tokens.length > 0 && (
        <FieldFrame label={strings.token} style={styles.field}>
          <View style={styles.chips}>
            {tokens.map((token) => (
              <Chip
                key={token}
                label={token}
                selected={token === form.token}
                onPress={() => form.setToken(token)}
              />
            ))}
          </View>
        </FieldFrame>
      )}
      <MemberPicker label={strings.recipient} picked={form.recipient} onPick={form.setRecipient} />
      <SendAmount form={form} />
      <BrandField
        label={strings.note}
        placeholder={strings.notePlaceholder}
        hint={fill(strings.noteHint, { max: MAX_NOTE_LENGTH })}
        maxLength={MAX_NOTE_LENGTH}
        value={form.note}
        onChangeText={form.setNote}
        containerStyle={styles.field}
      />
      <Typography variant="caption" center>
        {strings.footnote}
      </Typography>
    </WalletPage>
  );
}

const styles = StyleSheet.create({
  field: { marginTop: 0 },
  chips: { flexDirection: 'row', gap: 8 },
});
