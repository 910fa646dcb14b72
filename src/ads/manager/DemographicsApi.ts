import { createCodedApi } from '@/core/http/createCodedApi';
import { readIfRecord, readOneOf, readText } from '@/lib/read';
import { readNewest } from '@/lib/readNewest';

export const GENDERS = ['female', 'male', 'other'] as const;
export type Gender = (typeof GENDERS)[number];

/** What a member tells about themselves for more fitting ads. */
export interface AdDemographics {
  /** YYYY-MM-DD. */
  birthDate: string | null;
  gender: Gender | null;
}

const PATH = 'user/me/demographics';
const api = createCodedApi({ words: ['error'] });

const readDemographics = (answer: unknown) =>
  readIfRecord(answer, ({ birthDate, gender }): AdDemographics => ({
    birthDate: readText(birthDate) ?? null,
    gender: readOneOf(gender, GENDERS) ?? null,
  }));

export const DemographicsApi = {
  /** `known` stands for what the answer leaves out. */
  get: (known?: AdDemographics) => api.get(PATH, { read: readNewest(known, readDemographics) }),
  update: (data: AdDemographics) => api.put(PATH, data),
};
