import dayjs from 'dayjs';

const DAY_MS = 86_400_000;

export interface Period {
  start: Date;
  end: Date;
}

/** Begun days, in either order of the two dates. */
export const dayCountOf = ({ start, end }: Period) =>
  Math.ceil(Math.abs(end.getTime() - start.getTime()) / DAY_MS);

/** The day that the seller sees on the button, which near midnight is not that of Greenwich. */
export const localDay = (date: Date) => dayjs(date).format('YYYY-MM-DD');
