/*
 * Lists the jobs that the member has applied to, with a tag that tells how far each application
 * is. The rows are read through usePagedList, and read again when the member comes back to the
 * screen. A tap on a row opens the job, and the empty list leads to the search for jobs instead. A
 * job that carries no application is shown without a tag.
 */
import { dotted } from '@/core/format/dotted';
import { jobChanges } from '@/jobs/board/jobChanges';
import { openJob } from '@/jobs/board/openJob';
import { CorvIn } from '@/jobs/client/CorvIn';
import { CompanyLogo } from '@/jobs/kit/CompanyLogo';
import { jobEnumLabel, useJobStrings } from '@/jobs/kit/useJobStrings';
import { useOnReturn } from '@/lib/useOnReturn';
import { usePagedList } from '@/lib/usePagedList';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import { PagedList } from '@/ui/list/PagedList';
import { Tag } from '@/ui/marks/Tag';
import { StyleSheet } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';

import { STATUS_TONES } from './applicationStatus';

export function CorvInMyApplicationsScreen() {
  const strings = useJobStrings();
  // The call takes no page and answers with the full list, so it is wrapped as one page. With
  // `hasMore` false, the list has no reason to ask for a second one.
  const jobs = usePagedList(
    ['my-applications'],
    async () => ({ items: await CorvIn.jobs.myApplications(), hasMore: false }),
    jobChanges,
  );
  // The status is changed by others, on their own devices, so nothing done here would tell that
  // the list is out of date.
  useOnReturn(useIsWatched(), jobs.reload);

  return (
    <BrandScreen title={strings.myApplications} scroll={false}>
      <PagedList
        source={jobs}
        contentContainerStyle={styles.list}
        empty={
          <EmptyState
            icon="send"
            title={strings.noMyApplications}
            action={{ label: strings.title, onPress: () => navigate(screens.corvinJobs) }}
          />
        }
        renderItem={({ item: { id, title, company, locationText, application } }) => (
          <ListRow
            title={title}
            subtitle={dotted(company?.name, locationText)}
            subtitleLines={1}
            leading={<CompanyLogo uri={company?.logoUrl} name={company?.name} size={44} />}
            trailing={
              application && (
                <Tag
                  tone={STATUS_TONES[application.status]}
                  label={jobEnumLabel(strings, 'st', application.status)}
                />
              )
            }
            onPress={() => openJob(id)}
          />
        )}
      />
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, paddingBottom: 24 },
});
