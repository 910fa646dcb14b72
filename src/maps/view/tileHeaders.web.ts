import type { tileHeaders as phoneHeaders } from './tileHeaders';

/** A browser sends its own name. */
export const tileHeaders: typeof phoneHeaders = undefined;
