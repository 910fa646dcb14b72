/*
 * Shows one status of a job post as a column with a heading, a count and a list of cards. The
 * column filters the post's applications itself, so an application whose status changes leaves one
 * column and appears in another once the caller passes the new list.
 */
import type { ApplicationStatus, JobApplication } from '@/jobs/client/CorvInJob';
import { jobEnumLabel, useJobStrings } from '@/jobs/kit/useJobStrings';
import { useClearOfSystemBar } from '@/ui/layout/useClearOfSystemBar';
import { ReadingList } from '@/ui/list/ReadingList';
import { Tag } from '@/ui/marks/Tag';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { ApplicantCard } from './ApplicantCard';
import type { Applicants } from './useApplicants';

/**
 * Fixed, so that columns keep the same width whatever their cards hold.
 */
const WIDTH = 270;

interface Props {
  jobId: string;
  status: ApplicationStatus;
  /** All of the post's. */
  applications: JobApplication[];
  board: Applicants;
}

/** The applications of one status, as a list that scrolls by itself. */
export function ApplicantColumn({ jobId, status, applications, board }: Props) {
  const strings = useJobStrings();
  // The count and the list both use this result, so they can't disagree. The order of
  // `applications` is kept.
  const own = applications.filter((application) => application.status === status);
  // Goes to the list's content and not to the column, so cards still scroll through the space it
  // adds.
  const clearOfBar = useClearOfSystemBar();
  const label = jobEnumLabel(strings, 'st', status);

  return (
    <View role="group" aria-label={label} style={styles.column}>
      <View style={styles.head}>
        <Typography variant="strong">{label}</Typography>
        <Tag label={String(own.length)} />
      </View>
      <ReadingList
        data={own}
        keyExtractor={({ id }) => id}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={clearOfBar}
        ListEmptyComponent={
          <Typography center color="mute">
            —
          </Typography>
        }
        renderItem={({ item }) => (
          // Each card has a lock and a download of its own.
          <ApplicantCard key={item.id} jobId={jobId} application={item} board={board} />
        )}
      />
    </View>
  );
}

/**
 * The full height bounds the list, which needs a limit to scroll within.
 */
const styles = StyleSheet.create({
  column: { width: WIDTH, height: '100%' },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 4,
    paddingBottom: 10,
  },
});
