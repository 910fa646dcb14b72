/**
 * Gives times as ISO text, now or a span away. Date is read at each call, so a moved clock counts;
 * missing parts of a span are 0.
 */
interface Span {
  days?: number;
  hours?: number;
  minutes?: number;
  seconds?: number;
}

const toMs = ({ days = 0, hours = 0, minutes = 0, seconds = 0 }: Span) =>
  (((days * 24 + hours) * 60 + minutes) * 60 + seconds) * 1000;

export const now = () => new Date().toISOString();
export const ago = (span: Span) => new Date(Date.now() - toMs(span)).toISOString();
/** Nothing ends without a date. */
export const hasPassed = (time: string | undefined) => Date.parse(time ?? '') <= Date.now();
export const fromNow = (span: Span) => new Date(Date.now() + toMs(span)).toISOString();
