import { isEqual } from 'es-toolkit';

import { ownChanges } from '@/lib/ownChanges';
import { StaysError } from '@/services/stays/StaysApi';

interface Versions<Address> {
  /** What the form was opened with. */
  opened: Address;
  typed: Address;
  /** What the server holds by now. */
  newest: Address;
}

/**
 * An address goes as one whole. Whoever corrects one that another phone has changed sees first what becomes of it:
 * `show` puts the newest one under what they have typed.
 */
export function checkAddress<Address extends object>(
  versions: Versions<Address>,
  show: (newest: Address) => void,
) {
  const { opened, typed, newest } = versions;
  if (isEqual(opened, typed) || isEqual(ownChanges(versions), typed)) return;
  show(newest);
  throw new StaysError('ADDRESS_CHANGED');
}
