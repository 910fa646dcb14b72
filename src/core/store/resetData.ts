import { createAction } from '@reduxjs/toolkit';

/** Sign-out, deletion and eviction: every slice but the language starts over. */
export const resetData = createAction('RESET_ACTION');
