/*
 * Lays out the applications to one post as a row of columns that scrolls sideways, in the order of
 * APPLICATION_STATUSES. The post's id comes from the route, useApplicants reads the applications,
 * and Loaded passes them on once they are there. A column is given the whole list with its own
 * status, so a status that nobody has yet still gets a column. Without a single application the
 * row gives way to an empty state.
 */
import { APPLICATION_STATUSES } from '@/jobs/client/CorvInJob';
import { useJobStrings } from '@/jobs/kit/useJobStrings';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { ScrollView, StyleSheet } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';
import { Loaded } from '@/ui/states/Loaded';

import { ApplicantColumn } from './ApplicantColumn';
import { useApplicants } from './useApplicants';

/** The board of a post's applications: a column for each status, side by side. */
export function CorvInJobApplicantsScreen() {
  const strings = useJobStrings();
  const { jobId } = useRouteParams(screens.corvinJobApplicants);
  // Held above the columns and shared by them, because a card whose status changes leaves one
  // column and turns up in another.
  const board = useApplicants(jobId);

  return (
    <BrandScreen title={strings.applicants} scroll={false} avoidKeyboard>
      <Loaded source={board.applicants}>
        {(applications) =>
          applications.length > 0 ? (
            <ScrollView horizontal keyboardShouldPersistTaps="handled" contentContainerStyle={styles.board}>
              {APPLICATION_STATUSES.map((status) => (
                <ApplicantColumn
                  key={status}
                  jobId={jobId}
                  status={status}
                  applications={applications}
                  board={board}
                />
              ))}
            </ScrollView>
          ) : (
            <EmptyState icon="users" title={strings.noApplicants} />
          )
        }
      </Loaded>
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  board: { gap: 14, paddingHorizontal: 16, paddingTop: 10 },
});
