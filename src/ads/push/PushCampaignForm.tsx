/*
 * Draws the form for a new push and sends it through the shared payment hook. The text is held by
 * the caller: a change goes up through onChange and comes back as the draft. Sending needs text in
 * both fields, a push left in the package and leave to send today, and it starts with a question
 * that names the size of the audience. Success empties the draft, while a refusal leaves it.
 */
import { usePayment } from '@/core/payment/usePayment';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { confirmAlert } from '@/platform/confirmAlert';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { StyleSheet, View } from '@/ui/primitives';
import { formStrings } from '@/ui/screen/formStrings';
import { Typography } from '@/ui/text/Typography';
import { toast } from '@/ui/toast';

import { EMPTY_PUSH, MAX_BODY_LENGTH, MAX_TITLE_LENGTH, type PushDraft } from './pushDraft';
import { pushErrorText } from './pushErrorText';
import { pushStrings } from './pushStrings';
import { type StorePushStatus, ZibboPush } from './ZibboPush';

interface Props {
  storeId: string;
  status: StorePushStatus | undefined;
  draft: PushDraft;
  onChange: (draft: PushDraft) => void;
  /** A package is being bought. */
  disabled: boolean;
}

/** Writes a push and sends it to the store's audience. Each one uses up a push of the package. */
export function PushCampaignForm({ storeId, status, draft, onChange, disabled }: Props) {
  const { cancel, send } = useStrings();
  const strings = usePack(pushStrings);
  const { maybeSent } = usePack(formStrings);
  const { title, body } = draft;
  // Spaces alone do not count as text, since the text is trimmed before it is sent.
  const isComplete = title.trim() !== '' && body.trim() !== '';
  // Stays false until the status has loaded, and with 0 credits.
  const maySend = !!status?.credits && status.canSendToday;

  const { pay, busy } = usePayment({
    what: ['push-campaign', storeId],
    terms: [title, body],
    confirm: () =>
      confirmAlert({
        title: strings.zpushNewCampaign,
        message: fill(strings.zpushSendConfirm, { n: status?.audience ?? 0 }),
        cancelText: cancel,
        confirmText: send,
      }),
    // The trimmed text is also what ZibboPush.send looks for among the store's campaigns when the
    // answer is lost, so both have to be the same text.
    send: () => ZibboPush.send(storeId, title.trim(), body.trim()),
    // It uses up a push, and no money.
    toldAs: {
      done: strings.zpushAlreadySent,
      refused: `${strings.zpushNewCampaign}: ${strings.zpushErrGeneric}`,
      unknown: maybeSent,
    },
    // The number is that of the people reached, which may differ from the audience in the
    // question. The draft is emptied only here, so a text that did not go out is still there.
    onDone(sent) {
      toast.show(fill(strings.zpushSent, { n: sent }), toast.LONG);
      onChange(EMPTY_PUSH);
    },
    // Leaves the draft alone, so that the seller can change the refused text and send it again.
    onRefused: (error) => toast.show(pushErrorText(error, strings), toast.LONG),
  });

  return (
    <View style={styles.form}>
      <Typography role="heading" variant="heading">
        {strings.zpushNewCampaign}
      </Typography>
      <BrandField
        placeholder={strings.zpushTitlePh}
        maxLength={MAX_TITLE_LENGTH}
        editable={!busy}
        value={title}
        onChangeText={(text) => onChange({ ...draft, title: text })}
      />
      <BrandField
        multiline
        placeholder={strings.zpushBodyPh}
        maxLength={MAX_BODY_LENGTH}
        editable={!busy}
        value={body}
        onChangeText={(text) => onChange({ ...draft, body: text })}
      />
      <View style={styles.foot}>
        <Typography variant="caption" color="mute" style={styles.hint}>
          {status?.canSendToday === false ? strings.zpushAlreadySent : `${body.length}/${MAX_BODY_LENGTH}`}
        </Typography>
        <BrandButton
          small
          title={strings.zpushSend}
          disabled={disabled || !isComplete || !maySend}
          loading={busy}
          onPress={pay}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: 8 },
  foot: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  hint: { flex: 1 },
});
