import { useEffect } from 'react';

import { CorvIn } from '@/jobs/client/CorvIn';
import { createAccountStore } from '@/lib/createAccountStore';
import { createSharedRequest } from '@/lib/createSharedRequest';
import { useStore } from '@/lib/useStore';

/** What the section knows of a member or of itself is asked for again after this time. */
export const MAX_AGE_MS = 300_000;

const section = createAccountStore(() => ({ enabled: false, readAt: -Infinity }));

const readState = createSharedRequest(async () => {
  const { enabled } = await CorvIn.state();
  section.set({ enabled, readAt: Date.now() });
});

/** Whether the professional section is on for the signed-in member. Off until the server has said so. */
export function useCorvInEnabled(): boolean {
  useEffect(() => {
    // After a failure the last answer stands, and the next one to be mounted asks again.
    if (Date.now() - section.get().readAt >= MAX_AGE_MS) readState().catch(() => {});
  }, []);
  return useStore(section, ({ enabled }) => enabled);
}
