/*
 * Draws the head of a job post: company logo, title, place, tags, salary, deadline and number of
 * applicants. It holds no state and loads nothing; all comes from the post, with `jobTexts`
 * wording the company and the salary.
 */
import { dotted } from '@/core/format/dotted';
import { fill } from '@/i18n/fill';
import type { CorvInJob } from '@/jobs/client/CorvInJob';
import { CompanyLogo } from '@/jobs/kit/CompanyLogo';
import { useJobStrings } from '@/jobs/kit/useJobStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { Touchable } from '@/ui/buttons/Touchable';
import { Card } from '@/ui/Card';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { JobTags } from './JobTags';
import { companyName, salaryText } from './jobTexts';

/** What the post is about at a glance. The title leads to the company's page. */
export function JobHead({ job }: { job: CorvInJob }) {
  const strings = useJobStrings();
  const { company, deadline } = job;
  const salary = salaryText(job, strings);
  // A post may come without a company. The check gives `companyId` a sure source, and the link is
  // disabled in the same case, so a tap does nothing.
  const openCompany = () => company && navigate(screens.corvinCompany, { companyId: company.id });

  // Salary and deadline end in null when they are missing, because a bare empty string inside a
  // `View` is an error in React Native. The deadline is shown just as the post holds it. One
  // applicant has a text of its own; 0, 2 and more fill the number into the other.
  return (
    <Card style={styles.card}>
      <Touchable role="link" disabled={!company} onPress={openCompany} style={styles.company}>
        <CompanyLogo uri={company?.logoUrl} name={company?.name} size={56} />
        <View style={styles.texts}>
          <Typography variant="heading">{job.title}</Typography>
          <Typography color="mute">{dotted(companyName(job), job.locationText)}</Typography>
        </View>
      </Touchable>
      <JobTags job={job} />
      <View>
        {salary ? <Typography>{`${strings.salary}: ${salary}`}</Typography> : null}
        {deadline ? <Typography>{`${strings.deadline}: ${deadline}`}</Typography> : null}
        <Typography color="mute">
          {job.applicantCount === 1
            ? strings.applicantsOne
            : fill(strings.applicantsN, { n: job.applicantCount })}
        </Typography>
      </View>
    </Card>
  );
}

/**
 * The texts take the width that the logo leaves, so a long title wraps beside it.
 */
const styles = StyleSheet.create({
  card: { gap: 12 },
  company: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1 },
});
