/*
 * Shows the member's posts below a line of figures about them. The posts and the count of new
 * applications are two separate loads, so the list does not wait for the count. The figures appear
 * when the list is ready, since before that they would be sums over posts that are not there yet.
 * Both the button in the title bar and the empty state start a new post.
 */
import { writeJob } from '@/jobs/board/openJob';
import { CorvIn } from '@/jobs/client/CorvIn';
import { useJobStrings } from '@/jobs/kit/useJobStrings';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useIsWatched } from '@/navigation/useIsWatched';
import { IconButton } from '@/ui/buttons/IconButton';
import { PagedList } from '@/ui/list/PagedList';
import { StyleSheet } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';

import { PostedJob } from './PostedJob';
import { RecruiterStats } from './RecruiterStats';
import { useMyJobs } from './useMyJobs';

/** The member's posts and what has come of them. */
export function CorvInRecruiterScreen() {
  const strings = useJobStrings();
  const jobs = useMyJobs();
  const badge = useLoad(['new-applications'], CorvIn.jobs.badge);
  // Applications arrive from others, so the count is read again on return. Refreshing the list
  // does the same through `onRefresh`, because the count is not part of the list's source.
  useOnReturn(useIsWatched(), badge.reload);

  return (
    <BrandScreen
      title={strings.recruiterTitle}
      scroll={false}
      right={<IconButton icon="plus" label={strings.postCta} onPress={writeJob} />}
    >
      <PagedList
        source={jobs}
        onRefresh={badge.reload}
        contentContainerStyle={styles.list}
        header={
          jobs.status === 'ready' ? (
            <RecruiterStats jobs={jobs.items} newApplications={badge.data?.newApplications} />
          ) : null
        }
        empty={
          <EmptyState
            icon="briefcase"
            title={strings.recEmpty}
            action={{ label: strings.postCta, onPress: writeJob }}
          />
        }
        renderItem={({ item }) => <PostedJob job={item} />}
      />
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, paddingTop: 10, paddingBottom: 24 },
});
