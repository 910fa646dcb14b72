import type { CorvInEducation, CorvInExperience } from '@/jobs/client/CorvInProfile';
import { createRecordChanges } from '@/lib/createRecordChanges';

// What the member saved. Their profile shows it at once, so that a second edit does not begin with the old facts.
export const experienceChanges = createRecordChanges<CorvInExperience>();
export const educationChanges = createRecordChanges<CorvInEducation>();
