/*
 * Tells createMaker how posts are listed, made, changed and recognised, so that one made by a try
 * without an answer can be found again.
 */
import { createMaker } from '@/core/sending/createMaker';
import { mayHold } from '@/core/sending/mayHold';
import { CorvIn } from '@/jobs/client/CorvIn';
import type { JobForm } from '@/jobs/client/CorvInJob';

export const newJobs = createMaker({
  kind: 'corvin-job',
  list: CorvIn.jobs.mine,
  create: (form: JobForm) => CorvIn.jobs.create(form),
  edit: (made, form) => CorvIn.jobs.update(made.id, form),
  // A place left out of the form is compared as an empty text.
  isIt: ({ title, description, company, locationText }, sent) =>
    mayHold(
      { title, description, companyId: company?.id, locationText },
      {
        title: sent.title,
        description: sent.description,
        companyId: sent.companyId,
        locationText: sent.locationText ?? '',
      },
    ),
});
