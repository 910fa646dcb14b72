import { useState } from 'react';

import { CodedError } from '@/core/http/CodedError';
import { codeOf } from '@/core/http/readFailure';
import { costsNoMore } from '@/core/payment/costsNoMore';
import { usePayment } from '@/core/payment/usePayment';
import { CorvIn } from '@/jobs/client/CorvIn';
import type { SponsorToken } from '@/jobs/client/CorvInJob';
import { ActionButton } from '@/jobs/kit/ActionButton';
import { corvinErrorText } from '@/jobs/kit/corvinErrorText';
import { useCorvInStrings } from '@/jobs/kit/useCorvInStrings';
import { useJobStrings } from '@/jobs/kit/useJobStrings';
import { readNumber } from '@/lib/read';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useIsWatched } from '@/navigation/useIsWatched';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { toast } from '@/ui/toast';

import { jobChanges } from './jobChanges';

/** One tap pays. The post's page reloads after every payment, and only then can another begin. */
export function SponsorJob({ jobId }: { jobId: string }) {
  const strings = useJobStrings();
  const { data: quotes, reload, update } = useLoad(['sponsor-quotes'], CorvIn.jobs.sponsorQuotes);
  // One tap pays today's fee.
  useOnReturn(useIsWatched(), reload);
  const [tapped, setTapped] = useState<SponsorToken>();
  const labels = {
    vCVQ: quotes?.vCVQ && `${strings.sponsor} · vCVQ ${quotes.vCVQ}`,
    rAVUD: quotes?.rAVUD && `rAVUD ${quotes.rAVUD}`,
  };

  return (
    <View style={styles.block}>
      <Typography color="mute">{strings.sponsorHint}</Typography>
      <View style={styles.buttons}>
        {(['vCVQ', 'rAVUD'] as const).map(
          (token) =>
            labels[token] && (
              <SponsorButton
                key={token}
                jobId={jobId}
                payWith={token}
                label={labels[token]}
                isTapped={token === tapped}
                isAsShown={() =>
                  costsNoMore({
                    shown: readNumber(quotes?.[token]),
                    async read() {
                      const now = await CorvIn.jobs.sponsorQuotes();
                      update(() => now);
                      return readNumber(now?.[token]);
                    },
                  })
                }
                onTap={() => setTapped(token)}
              />
            ),
        )}
      </View>
    </View>
  );
}

const CLOSED = 'CIN_JOB_CLOSED';

/** The fee carries no request id, so a post whose last payment got no answer is read before another one goes. */
async function sponsorOnce(jobId: string, payWith: SponsorToken) {
  const { sponsored, status } = await CorvIn.jobs.get(jobId).catch((cause: unknown) => {
    // Nothing was paid yet, so this is a plain refusal.
    throw new CodedError(codeOf(cause));
  });
  if (sponsored) return;
  // By another manager, or by its last day. Nobody would see what was paid for.
  if (status !== 'open') throw new CodedError(CLOSED);
  await CorvIn.jobs.sponsor(jobId, payWith);
}

interface Props {
  jobId: string;
  payWith: SponsorToken;
  label: string;
  isTapped: boolean;
  /** Whether the fee is still the one on the button. */
  isAsShown: () => Promise<boolean>;
  onTap: () => void;
}

function SponsorButton({ jobId, payWith, label, isTapped, isAsShown, onTap }: Props) {
  const strings = useJobStrings();
  const corvin = useCorvInStrings();
  const { pay, busy } = usePayment({
    // Either token pays for the same, so one payment locks both buttons.
    what: ['job-sponsoring', jobId],
    terms: payWith,
    confirm: isAsShown,
    send: () => sponsorOnce(jobId, payWith),
    onDone: () => toast.show(strings.sponsorOk),
    onRefused(error) {
      toast.show(corvinErrorText(corvin, error, strings.errGeneric), toast.LONG);
      if (codeOf(error) === CLOSED) jobChanges.note(jobId, { status: 'closed' });
    },
  });

  return (
    <ActionButton
      label={label}
      variant={payWith === 'vCVQ' ? 'primary' : 'secondary'}
      disabled={busy}
      loading={busy && isTapped}
      style={styles.button}
      onPress={() => {
        onTap();
        pay();
      }}
    />
  );
}

const styles = StyleSheet.create({
  block: { gap: 10 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  button: { flexGrow: 1 },
});
