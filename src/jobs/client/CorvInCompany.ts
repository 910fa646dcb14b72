import { readBoolean, readId, readIfRecord, readNumber, readOneOf, readRecord, readText } from '@/lib/read';

/** Companies and schools share one kind of page. */
export type OrganisationKind = 'school';

/** Where the text or the logo of a page comes from, to credit it. */
export interface CompanySourceInfo {
  source?: string;
  license?: string;
  /** These two may hold markup. */
  artist?: string;
  credit?: string;
}

export interface CorvInCompany {
  id: string;
  name: string;
  kind?: OrganisationKind;
  logoUrl?: string;
  verified?: boolean;
  country?: string;
  /** A school's type. */
  industry?: string;
  headquarters?: string;
  foundedYear?: number;
  website?: string;
  description?: string;
  peopleCount?: number;
  descriptionSource?: CompanySourceInfo;
  logoSource?: CompanySourceInfo;
  /** The signed-in member may edit the page. */
  canManage?: boolean;
  /** The signed-in member may ask to manage it. */
  canClaim?: boolean;
}

const readSource = (value: unknown): CompanySourceInfo | undefined =>
  readIfRecord(value, ({ source, license, artist, credit }) => ({
    source: readText(source),
    license: readText(license),
    artist: readText(artist),
    credit: readText(credit),
  }));

export function readCompany(value: unknown): CorvInCompany | undefined {
  const company = readRecord(value);
  const id = readId(company.id);
  return id
    ? {
        id,
        name: readText(company.name) ?? '',
        kind: readOneOf(company.kind, ['school']),
        logoUrl: readText(company.logoUrl),
        verified: readBoolean(company.verified),
        country: readText(company.country),
        industry: readText(company.industry),
        headquarters: readText(company.headquarters),
        foundedYear: readNumber(company.foundedYear),
        website: readText(company.website),
        description: readText(company.description),
        peopleCount: readNumber(company.peopleCount),
        descriptionSource: readSource(company.descriptionSource),
        logoSource: readSource(company.logoSource),
        canManage: readBoolean(company.canManage),
        canClaim: readBoolean(company.canClaim),
      }
    : undefined;
}
