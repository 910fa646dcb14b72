import { api } from '../../kit/routes.ts';

const ACCEPTED = { data: true };

// Nothing depends on these reports; tests find them among the requests seen.
api.post('announcements/:id/open', () => ACCEPTED);
api.open.post('public/install-attribution', () => ACCEPTED);
