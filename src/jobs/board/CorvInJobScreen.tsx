/*
 * Shows one job post with its head, skills, description and the controls that fit the viewer. A
 * single page object from `useJobPage` feeds it all: its `job` drives loading and refresh, and
 * `ApplyBar` and `ManageJob` get the whole object, so both act through the same `sending` state.
 */
import { useOnPayment } from '@/core/payment/useOnPayment';
import { SectionCard } from '@/jobs/kit/SectionCard';
import { SkillChip } from '@/jobs/kit/SkillChip';
import { useJobStrings } from '@/jobs/kit/useJobStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { IconButton } from '@/ui/buttons/IconButton';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Loaded } from '@/ui/states/Loaded';
import { Typography } from '@/ui/text/Typography';

import { ApplyBar } from './ApplyBar';
import { JobHead } from './JobHead';
import { ManageJob } from './ManageJob';
import { useJobPage } from './useJobPage';

export function CorvInJobScreen() {
  const strings = useJobStrings();
  const { jobId } = useRouteParams(screens.corvinJob);
  const page = useJobPage(jobId);
  // Read here as well as inside `Loaded`, because the edit button and the footer sit outside it.
  // Until the post is there, neither is drawn.
  const { data } = page.job;
  // Reading the post again after a payment is what lets `ManageJob` swap the fee buttons for the
  // sponsored tag.
  useOnPayment(page.job.reload);

  // Two separate flags decide on the controls: `canManage` brings the edit button and `ManageJob`,
  // while `isMine` takes the apply bar away. The bar also needs the status "open", so a closed
  // post has no footer, even for a member who has applied. The skills card is left out when the
  // list is empty.
  return (
    <BrandScreen
      title={strings.title}
      refresh={page.job}
      contentStyle={styles.content}
      right={
        data?.canManage && (
          <IconButton
            icon="edit-2"
            label={strings.editTitle}
            onPress={() => navigate(screens.corvinPostJob, { jobId })}
          />
        )
      }
      footer={data && !data.isMine && data.status === 'open' && <ApplyBar job={data} page={page} />}
    >
      <Loaded source={page.job}>
        {(job) => (
          <>
            <JobHead job={job} />
            {job.skills.length > 0 && (
              <SectionCard title={strings.skillsReq}>
                <View style={styles.skills}>
                  {job.skills.map((skill) => (
                    <SkillChip key={skill} label={skill} />
                  ))}
                </View>
              </SectionCard>
            )}
            <SectionCard title={strings.about}>
              <Typography>{job.description}</Typography>
            </SectionCard>
            {job.canManage && <ManageJob job={job} page={page} />}
          </>
        )}
      </Loaded>
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12 },
  skills: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
