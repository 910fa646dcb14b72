import { CorvIn } from '@/jobs/client/CorvIn';

/** The companies that the social search lists beside the people. */
export const searchCompanies = (text: string, limit: number) =>
  CorvIn.searchCompanies(text, undefined, limit);
