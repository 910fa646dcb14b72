import type { CorvInJob, JobForm, JobStatus } from '@/jobs/client/CorvInJob';
import { NO_ORGANISATION, type Organisation, organisationOf } from '@/jobs/entries/Organisation';
import { parseAmount, withLatinDigits } from '@/lib/amount';

/** A job post as its editor holds it. */
export interface JobDraft {
  company: Organisation;
  title: string;
  description: string;
  locationText: string;
  employmentType: string;
  workMode: string;
  level: string;
  salaryMin: string;
  salaryMax: string;
  salaryCurrency: string;
  deadline: string;
  skills: string[];
  /** Typed, and not yet added. */
  skill: string;
}

export const NEW_JOB: JobDraft = {
  company: NO_ORGANISATION,
  title: '',
  description: '',
  locationText: '',
  employmentType: 'fulltime',
  workMode: 'onsite',
  level: 'mid',
  salaryMin: '',
  salaryMax: '',
  salaryCurrency: 'EUR',
  deadline: '',
  skills: [],
  skill: '',
};

export const draftOf = ({ salary, ...job }: CorvInJob): JobDraft => ({
  company: job.company ? organisationOf(job.company) : NO_ORGANISATION,
  title: job.title,
  description: job.description,
  locationText: job.locationText ?? '',
  employmentType: job.employmentType ?? NEW_JOB.employmentType,
  workMode: job.workMode ?? NEW_JOB.workMode,
  level: job.level ?? '',
  salaryMin: String(salary?.min ?? ''),
  salaryMax: String(salary?.max ?? ''),
  salaryCurrency: salary?.currency ?? '',
  deadline: job.deadline ?? '',
  skills: job.skills,
  skill: '',
});

// "30,000" and "30.000" are thirty thousand to whoever types them, and thirty to a parser.
const LOOKS_GROUPED = /[,٬]|\.\d{3}$/;

/** Null for an empty field, and nothing for what reads as no number. */
export function readSalary(typed: string): number | null | undefined {
  const text = withLatinDigits(typed).trim();
  if (!text) return null;
  return LOOKS_GROUPED.test(text) ? undefined : parseAmount(text)?.toNumber();
}

/** Whether "Salary to" is less than "Salary from". */
export function isSalaryReversed({ salaryMin, salaryMax }: Pick<JobDraft, 'salaryMin' | 'salaryMax'>) {
  const highest = readSalary(salaryMax);
  return highest != null && highest < (readSalary(salaryMin) ?? 0);
}

/** With the typed skill, unless it is there already. */
export function addSkill({ skills, skill }: JobDraft): Pick<JobDraft, 'skills' | 'skill'> {
  const added = skill.trim();
  const isNew = added && skills.every((known) => known.toLowerCase() !== added.toLowerCase());
  return { skills: isNew ? [...skills, added] : skills, skill: '' };
}

/** What is sent. An empty place is left out, while the other empty fields are cleared by null. */
export function jobFormOf(draft: JobDraft, companyId: string, status: JobStatus): JobForm {
  return {
    companyId,
    title: draft.title.trim(),
    description: draft.description.trim(),
    locationText: draft.locationText.trim() || undefined,
    employmentType: draft.employmentType,
    workMode: draft.workMode,
    level: draft.level,
    salaryMin: readSalary(draft.salaryMin) ?? null,
    salaryMax: readSalary(draft.salaryMax) ?? null,
    salaryCurrency: draft.salaryCurrency.trim() || null,
    deadline: draft.deadline.trim() || null,
    skills: addSkill(draft).skills,
    status,
  };
}
