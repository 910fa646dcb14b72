/*
 * Takes a written reason and sends it as a report on the entry in `target`. The sheet owns the
 * submit, while the inner `Reason` component owns the text and calls `sending.submit` with it.
 * Both are given the same `what`, which ties the typed text and the sending to one entry. Success
 * shows a toast and closes through `onClose`; a failure shows its wording in a toast.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { CorvIn } from '@/jobs/client/CorvIn';
import { useCorvInStrings } from '@/jobs/kit/useCorvInStrings';
import type { What } from '@/lib/underWay';
import { useLastPresent } from '@/lib/useLastPresent';
import { type Submit, useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { BrandTextArea } from '@/ui/inputs/BrandTextArea';
import { Sheet } from '@/ui/overlays/Sheet';
import { useOpeningKey } from '@/ui/overlays/useOpeningKey';
import { leaveForm } from '@/ui/screen/leaveForm';
import { mayRepeat } from '@/ui/screen/mayRepeat';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import { type EntryTarget, verifyErrorText } from './verifyRules';
import { verifyStrings } from './verifyStrings';

/**
 * Limits the text as typed, blanks included, so the trimmed reason can't be longer than this.
 */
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
  // The key of `Reason`, which is mounted anew whenever this changes.
  const opening = useOpeningKey(target !== null);
  // `target` is null while the sheet is hidden, so the label is read through `useLastPresent` and
  // not from `target` directly.
  const label = useLastPresent(target)?.label;
  // Kind and id are both part of it, so two entries of different kinds that share an id stay
  // apart.
  const what = ['entry report', target?.kind, target?.id];
  const sending = useSubmit(
    async (reason: string) => {
      // Without a target no request goes out and the result is false. True is returned after the
      // server has taken the report.
      if (!target) return false;
      await CorvIn.reportEntry(target.kind, target.id, reason);
      toast.show(strings.reportSent);
      return true;
    },
    {
      what,
      mayRepeat,
      onError: (error) => toast.show(verifyErrorText(corvin, strings, error), toast.LONG),
      onDone: onClose,
    },
  );

  return (
    <Sheet visible={target !== null} onClose={onClose} sending={sending} title={strings.reportTitle}>
      {label ? (
        <Typography variant="strong" numberOfLines={2}>
          {label}
        </Typography>
      ) : null}
      <Typography color="mute">{strings.reportSub}</Typography>
      <Reason key={opening} what={what} sending={sending} />
      <TextButton
        title={common.cancel}
        color={P.mute}
        staysOpen
        onPress={() => leaveForm(sending, onClose)}
      />
    </Sheet>
  );
}

/**
 * Keeps the text out of the sheet, so typing renders this part again and not the whole sheet.
 */
function Reason({ what, sending }: { what: What; sending: Submit<[reason: string]> }) {
  const strings = usePack(verifyStrings);
  const [text, setText] = useTyped(what, '');
  // Both the button and the request use the trimmed text: "  wrong year " is sent as "wrong year",
  // and a text of blanks leaves the button disabled.
  const reason = text.trim();

  return (
    <>
      <BrandTextArea
        accessibilityLabel={strings.reportPh}
        placeholder={strings.reportPh}
        value={text}
        onChangeText={setText}
        maxLength={LONGEST_REASON}
        style={{ marginTop: 12 }}
      />
      <BrandButton
        icon="flag"
        title={strings.reportSend}
        loading={sending.busy}
        disabled={!reason}
        onPress={() => sending.submit(reason)}
      />
    </>
  );
}
