import type { CorvInEducation, CorvInExperience, CorvInSkill } from '@/jobs/client/CorvInProfile';
import type { ProfileFields } from '@/jobs/client/profileCalls';
import { createRecordChanges } from '@/lib/createRecordChanges';

// What the member saved. Their profile shows it at once, so that a second edit does not begin with the old facts.
export const experienceChanges = createRecordChanges<CorvInExperience>();
export const educationChanges = createRecordChanges<CorvInEducation>();

interface ProfileHead extends Partial<ProfileFields> {
  id: string;
  skills?: CorvInSkill[];
}

/** Of the own profile, which has no id of its own. */
export const OWN_HEAD: ProfileHead = { id: 'own' };
export const headChanges = createRecordChanges<ProfileHead>();
