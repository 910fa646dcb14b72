const POLL_MS = 1000;
const MARK_MS = 200;

const byId = (id) => document.getElementById(id);
const read = async (path) => (await fetch(`/__sandbox/${path}`)).json();
const post = (path, body = {}, method = 'POST') =>
  fetch(`/__sandbox/${path}`, {
    method,
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(body),
  });

/** A copy of a template, with a text for each selector. */
function fill(templateId, texts) {
  const item = byId(templateId).content.cloneNode(true);
  for (const [selector, text] of Object.entries(texts)) item.querySelector(selector).textContent = text ?? '';
  return item;
}

/** In a new world nobody is signed in. The phones share this page's origin, so it can empty them. */
async function noticeNewWorld() {
  const { id } = await read('world');
  const isNew = (localStorage.getItem('world') ?? id) !== id;
  if (isNew) {
    localStorage.clear();
    sessionStorage.setItem('anew', 'yes');
  }
  localStorage.setItem('world', id);
  return isNew;
}

await noticeNewWorld();
byId('anew').hidden = !sessionStorage.getItem('anew');
sessionStorage.removeItem('anew');

/** The app keeps a frame's storage apart by the frame's name. */
function addPhone(name, title) {
  const frame = fill('phone', {}).querySelector('iframe');
  Object.assign(frame, { name, title, src: '/' });
  byId('phones').append(frame.parentElement);
  return frame;
}

const firstPhone = addPhone('first', 'Corvanta');
let secondPhone;
/** The phone that the page signs in on and opens links on: the one used last. */
let phone = firstPhone;

// The phones share this page's origin, so it can look up who is signed in.
const memberOn = ({ name }) => JSON.parse(localStorage.getItem(`phone:${name}:userInfo`))?.username;

function markPhone() {
  // No event tells this page that somebody went from one frame to the other.
  const used = document.activeElement;
  if ([firstPhone, secondPhone].includes(used)) phone = used;

  const member = memberOn(phone);
  byId('tab').href = member ? `/?member=${encodeURIComponent(member)}` : '/';
  firstPhone.parentElement.classList.toggle('chosen', phone === firstPhone);
  secondPhone?.parentElement.classList.toggle('chosen', phone === secondPhone);
  for (const button of document.querySelectorAll('.member'))
    button.setAttribute('aria-current', button.value === member);
}

function signIn(username) {
  phone.src = `/?member=${encodeURIComponent(username)}`;
}

function showSecondPhone(isOpen) {
  byId('second').setAttribute('aria-pressed', isOpen);
  sessionStorage.setItem('second', isOpen ? 'open' : '');
  secondPhone?.parentElement.remove();
  secondPhone = isOpen ? addPhone('second', 'Second phone') : undefined;
  phone = secondPhone ?? firstPhone;
}

function memberRow({ username, fullName, email, avatarUrl, note, isNew }) {
  const row = fill('member', { strong: fullName || 'Newcomer', small: email, '.note': isNew ? 'New' : note });
  const button = row.querySelector('button');
  button.value = username;
  row.querySelector('img').src = avatarUrl;
  button.addEventListener('click', () => signIn(username));
  return row;
}

function mailCard({ to, subject, text, code, link, sentAt }) {
  const time = new Date(sentAt).toLocaleTimeString([], { timeStyle: 'short' });
  const card = fill('mail', { small: `To ${to} · ${time}`, strong: subject, p: text, code });
  const button = card.querySelector('button');
  button.hidden = !link;
  button.addEventListener('click', () => post('link', { url: link, phone: phone.name }));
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

function settingRow(kind, [name, isOn]) {
  const row = fill('setting', { span: name });
  const box = row.querySelector('input');
  box.checked = isOn;
  box.addEventListener('change', async () => {
    await post(kind, { [name]: box.checked }, 'PATCH');
    for (const frame of document.querySelectorAll('iframe')) frame.contentWindow.location.reload();
  });
  return row;
}

byId('letters').addEventListener('change', ({ target }) => {
  for (const frame of document.querySelectorAll('iframe'))
    frame.src = `/?logo=skip&fontScale=${target.value}`;
});

byId('settings').addEventListener('toggle', () => {
  // The app alone knows them all.
  for (const [kind, settings] of Object.entries(phone.contentWindow.corvanta?.settings() ?? {}))
    byId(kind).replaceChildren(...Object.entries(settings).map((setting) => settingRow(kind, setting)));
});

const shown = {};

/** Draws a list again when it has changed. */
async function showList(name, row, order = (items) => items) {
  // While the sandbox restarts there is nothing to read; the next poll tries again.
  const items = await read(name).catch(() => undefined);
  if (!items || JSON.stringify(items) === shown[name]) return;
  shown[name] = JSON.stringify(items);
  byId(name).replaceChildren(...order(items).map(row));
}

/** Whoever has just signed up would be the last of many. */
const newestFirst = (members) => members.toSorted((one, other) => other.isNew - one.isNew);

const showNews = () =>
  Promise.all([
    showList('members', memberRow, newestFirst),
    showList('waiting', waitingCard),
    showList('mailbox', mailCard),
  ]);

byId('second').addEventListener('click', () => {
  showSecondPhone(!secondPhone);
  if (secondPhone) signIn(memberOn(firstPhone) === 'liam' ? 'ava' : 'liam');
});

byId('reset').addEventListener('click', async () => {
  if (!confirm('Everything that was done in this world will be gone. Begin anew?')) return;
  await post('reset');
  // The phones share this page's origin, so this also empties them.
  localStorage.clear();
  sessionStorage.clear();
  location.reload();
});

if (sessionStorage.getItem('second')) showSecondPhone(true);
setInterval(showNews, POLL_MS);
setInterval(async () => {
  if (await noticeNewWorld().catch(() => false)) location.reload();
}, POLL_MS);
setInterval(markPhone, MARK_MS);
await showNews();
