/*
 * Lets a member add, change or delete one education entry, depending on whether the route brings
 * an entry along. What is typed lives in the entry form, and the body built from it serves the
 * year check, the request and the test whether a save has gone through. A new entry is sent
 * through make, while an existing one is first read anew and gets the member's own edits on top.
 * Once the request has succeeded, the outcome is noted in educationChanges.
 */
import { isEqual } from 'es-toolkit';

import { useMake } from '@/core/sending/useMake';
import { CorvIn } from '@/jobs/client/CorvIn';
import { corvinErrorText } from '@/jobs/kit/corvinErrorText';
import { stringsForKind, useCorvInStrings } from '@/jobs/kit/useCorvInStrings';
import { typedDigits } from '@/lib/amount';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { BrandField } from '@/ui/inputs/BrandField';
import { useFieldProblems } from '@/ui/inputs/useFieldProblems';
import { StyleSheet, View } from '@/ui/primitives';

import { educationBody, shownEducation, typedEducation } from './educationForm';
import { educationChanges } from './entryChanges';
import { EntryEditor } from './EntryEditor';
import { newEducation } from './newEntries';
import { OrganisationField } from './OrganisationField';
import { useEntryForm } from './useEntryForm';

export function EditEducationScreen() {
  const strings = stringsForKind(useCorvInStrings(), 'school');
  const { education: entry } = useRouteParams(screens.corvinEditEducation);
  // An existing entry is told apart by its id, while new ones share the key "new".
  const what = ['education', entry?.id ?? 'new'];
  const form = useEntryForm(what, () => typedEducation(entry));
  const make = useMake(
    newEducation,
    what,
    ({ schoolId, schoolName, degree, startYear }) => [schoolId, schoolName, degree, startYear?.toString()],
    2,
  );
  const { typed, change, run, withOwn, hear } = form;

  // A linked page is enough; without one, blanks alone do not count, because trim turns them into
  // an empty text.
  const hasSchool = typed.school.linked || typed.school.text.trim();
  const { startYear, endYear } = educationBody(typed);
  // Both years must be there to be compared: 2021 to 2018 is a problem, 2021 to 2021 is not, and
  // neither is a missing end.
  const endsEarly = startYear !== undefined && endYear !== undefined && endYear < startYear;
  const fields = useFieldProblems({
    school: hasSchool ? undefined : strings.enterSchool,
    endYear: endsEarly ? strings.endBeforeStart : undefined,
  });

  function save() {
    // Stops before anything is sent when the school is missing or the years are reversed.
    if (!fields.check()) return;
    run({
      async call() {
        if (entry) {
          // The route's entry may be older than what the server holds, so the edits go onto a
          // fresh copy and the fields left alone keep their newest values.
          const newest = await CorvIn.newestEducation(entry);
          const saved = withOwn(typedEducation(newest));
          const body = educationBody(saved, newest.schoolCountry);
          await hear(CorvIn.updateEducation(entry.id, body));
          // Reached only when the update has not thrown, so a failed save notes nothing.
          educationChanges.note(entry.id, shownEducation(saved, body));
          return;
        }
        const body = educationBody(typed);
        const made = await make(body);
        // The shown fields are spread last and win over fields of the same name in what make
        // returned. Without a result nothing is added.
        if (made) educationChanges.add({ ...made, ...shownEducation(typed, body) });
      },
      isDone:
        entry &&
        (({ education }) => {
          // Undefined when the entry is gone from the profile, and then the save does not count as
          // done.
          const now = education.find(({ id }) => id === entry.id);
          const held = typedEducation(now);
          // Nothing is left to save.
          return now !== undefined && isEqual(educationBody(withOwn(held)), educationBody(held));
        }),
      done: strings.educationSaved,
      failed: (error) => corvinErrorText(strings, error, strings.errorSave),
    });
  }

  return (
    <EntryEditor
      title={entry ? strings.educationTitle : strings.newEducation}
      form={form}
      fields={fields}
      onSave={save}
      deletion={
        entry && {
          title: strings.deleteBtn,
          async call() {
            await CorvIn.deleteEducation(entry.id);
            educationChanges.note(entry.id, { isGone: true });
          },
          // Done as soon as the id is missing from the list, whoever removed it.
          isDone: ({ education }) => !education.some(({ id }) => id === entry.id),
          done: strings.deleted,
        }
      }
    >
      <OrganisationField
        required
        field="school"
        label={strings.school}
        placeholder={strings.schoolPh}
        maxLength={200}
        kind="school"
        value={typed.school}
        onChange={(school) => change({ school })}
        create={{ country: entry?.schoolCountry }}
      />
      <BrandField
        label={strings.degree}
        placeholder={strings.degreePh}
        value={typed.degree}
        onChangeText={(degree) => change({ degree })}
        maxLength={160}
      />
      <BrandField
        label={strings.field}
        placeholder={strings.fieldPh}
        value={typed.field}
        onChangeText={(field) => change({ field })}
        maxLength={160}
      />
      <View style={styles.years}>
        <BrandField
          label={strings.startYear}
          placeholder="2018"
          value={typed.startYear}
          onChangeText={(text) => change({ startYear: typedDigits(text) })}
          maxLength={4}
          inputMode="numeric"
          containerStyle={styles.year}
        />
        <BrandField
          field="endYear"
          label={strings.endYear}
          placeholder="2021"
          value={typed.endYear}
          onChangeText={(text) => change({ endYear: typedDigits(text) })}
          maxLength={4}
          inputMode="numeric"
          containerStyle={styles.year}
        />
      </View>
      <BrandField
        label={strings.description}
        placeholder={strings.eduDescPh}
        value={typed.description}
        onChangeText={(description) => change({ description })}
        maxLength={2000}
        multiline
      />
    </EntryEditor>
  );
}

const styles = StyleSheet.create({
  years: { flexDirection: 'row', gap: 12 },
  year: { flex: 1 },
});
