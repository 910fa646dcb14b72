/** The most that lies between the two taps of a double tap. */
export const DOUBLE_TAP_MS = 400;

/** Whether it is too short a time since then to have read what came up. */
export const isJustNow = (at: number) => Math.abs(Date.now() - at) < DOUBLE_TAP_MS;

let tappedAt = 0;

export const noteTap = (at = Date.now()) => void (tappedAt = at);

/** Whether a tap that comes now may be the second of a double tap, on something that nobody can have read yet. */
export const hasJustTapped = () => isJustNow(tappedAt);

let answeredAt = 0;

/** Call when an alert is answered: the second tap of a double tap falls on what lies beneath it. */
export const noteAnswer = (at = Date.now()) => void (answeredAt = at);

/** Whatever the place: nothing tells where an alert was tapped. */
export const hasJustAnswered = () => isJustNow(answeredAt);
