/*
 * Describes a member's profile and turns an unknown server answer into that shape. readProfile is
 * the widest reader: it hands the lists inside the answer to the readers for experiences,
 * education and skills, and the file to readCvFile. An experience, an education or a skill without
 * a readable id becomes undefined, since later calls address it by that id. Optional facts stay
 * undefined when they are missing, while names and titles that the types require get an empty
 * text. No call is made and no state is kept here.
 */
import {
  readBoolean,
  readId,
  readIfRecord,
  readList,
  readNumber,
  readOneOf,
  readRecord,
  readText,
  type UnknownRecord,
} from '@/lib/read';

import { type CorvInPerson, readPerson } from './CorvInPerson';

/**
 * The words go into the path of reportEntry as they stand. uploadProof takes whatever is not
 * "experience" for education, so a third kind would need a branch of its own there.
 */
export type EntryKind = 'experience' | 'education';

/** What the server's review says of an entry. */
export interface EntryVerification {
  /** Any status but "verified", "declared", "under_review" and "banned" asks for a proof. */
  verifyStatus?: string;
  /** Read only when there is no `verifyStatus`. */
  verified?: boolean;
  verifyNote?: string;
  proofReason?: string;
  proofDeadline?: string;
  proofUploaded?: boolean;
}

/**
 * One list serves the compiler and the running code: `as const` keeps the exact words for the type
 * below, and readExperience hands the same array to readOneOf. A word added here reaches both.
 */
export const EMPLOYMENT_TYPES = [
  'full_time',
  'part_time',
  'self_employed',
  'freelance',
  'contract',
  'internship',
  'apprenticeship',
  'seasonal',
] as const;

export type EmploymentType = (typeof EMPLOYMENT_TYPES)[number];

export interface CorvInExperience extends EntryVerification {
  id: string;
  /** The linked company page; absent for a company that was only typed. */
  companyId?: string;
  companyName: string;
  companyLogo?: string;
  companyCountry?: string;
  companyVerified?: boolean;
  title: string;
  employmentType?: EmploymentType;
  /**
   * Only a real `true` from the server sets it. A missing value, 1 or "true" all read as false, so
   * the field is never undefined.
   */
  current: boolean;
  /** Months, written "2023-09". */
  startDate?: string;
  endDate?: string;
  locationText?: string;
  description?: string;
}

export interface CorvInEducation extends EntryVerification {
  id: string;
  /** The linked school page; absent for a school that was only typed. */
  schoolId?: string;
  schoolName: string;
  schoolLogo?: string;
  schoolCountry?: string;
  schoolVerified?: boolean;
  degree?: string;
  field?: string;
  description?: string;
  startYear?: number;
  endYear?: number;
}

export interface CorvInSkill {
  id: string;
  name: string;
}

/** An uploaded CV. */
export interface CorvInCvFile {
  name: string;
  /** In bytes. */
  size?: number;
}

/** How the viewer stands to the shown member; "pending_in" waits for the viewer's answer. */
export const CONNECTION_STATES = ['none', 'pending_in', 'pending_out', 'connected'] as const;
/**
 * Derived from the array, so the type cannot drift from the words that readProfile accepts.
 */
export type ConnectionState = (typeof CONNECTION_STATES)[number];

export interface CorvInProfile {
  /**
   * Absent when the answer holds no user with a readable id. The rest of the profile is still read
   * then.
   */
  user?: CorvInPerson;
  active: boolean;
  connection: { state: ConnectionState };
  headline?: string;
  about?: string;
  industry?: string;
  locationText?: string;
  openToWork: boolean;
  openToWorkRoles?: string;
  skills: CorvInSkill[];
  experiences: CorvInExperience[];
  education: CorvInEducation[];
  /** Only in the own profile. */
  cvFile: CorvInCvFile | null;
}

/**
 * Shared by experiences and education, which both spread it into their result. `verifyStatus` and
 * `verified` are carried over side by side and neither is worked out from the other, so whoever
 * shows an entry has to apply the order of the two.
 */
const readVerification = (entry: UnknownRecord): EntryVerification => ({
  verifyStatus: readText(entry.verifyStatus),
  verified: readBoolean(entry.verified),
  verifyNote: readText(entry.verifyNote),
  proofReason: readText(entry.proofReason),
  proofDeadline: readText(entry.proofDeadline),
  proofUploaded: readBoolean(entry.proofUploaded),
});

/**
 * Without an id the whole entry is dropped, whatever else it holds. With one, it is kept even if
 * it is nearly empty: an entry that has just an id and `current: 1` comes out with an empty title,
 * an empty company name and `current` false.
 */
export function readExperience(value: unknown): CorvInExperience | undefined {
  const entry = readRecord(value);
  const id = readId(entry.id);
  return id
    ? {
        ...readVerification(entry),
        id,
        companyId: readId(entry.companyId),
        companyName: readText(entry.companyName) ?? '',
        companyLogo: readText(entry.companyLogo),
        companyCountry: readText(entry.companyCountry),
        companyVerified: readBoolean(entry.companyVerified),
        title: readText(entry.title) ?? '',
        employmentType: readOneOf(entry.employmentType, EMPLOYMENT_TYPES),
        current: entry.current === true,
        startDate: readText(entry.startDate),
        endDate: readText(entry.endDate),
        locationText: readText(entry.locationText),
        description: readText(entry.description),
      }
    : undefined;
}

/**
 * Works as readExperience does, but the school's name is the one text with a fallback. The two
 * years are read independently, so an entry may have a start without an end, or the reverse.
 */
export function readEducation(value: unknown): CorvInEducation | undefined {
  const entry = readRecord(value);
  const id = readId(entry.id);
  return id
    ? {
        ...readVerification(entry),
        id,
        schoolId: readId(entry.schoolId),
        schoolName: readText(entry.schoolName) ?? '',
        schoolLogo: readText(entry.schoolLogo),
        schoolCountry: readText(entry.schoolCountry),
        schoolVerified: readBoolean(entry.schoolVerified),
        degree: readText(entry.degree),
        field: readText(entry.field),
        description: readText(entry.description),
        startYear: readNumber(entry.startYear),
        endYear: readNumber(entry.endYear),
      }
    : undefined;
}

/**
 * Both parts are needed here, unlike in the entries above, where an id is enough. addSkill lowers
 * the case of each name to compare it, and so relies on the name being there.
 */
function readSkill(value: unknown): CorvInSkill | undefined {
  const { id, name } = readRecord(value);
  const skillId = readId(id);
  const skillName = readText(name);
  return skillId && skillName ? { id: skillId, name: skillName } : undefined;
}

/** The whole list, as every change of a skill answers it. */
export const readSkills = (value: unknown) => (Array.isArray(value) ? readList(value, readSkill) : undefined);

/** Phones send the names of files encoded, and browsers do not. */
function decodeName(name: string): string {
  // decodeURIComponent throws on a percent sign that starts no valid escape. "My%20CV.pdf" becomes
  // "My CV.pdf", while "100%.pdf" throws and is kept as it came, so one odd name does not fail the
  // whole profile.
  try {
    return decodeURIComponent(name);
  } catch {
    return name;
  }
}

/**
 * Undefined means that the value was no record. readProfile turns that into null, the one form of
 * "no CV" in a profile. A record without a name still counts as a file, with an empty name.
 */
export const readCvFile = (value: unknown): CorvInCvFile | undefined =>
  readIfRecord(value, ({ name, size }) => ({
    name: decodeName(readText(name) ?? ''),
    size: readNumber(size),
  }));

/** Whether two answers tell of the same file. Either may leave out its size. */
export const isSameCv = (one: CorvInCvFile | null, other: CorvInCvFile | null) =>
  one?.name === other?.name && (!one?.size || !other?.size || one.size === other.size);

/**
 * Lenient by design of its fallbacks: an unknown connection state becomes "none", and the two
 * flags are true only for a real `true`. A record that lacks its skills is not turned down here,
 * which is why requireMe tests for that array itself before it trusts what is absent.
 */
export const readProfile = (value: unknown): CorvInProfile | undefined =>
  readIfRecord(value, (profile) => ({
    user: readPerson(profile.user),
    active: profile.active === true,
    connection: { state: readOneOf(readRecord(profile.connection).state, CONNECTION_STATES) ?? 'none' },
    headline: readText(profile.headline),
    about: readText(profile.about),
    industry: readText(profile.industry),
    locationText: readText(profile.locationText),
    openToWork: profile.openToWork === true,
    openToWorkRoles: readText(profile.openToWorkRoles),
    skills: readList(profile.skills, readSkill),
    experiences: readList(profile.experiences, readExperience),
    education: readList(profile.education, readEducation),
    cvFile: readCvFile(profile.cvFile) ?? null,
  }));
