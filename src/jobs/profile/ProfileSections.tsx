/*
 * Shows the about text, jobs, schools and skills, for the owner as well as for visitors. For the
 * owner the two entry lists go through useListed together with the recorded entry changes, and
 * their cards offer a new entry. The rows get setters that choose the target of the proof sheet or
 * the report sheet. A finished proof closes its sheet and sends a function that patches the
 * profile up through onProven.
 */
import { useState } from 'react';

import type { CorvInProfile } from '@/jobs/client/CorvInProfile';
import { educationChanges, experienceChanges } from '@/jobs/entries/entryChanges';
import { SectionCard } from '@/jobs/kit/SectionCard';
import { SkillChip } from '@/jobs/kit/SkillChip';
import { useCorvInStrings } from '@/jobs/kit/useCorvInStrings';
import { useListed } from '@/lib/useListed';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { EducationRow } from './entries/EducationRow';
import { ExperienceRow } from './entries/ExperienceRow';
import { ProofSheet } from './review/ProofSheet';
import { ReportEntrySheet } from './review/ReportEntrySheet';
import type { EntryTarget } from './review/verifyRules';
import { withProof } from './withProof';

/**
 * Both override takes, so that it agrees to whatever it is asked about. Made once out here, they
 * are the same objects on each render.
 */
const ownExperiences = { ...experienceChanges, takes: () => true };
const ownEducation = { ...educationChanges, takes: () => true };

interface Props {
  profile: CorvInProfile;
  owner: boolean;
  /** Of the load that brought the profile. */
  askedAt?: number;
  /** After a proof was sent, with the entry's new status in place. */
  onProven?: (change: (profile: CorvInProfile) => CorvInProfile) => void;
}

/** The career on a profile: the about text, jobs, schools and skills. */
export function ProfileSections({ profile, owner, askedAt, onProven }: Props) {
  const strings = useCorvInStrings();
  // The two sheets have a target each; null means that no entry is chosen, and closing a sheet
  // sets it back to that.
  const [toProve, setToProve] = useState<EntryTarget | null>(null);
  const [toReport, setToReport] = useState<EntryTarget | null>(null);
  const { about, skills } = profile;
  // Visitors pass undefined, which keeps the viewer's own changes out of another member's list.
  // The hook still runs for them, as hooks must be called in the same order on each render.
  const experiences = useListed(owner ? ownExperiences : undefined, profile.experiences, { askedAt });
  const education = useListed(owner ? ownEducation : undefined, profile.education, { askedAt });
  // Spread into the rows of both lists, so experience and education share the same two sheets.
  const actions = { owner, askForProof: setToProve, report: setToReport };

  function takeProof(status: string) {
    // This takes effect with the next render. Here toProve still holds the entry that was proved,
    // so the line below can use it.
    setToProve(null);
    // A function goes up and not a finished profile, so the parent can apply it to the profile it
    // holds by then.
    if (toProve) onProven?.((shown) => withProof(shown, toProve, status));
  }

  return (
    <>
      {about ? (
        <SectionCard title={strings.aboutLabel}>
          <Typography>{about}</Typography>
        </SectionCard>
      ) : null}
      <SectionCard
        title={strings.experience}
        action={
          owner
            ? { label: strings.newExperience, onPress: () => navigate(screens.corvinEditExperience, {}) }
            : undefined
        }
      >
        {experiences.length === 0 && <Typography color="mute">{strings.noExperience}</Typography>}
        {experiences.map((entry, place) => (
          <ExperienceRow key={entry.id} {...actions} entry={entry} first={place === 0} />
        ))}
      </SectionCard>
      <SectionCard
        title={strings.education}
        action={
          owner
            ? { label: strings.newEducation, onPress: () => navigate(screens.corvinEditEducation, {}) }
            : undefined
        }
      >
        {education.length === 0 && <Typography color="mute">{strings.noEducation}</Typography>}
        {education.map((entry, place) => (
          <EducationRow key={entry.id} {...actions} entry={entry} first={place === 0} />
        ))}
      </SectionCard>
      <SectionCard title={strings.skills}>
        {skills.length === 0 && <Typography color="mute">{strings.noSkills}</Typography>}
        <View style={styles.skills}>
          {skills.map(({ id, name }) => (
            <SkillChip key={id} label={name} />
          ))}
        </View>
      </SectionCard>
      <ProofSheet target={toProve} onClose={() => setToProve(null)} onDone={takeProof} />
      <ReportEntrySheet target={toReport} onClose={() => setToReport(null)} />
    </>
  );
}

const styles = StyleSheet.create({ skills: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } });
