// They tell things apart that one phone makes. What has to be hard to guess takes `randomUuid`.

const randomDigits = (count: number) =>
  Math.random()
    .toString(36)
    .slice(2, 2 + count);

/** "mjoz3k1q8f3k2a9x": the time, then at most so many random digits. */
export const shortId = (digits = 8) => Date.now().toString(36) + randomDigits(digits);

/** "1798351200000-8f3k2a9x" */
export const timedId = (digits = 8) => `${Date.now()}-${randomDigits(digits)}`;
