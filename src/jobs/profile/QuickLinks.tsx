/*
 * A wrapping row of chips that open the connections, jobs, own applications and recruiter screens.
 * It takes no props and keeps no state. The labels come from two string hooks: the first chip uses
 * the section's own strings, the other three use the job strings.
 */
import { useCorvInStrings } from '@/jobs/kit/useCorvInStrings';
import { useJobStrings } from '@/jobs/kit/useJobStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { Chip } from '@/ui/buttons/Chip';
import { StyleSheet, View } from '@/ui/primitives';

/** The ways from the own profile into the rest of the section. */
export function QuickLinks() {
  const strings = useCorvInStrings();
  const jobs = useJobStrings();
  return (
    <View style={styles.links}>
      <Chip icon="users" label={strings.networkTitle} onPress={() => navigate(screens.corvinConnections)} />
      <Chip icon="search" label={jobs.title} onPress={() => navigate(screens.corvinJobs)} />
      <Chip icon="send" label={jobs.myApplications} onPress={() => navigate(screens.corvinMyApplications)} />
      <Chip icon="briefcase" label={jobs.recruiterTitle} onPress={() => navigate(screens.corvinRecruiter)} />
    </View>
  );
}

const styles = StyleSheet.create({ links: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } });
