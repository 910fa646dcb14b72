const LATELY_MS = 500;

let count = 0;
let lastAt = 0;

/** Called by whatever speaks to the member over every screen: a toast, an alert. */
export function noteTold() {
  count += 1;
  lastAt = Date.now();
}

/** Call before handing an ending over; afterwards the returned function tells whether the member was told anything. */
export function watchTold(): () => boolean {
  const countAtStart = count;
  return () => count !== countAtStart;
}

export const wasToldLately = () => Math.abs(Date.now() - lastAt) < LATELY_MS;
