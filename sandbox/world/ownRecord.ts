import { vcvqText } from './ledger.ts';
import type { Member } from './members.ts';

/** The record that a member gets of themselves. */
export function ownRecord({ password: _password, note: _note, ...user }: Member) {
  return { ...user, qvrToken: vcvqText(user.id) };
}
