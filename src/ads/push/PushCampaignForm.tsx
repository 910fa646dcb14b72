import { useState } from 'react';

import { usePayment } from '@/core/payment/usePayment';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { confirmAlert } from '@/platform/confirmAlert';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { toast } from '@/ui/toast';

import { pushErrorText } from './pushErrorText';
import { pushStrings } from './pushStrings';
import { type StorePushStatus, ZibboPush } from './ZibboPush';

const MAX_TITLE_LENGTH = 50;
const MAX_BODY_LENGTH = 180;

interface Props {
  storeId: string;
  status: StorePushStatus | undefined;
  initialTitle?: string;
  initialBody?: string;
  /** A package is being bought. */
  disabled: boolean;
}

/** Writes a push and sends it to the store's audience. Each one uses up a push of the package. */
export function PushCampaignForm({ storeId, status, initialTitle = '', initialBody = '', disabled }: Props) {
  const { cancel, send } = useStrings();
  const strings = usePack(pushStrings);
  const [title, setTitle] = useState(initialTitle.slice(0, MAX_TITLE_LENGTH));
  const [body, setBody] = useState(initialBody.slice(0, MAX_BODY_LENGTH));
  const isComplete = title.trim() !== '' && body.trim() !== '';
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
    send: () => ZibboPush.send(storeId, title.trim(), body.trim()),
    onDone(sent) {
      toast.show(fill(strings.zpushSent, { n: sent }), toast.LONG);
      setTitle('');
      setBody('');
    },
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
        onChangeText={setTitle}
      />
      <BrandField
        multiline
        placeholder={strings.zpushBodyPh}
        maxLength={MAX_BODY_LENGTH}
        editable={!busy}
        value={body}
        onChangeText={setBody}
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
