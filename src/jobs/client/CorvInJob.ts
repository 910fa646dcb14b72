import {
  readBoolean,
  readId,
  readIfRecord,
  readList,
  readNumber,
  readOneOf,
  readRecord,
  readText,
} from '@/lib/read';

import { type CorvInCompany, readCompany } from './CorvInCompany';
import { type CorvInPerson, readPerson } from './CorvInPerson';
import { type CorvInCvFile, readCvFile } from './CorvInProfile';

/** These have no underscores, unlike the types of an experience. */
export const JOB_TYPES = ['fulltime', 'parttime', 'contract', 'internship'] as const;
export const WORK_MODES = ['onsite', 'hybrid', 'remote'] as const;
export const JOB_LEVELS = ['junior', 'mid', 'senior'] as const;

/** In the order of the applicants board. */
export const APPLICATION_STATUSES = ['submitted', 'viewed', 'shortlisted', 'hired', 'rejected'] as const;
export type ApplicationStatus = (typeof APPLICATION_STATUSES)[number];

export type JobStatus = 'open' | 'closed' | 'draft';

export interface JobApplication {
  id: string;
  /** One that the board does not know stands in no column. */
  status: string;
  user?: CorvInPerson;
  message?: string;
  cvFile: CorvInCvFile | null;
  /** The managers' private note. */
  notes?: string;
  featured?: boolean;
}

export interface CorvInJob {
  id: string;
  title: string;
  description: string;
  company?: CorvInCompany;
  locationText?: string;
  /** These three are texts, because one that the app does not know is shown as sent. */
  employmentType?: string;
  workMode?: string;
  level?: string;
  salary?: { min?: number; max?: number; currency?: string };
  /** Written "2027-03-31". */
  deadline?: string;
  skills: string[];
  status?: JobStatus;
  applicantCount: number;
  sponsored: boolean;
  /** The signed-in member may manage the post. */
  canManage: boolean;
  /** The signed-in member posted it. */
  isMine: boolean;
  myApplication: JobApplication | null;
  /** Only among the member's own applications. */
  application?: JobApplication;
}

/** What the editor sends. It is flat, unlike the record, and null clears a value. */
export interface JobForm {
  companyId: string;
  title: string;
  description: string;
  locationText?: string;
  employmentType: string;
  workMode: string;
  level: string;
  salaryMin: number | null;
  salaryMax: number | null;
  salaryCurrency: string | null;
  deadline: string | null;
  skills: string[];
  status: JobStatus;
}

export type SponsorToken = 'vCVQ' | 'rAVUD';

/** The one-off fee by token, as sent. A token without one cannot pay. */
export type SponsorQuotes = Partial<Record<SponsorToken, string>>;

export function readApplication(value: unknown): JobApplication | undefined {
  const application = readRecord(value);
  const id = readId(application.id);
  return id
    ? {
        id,
        status: readText(application.status) ?? '',
        user: readPerson(application.user),
        message: readText(application.message),
        cvFile: readCvFile(application.cvFile) ?? null,
        notes: readText(application.notes),
        featured: readBoolean(application.featured),
      }
    : undefined;
}

export function readJob(value: unknown): CorvInJob | undefined {
  const job = readRecord(value);
  const id = readId(job.id);
  return id
    ? {
        id,
        title: readText(job.title) ?? '',
        description: readText(job.description) ?? '',
        company: readCompany(job.company),
        locationText: readText(job.locationText),
        employmentType: readText(job.employmentType),
        workMode: readText(job.workMode),
        level: readText(job.level),
        salary: readIfRecord(job.salary, ({ min, max, currency }) => ({
          min: readNumber(min),
          max: readNumber(max),
          currency: readText(currency),
        })),
        deadline: readText(job.deadline),
        skills: readList(job.skills, readText),
        status: readOneOf(job.status, ['open', 'closed', 'draft']),
        applicantCount: readNumber(job.applicantCount) ?? 0,
        sponsored: job.sponsored === true,
        canManage: job.canManage === true,
        isMine: job.isMine === true,
        myApplication: readApplication(job.myApplication) ?? null,
        application: readApplication(job.application),
      }
    : undefined;
}

export const readQuotes = (value: unknown): SponsorQuotes | undefined =>
  readIfRecord(value, ({ vCVQ, rAVUD }) => ({ vCVQ: readId(vCVQ), rAVUD: readId(rAVUD) }));
