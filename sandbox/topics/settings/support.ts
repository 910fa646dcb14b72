/*
 * Takes help requests: stores an attached file, records the message under a ticket number and
 * mails that number to the sender. The tickets are one list for all members, which the control
 * route reads back.
 */
import { storeFile } from '../../kit/files.ts';
import { sendMail } from '../../kit/mail.ts';
import { api, control } from '../../kit/routes.ts';
import { createIds, createState } from '../../kit/state.ts';

const tickets = createState((): object[] => []);
const nextTicketNumber = createIds(1001);

api.put('user/file-upload-help', async ({ body }) => {
  body.oneOf('mediaType', ['help-center']);
  const { url } = await storeFile(body.file('media'));
  return { data: { url } };
});

api.post('user/help-center-mail', ({ body }) => {
  // The five fields are read by name, so other fields in the body do not reach the ticket.
  const fields = Object.fromEntries(
    ['username', 'email', 'device', 'topic', 'message'].map((name) => [name, body.text(name)]),
  );
  const ticket = `CV-${nextTicketNumber()}`;

  tickets().push({ ticket, ...fields, files: body.texts('files'), file: body.optional.text('file') });
  sendMail({
    to: body.text('email'),
    subject: `Ticket ${ticket}`,
    text: 'We have your message, and will answer soon.',
  });
  return { data: { ticket } };
});

control.get('tickets', () => tickets());
