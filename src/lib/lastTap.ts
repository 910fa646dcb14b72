/** The most that lies between the two taps of a double tap. */
export const DOUBLE_TAP_MS = 400;

let tappedAt = 0;

export const noteTap = (at = Date.now()) => void (tappedAt = at);

/** Whether a tap that comes now may be the second of a double tap, on something that nobody can have read yet. */
export const hasJustTapped = () => Math.abs(Date.now() - tappedAt) < DOUBLE_TAP_MS;
