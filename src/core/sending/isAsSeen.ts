import { compact, isEqual } from 'es-toolkit';

import { getPack } from '@/i18n/usePack';
import { toast } from '@/ui/toast';

import { sendingStrings } from './sendingStrings';

interface Decision<Value> {
  /** What the member saw when they decided. */
  seen: Value;
  /** What holds by now. Where that cannot be read, nothing is to be sent. */
  read: () => Promise<Value>;
  /** Shows what holds in place of what they saw. */
  show: (now: Value) => void;
  /** What holds now, in words, where what `show` changes may be out of sight. */
  say?: (now: Value) => string;
  /** Whether somebody else has done the very same. Then nothing is left to do, and nothing to tell. */
  isDone?: (now: Value) => boolean;
}

/**
 * For a decision that somebody else may have made meanwhile: another parent, a colleague, or the member on another phone.
 * The service would replace theirs without a word. Where it answers false, send nothing: it is done already, or the member
 * has been told to look again.
 */
export async function isAsSeen<Value>({ seen, read, show, say, isDone }: Decision<Value>): Promise<boolean> {
  const now = await read();
  if (isEqual(now, seen)) return true;
  show(now);
  const told = [getPack(sendingStrings).changedMeanwhile, say?.(now)];
  if (!isDone?.(now)) toast.show(compact(told).join('\n'), toast.LONG);
  return false;
}
