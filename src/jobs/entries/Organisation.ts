import type { CorvInCompany } from '@/jobs/client/CorvInCompany';

export type LinkedOrganisation = Pick<CorvInCompany, 'id' | 'name' | 'logoUrl' | 'country' | 'verified'>;

/** What an organisation field holds: a typed name, or a page of that name. */
export interface Organisation {
  text: string;
  linked?: LinkedOrganisation;
}

export const NO_ORGANISATION: Organisation = { text: '' };

export const organisationOf = ({
  id,
  name,
  logoUrl,
  country,
  verified,
}: LinkedOrganisation): Organisation => ({
  text: name,
  linked: { id, name, logoUrl, country, verified },
});
