/*
 * Checks how the text of the job editor turns into what is sent, and how a post turns back into a
 * draft. No screen is rendered: the functions are called directly, with drafts built from NEW_JOB
 * or from a whole post.
 */
import type { CorvInJob } from '@/jobs/client/CorvInJob';

import { addSkill, draftOf, isSalaryReversed, jobFormOf, NEW_JOB, readSalary } from './jobDraft';

// Null and undefined mean different things here: null is an empty field, which clears the salary,
// and undefined is a text that cannot be taken as a number.
it.each([
  ['', null],
  ['  ', null],
  [' 30000 ', 30_000],
  ['12.5', 12.5],
  ['٣٠٠٠٠', 30_000],
  // Thirty thousand to whoever typed them.
  ['30,000', undefined],
  ['٣٠،٠٠٠', undefined],
  ['30.000', undefined],
  ['٣٠.٠٠٠', undefined],
  ['thirty', undefined],
  ['-5', undefined],
])('reads the salary %p as %p', (typed, salary) => {
  expect(readSalary(typed)).toBe(salary);
});

// 9000 and 10000 are there because as texts they would sort the other way round. A missing end of
// the range is not an error.
it.each([
  ['46000', '38000', true],
  ['9000', '10000', false],
  ['38000', '38000', false],
  ['38000', '', false],
  ['', '38000', false],
])('tells a salary from %p to %p that is the wrong way round', (salaryMin, salaryMax, isReversed) => {
  expect(isSalaryReversed({ salaryMin, salaryMax })).toBe(isReversed);
});

it('leaves out an empty place, and clears the other empty fields', () => {
  const draft = {
    ...NEW_JOB,
    title: ' Potter ',
    description: 'Clay',
    salaryCurrency: ' ',
    deadline: ' 2027-03-31 ',
    skill: ' Glazing',
  };
  // The skill " Glazing" was typed but not added, and still has to be among the skills that are
  // sent.
  const form = jobFormOf(draft, '4', 'open');
  // JSON drops keys that are undefined, as happens on the way to the server. `locationText`
  // vanishes that way, while the fields with null stay.
  expect(JSON.parse(JSON.stringify(form))).toEqual({
    companyId: '4',
    title: 'Potter',
    description: 'Clay',
    employmentType: 'fulltime',
    workMode: 'onsite',
    level: 'mid',
    salaryMin: null,
    salaryMax: null,
    salaryCurrency: null,
    deadline: '2027-03-31',
    skills: ['Glazing'],
    status: 'open',
  });
});

it('keeps each skill once', () => {
  const draft = { ...NEW_JOB, skills: ['Figma'] };
  // The case does not count, and the spelling that was there first stays.
  expect(addSkill({ ...draft, skill: ' figma ' }).skills).toEqual(['Figma']);
  expect(addSkill({ ...draft, skill: '  ' }).skills).toEqual(['Figma']);
  expect(addSkill({ ...draft, skill: 'Print' })).toEqual({ skills: ['Figma', 'Print'], skill: '' });
});

it('brings a post back as it was sent', () => {
  // The minimum of 0 is deliberate in its effect: it has to pass through the draft as "0" and come
  // back as 0, not as an empty field.
  const job: CorvInJob = {
    id: '7',
    title: 'Potter',
    description: 'Clay',
    company: { id: '4', name: 'Terra Ceramics' },
    employmentType: 'parttime',
    workMode: 'remote',
    level: 'senior',
    salary: { min: 0, max: 900.5, currency: 'EUR' },
    skills: ['Glazing'],
    status: 'closed',
    applicantCount: 0,
    sponsored: false,
    canManage: true,
    isMine: true,
    myApplication: null,
  };
  const draft = draftOf(job);
  expect(draft.company.linked).toMatchObject({ id: '4' });
  // The status is an argument of its own and does not come from the draft, so a closed post can be
  // sent as a draft.
  expect(jobFormOf(draft, '4', 'draft')).toMatchObject({
    employmentType: 'parttime',
    workMode: 'remote',
    level: 'senior',
    salaryMin: 0,
    salaryMax: 900.5,
    salaryCurrency: 'EUR',
    deadline: null,
    skills: ['Glazing'],
  });
});
