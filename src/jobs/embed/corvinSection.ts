import { useEffect } from 'react';

import { CorvIn } from '@/jobs/client/CorvIn';
import { createAccountStore } from '@/lib/createAccountStore';
import { createSharedRequest } from '@/lib/createSharedRequest';
import { useStore } from '@/lib/useStore';

/** What the section knows of a member or of itself is asked for again after this time. */
export const MAX_AGE_MS = 300_000;

interface Section {
  /** Unknown until the server has said it. */
  enabled: boolean | undefined;
  readAt: number;
}

const section = createAccountStore((): Section => ({ enabled: undefined, readAt: -Infinity }));

const readState = createSharedRequest(async () => {
  const { enabled } = await CorvIn.state();
  section.set({ enabled, readAt: Date.now() });
});

function useSection() {
  useEffect(() => {
    // After a failure the last answer stands, and the next one to be mounted asks again.
    if (Date.now() - section.get().readAt >= MAX_AGE_MS) readState().catch(() => {});
  }, []);
  return useStore(section, ({ enabled }) => enabled);
}

/** Whether the professional section is on for the signed-in member. Off until the server has said so. */
export const useCorvInEnabled = (): boolean => useSection() === true;

/** For the section's own screens, which show what they have until the server says that it is off. */
export const useCorvInSwitchedOff = (): boolean => useSection() === false;
