/*
 * Adds, changes or deletes one work experience; the route's entry decides whether it is a new or
 * an existing one. Typed values stay in the entry form, from which the problems under the fields
 * and the body of the request are both derived. Saving an existing entry reads its newest state,
 * lays the member's edits over it, sends it and then notes the result, in that order. The start
 * and end months are drawn by a component of their own that hands its changes back to the same
 * form.
 */
import { isEqual, mapValues } from 'es-toolkit';

import { useMake } from '@/core/sending/useMake';
import { CorvIn } from '@/jobs/client/CorvIn';
import { EMPLOYMENT_TYPES } from '@/jobs/client/CorvInProfile';
import { corvinErrorText } from '@/jobs/kit/corvinErrorText';
import { useCorvInStrings } from '@/jobs/kit/useCorvInStrings';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { BrandField } from '@/ui/inputs/BrandField';
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { useFieldProblems } from '@/ui/inputs/useFieldProblems';
import { BrandRow } from '@/ui/rows/BrandRow';

import { experienceChanges } from './entryChanges';
import { EntryEditor } from './EntryEditor';
import {
  experienceBody,
  experienceProblems,
  shownExperience,
  type TypedExperience,
  typedExperience,
} from './experienceForm';
import { newExperiences } from './newEntries';
import { OrganisationField } from './OrganisationField';
import { useEntryForm } from './useEntryForm';

export function EditExperienceScreen() {
  const strings = useCorvInStrings();
  const { experience: entry } = useRouteParams(screens.corvinEditExperience);
  // The form and make both get this key, with "new" in place of an id that does not exist yet.
  const what = ['experience', entry?.id ?? 'new'];
  const form = useEntryForm(what, () => typedExperience(entry));
  const make = useMake(
    newExperiences,
    what,
    ({ companyId, companyName, title, startDate }) => [companyId, companyName, title, startDate],
    2,
  );
  const { typed, change, run, withOwn, hear } = form;

  // A problem is the name of a string, which is looked up here in the member's language; a field
  // without a problem stays undefined.
  const fields = useFieldProblems(
    mapValues(experienceProblems(typed), (problem) => problem && strings[problem]),
  );

  function save() {
    if (!fields.check()) return;
    run({
      async call() {
        if (entry) {
          const newest = await CorvIn.newestExperience(entry);
          // If the title was edited here and the description was changed elsewhere in the
          // meantime, the body holds both changes.
          const saved = withOwn(typedExperience(newest));
          const body = experienceBody(saved, newest.companyCountry);
          // Has to be awaited before the note below, so that a failed update skips it and ends the
          // whole call as a failure.
          await hear(CorvIn.updateExperience(entry.id, body));
          experienceChanges.note(entry.id, shownExperience(saved, body));
          return;
        }
        // The same body is sent and used for what the list shows, so both rest on one state of the
        // form.
        const body = experienceBody(typed);
        const made = await make(body);
        // An empty result adds nothing to the list. Otherwise the values taken from the form
        // override those of the same name in the made entry.
        if (made) experienceChanges.add({ ...made, ...shownExperience(typed, body) });
      },
      isDone:
        entry &&
        (({ experiences }) => {
          // The profile may no longer hold the entry. The undefined is passed on, as it is for a
          // new entry, and the check below then answers false.
          const now = experiences.find(({ id }) => id === entry.id);
          // Both sides go through experienceBody, so only differences that would be sent count as
          // unsaved.
          const held = typedExperience(now);
          // Nothing is left to save.
          return now !== undefined && isEqual(experienceBody(withOwn(held)), experienceBody(held));
        }),
      done: strings.experienceSaved,
      failed: (error) => corvinErrorText(strings, error, strings.errorSave),
    });
  }

  return (
    <EntryEditor
      title={entry ? strings.experienceTitle : strings.newExperience}
      form={form}
      fields={fields}
      onSave={save}
      deletion={
        entry && {
          title: strings.deleteExperience,
          // The order matters: an entry whose deletion failed must not be noted as gone.
          async call() {
            await CorvIn.deleteExperience(entry.id);
            experienceChanges.note(entry.id, { isGone: true });
          },
          // Also true for an empty list, as after deleting the only experience.
          isDone: ({ experiences }) => !experiences.some(({ id }) => id === entry.id),
          done: strings.experienceDeleted,
        }
      }
    >
      <OrganisationField
        required
        field="company"
        label={strings.company}
        placeholder={strings.companyPh}
        maxLength={255}
        value={typed.company}
        onChange={(company) => change({ company })}
        create={{ country: entry?.companyCountry }}
      />
      <BrandField
        required
        field="title"
        label={strings.role}
        placeholder={strings.rolePh}
        value={typed.title}
        onChangeText={(title) => change({ title })}
        maxLength={200}
      />
      <FieldFrame label={strings.employmentType}>
        <BrandSegmented
          options={EMPLOYMENT_TYPES.map((value) => ({ value, label: strings[value] }))}
          value={typed.employmentType}
          onChange={(employmentType) => change({ employmentType })}
        />
      </FieldFrame>
      <Months typed={typed} onChange={change} />
      <BrandField
        label={strings.place}
        placeholder={strings.placePh}
        value={typed.locationText}
        onChangeText={(locationText) => change({ locationText })}
        maxLength={160}
      />
      <BrandField
        label={strings.description}
        placeholder={strings.descriptionPh}
        value={typed.description}
        onChangeText={(description) => change({ description })}
        maxLength={3000}
        multiline
      />
    </EntryEditor>
  );
}

interface MonthsProps {
  typed: TypedExperience;
  /**
   * Takes just the fields that change, so the months need not know the rest of the form.
   */
  onChange: (fields: Partial<TypedExperience>) => void;
}

/** From when and until when; who is still there has no end. */
function Months({ typed: { current, startDate, endDate }, onChange }: MonthsProps) {
  const strings = useCorvInStrings();
  // Serves both the row and its switch. The end date is not part of the change, although its field
  // disappears while the member is still there.
  const flip = () => onChange({ current: !current });
  return (
    <>
      <BrandRow label={strings.stillHere} onPress={flip} toggle={{ value: current, onValueChange: flip }} />
      <BrandField
        field="startDate"
        label={strings.start}
        placeholder="2023-09"
        keyboardType="numbers-and-punctuation"
        value={startDate}
        onChangeText={(text) => onChange({ startDate: text })}
        maxLength={7}
      />
      {!current && (
        <BrandField
          field="endDate"
          label={strings.end}
          placeholder="2025-06"
          keyboardType="numbers-and-punctuation"
          value={endDate}
          onChangeText={(text) => onChange({ endDate: text })}
          maxLength={7}
        />
      )}
    </>
  );
}
