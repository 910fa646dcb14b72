import dayjs from 'dayjs';

export interface Period {
  start: Date;
  end: Date;
}

/** Begun days, in either order of the two dates. */
export const dayCountOf = ({ start, end }: Period) =>
  Math.ceil(Math.abs(dayjs(end).diff(start, 'day', true)));

/** `time` moved to another day. A picker drops its seconds, which would begin one day more. */
export function sameTimeOn(day: Date, time: Date): Date {
  const moved = new Date(time);
  moved.setFullYear(day.getFullYear(), day.getMonth(), day.getDate());
  return moved;
}
