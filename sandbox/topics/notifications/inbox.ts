import { api } from '../../kit/routes.ts';

/** @provisional Only the count, which the account switcher asks for. */
api.get('notification', () => ({ data: { unRead: 0 } }));
