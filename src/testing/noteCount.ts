/** Hands a figure to `npm run bench`, which cannot count it in a production build. */
export function noteCount(what: string, count: number) {
  if (process.env.BENCH) process.stderr.write(`BENCH ${count} ${what}\n`);
}
