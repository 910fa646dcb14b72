const POLL_MS = 1000;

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

function waitingCard({ username, fullName, title, answers }) {
  const card = fill('thing', { small: fullName || username, strong: title });
  const buttons = answers.map((answer) => {
    const button = Object.assign(document.createElement('button'), { type: 'button', textContent: answer });
    button.addEventListener('click', () => post('waiting', { username, title, answer }).then(showNews));
    return button;
  });
  card.querySelector('.answers').append(...buttons);
  return card;
}

async function showMembers() {
  const members = await read('members');
  byId('members').replaceChildren(...members.map(memberRow));
  byId('password').textContent = members[0].password;
}

const shown = {};

/** Draws a list again when it has changed. */
async function showList(name, row, emptyId) {
  // While the sandbox restarts there is nothing to read; the next poll tries again.
  const items = await read(name).catch(() => undefined);
  if (!items || JSON.stringify(items) === shown[name]) return;
  shown[name] = JSON.stringify(items);
  byId(emptyId).hidden = items.length > 0;
  byId(name).replaceChildren(...items.map(row));
}

const showNews = () =>
  Promise.all([showList('waiting', waitingCard, 'nothing-waits'), showList('mailbox', mailCard, 'no-mail')]);

byId('reset').addEventListener('click', async () => {
  await post('reset');
  // The frame shares this origin, so this also empties the pretend phone.
  localStorage.clear();
  location.reload();
});

setInterval(showNews, POLL_MS);
await Promise.all([showMembers(), showNews()]);
