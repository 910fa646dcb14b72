import { readRecord } from '@/lib/read';
import { noteTold } from '@/lib/told';
import { showAlert } from '@/platform/alert';
import { showOnceSeen } from '@/platform/heldAlerts';
import { okText } from '@/platform/okText';
import { toastService } from '@/platform/toast';

/** The text that a toast shows for a text, an error or a server answer; empty when it has none. */
export function toastText(value: unknown): string {
  if (typeof value === 'number' || typeof value === 'boolean' || typeof value === 'bigint')
    return String(value);
  const { message, error, data } = readRecord(value);
  const text = typeof value === 'string' ? value : (message ?? error ?? readRecord(data).message);
  return typeof text === 'string' ? text : '';
}

const { SHORT, LONG } = toastService;

/** Those too long for a toast, until the member closes them. */
const openNotices = new Set<string>();

/** A toast that comes again does no harm, but each notice has to be closed. */
function showNotice(message: string) {
  if (openNotices.has(message)) return;
  openNotices.add(message);
  const close = () => void openNotices.delete(message);
  showAlert({ title: '', message, buttons: [{ text: okText.get(), onPress: close }], onDismiss: close });
}

function show(value: unknown, duration: number = SHORT): void {
  const text = toastText(value);
  if (!text) return;
  noteTold();
  if (toastService.fits(text)) showOnceSeen(() => display(text, duration));
  else showNotice(text);
}

function display(text: string, duration: number = SHORT) {
  try {
    toastService.show(text, duration);
  } catch {
    // A toast is a courtesy: the work that it reports on must go on without it.
  }
}

export const toast = {
  SHORT,
  LONG,
  show,
  /** For the lock itself. */
  showOverLock: display,
};
