/*
 * Sets up how new experiences and new education are made: how to list the member's entries, add
 * one, change one that exists, and tell whether a listed entry may be the one being sent.
 */
import { createMaker } from '@/core/sending/createMaker';
import { mayHold } from '@/core/sending/mayHold';
import { CorvIn } from '@/jobs/client/CorvIn';

export const newExperiences = createMaker({
  kind: 'corvin-experience',
  list: async () => (await CorvIn.me()).experiences,
  create: CorvIn.addExperience,
  async edit(made, body) {
    await CorvIn.updateExperience(made.id, body);
    return made;
  },
  // experienceBody leaves out an empty start or description; both become empty texts again before
  // the comparison.
  isIt: (made, { companyId, companyName, title, startDate = '', description = '' }) =>
    mayHold(made, { companyId, companyName, title, startDate, description }),
});

export const newEducation = createMaker({
  kind: 'corvin-education',
  list: async () => (await CorvIn.me()).education,
  create: CorvIn.addEducation,
  async edit(made, body) {
    await CorvIn.updateEducation(made.id, body);
    return made;
  },
  isIt: (made, { schoolId, schoolName, degree = '', field = '', description = '' }) =>
    mayHold(made, { schoolId, schoolName, degree, field, description }),
});
