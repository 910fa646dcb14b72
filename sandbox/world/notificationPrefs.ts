import type { NotificationPrefs } from '@/settings/account/notifications/notificationPrefs';

import { createMemberState } from '../kit/state.ts';

/** What a member wants to be told. A kind that is missing counts as wanted. */
export const notificationPrefs = createMemberState((): NotificationPrefs => ({}));
