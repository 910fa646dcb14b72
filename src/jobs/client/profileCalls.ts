import { noop } from 'es-toolkit';

import { untilGone } from '@/core/http/isGone';
import { requireList } from '@/core/http/requireRecord';
import { answerOr } from '@/core/sending/answerOr';
import { apiPath } from '@/lib/apiPath';
import { createAccountStore } from '@/lib/createAccountStore';
import { createQueue } from '@/lib/createQueue';
import { readIfRecord, readList, readNumbers, readRecord, readText } from '@/lib/read';
import { onlyNewest, readNewest } from '@/lib/readNewest';
import { type FormFile, transfer } from '@/platform/transfer';

import { corvinApi, downloadPdf, MULTIPART } from './corvinApi';
import { readPerson } from './CorvInPerson';
import {
  type CorvInEducation,
  type CorvInExperience,
  type CorvInProfile,
  type CorvInSkill,
  type EmploymentType,
  type EntryKind,
  readCvFile,
  readEducation,
  readExperience,
  readProfile,
  readSkills,
} from './CorvInProfile';

export interface CorvInTerms {
  /** Empty when the server sent none. */
  version: string;
  accepted: boolean;
}

export interface ProfileFields {
  headline: string;
  about: string;
  industry: string;
  locationText: string;
  openToWork: boolean;
  openToWorkRoles: string;
}

/** The company is either linked or typed. */
export interface ExperienceForm {
  companyId?: string;
  companyName?: string;
  companyCountry?: string;
  title: string;
  employmentType?: EmploymentType;
  current: boolean;
  startDate?: string;
  endDate?: string;
  locationText?: string;
  description?: string;
}

/** The school is either linked or typed. */
export interface EducationForm {
  schoolId?: string;
  schoolName?: string;
  schoolCountry?: string;
  degree?: string;
  field?: string;
  description?: string;
  startYear?: number;
  endYear?: number;
}

const readTerms = (answer: unknown): CorvInTerms | undefined =>
  readIfRecord(answer, ({ version, accepted }) => ({
    version: readText(version) ?? '',
    accepted: accepted === true,
  }));

/** There is one CV, and the profile and each application can change it. The last choice must hold. */
const cvInTurn = createAccountStore(createQueue);

/** With the profile that is `known`, its newest version, to be changed. */
const me = (known?: CorvInProfile) => corvinApi.get('me', { read: readNewest(known, readProfile) });

/**
 * What an entry is by now, to save it with a change. One that another phone has deleted is answered as it is known:
 * saving it is refused.
 */
async function newestOf<Entry extends { id: string }>(
  name: 'experiences' | 'education',
  known: Entry,
  read: (value: unknown) => Entry | undefined,
): Promise<Entry> {
  const profile = readRecord(await corvinApi.get('me'));
  return requireList(profile[name], onlyNewest(known, read))[0] ?? known;
}

/** For whoever concludes something from what is not there. */
const requireMe = () =>
  corvinApi.get('me', {
    read: (answer) => (Array.isArray(readRecord(answer).skills) ? readProfile(answer) : undefined),
  });

export const profileCalls = {
  /** Whether the section is on for the signed-in member. */
  state: () =>
    corvinApi.get('state', { read: (answer) => ({ enabled: readRecord(answer).enabled === true }) }),
  me,
  requireMe,
  activate: (acceptTerms = false) =>
    answerOr(corvinApi.post('me/activate', acceptTerms ? { acceptTerms } : undefined), async () =>
      (await me()).active ? true : undefined,
    ),
  deactivate: () =>
    answerOr(corvinApi.post('me/deactivate'), async () => ((await requireMe()).active ? undefined : true)),
  terms: () => corvinApi.get('terms', { read: readTerms }),
  /** Answers the version that is accepted now, when the server says it. */
  acceptTerms: async (version: string) =>
    readText(readRecord(await corvinApi.post('terms', { version })).version),
  updateProfile: (fields: ProfileFields) => corvinApi.put('me', fields),
  profile: (userId: string) => corvinApi.get(apiPath`profile/${userId}`, { read: readProfile }),
  stats: () =>
    corvinApi.get('me/stats', { read: (answer) => readNumbers(answer, ['profileViews', 'viewsThisWeek']) }),
  viewers: () =>
    corvinApi.get('me/viewers', {
      read: (answer) => readIfRecord(answer, ({ viewers }) => readList(viewers, readPerson)),
    }),

  newestExperience: (known: CorvInExperience) => newestOf('experiences', known, readExperience),
  newestEducation: (known: CorvInEducation) => newestOf('education', known, readEducation),
  /** Answers the new entry, when the server sends it. */
  addExperience: async (entry: ExperienceForm) =>
    readExperience(await corvinApi.post('me/experiences', entry)),
  updateExperience: (id: string, entry: ExperienceForm) =>
    corvinApi.put(apiPath`me/experiences/${id}`, entry),
  deleteExperience: (id: string) => untilGone(corvinApi.delete(apiPath`me/experiences/${id}`)),
  /** Answers the new entry, when the server sends it. */
  addEducation: async (entry: EducationForm) => readEducation(await corvinApi.post('me/education', entry)),
  updateEducation: (id: string, entry: EducationForm) => corvinApi.put(apiPath`me/education/${id}`, entry),
  deleteEducation: (id: string) => untilGone(corvinApi.delete(apiPath`me/education/${id}`)),
  /** Answers the entry's new status, when the server says it. */
  async uploadProof(kind: EntryKind, id: string, file: FormFile): Promise<string | undefined> {
    const path =
      kind === 'experience' ? apiPath`me/experiences/${id}/proof` : apiPath`me/education/${id}/proof`;
    const answer = await corvinApi.post(path, await transfer.createForm({ file }), MULTIPART);
    return readText(readRecord(answer).verifyStatus);
  },
  reportEntry: (kind: EntryKind, id: string, reason: string) =>
    corvinApi.post(apiPath`entries/${kind}/${id}/report`, { reason }),
  async addSkill(name: string): Promise<CorvInSkill[]> {
    try {
      return await corvinApi.post('me/skills', { name }, { read: readSkills });
    } catch (error) {
      // Without an answer it may have been added, and "figma" is refused where there is "Figma".
      const skills = (await me().catch(noop))?.skills;
      if (!skills?.some((skill) => skill.name.toLowerCase() === name.toLowerCase())) throw error;
      return skills;
    }
  },
  deleteSkill: (id: string) =>
    answerOr(corvinApi.delete(apiPath`me/skills/${id}`, { read: readSkills }), async () => {
      const { skills } = await requireMe();
      return skills.some((skill) => skill.id === id) ? undefined : skills;
    }),

  uploadCvFile: async ({
    uri,
    type = 'application/pdf',
    name = 'cv.pdf',
  }: { uri: string } & Partial<FormFile>) =>
    cvInTurn.get()(async () =>
      corvinApi.post('me/cv-file', await transfer.createForm({ file: { uri, type, name } }), {
        ...MULTIPART,
        read: (answer) => readCvFile(readRecord(answer).cvFile),
      }),
    ),
  deleteCvFile: () =>
    cvInTurn.get()(() =>
      answerOr(corvinApi.delete('me/cv-file'), async () => ((await requireMe()).cvFile ? undefined : true)),
    ),
  /** The CV that the server makes of a profile: the own one without `userId`. */
  cvPdf(userId?: string, language?: string): Promise<string> {
    const path = userId ? apiPath`profile/${userId}/cv.pdf` : 'me/cv.pdf';
    const query = language ? `?lang=${encodeURIComponent(language)}` : '';
    return downloadPdf(path + query, `corvanta-cv-${userId ?? 'me'}`);
  },
  /** @public Part of the service; the member's own file is not opened from the app yet. */
  myCvFilePdf: () => downloadPdf('me/cv-file.pdf', 'corvanta-mycv'),
};
