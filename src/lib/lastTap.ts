/** The most that lies between the two taps of a double tap. */
export const DOUBLE_TAP_MS = 400;

let tappedAt = 0;

export const noteTap = (at = Date.now()) => void (tappedAt = at);

/** Whether a tap that comes now may be the second of a double tap, on something that nobody can have read yet. */
export const hasJustTapped = () => Math.abs(Date.now() - tappedAt) < DOUBLE_TAP_MS;

let answeredAt = 0;

/** Call when an alert is answered: the second tap of a double tap falls on what lies beneath it. */
export const noteAnswer = (at = Date.now()) => void (answeredAt = at);

/** Whatever the place: nothing tells where an alert was tapped. */
export const hasJustAnswered = () => Math.abs(Date.now() - answeredAt) < DOUBLE_TAP_MS;
