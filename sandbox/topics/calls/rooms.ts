import { admitToRoom, closeRoom, cutLines, restoreLines } from '../../kit/mediaRooms.ts';
import { control } from '../../kit/routes.ts';
import { guestOf } from '../../world/calls/people.ts';
import { getMember } from '../../world/members.ts';

/** A room without a call or a meeting around it, to try the line itself. */
control.post('rooms/ticket', ({ body }) =>
  admitToRoom(body.text('room'), guestOf(getMember(body.text('member')))),
);
control.post('rooms/close', ({ body }) => closeRoom(body.text('room')));
control.post('rooms/cut', ({ body }) => {
  const member = body.optional.text('member');
  cutLines(member && guestOf(getMember(member)).identity);
});
control.post('rooms/restore', restoreLines);
