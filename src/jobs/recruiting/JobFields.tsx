/*
 * Draws the form in which a post is written or changed. The state lives in useJobEditor: the
 * inputs show its `draft` and hand back a part of it through `change`, and the two buttons save
 * the same draft under different statuses. Problems found in the fields go down through
 * FieldProblems, which wraps the whole form, and inputs name themselves by `field`. With a `job`
 * the title says that an old post is edited, and without one that a new post is made.
 */
import { type CorvInJob, JOB_LEVELS, JOB_TYPES, WORK_MODES } from '@/jobs/client/CorvInJob';
import { OrganisationField } from '@/jobs/entries/OrganisationField';
import { ActionButton } from '@/jobs/kit/ActionButton';
import { jobEnumLabel, useJobStrings } from '@/jobs/kit/useJobStrings';
import { BrandField } from '@/ui/inputs/BrandField';
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { FieldProblems } from '@/ui/inputs/FieldProblems';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';

import { DeadlineField } from './DeadlineField';
import type { JobDraft } from './jobDraft';
import { SkillsField } from './SkillsField';
import { useJobEditor } from './useJobEditor';

/**
 * Each entry ties a field of the draft (`name`) to the key of its caption (`label`) and to the
 * group under which jobEnumLabel finds the words for its options. `as const` keeps the names as
 * literals, without which `draft[name]` and `strings[label]` would not type-check.
 */
const CHOICES = [
  { name: 'employmentType', group: 'type', label: 'fType', options: JOB_TYPES },
  { name: 'workMode', group: 'mode', label: 'fMode', options: WORK_MODES },
  { name: 'level', group: 'level', label: 'fLevel', options: JOB_LEVELS },
] as const;

/**
 * The names of the draft's fields that hold a string. `company` and `skills` map to `never` and so
 * drop out of the union, which keeps textOf from being used for them.
 */
type TextName = { [Name in keyof JobDraft]: JobDraft[Name] extends string ? Name : never }[keyof JobDraft];

/** The form of a new post, or of `job`. */
export function JobFields({ job }: { job?: CorvInJob }) {
  const strings = useJobStrings();
  const { draft, change, fields, save, sending } = useJobEditor(job);
  // The two props that tie an input to one field, ready to be spread: textOf('title') gives
  // `draft.title` as the value and a handler that calls change({ title: text }).
  const textOf = (name: TextName) => ({
    value: draft[name],
    onChangeText: (text: string) => change({ [name]: text }),
  });

  return (
    <FieldProblems value={fields.shown}>
      <BrandScreen
        title={job ? strings.editTitle : strings.postTitle}
        sending={sending}
        footer={
          <View style={styles.buttons}>
            <ActionButton
              variant="neutral"
              label={strings.saveDraft}
              style={styles.button}
              onPress={() => save('draft')}
            />
            <ActionButton
              label={strings.publish}
              loading={sending.busy}
              style={styles.button}
              onPress={() => save('open')}
            />
          </View>
        }
      >
        <OrganisationField
          required
          field="company"
          label={strings.company}
          placeholder={strings.pickCompany}
          maxLength={255}
          create={{}}
          value={draft.company}
          onChange={(company) => change({ company })}
        />
        <BrandField required field="title" label={strings.fTitle} {...textOf('title')} />
        <BrandField label={strings.fLocation} {...textOf('locationText')} />
        <BrandField
          required
          field="description"
          multiline
          label={strings.fDescription}
          {...textOf('description')}
        />
        {CHOICES.map(({ name, group, label, options }) => (
          <FieldFrame key={name} label={strings[label]}>
            <BrandSegmented<string>
              options={options.map((value) => ({ value, label: jobEnumLabel(strings, group, value) }))}
              value={draft[name]}
              onChange={(value) => change({ [name]: value })}
            />
          </FieldFrame>
        ))}
        <View style={styles.line}>
          <BrandField
            label={strings.fSalaryMin}
            inputMode="decimal"
            field="salaryMin"
            containerStyle={styles.half}
            {...textOf('salaryMin')}
          />
          <BrandField
            label={strings.fSalaryMax}
            inputMode="decimal"
            field="salaryMax"
            containerStyle={styles.half}
            {...textOf('salaryMax')}
          />
        </View>
        <BrandField label={strings.fCurrency} autoCapitalize="characters" {...textOf('salaryCurrency')} />
        <DeadlineField value={draft.deadline} onChange={(deadline) => change({ deadline })} />
        <SkillsField draft={draft} onChange={change} />
      </BrandScreen>
    </FieldProblems>
  );
}

/**
 * The two buttons share a row and grow to fill it. One that needs more room than is left wraps
 * onto a line of its own.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  button: { flexGrow: 1, minWidth: '40%' },
  line: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
});
