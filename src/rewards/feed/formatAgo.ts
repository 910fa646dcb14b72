/*
 * Turns a timestamp into a short age, rounded down in each unit.
 */
import { phoneDate } from '@/core/format/phoneDates';
import { MINUTE_MS } from '@/lib/durations';

/** "5m ago"; the date alone from a week on. */
export function formatAgo(time: string, now: number): string {
  const minutes = Math.floor((now - Date.parse(time)) / MINUTE_MS);
  const hours = Math.floor(minutes / 60);
  const days = Math.floor(hours / 24);
  // NaN fails each comparison below, so an unreadable time would otherwise end at phoneDate.
  if (Number.isNaN(minutes)) return '';
  if (minutes < 1) return 'just now';
  if (hours < 1) return `${minutes}m ago`;
  if (days < 1) return `${hours}h ago`;
  return days < 7 ? `${days}d ago` : phoneDate(time);
}
