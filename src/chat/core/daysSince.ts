import dayjs from 'dayjs';

/** In calendar days: 0 for today, 1 for yesterday. */
export const daysSince = (time: string) => dayjs().startOf('day').diff(dayjs(time).startOf('day'), 'day');
