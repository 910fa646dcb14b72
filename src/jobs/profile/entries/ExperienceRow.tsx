/*
 * Shows one job of a profile inside the frame that EntryRow gives it. Changes noted on this device
 * are merged into the entry first, and the texts, the link to the company and the editor all draw
 * on the result. The period comes from experienceRange, worded in the app's language.
 */
import { dotted } from '@/core/format/dotted';
import { useLocale } from '@/i18n/appLanguage';
import type { CorvInExperience } from '@/jobs/client/CorvInProfile';
import { experienceChanges } from '@/jobs/entries/entryChanges';
import { useCorvInStrings } from '@/jobs/kit/useCorvInStrings';
import { useChanged } from '@/lib/useChanged';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { StyleSheet, View } from '@/ui/primitives';
import { CutText } from '@/ui/text/CutText';
import { Typography } from '@/ui/text/Typography';

import { type EntryActions, EntryRow, OrganisationLink } from './EntryRow';
import { experienceRange } from './experienceRange';

interface Props extends EntryActions {
  entry: CorvInExperience;
  first: boolean;
}

export function ExperienceRow({ entry: sent, ...props }: Props) {
  // The entry that was sent may be older than the last edit, so nothing below reads it.
  const entry = useChanged(experienceChanges, sent);
  const strings = useCorvInStrings();
  const locale = useLocale();
  const { companyId, companyName, companyVerified, title, employmentType, description } = entry;
  // Without an id there is no page to open, so logo and name are plain. The check mark does not
  // depend on this: it follows companyVerified alone.
  const openCompany = companyId ? () => navigate(screens.corvinCompany, { companyId }) : undefined;
  // Period and place share one caption. A current job shows the word for the present even if it
  // has an end date.
  const facts = dotted(experienceRange(entry, strings.present, locale), entry.locationText);

  return (
    <EntryRow
      {...props}
      kind="experience"
      entry={entry}
      label={dotted(title, companyName)}
      organisation={{ name: companyName, logo: entry.companyLogo, open: openCompany }}
      edit={{
        label: strings.experienceTitle,
        // Hands over the merged entry, so a second edit starts from the first one's result.
        open: () => navigate(screens.corvinEditExperience, { experience: entry }),
      }}
    >
      <Typography variant="strong">{title}</Typography>
      <View style={styles.line}>
        <OrganisationLink name={companyName} onPress={openCompany} />
        <Typography>
          {companyVerified ? ' ✓' : ''}
          {employmentType ? ` · ${strings[employmentType]}` : ''}
        </Typography>
      </View>
      {facts ? <Typography variant="caption">{facts}</Typography> : null}
      {description ? (
        <CutText lines={3} staysCut={props.owner}>
          {description}
        </CutText>
      ) : null}
    </EntryRow>
  );
}

const styles = StyleSheet.create({ line: { flexDirection: 'row', flexWrap: 'wrap' } });
