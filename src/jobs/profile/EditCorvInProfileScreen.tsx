/*
 * Edits the head of the own profile, together with a skill that may still be in its input. The
 * form is mounted once the profile is loaded, so that factsOf has stored values to start from.
 * Saving adds the typed skill, reads the server's facts again, merges the member's edits into them
 * through withOwn, sends the result and notes it in headChanges.
 */
import { isEqual } from 'es-toolkit';
import { useState } from 'react';

import { CorvIn } from '@/jobs/client/CorvIn';
import type { CorvInProfile } from '@/jobs/client/CorvInProfile';
import { headChanges, OWN_HEAD } from '@/jobs/entries/entryChanges';
import { useEntryForm } from '@/jobs/entries/useEntryForm';
import { useCorvInStrings } from '@/jobs/kit/useCorvInStrings';
import { useLoad } from '@/lib/useLoad';
import { BrandField } from '@/ui/inputs/BrandField';
import { StyleSheet } from '@/ui/primitives';
import { BrandRow } from '@/ui/rows/BrandRow';
import { BrandHeaderAction } from '@/ui/screen/BrandHeaderAction';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Loaded } from '@/ui/states/Loaded';

import { addSkill, SkillsEditor } from './SkillsEditor';
import { fetchOwnProfile } from './useProfilePage';

const WHAT = ['professional profile'];

/** The head of the own professional profile. Nothing can be saved before the stored facts are there. */
export function EditCorvInProfileScreen() {
  const strings = useCorvInStrings();
  const profile = useLoad(['corvin-profile-form'], fetchOwnProfile);
  return profile.data ? (
    <Form profile={profile.data} />
  ) : (
    <BrandScreen title={strings.editTitle} right={<BrandHeaderAction disabled title={strings.save} />}>
      <Loaded source={profile}>{() => null}</Loaded>
    </BrandScreen>
  );
}

/** The facts go out as they were typed, the wanted roles also while nobody is to see them. */
const factsOf = (profile: CorvInProfile) => ({
  headline: profile.headline ?? '',
  about: profile.about ?? '',
  industry: profile.industry ?? '',
  locationText: profile.locationText ?? '',
  openToWork: profile.openToWork,
  openToWorkRoles: profile.openToWorkRoles ?? '',
});

function Form({ profile }: { profile: CorvInProfile }) {
  const strings = useCorvInStrings();
  const { typed: facts, change, run, withOwn, hear, sending } = useEntryForm(WHAT, () => factsOf(profile));
  const { openToWork } = facts;
  // Held here and not in SkillsEditor, so that saving can also add a skill that was typed but not
  // yet added.
  const [skill, setSkill] = useState('');

  // Binds one text field to its fact. openToWork is excluded because it is a boolean and has the
  // toggle instead.
  const field = (name: Exclude<keyof typeof facts, 'openToWork'>, maxLength: number) => ({
    value: facts[name],
    onChangeText: (text: string) => change({ [name]: text }),
    maxLength,
  });
  // Serves both the row and its toggle. The value that the toggle hands over is ignored; the
  // opposite of the rendered one is set.
  const flip = () => change({ openToWork: !openToWork });

  return (
    <BrandScreen
      title={strings.editTitle}
      sending={sending}
      right={
        <BrandHeaderAction
          title={strings.save}
          loading={sending.busy}
          onPress={() => {
            // Fixed at the press, so call and isDone work with the same skill even if the input
            // changes meanwhile. Blank text becomes an empty string, which adds nothing.
            const newSkill = skill.trim();
            // Follows the progress of call: a failure while adding the skill shows this text, a
            // later one errorSave. That is why failed is a function, which reads the variable
            // late.
            let failure = strings.skillNotAdded;
            run({
              async call() {
                if (newSkill) await addSkill(newSkill);
                failure = strings.errorSave;
                // Read again right before sending, so that the base of the merge is what the
                // server holds now and not what it held when the form opened.
                const newest = factsOf(await CorvIn.me(profile));
                const saved = withOwn(newest);
                await hear(CorvIn.updateProfile(saved));
                // Reached only when the update went through; a rejection above skips the note.
                headChanges.note(OWN_HEAD.id, saved);
              },
              // Nothing is left to save.
              isDone(now) {
                const newest = factsOf(now);
                // Case does not count: with "react" typed and "React" stored, the skill is there.
                const hasSkill =
                  !newSkill || now.skills.some(({ name }) => name.toLowerCase() === newSkill.toLowerCase());
                // If merging the edits into the newest facts changes nothing, they have already
                // arrived.
                return hasSkill && isEqual(withOwn(newest), newest);
              },
              done: strings.profileUpdated,
              failed: () => failure,
            });
          }}
        />
      }
    >
      <BrandField label={strings.headline} placeholder={strings.headlinePh} {...field('headline', 220)} />
      <BrandField
        multiline
        label={strings.aboutLabel}
        placeholder={strings.aboutPh}
        {...field('about', 3000)}
        style={styles.about}
      />
      <BrandField label={strings.industry} placeholder={strings.industryPh} {...field('industry', 120)} />
      <BrandField label={strings.location} placeholder={strings.locationPh} {...field('locationText', 160)} />
      <BrandRow
        label={strings.openToWork}
        sub={strings.openToWorkSub}
        onPress={flip}
        toggle={{ value: openToWork, onValueChange: flip }}
      />
      {openToWork && (
        <BrandField
          label={strings.rolesWanted}
          placeholder={strings.rolesWantedPh}
          {...field('openToWorkRoles', 255)}
        />
      )}
      <SkillsEditor stored={profile.skills} text={skill} setText={setSkill} />
    </BrandScreen>
  );
}

const styles = StyleSheet.create({ about: { minHeight: 180 } });
