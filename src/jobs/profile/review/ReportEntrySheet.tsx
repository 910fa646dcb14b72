import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { CorvIn } from '@/jobs/client/CorvIn';
import { useCorvInStrings } from '@/jobs/kit/useCorvInStrings';
import { useLastPresent } from '@/lib/useLastPresent';
import { useSubmit } from '@/lib/useSubmit';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { BrandTextArea } from '@/ui/inputs/BrandTextArea';
import { Sheet } from '@/ui/overlays/Sheet';
import { useOpeningKey } from '@/ui/overlays/useOpeningKey';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import { type EntryTarget, verifyErrorText } from './verifyRules';
import { verifyStrings } from './verifyStrings';

const LONGEST_REASON = 1000;

interface Props {
  /** The sheet shows while there is one. */
  target: EntryTarget | null;
  onClose: () => void;
}

/** Tells the reviewers what is wrong with another member's entry. */
export function ReportEntrySheet({ target, onClose }: Props) {
  const common = useStrings();
  const strings = usePack(verifyStrings);
  const corvin = useCorvInStrings();
  const opening = useOpeningKey(target !== null);
  const label = useLastPresent(target)?.label;
  const { submit, busy } = useSubmit(
    async (reason: string) => {
      if (!target) return;
      await CorvIn.reportEntry(target.kind, target.id, reason);
      toast.show(strings.reportSent);
      onClose();
    },
    (error) => toast.show(verifyErrorText(corvin, strings, error), toast.LONG),
  );

  return (
    <Sheet visible={target !== null} onClose={onClose} busy={busy} title={strings.reportTitle}>
      {label ? (
        <Typography variant="strong" numberOfLines={2}>
          {label}
        </Typography>
      ) : null}
      <Typography color="mute">{strings.reportSub}</Typography>
      <Reason key={opening} busy={busy} onSend={submit} />
      <TextButton title={common.cancel} color={P.mute} disabled={busy} onPress={onClose} />
    </Sheet>
  );
}

function Reason({ busy, onSend }: { busy: boolean; onSend: (reason: string) => void }) {
  const strings = usePack(verifyStrings);
  const [text, setText] = useState('');
  const reason = text.trim();

  return (
    <>
      <BrandTextArea
        accessibilityLabel={strings.reportPh}
        placeholder={strings.reportPh}
        value={text}
        onChangeText={setText}
        maxLength={LONGEST_REASON}
        editable={!busy}
        style={{ marginTop: 12 }}
      />
      <BrandButton
        icon="flag"
        title={strings.reportSend}
        loading={busy}
        disabled={!reason}
        onPress={() => onSend(reason)}
      />
    </>
  );
}
