import { useId } from 'react';

/** An id for a drawing's gradient that no other drawing on the screen has. */
export const useSvgId = (prefix: string) => prefix + useId().replace(/[^a-z\d]/gi, '');
