import type { Settings } from '../controls/records.ts';
import { createState } from './state.ts';

/** What a test has set: remote flags to lay over the ordinary ones, and build switches. */
export const settings = createState((): Settings => ({ flags: {}, switches: {} }));
