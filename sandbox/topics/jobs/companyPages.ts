/*
 * Shows, searches, adds and edits company pages. The stored company never goes out as it is:
 * pageFor drops the manager ids and adds what the viewer may do and how many people the page has.
 * That number and the people list both come from peopleOf, so they agree.
 */
import type { Fields } from '../../kit/fields.ts';
import { matches } from '../../kit/paging.ts';
import { refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { activeMembers, type Member } from '../../world/members.ts';
import { addCompany, companies, type Company, getCompany, manages } from './companies.ts';
import { personRow } from './personRow.ts';
import { profileOf } from './profiles.ts';

const RESULTS = 20;
const SHORTEST_REASON = 5;

const kindIn = (fields: Fields) => fields.optional.oneOf('kind', ['school']);

/** Those whose active profile links the page. */
const peopleOf = ({ id }: Company) =>
  activeMembers().filter(({ id: memberId }) => {
    const { active, experiences, education } = profileOf(memberId);
    const pages = [
      ...experiences.map(({ companyId }) => companyId),
      ...education.map(({ schoolId }) => schoolId),
    ];
    // Members are filtered, not their entries, so someone who both studied and worked there counts
    // once.
    return active && pages.includes(id);
  });

/** A page as the viewer gets it. */
function pageFor({ id: viewerId }: Member, company: Company) {
  const { managerIds, ...page } = company;
  return {
    ...page,
    peopleCount: peopleOf(company).length,
    canManage: manages(viewerId, company),
    canClaim: managerIds.length === 0,
  };
}

api.get('corvin/companies/search', ({ me, query }) => {
  // The list is cut to the limit before pageFor runs, because counting the people of a page walks
  // through all active members.
  const kind = kindIn(query);
  return {
    data: companies()
      .filter((company) => (kind ? company.kind === kind : true))
      .filter(({ name }) => matches(query.optional.text('q'), name))
      .slice(0, query.optional.number('limit') ?? RESULTS)
      .map((company) => pageFor(me, company)),
  };
});

api.post('corvin/companies', ({ me, body }) => {
  const name = body.text('name').trim();
  const company = addCompany({ name, kind: kindIn(body), country: body.optional.text('country') });
  return { data: { company: pageFor(me, company) } };
});

api.get('corvin/companies/:id', ({ me, params }) => ({ data: pageFor(me, getCompany(params.id)) }));

/** A field that is left out is cleared. */
const factsIn = ({ optional }: Fields) => ({
  description: optional.text('description') ?? '',
  website: optional.text('website') ?? '',
  industry: optional.text('industry') ?? '',
  headquarters: optional.text('headquarters') ?? '',
  foundedYear: optional.number('foundedYear') ?? null,
  logoUrl: optional.text('logoUrl') ?? '',
});

api.put('corvin/companies/:id', ({ me, params, body }) => {
  const company = getCompany(params.id);
  if (!manages(me.id, company)) refuse(403, 'CIN_COMPANY_FORBIDDEN');
  const facts = factsIn(body);
  // A missing logo equals an empty one. An unchanged address skips the https check below, so a
  // page can be saved with the logo it already has, and clearing the logo is allowed too.
  const isNewLogo = facts.logoUrl !== (company.logoUrl ?? '');
  if (isNewLogo && facts.logoUrl && !/^https:\/\//i.test(facts.logoUrl)) {
    refuse(400, 'CIN_COMPANY_LOGO_INVALID');
  }
  // The comparisons need the old values, so both source changes come before Object.assign writes
  // the new facts.
  if (facts.description !== company.description) company.descriptionSource = { source: 'owner' };
  if (isNewLogo) delete company.logoSource;
  return { data: pageFor(me, Object.assign(company, facts)) };
});

api.post('corvin/companies/:id/report', ({ params, body }) => {
  // Called only to refuse an unknown company. The report is checked but not stored.
  getCompany(params.id);
  body.text('field');
  // Spaces at the ends do not count, and five characters are enough: "wrong" passes.
  if (body.text('reason').trim().length < SHORTEST_REASON) refuse(400, 'CIN_REPORT_REASON_REQUIRED');
  return { data: { ok: true } };
});

api.get('corvin/companies/:id/people', ({ params }) => ({
  data: { items: peopleOf(getCompany(params.id)).map(({ id }) => personRow(id)) },
}));
