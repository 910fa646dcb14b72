/*
 * Searches companies on the server and turns the untyped answer into typed entries. The answer is
 * unwrapped first, then each entry goes through one reader, so callers never handle raw fields.
 */
import { mainApi } from '@/core/http/apiClient';
import { readId, readList, readRecord, readText, unwrapData } from '@/lib/read';

const TIMEOUT_MS = 30_000;

export interface CorvInCompany {
  id?: string;
  /**
   * Empty when the answer has no readable name, so it is the one field that is never undefined.
   */
  name: string;
  logoUrl?: string;
  industry?: string;
  headquarters?: string;
}

function readCompany(value: unknown): CorvInCompany {
  const { id, name, logoUrl, industry, headquarters } = readRecord(value);
  return {
    id: readId(id),
    name: readText(name) ?? '',
    logoUrl: readText(logoUrl),
    industry: readText(industry),
    headquarters: readText(headquarters),
  };
}

/** @provisional The professional network's client, with only the company search. */
export const CorvIn = {
  async searchCompanies(q: string, country?: string, limit?: number) {
    const answer = await mainApi.get('corvin/companies/search', {
      params: { q, country, limit },
      timeoutMs: TIMEOUT_MS,
    });
    return readList(unwrapData(answer), readCompany);
  },
};
