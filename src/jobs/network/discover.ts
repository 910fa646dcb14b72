/*
 * Looks up one text among members and company pages at the same time and returns both lists
 * together. The two calls start before findInEach awaits them, so neither waits for the other.
 */
import { Fennik } from '@/core/api/Fennik';
import { CorvIn } from '@/jobs/client/CorvIn';
import type { CorvInCompany } from '@/jobs/client/CorvInCompany';
import { type CorvInPerson, readPerson } from '@/jobs/client/CorvInPerson';
import { findInEach } from '@/lib/findInEach';
import { readList, readRecord, unwrapData } from '@/lib/read';

/**
 * The most company pages asked for in one search.
 */
const COMPANIES = 20;

export interface Discovered {
  people: CorvInPerson[];
  companies: CorvInCompany[];
}

/**
 * Reads each match with readPerson, so PersonRow can draw it like any other member.
 */
async function findPeople(text: string): Promise<CorvInPerson[]> {
  return readList(readRecord(unwrapData(await Fennik.getMentionedUser(text))).list, readPerson);
}

/** The members and company pages that a text finds. */
export async function discover(text: string, signal?: AbortSignal): Promise<Discovered> {
  const [people, companies] = await findInEach(
    findPeople(text),
    CorvIn.searchCompanies(text, undefined, COMPANIES, undefined, signal),
  );
  return { people, companies };
}
