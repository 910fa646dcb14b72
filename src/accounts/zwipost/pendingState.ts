import { quietStorage } from '@/core/storage/quietStorage';
import { createQueue } from '@/lib/createQueue';
import { createStore } from '@/lib/createStore';
import { randomUuid } from '@/platform/random';

// Stored as well, because the system may close the app while the browser is in front.
const STATE_KEY = '@zwipost_oauth_state';

const inMemory = createStore<string | null>(null);
const inTurn = createQueue();

/** Makes the OAuth state of a new sign-in, which takes the place of any earlier one. */
export async function issueState(): Promise<string> {
  const state = randomUuid().replaceAll('-', '') + Date.now().toString(36);
  inMemory.set(state);
  await quietStorage.setText(STATE_KEY, state);
  return state;
}

/** True once, for the pending state, even when its link arrives twice at once. Any other state leaves it in place. */
export function redeemState(state: string): Promise<boolean> {
  return inTurn(async () => {
    const pending = inMemory.get() ?? (await quietStorage.getText(STATE_KEY));
    if (!state || state !== pending) return false;

    inMemory.set(null);
    await quietStorage.remove(STATE_KEY);
    return true;
  });
}
