/*
 * Holds the companies and schools that jobs and profiles refer to. The list starts from the rows
 * below, and members can add pages to it while the program runs. Lookups return the stored object
 * itself, so callers that change it, such as the page editor or an approved claim, change what
 * everyone sees.
 */
import { found } from '../../kit/refuse.ts';
import { createState } from '../../kit/state.ts';
import type { StoreName } from '../../media/catalogue.ts';
import { storeArt } from '../../world/media.ts';
import { idOf } from '../../world/members.ts';
import type { Username } from '../../world/people.ts';

interface Source {
  source: string;
  license?: string;
  /** Markup, as the picture's own page has it. */
  artist?: string;
  credit?: string;
}

/** A company or a school, as the back end keeps it. */
export interface Company {
  id: number;
  name: string;
  /**
   * Left out for an ordinary company.
   */
  kind?: 'school';
  logoUrl?: string;
  /**
   * Comes from the row, and is false for a page that a member adds. Gaining a manager through a
   * claim does not change it.
   */
  verified: boolean;
  country?: string;
  industry?: string;
  headquarters?: string;
  /**
   * Null when the year is not known.
   */
  foundedYear: number | null;
  /**
   * May come with or without a scheme, so code that needs the bare domain has to strip it first.
   */
  website?: string;
  description?: string;
  /**
   * Set to the owner once a manager changes the description.
   */
  descriptionSource?: Source;
  logoSource?: Source;
  /** Who may edit the page and post its jobs. */
  managerIds: number[];
}

/**
 * A short form of Company for the list below. With art, the name and logo come from the store's
 * artwork and override the row's own name. What is left out gets a default: not verified, no
 * founding year, no managers. The manager is given by username and turned into an id.
 */
type Row = Omit<Company, 'id' | 'name' | 'verified' | 'foundedYear' | 'managerIds'> & {
  art?: StoreName;
  name?: string;
  isVerified?: boolean;
  founded?: number;
  manager?: Username;
};

/**
 * The position sets the id, so a row put in the middle would shift the ids of those after it. Add
 * new rows at the end.
 */
const ROWS: Row[] = [
  {
    art: 'terra-ceramics',
    isVerified: true,
    country: 'IT',
    industry: 'Homeware',
    headquarters: 'Faenza',
    founded: 2012,
    website: 'https://terraceramics.example',
    description:
      'Tableware thrown, glazed and fired by hand. Eleven people, two kilns and one very patient cat.',
    descriptionSource: { source: 'owner' },
    manager: 'sofia',
  },
  {
    art: 'nightowl-audio',
    isVerified: true,
    country: 'JP',
    industry: 'Electronics',
    headquarters: 'Osaka',
    founded: 1987,
    website: 'nightowl.example',
    description:
      'Nightowl Audio builds loudspeakers and headphones, and repairs every model it has ever sold.',
    descriptionSource: { source: 'wikipedia' },
    logoSource: {
      source: 'wikimedia_commons',
      license: 'CC BY-SA 3.0',
      artist: '<a href="//commons.example/User:Haru">Haru <b>Ito</b></a>',
    },
  },
  {
    art: 'summit-supply',
    country: 'US',
    industry: 'Outdoor gear',
    headquarters: 'Portland',
    founded: 2004,
    website: 'https://summitsupply.example',
    description: 'Packs, tents and stoves that come back from the mountain.',
    descriptionSource: { source: 'website' },
    logoSource: { source: 'website' },
  },
  {
    art: 'daily-roast',
    country: 'IT',
    industry: 'Food and drink',
    headquarters: 'Trieste',
    founded: 2016,
    website: 'https://dailyroast.example',
    description: 'Coffee roastery',
    descriptionSource: { source: 'wikidata' },
  },
  {
    art: 'casa-luce',
    country: 'IT',
    industry: 'Lighting',
    headquarters: 'Milan',
    website: 'https://casaluce.example',
    description: 'Lamps for rooms that people live in.',
    descriptionSource: { source: 'admin' },
  },
  {
    name: 'Northlight Studio',
    isVerified: true,
    country: 'IT',
    industry: 'Design',
    headquarters: 'Milan',
    founded: 2019,
    website: 'https://northlight.example',
    description: 'A small studio for brands with something to say. We draw first and talk later.',
    descriptionSource: { source: 'owner' },
    manager: 'ava',
  },
  {
    name: 'Accademia Aurora',
    kind: 'school',
    isVerified: true,
    country: 'IT',
    industry: 'Academy of fine arts',
    headquarters: 'Milan',
    founded: 1921,
    website: 'https://accademia-aurora.example',
    description: 'Painting, design and restoration, in a former silk mill by the canal.',
    descriptionSource: { source: 'wikipedia', license: 'CC BY-SA 3.0' },
  },
  {
    name: 'Harbour Institute of Technology',
    kind: 'school',
    country: 'GB',
    industry: 'University',
    headquarters: 'Bristol',
    founded: 1964,
  },
];

/** Ids count from 1. */
export const companies = createState((): Company[] =>
  ROWS.map(({ art, name = '', isVerified = false, founded = null, manager, ...row }, index) => ({
    id: index + 1,
    name,
    ...(art && { name: storeArt(art).name, logoUrl: storeArt(art).logoUrl }),
    ...row,
    verified: isVerified,
    foundedYear: founded,
    managerIds: manager ? [idOf(manager)] : [],
  })),
);

/**
 * Takes a number or the text from a path. Text that is no number becomes NaN and so is not found.
 */
export const getCompany = (id: string | number): Company =>
  found(
    companies().find((company) => company.id === Number(id)),
    'CIN_COMPANY_NOT_FOUND',
  );

export const manages = (memberId: number, { managerIds }: Company) => managerIds.includes(memberId);

/** A page that a member makes from a typed name: nobody manages it. */
export function addCompany(details: Pick<Company, 'name' | 'kind' | 'country'>): Company {
  // The next id is the length plus one: with the eight rows above, the first added page gets 9.
  // That stays unique only as long as companies are never removed from the list.
  const company = {
    ...details,
    id: companies().length + 1,
    verified: false,
    foundedYear: null,
    managerIds: [],
  };
  companies().push(company);
  return company;
}
