/*
 * Lists the people of the seeded world as plain constant data, and derives the type of their
 * usernames from it. An entry gives the few details each person needs plus whatever sets them
 * apart, such as a role, a private account or a suspended status. Position carries meaning: an
 * entry put in the middle shifts the id of everyone after it, so new people belong at the end. The
 * `note` tells what a person is there to show, and `ownRecord` drops it, with the password, from
 * what members get of themselves.
 */
import { type CountryCode, countryOf } from './market/countries.ts';
import type { Member } from './members.ts';

/**
 * The four picked fields must be present in each entry, though they may be empty strings. Anything
 * else of a member is optional and is written just where it matters.
 */
type Person = Pick<Member, 'username' | 'firstName' | 'lastName' | 'brief'> & Partial<Member>;

/**
 * Gives both country fields together so that they cannot disagree. `country` holds the country's
 * id as a string here, while some entries below write a name and code by hand, so code that reads
 * it has to expect either form.
 */
export const livingIn = (code: CountryCode) => ({ country: String(countryOf(code).id), countryCode: code });

/**
 * Made once and spread into the entries. A field written after the spread in an entry would win
 * over the one from here.
 */
const IT = livingIn('IT');
const GB = livingIn('GB');
const FR = livingIn('FR');
const ES = livingIn('ES');
const DE = livingIn('DE');
const US = livingIn('US');

/** In the order of their ids, from 1. */
export const PEOPLE = [
  {
    username: 'ava',
    firstName: 'Ava',
    lastName: 'Moretti',
    ...IT,
    brief: 'Designer in Milan. Mountains at the weekend, espresso in between.',
    note: 'Start here',
  },
  {
    username: 'liam',
    firstName: 'Liam',
    lastName: 'Carter',
    ...GB,
    brief: 'Runs far, cooks slowly.',
    note: "Ava's friend",
  },
  {
    username: 'sofia',
    firstName: 'Sofia',
    lastName: 'Marino',
    ...IT,
    brief: 'Ceramics and small things for the home, made by hand.',
    verified: true,
    note: 'Seller',
  },
  {
    username: 'maya',
    firstName: 'Maya',
    lastName: 'Okafor',
    ...GB,
    brief: 'Travel illustrator. 41 countries, one sketchbook.',
    verified: true,
    website: 'https://maya.example',
    note: 'Creator',
  },
  {
    username: 'noah',
    firstName: 'Noah',
    lastName: 'Lindqvist',
    ...DE,
    brief: 'Keeping the lights on at Corvanta.',
    role: 1,
    corvantaTeam: true,
    verified: true,
    note: 'Administrator',
  },
  {
    username: 'elena',
    firstName: 'Elena',
    lastName: 'Petrova',
    ...ES,
    brief: 'Friends and family only.',
    isPrivate: true,
    note: 'Private account',
  },
  {
    username: 'kenji',
    firstName: 'Kenji',
    lastName: 'Sato',
    country: 'Japan',
    countryCode: 'JP',
    brief: 'Cities after dark. Sells sound gear by day.',
  },
  {
    username: 'amara',
    firstName: 'Amara',
    lastName: 'Diallo',
    ...FR,
    brief: 'Pastry chef. Butter is a love language.',
    verified: true,
  },
  { username: 'diego', firstName: 'Diego', lastName: 'Navarro', ...ES, brief: 'Surf, sail, repeat.' },
  {
    username: 'priya',
    firstName: 'Priya',
    lastName: 'Raman',
    country: 'India',
    countryCode: 'IN',
    brief: 'Engineer with too many houseplants.',
  },
  {
    username: 'omar',
    firstName: 'Omar',
    lastName: 'Haddad',
    country: 'Morocco',
    countryCode: 'MA',
    brief: 'Desert guide and amateur astronomer.',
  },
  {
    username: 'chloe',
    firstName: 'Chloé',
    lastName: 'Bernard',
    ...FR,
    brief: 'Bookseller. Will recommend you three more.',
  },
  { username: 'marco', firstName: 'Marco', lastName: 'Bellini', ...IT, brief: 'Third-generation pizzaiolo.' },
  {
    username: 'hana',
    firstName: 'Hana',
    lastName: 'Kim',
    ...US,
    brief: 'Making quiet music for loud days.',
    verified: true,
  },
  {
    username: 'jonas',
    firstName: 'Jonas',
    lastName: 'Weber',
    ...DE,
    brief: 'Bikes, tents and bad puns.',
    note: 'Signs in by password',
  },
  {
    username: 'zoe',
    firstName: 'Zoe',
    lastName: 'Ferri',
    ...IT,
    brief: 'Student. Volleyball on Tuesdays.',
    isMinor: true,
    note: 'Under 18',
  },
  {
    username: 'user482913',
    firstName: 'Theo',
    lastName: 'Brandt',
    ...DE,
    email: 'theo@example.com',
    brief: '',
    note: 'No personal username',
  },
  {
    username: 'fw_newcomer',
    firstName: '',
    lastName: '',
    ...IT,
    email: 'newcomer@example.com',
    brief: '',
    avatarFileKey: '',
    note: 'Incomplete profile',
  },
  {
    username: 'nina',
    firstName: 'Nina',
    lastName: 'Kovač',
    ...IT,
    brief: 'Just arrived.',
    emailVerifiedAt: undefined,
    note: 'E-mail not confirmed',
  },
  {
    username: 'ruben',
    firstName: 'Rubén',
    lastName: 'Ortega',
    ...ES,
    brief: 'Taking a break.',
    status: 'removed',
    note: 'Removed, can come back',
  },
  {
    username: 'dana',
    firstName: 'Dana',
    lastName: 'Whitfield',
    ...US,
    brief: '',
    status: 'deactivated',
    note: 'Deactivated',
  },
  {
    username: 'victor',
    firstName: 'Victor',
    lastName: 'Stone',
    ...US,
    brief: '',
    status: 'disabled',
    note: 'Suspended',
  },
] as const satisfies readonly Person[];

/**
 * A union of the exact names, which exists because the list is declared `as const`. `satisfies`
 * checks the entries without widening them; annotating the list as `Person[]` instead would turn
 * this type into the type of `username` on `Member`, and a misspelt name would no longer be caught
 * against the list.
 */
export type Username = (typeof PEOPLE)[number]['username'];
