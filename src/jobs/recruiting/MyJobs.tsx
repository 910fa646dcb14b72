/*
 * Lists the member's own posts, with two ways on from each: the row opens the post itself, and the
 * link below it opens the board of its applicants. The posts come from useMyJobs, which the
 * recruiter's screen reads as well. A new post can be started from the title bar or from the empty
 * state.
 */
import { JobRow } from '@/jobs/board/JobRow';
import { openJob, writeJob } from '@/jobs/board/openJob';
import { useJobStrings } from '@/jobs/kit/useJobStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { IconButton } from '@/ui/buttons/IconButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { PagedList } from '@/ui/list/PagedList';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';
import { P } from '@/ui/theme/P';

import { useMyJobs } from './useMyJobs';

export function MyJobs() {
  const strings = useJobStrings();
  const jobs = useMyJobs();

  return (
    <BrandScreen
      title={strings.myJobs}
      scroll={false}
      right={<IconButton icon="plus" label={strings.postCta} onPress={writeJob} />}
    >
      <PagedList
        source={jobs}
        contentContainerStyle={styles.list}
        empty={
          <EmptyState
            icon="briefcase"
            title={strings.noMyJobs}
            action={{ label: strings.postCta, onPress: writeJob }}
          />
        }
        renderItem={({ item }) => (
          <View>
            <JobRow job={item} onPress={() => openJob(item.id)} />
            <TextButton
              title={strings.viewApplicants}
              color={P.info}
              style={styles.applicants}
              onPress={() => navigate(screens.corvinJobApplicants, { jobId: item.id })}
            />
          </View>
        )}
      />
    </BrandScreen>
  );
}

/**
 * The negative margin pulls the link up towards the row that it belongs to, so that it does not
 * seem to head the next one.
 */
const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, paddingTop: 10, paddingBottom: 24 },
  applicants: { alignSelf: 'flex-end', marginTop: -8 },
});
