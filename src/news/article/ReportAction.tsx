/*
 * Lets a member report an article in place, without leaving the page or the card. One step
 * variable picks what is drawn: a link, then the reasons, then a confirmation. Choosing a reason
 * sends it at once, and the reasons are disabled while that runs. A failure shows a toast and
 * leaves the reasons open for another try.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { corvNewsStrings } from '@/news/corvNewsStrings';
import { Chip } from '@/ui/buttons/Chip';
import { TextButton } from '@/ui/buttons/TextButton';
import { StyleSheet, View } from '@/ui/primitives';
import { outcomeText } from '@/ui/screen/outcomeText';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import { REPORT_REASONS, reportCorvNews, type ReportReason } from './corvNews';

/** Asks why, and says so once the report has arrived. */
export function ReportAction({ id }: { id: string }) {
  const strings = usePack(corvNewsStrings);
  // The steps go one way, from closed to open to sent. Nothing here leads back, so a component
  // that is reused for another article needs a new key, as ArticleCard gives it.
  const [step, setStep] = useState<'closed' | 'open' | 'sent'>('closed');
  const { submit, busy } = useSubmit(
    async (reason: ReportReason) => {
      // The wait has to come before the step changes: when it throws, "sent" is skipped and the
      // error goes to the toast below.
      await reportCorvNews(id, reason);
      setStep('sent');
    },
    (error) => toast.show(outcomeText(error, strings.reportFailed), toast.LONG),
  );

  if (step === 'closed')
    return (
      <TextButton
        title={`⚑ ${strings.report}`}
        color={P.mute}
        onPress={() => setStep('open')}
        style={styles.link}
      />
    );
  if (step === 'sent')
    return (
      <Typography role="status" variant="strong" color="success" style={styles.sent}>
        ✓ {strings.reportSent}
      </Typography>
    );
  return (
    <View style={styles.box}>
      <Typography variant="strong">{strings.reportTitle}</Typography>
      <View aria-busy={busy} style={styles.reasons}>
        {REPORT_REASONS.map((reason) => (
          <Chip key={reason} label={strings[`r_${reason}`]} disabled={busy} onPress={() => submit(reason)} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start', alignItems: 'flex-start' },
  sent: { paddingVertical: 12 },
  box: { gap: 10, padding: 12, borderWidth: 1, borderColor: P.line, borderRadius: 12 },
  reasons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
