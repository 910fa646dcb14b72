import { once } from 'es-toolkit';

import { quietStorage } from '@/core/storage/quietStorage';
import { randomUuid } from '@/platform/random';

const STORAGE_KEY = 'analytics:installId';

/** A random id that lasts as long as this installation. */
export const getInstallId = once(async (): Promise<string> => {
  const stored = await quietStorage.getText(STORAGE_KEY);
  if (stored) return stored;
  const id = randomUuid();
  await quietStorage.setText(STORAGE_KEY, id);
  return id;
});
