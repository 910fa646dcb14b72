const DATE = /^(\d{1,2})[/.-](\d{1,2})[/.-](\d{4})$/;
const TIME = /^(\d{1,2})[:.](\d{2})$/;

/** The moment of a typed day and time on this phone's clock, or null when there is none. No time means midnight. */
export function eventStart(date: string, time: string): string | null {
  const [, day, month, year] = (DATE.exec(date.trim()) ?? []).map(Number);
  const [, hour, minute] = (TIME.exec(time.trim() || '00:00') ?? []).map(Number);
  if (!day || !month || !year || hour === undefined || minute === undefined) return null;
  if (hour > 23 || minute > 59) return null;

  const start = new Date(year, month - 1, day, hour, minute);
  // A day that the month lacks would run on into the next one.
  const isReal = start.getFullYear() === year && start.getMonth() === month - 1 && start.getDate() === day;
  return isReal ? start.toISOString() : null;
}
