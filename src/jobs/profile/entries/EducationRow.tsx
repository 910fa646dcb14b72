/*
 * Shows one education of a profile inside the frame that EntryRow gives it. The entry handed in is
 * first merged with changes noted on this device, and everything below, the editor included, works
 * with that merged entry. What is missing leaves no empty line behind, and a school without an id
 * gets a book for its logo and leads nowhere.
 */
import { compact } from 'es-toolkit';

import { dotted } from '@/core/format/dotted';
import type { CorvInEducation } from '@/jobs/client/CorvInProfile';
import { educationChanges } from '@/jobs/entries/entryChanges';
import { useCorvInStrings } from '@/jobs/kit/useCorvInStrings';
import { useChanged } from '@/lib/useChanged';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { CutText } from '@/ui/text/CutText';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { type EntryActions, EntryRow, OrganisationLink } from './EntryRow';

/**
 * The owner flag and the two callbacks go on to EntryRow untouched.
 */
interface Props extends EntryActions {
  entry: CorvInEducation;
  /**
   * The first row of a list has no line above it.
   */
  first: boolean;
}

/** Stands for a school that has no page. */
const Book = () => (
  <View style={styles.book}>
    <Icon name="book-open" size={20} color={P.mute} />
  </View>
);

export function EducationRow({ entry: sent, ...props }: Props) {
  // From here on only the merged entry counts. Using the one that was sent would show old values
  // after an edit.
  const entry = useChanged(educationChanges, sent);
  const strings = useCorvInStrings();
  const { schoolId, schoolName, schoolVerified, description } = entry;
  // Undefined does more than stop the press: the logo is no button, the name is no link, and the
  // check mark stays away even if schoolVerified is set.
  const openSchool = schoolId
    ? () => navigate(screens.corvinCompany, { companyId: schoolId, kind: 'school' })
    : undefined;
  const studies = dotted(entry.degree, entry.field);
  // A missing year takes its dash along: 2015 and 2018 give "2015 – 2018", 2015 alone gives
  // "2015", and none gives an empty string, which hides the line.
  const years = compact([entry.startYear, entry.endYear]).join(' – ');

  return (
    <EntryRow
      {...props}
      kind="education"
      entry={entry}
      label={dotted(schoolName, studies)}
      organisation={{
        name: schoolName,
        logo: entry.schoolLogo,
        standIn: schoolId ? undefined : <Book />,
        open: openSchool,
      }}
      edit={{
        label: strings.educationTitle,
        // The editor starts from what the row shows, earlier changes included.
        open: () => navigate(screens.corvinEditEducation, { education: entry }),
      }}
    >
      <View style={styles.line}>
        <OrganisationLink name={schoolName} onPress={openSchool} />
        {openSchool && schoolVerified ? <Typography> ✓</Typography> : null}
      </View>
      {studies ? <Typography>{studies}</Typography> : null}
      {years ? <Typography variant="caption">{years}</Typography> : null}
      {description ? (
        <CutText lines={3} staysCut={props.owner}>
          {description}
        </CutText>
      ) : null}
    </EntryRow>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap' },
  book: {
    width: 44,
    height: 44,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: P.surfaceAlt,
  },
});
