/*
 * Lays out one application with the actions a recruiter has on it: writing to the applicant,
 * fetching the CV, keeping a note and moving it to another status. Notes and moves go to `board`,
 * which the caller shares among the cards, so the card keeps no status of its own. The chat button
 * has its own submit here.
 */
import { openCorvInChat } from '@/family/extras/openCorvInChat';
import { APPLICATION_STATUSES, type JobApplication } from '@/jobs/client/CorvInJob';
import { useCorvInStrings } from '@/jobs/kit/useCorvInStrings';
import { jobEnumLabel, useJobStrings } from '@/jobs/kit/useJobStrings';
import { useSubmit } from '@/lib/useSubmit';
import { IconButton } from '@/ui/buttons/IconButton';
import { Card } from '@/ui/Card';
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { StyleSheet, View } from '@/ui/primitives';
import { CutText } from '@/ui/text/CutText';

import { Applicant } from './Applicant';
import { ApplicantCv } from './ApplicantCv';
import { NoteInput } from './NoteInput';
import type { Applicants } from './useApplicants';

interface Props {
  jobId: string;
  application: JobApplication;
  /**
   * Gets the whole application with each call, not just its id.
   */
  board: Applicants;
}

export function ApplicantCard({ jobId, application, board }: Props) {
  const strings = useJobStrings();
  const corvin = useCorvInStrings();
  // Local to this card, so opening one chat leaves the message buttons of other cards usable.
  const { submit: writeTo, busy } = useSubmit(openCorvInChat);
  // `user`, `message` and `cvFile` may each be missing, and the part that needs it is then left
  // out. `status` is taken out of the choices below, and since no choice is preselected, each
  // press names a different status to move to.
  const { user, message, cvFile, status } = application;

  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <Applicant application={application} />
        {user && (
          <IconButton
            icon="message-circle"
            variant="soft"
            size={18}
            label={corvin.corvinMessage}
            loading={busy}
            onPress={() => writeTo(user.id)}
          />
        )}
        {cvFile && <ApplicantCv jobId={jobId} applicationId={application.id} cvFile={cvFile} />}
      </View>
      {message ? <CutText lines={4}>{message}</CutText> : null}
      <NoteInput application={application} onSave={() => board.saveNote(application)} />
      <BrandSegmented
        scroll
        // The column says where the applicant stands.
        options={APPLICATION_STATUSES.filter((value) => value !== status).map((value) => ({
          value,
          label: jobEnumLabel(strings, 'st', value),
        }))}
        value={null}
        style={styles.moves}
        onChange={(next) => board.move(application, next)}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10, marginBottom: 10, padding: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  moves: { paddingHorizontal: 0, paddingVertical: 0 },
});
