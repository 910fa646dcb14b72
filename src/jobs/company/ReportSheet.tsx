/*
 * Collects a field and a reason, and reports them for one company. The outer component holds the
 * chosen field and the sending, while `Details` holds the text and checks its length before
 * handing it up. A successful report shows a toast and then calls `onSent`, so hiding the sheet is
 * up to the parent.
 */
import { useState } from 'react';

import { lookUp } from '@/i18n/lookUp';
import { REPORT_FIELDS } from '@/jobs/client/companyCalls';
import { CorvIn } from '@/jobs/client/CorvIn';
import { corvinErrorText } from '@/jobs/kit/corvinErrorText';
import type { CorvInStrings } from '@/jobs/kit/corvinStrings';
import type { What } from '@/lib/underWay';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { Sheet } from '@/ui/overlays/Sheet';
import { useOpeningKey } from '@/ui/overlays/useOpeningKey';
import { mayRepeat } from '@/ui/screen/mayRepeat';
import { outcomeText } from '@/ui/screen/outcomeText';
import { toast } from '@/ui/toast';

/**
 * Counted in characters after trimming.
 */
const SHORTEST_REASON = 5;

/**
 * Derived from the list that also fills the segmented control, so the two can't drift apart. A
 * value without an `rf_` text is shown as it is.
 */
type ReportField = (typeof REPORT_FIELDS)[number];

interface Props {
  visible: boolean;
  strings: CorvInStrings;
  companyId: string;
  onClose: () => void;
  onSent: () => void;
}

/** Tells the reviewers what is wrong with a company's page. The chosen field outlives the sheet. */
export function ReportSheet({ visible, strings, companyId, onClose, onSent }: Props) {
  // Used as the `key` of `Details`: when it changes, React mounts that part anew and its "too
  // short" mark is gone. The chosen field lives out here and is not reset.
  const opening = useOpeningKey(visible);
  const [field, setField] = useState<ReportField>('description');
  // Shared with `Details`, which keeps its text under the same key as the sending.
  const what = ['company report', companyId];
  const sending = useSubmit(
    async (reason: string) => {
      // Only the reason comes in as an argument; the field is the one chosen at the time of
      // sending.
      await CorvIn.reportCompany(companyId, { field, reason });
      toast.show(strings.reportSent);
      onSent();
    },
    { what, mayRepeat },
  );
  const { error, clearError } = sending;
  // Clears the error first, so that a failed report does not greet the member at the next opening.
  const close = () => {
    clearError();
    onClose();
  };

  return (
    <Sheet visible={visible} onClose={close} sending={sending} title={strings.reportTitle}>
      <FieldFrame label={strings.reportWhat}>
        <BrandSegmented
          options={REPORT_FIELDS.map((value) => ({ value, label: lookUp(strings, `rf_${value}`) ?? value }))}
          value={field}
          onChange={setField}
        />
      </FieldFrame>
      <Details
        key={opening}
        strings={strings}
        what={what}
        busy={sending.busy}
        failure={error ? corvinErrorText(strings, error, outcomeText(error, strings.error)) : undefined}
        onSend={sending.submit}
      />
    </Sheet>
  );
}

interface DetailsProps {
  strings: CorvInStrings;
  what: What;
  busy: boolean;
  failure?: string;
  onSend: (reason: string) => void;
}

/**
 * Keeps the text apart from the sheet, so it can be remounted without losing the chosen field.
 */
function Details({ strings, what, busy, failure, onSend }: DetailsProps) {
  const [text, setText] = useTyped(what, '');
  const [isShort, setShort] = useState(false);

  function send() {
    // Spaces around the text don't count and are not sent: "  bad " becomes "bad", which is 3
    // characters and is refused.
    const reason = text.trim();
    // Set on each press, so a long enough reason also takes the earlier mark away. While the mark
    // stands, it hides a failure of the sending.
    setShort(reason.length < SHORTEST_REASON);
    if (reason.length >= SHORTEST_REASON) onSend(reason);
  }

  return (
    <>
      <BrandField
        label={strings.reportDetails}
        placeholder={strings.reportDetailsPh}
        value={text}
        onChangeText={setText}
        maxLength={1000}
        multiline
        error={isShort ? strings.CIN_REPORT_REASON_REQUIRED : failure}
      />
      <BrandButton title={strings.reportSend} loading={busy} onPress={send} style={{ marginTop: 16 }} />
    </>
  );
}
