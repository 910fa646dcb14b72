import { openCorvInChat } from '@/family/extras/openCorvInChat';
import { APPLICATION_STATUSES, type JobApplication } from '@/jobs/client/CorvInJob';
import { ActionButton } from '@/jobs/kit/ActionButton';
import { useCorvInStrings } from '@/jobs/kit/useCorvInStrings';
import { jobEnumLabel, useJobStrings } from '@/jobs/kit/useJobStrings';
import { readOneOf } from '@/lib/read';
import { useSubmit } from '@/lib/useSubmit';
import { Card } from '@/ui/Card';
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { Applicant } from './Applicant';
import { ApplicantCv } from './ApplicantCv';
import { NoteInput } from './NoteInput';
import type { Applicants } from './useApplicants';

interface Props {
  jobId: string;
  application: JobApplication;
  board: Applicants;
}

export function ApplicantCard({ jobId, application, board }: Props) {
  const strings = useJobStrings();
  const corvin = useCorvInStrings();
  const { submit: writeTo, busy } = useSubmit(openCorvInChat);
  const { user, message, cvFile, status } = application;

  return (
    <Card style={styles.card}>
      <Applicant application={application} />
      {message ? <Typography numberOfLines={4}>{message}</Typography> : null}
      {user && (
        <ActionButton
          icon="message-circle"
          variant="secondary"
          label={corvin.corvinMessage}
          loading={busy}
          onPress={() => writeTo(user.id)}
        />
      )}
      {cvFile && <ApplicantCv jobId={jobId} applicationId={application.id} cvFile={cvFile} />}
      <NoteInput application={application} onSave={() => void board.saveNote(application)} />
      <BrandSegmented
        options={APPLICATION_STATUSES.map((value) => ({ value, label: jobEnumLabel(strings, 'st', value) }))}
        value={readOneOf(status, APPLICATION_STATUSES)}
        onChange={(next) => board.move(application, next)}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10, marginBottom: 10, padding: 12 },
});
