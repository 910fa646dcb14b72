const MAILBOX_POLL_MS = 1000;

const byId = (id) => document.getElementById(id);
const read = async (path) => (await fetch(`/__sandbox/${path}`)).json();
const post = (path, body = {}) =>
  fetch(`/__sandbox/${path}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(body),
  });

/** A copy of a template, with a text for each selector. */
function fill(templateId, texts) {
  const item = byId(templateId).content.cloneNode(true);
  for (const [selector, text] of Object.entries(texts)) item.querySelector(selector).textContent = text ?? '';
  return item;
}

function signIn(username, button) {
  document.querySelector('[aria-current]')?.removeAttribute('aria-current');
  button.setAttribute('aria-current', 'true');
  byId('app').src = `/?member=${encodeURIComponent(username)}`;
}

function memberRow({ username, fullName, email, avatarUrl, note }) {
  const row = fill('member', { strong: fullName || 'Newcomer', small: email, '.note': note });
  const button = row.querySelector('button');
  row.querySelector('img').src = avatarUrl;
  button.addEventListener('click', () => signIn(username, button));
  return row;
}

function mailCard({ to, subject, text, code, link, sentAt }) {
  const time = new Date(sentAt).toLocaleTimeString([], { timeStyle: 'short' });
  const card = fill('mail', { small: `To ${to} · ${time}`, strong: subject, p: text, code });
  const button = card.querySelector('button');
  button.hidden = !link;
  button.addEventListener('click', () => post('link', { url: link }));
  return card;
}

async function showMembers() {
  const members = await read('members');
  byId('members').replaceChildren(...members.map(memberRow));
  byId('password').textContent = members[0].password;
}

let shownMail = '';

async function showMailbox() {
  // While the sandbox restarts there is nothing to read; the next poll tries again.
  const mails = await read('mailbox').catch(() => undefined);
  if (!mails || JSON.stringify(mails) === shownMail) return;
  shownMail = JSON.stringify(mails);
  byId('no-mail').hidden = mails.length > 0;
  byId('mailbox').replaceChildren(...mails.map(mailCard));
}

byId('reset').addEventListener('click', async () => {
  await post('reset');
  // The frame shares this origin, so this also empties the pretend phone.
  localStorage.clear();
  location.reload();
});

setInterval(showMailbox, MAILBOX_POLL_MS);
await Promise.all([showMembers(), showMailbox()]);
