import { env } from '@/env';

/** Tile services ask apps to name themselves and whom to write to. */
export const tileHeaders: Record<string, string> | undefined = {
  'User-Agent': `Corvanta/1.0 (${env.supportEmail})`,
};
