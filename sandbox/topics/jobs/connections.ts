/*
 * Holds the links between members in one shared list, where a single row serves as both the
 * pending request and the finished connection, told apart by `isAccepted`. Lookup ignores who
 * asked, while the state shown to a viewer depends on it.
 */
import { createState } from '../../kit/state.ts';
import { idOf } from '../../world/members.ts';

interface Connection {
  /** Who asked. */
  from: number;
  to: number;
  message?: string;
  isAccepted: boolean;
}

/** Newest first. */
export const connections = createState((): Connection[] => [
  { from: idOf('priya'), to: idOf('ava'), message: 'We met at the design week!', isAccepted: false },
  { from: idOf('marco'), to: idOf('ava'), isAccepted: false },
  { from: idOf('ava'), to: idOf('maya'), isAccepted: false },
  { from: idOf('ava'), to: idOf('noah'), isAccepted: true },
  { from: idOf('sofia'), to: idOf('ava'), isAccepted: true },
  { from: idOf('sofia'), to: idOf('noah'), isAccepted: true },
]);

/**
 * Matches the pair in either direction. Should two rows exist for a pair, the newest one wins.
 */
export const connectionBetween = (one: number, other: number) =>
  connections().find(({ from, to }) => (from === one && to === other) || (from === other && to === one));

/**
 * Without a row this does nothing. `indexOf` works here because the lookup returns the very object
 * that is in the list.
 */
export function disconnect(one: number, other: number): void {
  const connection = connectionBetween(one, other);
  if (connection) connections().splice(connections().indexOf(connection), 1);
}

export type ConnectionState = 'none' | 'pending_in' | 'pending_out' | 'connected';

/** How the other member stands to the viewer. */
export function connectionState(viewerId: number, otherId: number): ConnectionState {
  const connection = connectionBetween(viewerId, otherId);
  if (!connection) return 'none';
  if (connection.isAccepted) return 'connected';
  // Only a pending row gets this far. For ava's request to maya, ava sees `pending_out` and maya
  // `pending_in`.
  return connection.from === viewerId ? 'pending_out' : 'pending_in';
}
