import { api } from '../../kit/routes.ts';

// @provisional It makes no profile document yet.
api.post('conversation/chat-profiles', () => ({ data: { ok: true } }));
