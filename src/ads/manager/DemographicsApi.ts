import { createCodedApi } from '@/core/http/createCodedApi';
import { readIfRecord, readOneOf, readText } from '@/lib/read';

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

export const DemographicsApi = {
  get: () =>
    api.get(PATH, {
      read: (answer) =>
        readIfRecord(answer, ({ birthDate, gender }): AdDemographics => ({
          birthDate: readText(birthDate) ?? null,
          gender: readOneOf(gender, GENDERS) ?? null,
        })),
    }),
  update: (data: AdDemographics) => api.put(PATH, data),
};
