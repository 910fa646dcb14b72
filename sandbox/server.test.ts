/*
 * Checks the sandbox server from outside, over real HTTP and socket connections. A helper object
 * arranges the world, acts as members and reads what the server recorded, while a bare HTTP client
 * sends the requests whose status or body matters. Several tests depend on the order of their
 * steps: listeners go up before the event they wait for, and faults are set before the request
 * they hit. Usernames and numeric ids refer to the seeded world, so a change to the seed can break
 * expectations here.
 */
import axios, { type AxiosRequestConfig } from 'axios';
import { io } from 'socket.io-client';

import { setUpSandbox } from '@/testing/sandbox';

const sandbox = setUpSandbox();
/**
 * `validateStatus: null` makes axios resolve for error statuses too, so tests can read a 401 or
 * 503. A broken connection still rejects. `proxy: false` ignores proxy settings from the
 * environment. The URL is read while the file loads, so it must be known before any test runs.
 */
const http = axios.create({ baseURL: sandbox.url, validateStatus: null, proxy: false });

const bearer = (token: string): AxiosRequestConfig => ({ headers: { Authorization: `Bearer ${token}` } });
const readMe = (token: string) => http.get('/api/user/me', bearer(token));
const refresh = (refreshToken: string) => http.post('/api/auth/access-refresh-token', { refreshToken });

describe('sessions', () => {
  it('signs in by password and never sends the password back', async () => {
    const [ava] = await sandbox.members();
    const answer = await http.post('/api/auth/login-via-email', {
      email: ava?.email,
      password: ava?.password,
    });
    // The first `data` is the axios body, the second the envelope that the API puts around its
    // answers.
    const { user } = (await readMe(answer.data.data.token)).data.data;
    expect(user.username).toBe('ava');
    expect(user).not.toHaveProperty('password');
  });

  // Expiry spoils only the access token, so the refresh token still buys a new one. Revoking ends
  // that as well.
  it('refreshes an expired token, but not a revoked one', async () => {
    const { accessToken, refreshToken } = await sandbox.signIn('ava');
    await sandbox.expireTokens('ava');
    expect(await readMe(accessToken)).toMatchObject({ status: 401, data: { code: 'stale_session' } });
    expect((await readMe((await refresh(refreshToken)).data.data.accessToken)).status).toBe(200);
    await sandbox.revokeTokens('ava');
    expect((await refresh(refreshToken)).status).toBe(401);
  });

  it('sends a socket event to the member it is meant for', async () => {
    const { accessToken } = await sandbox.signIn('ava');
    const socket = io(sandbox.url, { transports: ['websocket'], query: { authToken: accessToken } });
    await new Promise<void>((resolve) => socket.once('connect', resolve));
    // The listener must be up before anything is sent. It takes the first event only, so the one
    // for liam goes out first: if it leaked to ava, `heard` would be that text and the test would
    // fail.
    const heard = new Promise((resolve) => socket.once('HELLO', resolve));
    await sandbox.emit('HELLO', 'for liam', 'liam');
    await sandbox.emit('HELLO', 'for ava', 'ava');
    expect(await heard).toBe('for ava');
    socket.close();
  });
});

describe('what waits for the outside world', () => {
  it('is listed while it waits, and settled by the answer chosen', async () => {
    await sandbox.actAs('liam', 'POST', '/api/wallet-offline/payin', { amount: 50 });
    expect(await sandbox.read('waiting')).toEqual([
      expect.objectContaining({ username: 'liam', answers: ['The payment arrives'] }),
    ]);

    // Settling removes the entry, so the same answer given again finds nothing and is refused.
    await sandbox.settle('liam', 'The payment arrives');
    expect(await sandbox.read('waiting')).toEqual([]);
    await expect(sandbox.settle('liam', 'The payment arrives')).rejects.toThrow('NOTHING_WAITS_FOR_THIS');
  });

  it('is on top when it has just come up', async () => {
    await sandbox.signIn('ava');
    // Read after the sign-in and before the top-up, so that the new entry can be told from those
    // already there. The comparison below then fixes the order: new one first, the rest unchanged.
    const seeded = await sandbox.read<object[]>('waiting');
    await sandbox.actAs('ava', 'POST', '/api/wallet-offline/payin', { amount: 50 });
    expect(await sandbox.read('waiting')).toEqual([
      expect.objectContaining({ title: expect.stringMatching(/^Top-up/) }),
      ...seeded,
    ]);
  });
});

describe('requests', () => {
  // Text that is not JSON gets 400; JSON of the wrong shape gets 422.
  it.each([
    ['{"email":', 400],
    ['{"email":{}}', 422],
    ['[]', 422],
  ])('refuses the body %s with %i', async (body, status) => {
    // Without the empty transform axios would quote the broken text into a valid JSON string, and
    // the server would never see malformed JSON.
    const config = { headers: { 'Content-Type': 'application/json' }, transformRequest: [] };
    expect((await http.post('/api/auth/login-via-email', body, config)).status).toBe(status);
  });

  it('answers 501 to an unknown path and remembers it', async () => {
    expect((await http.get('/api/nowhere')).status).toBe(501);
    expect(await sandbox.unknownPaths()).toEqual(['GET /api/nowhere']);
    await sandbox.reset();
  });

  it('turns away pages of other sites', async () => {
    expect(
      (await http.get('/__sandbox/members', { headers: { Origin: 'https://evil.example' } })).status,
    ).toBe(403);
  });

  it('has one handler for each route', async () => {
    const routes = await sandbox.read<string[]>('routes');
    // `indexOf` finds the first place of a route, so only repeats pass the filter, and a failure
    // names them.
    expect(routes.filter((route, index) => routes.indexOf(route) !== index)).toEqual([]);
  });

  it('serves an upload back by range, and nothing from outside the seed', async () => {
    await http.put('/files/a/b.txt', '0123456789', { headers: { 'Content-Type': 'text/plain' } });
    // Both ends of a range count, so 2-4 is three bytes. Asking for text keeps axios from parsing
    // them into the number 234.
    const part = await http.get('/files/a/b.txt', { headers: { Range: 'bytes=2-4' }, responseType: 'text' });
    expect(part).toMatchObject({ status: 206, data: '234' });
    // The slashes are encoded so that the client does not resolve the dots itself and the path
    // reaches the server as written.
    expect((await http.get('/files/seed/..%2F..%2Fserver.ts')).status).toBe(404);
  });
});

describe('pushes', () => {
  /** What a phone that these members share has been sent when `act` is done. */
  async function pushesTo(members: string[], act: () => Promise<unknown>) {
    // Each member registers the same token, so one connection hears the pushes meant for any of
    // them.
    for (const member of members)
      await sandbox.actAs(member, 'POST', '/api/fcm-token', { fcmToken: 'shared-phone' });
    const query = { pushToken: 'shared-phone' };
    const phone = io(`${sandbox.url}/device`, { transports: ['websocket'], forceNew: true, query });
    const types: unknown[] = [];
    await new Promise<void>((resolve) => phone.once('connect', resolve));
    // Collects types until the marker push arrives. The marker is sent after `act`, so nothing has
    // to guess how long to wait, and an empty list means that no push came before it. This relies
    // on pushes arriving in the order they were sent.
    const last = new Promise<void>((resolve) =>
      phone.on('push', ({ data }) =>
        data.type === 'last' ? resolve() : types.push(data.notifyType ?? data.type),
      ),
    );
    await act();
    await sandbox.push({ data: { type: 'last' } });
    await last;
    phone.close();
    return types;
  }

  it('tells of a missed call once', async () => {
    const types = await pushesTo(['ava'], async () => {
      await sandbox.actAs('liam', 'POST', '/api/call/start', { conversationId: 501, video: false });
      await sandbox.actAs('liam', 'POST', '/api/call/1/end');
    });
    // The whole list is compared, so a second notice of the same missed call would fail.
    expect(types).toEqual(['CALL', 'MISSED_CALL']);
  });

  it('tells a store once of an order that its buyer cancels, and the buyer not at all', async () => {
    const withCourier = '7532c57d-b95f-b2c2-ab71-df9134d1d36d';
    // Buyer and store share the phone, so a single entry shows both that the store was told once
    // and that the buyer was not told.
    const types = await pushesTo(['marco', 'sofia'], () =>
      sandbox.actAs('marco', 'PUT', '/market/order', { orderId: withCourier }),
    );
    expect(types).toEqual(['DRIVE_SELLER']);
  });

  it('tells once of a job whose draft is published', async () => {
    const types = await pushesTo(['diego'], async () => {
      // The job is opened twice with a closing in between; only the first opening may send a
      // match.
      for (const status of ['open', 'closed', 'open'])
        await sandbox.actAs('ava', 'POST', '/api/corvin/jobs/3/status', { status });
    });
    expect(types).toEqual(['JOB_MATCH']);
  });

  it('tells nobody of a post that they may not see', async () => {
    const types = await pushesTo(['liam', 'sofia'], async () => {
      // The private post names others in three ways: a mention in the text, a tagged user and a
      // store. The comment below adds a mention of its own, and none of these may lead to a push.
      const { data: post } = await sandbox.actAs<{ data: { id: number } }>('ava', 'POST', '/api/post', {
        content: 'For me alone, @[liam](2)',
        files: [],
        link: '',
        postType: 'private',
        tagUserIds: [2],
        storeIds: [7],
      });
      await sandbox.actAs('ava', 'POST', `/api/post/${post.id}/comment`, { content: 'Look, @[liam](2)' });
    });
    expect(types).toEqual([]);
  });
});

it('shows posts and the outside shops when the products that they name were deleted first', async () => {
  await sandbox.actAs('sofia', 'DELETE', '/market/products', { productIds: [501, 509] });
  expect(await sandbox.actAs('ava', 'GET', '/api/post/322')).toHaveProperty(
    'data.post.linkedProduct.id',
    501,
  );
  // There is no expectation on the result; the call only has to succeed although a product is
  // gone.
  await sandbox.actAs('ava', 'GET', '/market/shopify-catalog/home?country=IT&lang=en');
});

// Product 501 is deleted while it lies in the cart. The order must still go through and empty the
// cart, and buying the old order again must then add only 542. `toMatchObject` compares the length
// of arrays, so one leftover item would fail.
it('sells, sells again and promotes what is left when a product has been deleted', async () => {
  const withMugs = 'e3d61323-f6ce-46fd-2275-228150b0b750';
  for (const productId of [501, 523])
    await sandbox.actAs('ava', 'POST', '/market/cart', { productId, total_qty: 1 });
  await sandbox.actAs('sofia', 'DELETE', '/market/products', { productIds: [501] });
  await sandbox.actAs('ava', 'POST', '/market/order', { payWith: 'USDC' });
  await sandbox.actAs('ava', 'POST', '/market/order/re-purchase', { orderId: withMugs });
  expect(await sandbox.actAs('ava', 'GET', '/market/cart')).toMatchObject({ cartdata: [{ productId: 542 }] });
  expect(await sandbox.actAs('sofia', 'GET', '/market/advertise?limit=9')).toHaveLength(5);
});

describe('faults', () => {
  const upload = () => http.put('/files/note.txt', 'hello', { headers: { 'Content-Type': 'text/plain' } });

  it('plays them in order, once each', async () => {
    const { accessToken } = await sandbox.signIn();
    // Both patterns match the same request, so the order in which they are set decides which
    // answer comes first.
    await sandbox.fail('GET user/me', { status: 503 });
    await sandbox.garble('user/:who');
    expect((await readMe(accessToken)).status).toBe(503);
    // The garbled body cannot be parsed, so axios hands it over as a string. Its status stays 200,
    // as the log below shows.
    expect(typeof (await readMe(accessToken)).data).toBe('string');
    expect((await readMe(accessToken)).data).toHaveProperty('data.user');
    expect((await sandbox.requests('user/me')).map(({ status }) => status)).toEqual([503, 200, 200]);
  });

  // Both faults look alike to the sender. With `lose` the file was stored before the answer
  // vanished; with `drop` it never was.
  it.each([
    ['lose', 200],
    ['drop', 404],
  ] as const)('%s breaks the connection, and the file then answers %i', async (fault, status) => {
    await sandbox[fault]('PUT /files/*');
    await expect(upload()).rejects.toThrow();
    expect((await http.get('/files/note.txt')).status).toBe(status);
  });

  it('holds a request until it is released', async () => {
    const { accessToken } = await sandbox.signIn();
    const release = await sandbox.hold('user/me');
    const held = readMe(accessToken);
    // Polls until the server has seen the request. Each check awaits a reply, so the loop does not
    // block the pending one.
    while ((await sandbox.requests('user/me')).length === 0);
    expect((await sandbox.requests('user/me'))[0]?.status).toBeUndefined();
    await release();
    expect((await held).status).toBe(200);
  });

  it('holds no answer that was released while the work was being done', async () => {
    const { accessToken } = await sandbox.signIn();
    await sandbox.delay('user/me', 300);
    // The release comes while the 300 ms delay is still running, before there is an answer to
    // hold. If the hold took effect afterwards all the same, `late` would never settle.
    const release = await sandbox.holdAnswer('user/me');
    const late = readMe(accessToken);
    while ((await sandbox.requests('user/me')).length === 0);
    await release();
    expect((await late).status).toBe(200);
  });

  // `hold` stops the request before the file is stored, `holdAnswer` after it. Once released, both
  // end with the file stored and the sender's connection broken.
  it.each([
    ['hold', 404],
    ['holdAnswer', 200],
  ] as const)(
    '%s lets a lost answer come late, and until then the file answers %i',
    async (fault, status) => {
      await sandbox.lose('PUT /files/*');
      const release = await sandbox[fault]('PUT /files/*');
      const onLost = jest.fn();
      // The catch turns the expected failure into a call of the mock, so `sent` can be awaited
      // without throwing.
      const sent = upload().catch(onLost);
      // Waits for an explicit false: while the request has not arrived the value is undefined, and
      // the loop must go on then too.
      while ((await sandbox.requests('PUT /files/*'))[0]?.isInWork !== false);
      expect((await http.get('/files/note.txt')).status).toBe(status);
      expect(onLost).not.toHaveBeenCalled();
      await release();
      await sent;
      expect(onLost).toHaveBeenCalled();
      expect((await http.get('/files/note.txt')).status).toBe(200);
    },
  );
});
