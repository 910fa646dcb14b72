/*
 * Lists a member's notifications by age and lets the member mark or delete them. The routes work
 * on the array that notifications() returns and change its rows in place, so the next listing
 * shows the result.
 */
import { found } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { ago, now } from '../../kit/time.ts';
import { getMember, publicRecord } from '../../world/members.ts';
import { notifications, type Section } from '../../world/notifications.ts';

const dayOf = (date: string) => new Date(date).toDateString();

/**
 * Compares calendar days, not hours: at one in the morning, a row two hours old is already
 * "yesterday". Anything older than that lands in thisMonth, whatever its age.
 */
function bucketOf(createdAt: string) {
  if (dayOf(createdAt) === dayOf(now())) return 'today';
  return dayOf(createdAt) === dayOf(ago({ days: 1 })) ? 'yesterday' : 'thisMonth';
}

/**
 * Registers one list route; without a section it lists every kind.
 */
function serveList(path: string, section?: Section) {
  api.get(path, ({ me, query }) => {
    const all = notifications(me.id);
    const listData = { today: [] as object[], yesterday: [] as object[], thisMonth: [] as object[] };
    const listed = all.filter((row) => !section || row.notificationDataType === section);

    for (const { byUserId, ...row } of listed.slice(0, query.optional.number('limit'))) {
      listData[bucketOf(row.createdAt)].push({
        ...row,
        byUser: byUserId && publicRecord(getMember(byUserId)),
      });
    }
    // Counts over all of the member's rows, so neither the section nor the limit changes the
    // unread number.
    return { data: { listData, unRead: all.filter(({ isRead }) => !isRead).length } };
  });
}

serveList('notification');
serveList('notification/zibbo', 'Zibbo');
serveList('notification/bank', 'Bank');

api.put('notification/seen', ({ me, body }) => {
  const ids = body.texts('ids');
  // The ||= only ever turns the flag on, so rows missing from ids keep their state.
  for (const row of notifications(me.id)) row.isRead ||= ids.includes(String(row.id));
  return { data: true };
});

api.put('notification/read-all', ({ me }) => {
  for (const row of notifications(me.id)) row.isRead = true;
  return { data: true };
});

api.delete('notification/:id', ({ me, params }) => {
  const all = notifications(me.id);
  all.splice(all.indexOf(found(all.find(({ id }) => String(id) === params.id))), 1);
  return { data: true };
});
