import { api } from '../../kit/routes.ts';
import { getMember, publicRecord } from '../../world/members.ts';

const ON_AIR = [
  { id: 1, host: 'maya', title: 'Editing tonight’s aurora, live' },
  { id: 2, host: 'marco', title: 'Dough questions, answered' },
];

/** @provisional Only the list that the feed's row asks for. */
api.get('live/active', ({ me }) => ({
  data: ON_AIR.map((live) => ({ ...live, host: publicRecord(getMember(live.host)) })).filter(
    ({ host }) => host.id !== me.id,
  ),
}));
