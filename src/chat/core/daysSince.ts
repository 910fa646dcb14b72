import dayjs from 'dayjs';

/** In calendar days: 0 for `today`, which `useToday` gives, and 1 for yesterday. */
export const daysSince = (time: string, today: number) =>
  dayjs(today).diff(dayjs(time).startOf('day'), 'day');
