/*
 * Builds delivery addresses from request fields and keeps them per member, in a saved book and in
 * a single slot for one that was only typed. A lookup by id searches the book first, then that
 * slot. Seeded orders take the member's first saved address, or a made-up one in Milan.
 */
import type { Fields } from '../../kit/fields.ts';
import { createIds, createMemberState } from '../../kit/state.ts';
import { idOf, type Member } from '../members.ts';
import { COUNTRIES } from './countries.ts';

/**
 * Id 1 belongs to the seeded address below.
 */
const nextAddressId = createIds(2);

export function readAddress(body: Fields) {
  // Optional: without it no region matches and countryCode stays undefined. With 101, the search
  // finds Lombardia and gives IT.
  const stateId = body.optional.number('stateId');
  return {
    id: nextAddressId(),
    firstName: body.text('firstName'),
    lastName: body.text('lastName'),
    address: body.text('address'),
    city: body.text('city'),
    PostalCode: body.text('PostalCode'),
    phoneCode: body.text('phoneCode'),
    phoneNumber: body.text('phoneNumber'),
    stateId,
    countryCode: COUNTRIES.find(({ State }) => State.some(({ id }) => id === stateId))?.code,
  };
}

export type Address = ReturnType<typeof readAddress>;

const AVAS_HOME: Address = {
  id: 1,
  firstName: 'Ava',
  lastName: 'Moretti',
  address: 'Via Solferino 12',
  city: 'Milano',
  PostalCode: '20121',
  phoneCode: '+39',
  phoneNumber: '3330001122',
  stateId: 101,
  countryCode: 'IT',
};

/** The addresses that a member has saved. */
export const addressBook = createMemberState((memberId): Address[] =>
  memberId === idOf('ava') ? [AVAS_HOME] : [],
);

/** The one typed at checkout, which is used without being saved. */
export const typedAddress = createMemberState((): { latest?: Address } => ({}));

/**
 * An undefined id can match only the empty slot, so the answer is undefined too.
 */
export const addressOf = (memberId: number, id: number | undefined) =>
  [...addressBook(memberId), typedAddress(memberId).latest].find((address) => address?.id === id);

/** Where a seeded order went. */
export const homeOf = ({ id, firstName, lastName }: Member): Address =>
  addressBook(id)[0] ?? {
    id: 0,
    firstName,
    lastName,
    address: `Via Roma ${id}`,
    city: 'Milano',
    PostalCode: '20121',
    phoneCode: '39',
    phoneNumber: `33300${10_000 + id}`,
    stateId: undefined,
    countryCode: 'IT',
  };
