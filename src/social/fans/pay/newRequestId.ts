/**
 * Joins the current milliseconds with up to eight random base-36 characters.
 */
const BASE_36 = 36;

export const newRequestId = (): string => `${Date.now()}-${Math.random().toString(BASE_36).slice(2, 10)}`;
