import type { CompanyFacts } from '@/jobs/client/companyCalls';
import type { CorvInCompany } from '@/jobs/client/CorvInCompany';

export type TypedFacts = Record<keyof CompanyFacts, string>;

export const typedFacts = (company: CorvInCompany): TypedFacts => ({
  description: company.description ?? '',
  website: company.website ?? '',
  industry: company.industry ?? '',
  headquarters: company.headquarters ?? '',
  foundedYear: String(company.foundedYear ?? ''),
  logoUrl: company.logoUrl ?? '',
});

/** A logo is shown to everybody, so its address has to be a safe one. One that is stored already may stay. */
export function isLogoAddress(typed: string, stored?: string): boolean {
  const address = typed.trim();
  return !address || address === stored || /^https:\/\//i.test(address);
}

export const factsBody = ({ foundedYear, ...facts }: TypedFacts): CompanyFacts => ({
  description: facts.description.trim(),
  website: facts.website.trim(),
  industry: facts.industry.trim(),
  headquarters: facts.headquarters.trim(),
  logoUrl: facts.logoUrl.trim(),
  foundedYear: Number(foundedYear.trim()) || null,
});
