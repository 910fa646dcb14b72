import { createMaker } from '@/core/sending/createMaker';
import { CorvIn } from '@/jobs/client/CorvIn';

export const newExperiences = createMaker({
  kind: 'corvin-experience',
  list: async () => (await CorvIn.me()).experiences,
  create: CorvIn.addExperience,
  async edit(made, body) {
    await CorvIn.updateExperience(made.id, body);
    return made;
  },
});

export const newEducation = createMaker({
  kind: 'corvin-education',
  list: async () => (await CorvIn.me()).education,
  create: CorvIn.addEducation,
  async edit(made, body) {
    await CorvIn.updateEducation(made.id, body);
    return made;
  },
});
