import { useState } from 'react';

import { env } from '@/env';

const MAX_NUMBER = 9999;

/** What comments and the older card show in place of every address. It is made up, and never opened. */
export function useShortLink(): string {
  const [number] = useState(() => Math.round(Math.random() * MAX_NUMBER));
  return `${env.shortLinkBaseUrl}${number}`;
}
