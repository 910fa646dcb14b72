/*
 * Tests `openLiveKitRoom` against a small imitation of LiveKit and of the phone's tracks. Opening
 * a room puts the newest imitation in `mockRoom`, through which a test lets people join, drops the
 * line or restores it. Two shared sets record which devices run and which phone tracks are still
 * held, and most checks on devices read their sizes. Changes reach the participants a microtask
 * later, so tests wait for `settled` before they look. Tests about long waits use fake timers that
 * leave `setImmediate` and microtasks real.
 */
import { EventEmitter } from 'node:events';

import { render } from '@testing-library/react-native';
import type * as LiveKit from 'livekit-client';
import { createElement } from 'react';

import { CameraView } from '@/platform/camera/CameraView';
import { device } from '@/testing/device';

import { openLiveKitRoom } from './openLiveKitRoom';

/**
 * Holds the tracks whose device is running, other people's included. The prefix "mock" is needed
 * on what the factories of `jest.mock` use, because Jest lifts them above these declarations and
 * refuses other names.
 */
const mockDevices = new Set<object>();
/** While the phone holds a track of a screen, its notice says that the screen is shared. */
const mockHeld = new Set<object>();

/**
 * The room retries only after an instance of this class with a fitting `reason`. The reason is
 * also the message, so the error reads as "Error: NotAllowed" in the tests.
 */
class mockConnectionError extends Error {
  readonly reason: string;
  constructor(reason: string) {
    super(reason);
    this.reason = reason;
  }
}

/**
 * Counts as held from its creation until `release`, whether or not it has ended.
 */
class mockPhoneTrack {
  readyState = 'live';
  #isEnabled = true;
  readonly #film: () => void;
  constructor(film: () => void) {
    this.#film = film;
    mockHeld.add(this);
  }
  get enabled() {
    return this.#isEnabled;
  }
  /** The phone looks after the camera only when this changes. */
  set enabled(isEnabled) {
    // Setting true twice does nothing, so the room has to switch to false and back to film again.
    // An ended track does not film either.
    if (isEnabled && !this.#isEnabled && this.readyState === 'live') this.#film();
    this.#isEnabled = isEnabled;
  }
  release = () => void mockHeld.delete(this);
}

class mockTrack {
  readonly source: string;
  /**
   * Filming again puts the outer track back among the running devices, which is how a test sees
   * that the camera has returned.
   */
  readonly mediaStreamTrack = new mockPhoneTrack(() => void mockDevices.add(this));
  isMuted = false;
  constructor(source: string) {
    this.source = source;
    mockDevices.add(this);
  }
  /** The kit turns the camera on for it, muted or not. */
  restartTrack = jest.fn(async () => void mockDevices.add(this));
  /**
   * A device missing from the set reports 0 frames, the sign by which the room recognises a camera
   * that was taken away.
   */
  getRTCStatsReport = async () =>
    new Map([['source', { type: 'media-source', framesPerSecond: mockDevices.has(this) ? 30 : 0 }]]);
  /**
   * Stopping frees the device but leaves the phone track in `mockHeld`, so that a forgotten
   * `release` shows.
   */
  stop() {
    this.mediaStreamTrack.readyState = 'ended';
    mockDevices.delete(this);
  }
  /**
   * Muting stops the device too, so a muted camera has an ended phone track that is still held.
   */
  async mute() {
    this.isMuted = true;
    this.stop();
  }
  async unmute() {
    this.isMuted = false;
    mockDevices.add(this);
  }
}

class mockPublication {
  track?: mockTrack;
  readonly source: string;
  constructor(track: mockTrack) {
    this.track = track;
    this.source = track.source;
  }
  get videoTrack() {
    return this.track;
  }
  /**
   * A publication that has lost its track counts as not muted.
   */
  get isMuted() {
    return this.track?.isMuted ?? false;
  }
}

class mockParticipant {
  readonly identity: string;
  readonly isLocal: boolean;
  readonly publications: mockPublication[] = [];
  readonly metadata = '{"username":"ava"}';
  name = 'Ava';
  isSpeaking = false;
  /**
   * Left undefined unless a test sets it, which the room takes as leave to send.
   */
  permissions?: { canPublishData: boolean };
  publishData = jest.fn(async () => {});
  setVolume = jest.fn();
  constructor(identity: string, isLocal = false) {
    this.identity = identity;
    this.isLocal = isLocal;
  }
  get isMicrophoneEnabled() {
    // Without a microphone publication the comparison is with undefined, so the answer is false
    // and not true.
    return this.getTrackPublication('microphone')?.isMuted === false;
  }
  getTrackPublication = (source: string) => this.publications.find((one) => one.source === source);
  createTracks = async ({ video }: { video?: object }) => [new mockTrack(video ? 'camera' : 'microphone')];
  createScreenTracks = async () => [new mockTrack('screen')];
  publishTrack = async (track: mockTrack) => void this.publications.push(new mockPublication(track));
}

/** The kit's room, which tells of everything in the kit's own order. */
class mockKitRoom extends EventEmitter {
  state = 'connecting';
  localParticipant = new mockParticipant('1', true);
  remoteParticipants = new Map<string, mockParticipant>();
  connect = async () => {
    if (mockRefusal) {
      // The room connects while it is still being opened, so without this pause the refusal could
      // come before a test has added its handlers.
      await Promise.resolve();
      // In this order, and without a second try.
      this.emit('Disconnected', mockRefusal === 'Cancelled' ? 5 : 7);
      throw new mockConnectionError(mockRefusal);
    }
    // The state changes before the event, because listeners read it to learn whether the line is
    // up.
    this.state = 'connected';
    this.emit('Connected');
  };
  disconnect = async () => {};

  join(person: mockParticipant) {
    this.remoteParticipants.set(person.identity, person);
    this.emit('ParticipantConnected', person);
  }
  /** The kit says "unsubscribed" while the publication still holds the track. */
  unpublish(person: mockParticipant, publication: mockPublication) {
    this.emit('TrackUnsubscribed');
    // Both steps and both events happen in one turn, so a listener that looks a microtask later
    // finds the picture gone.
    publication.track = undefined;
    person.publications.splice(person.publications.indexOf(publication), 1);
    this.emit('TrackUnpublished');
  }
  drop(person: mockParticipant, reason?: number) {
    this.remoteParticipants.delete(person.identity);
    // `unpublish` takes entries out of the list, so the loop walks a copy and skips none.
    for (const publication of Array.from(person.publications)) this.unpublish(person, publication);
    this.emit('ParticipantDisconnected', person, reason);
  }
  /** A newcomer's first words may come before the news of them. The service itself has no name. */
  say(text: string, topic?: string, from = '') {
    const payload = new TextEncoder().encode(text);
    // The participant is undefined for somebody who has not joined yet, while the last argument
    // still carries their identity. With an empty `from`, both say that nobody in the room sent
    // it.
    this.emit('DataReceived', payload, this.remoteParticipants.get(from), 0, topic, 0, from);
  }
  /** The quick way back has failed, so everybody goes before the kit says why. */
  loseLine() {
    // People go without a reason while the state is still "connected". The state changes in the
    // same turn, so the room, which checks a microtask later, does not take this for a goodbye.
    for (const person of Array.from(this.remoteParticipants.values())) this.drop(person);
    this.#become('reconnecting');
    this.emit('Reconnecting');
  }
  #become(state: string) {
    this.state = state;
    this.emit('ConnectionStateChanged', state);
  }
  takeOwnTracks() {
    return this.localParticipant.publications.splice(0).flatMap((publication) => {
      const { track } = publication;
      // The event goes out while the publication still holds its track, since the listener needs
      // the track to let it go.
      this.emit('LocalTrackUnpublished', publication);
      publication.track = undefined;
      return track ?? [];
    });
  }
  restoreLine(tracks: mockTrack[]) {
    // The same tracks get new publication objects, so a picture that still refers to an old
    // publication is out of date.
    this.localParticipant.publications.push(...tracks.map((track) => new mockPublication(track)));
    this.emit('LocalTrackPublished');
    this.#become('connected');
    this.emit('Reconnected');
  }
}

/**
 * Each opened room replaces this one, so in a test with several rooms it stands for the last.
 */
let mockRoom: mockKitRoom;
/** Why the kit does not get in. */
let mockRefusal: string | undefined;

jest.mock('@livekit/react-native-webrtc', () => ({
  // A getter, because the factory may run before the class above is initialised. The class is read
  // only when it is used.
  get MediaStreamTrack() {
    return mockPhoneTrack;
  },
}));

jest.mock('livekit-client', () => {
  // Every name yields itself, so `RoomEvent.Connected` is "Connected" and tests can emit events by
  // plain strings.
  const named = new Proxy({}, { get: (_target, name) => String(name) });
  return {
    get ConnectionError() {
      return mockConnectionError;
    },
    ConnectionErrorReason: named,
    ConnectionQuality: named,
    ConnectionState: { Connected: 'connected' },
    DisconnectReason: { PARTICIPANT_REMOVED: 4, ROOM_DELETED: 5, SIGNAL_CLOSE: 9, ROOM_CLOSED: 10 },
    RoomEvent: named,
    Track: { Source: { Microphone: 'microphone', Camera: 'camera', ScreenShare: 'screen' } },
    // A function called with `new` that returns an object hands out that object, so the room under
    // test and `mockRoom` are the same.
    Room: function Room() {
      mockRoom = new mockKitRoom();
      return mockRoom;
    },
  } as unknown as typeof LiveKit;
});

const ACCESS = { url: 'wss://rooms.example', token: 'ticket' };
/**
 * `setImmediate` fires after the waiting microtasks, so chains of resolved promises have run by
 * then.
 */
const settled = () => new Promise((resolve) => setImmediate(resolve));

// Both sets outlive a test, and devices left over from one would spoil the counts of the next.
beforeEach(() => {
  mockDevices.clear();
  mockHeld.clear();
});

it('tells of everybody in the words of the room, and keeps who has not changed', async () => {
  const room = openLiveKitRoom({ ...ACCESS, microphone: true, camera: true });
  await settled();
  const liam = new mockParticipant('2');
  await liam.publishTrack(new mockTrack('camera'));
  mockRoom.join(liam);
  await settled();

  const [own, other] = room.participants.get();
  expect(own).toMatchObject({
    identity: '1',
    isLocal: true,
    hasMicrophoneOn: true,
    camera: expect.anything(),
  });
  expect(other).toMatchObject({ identity: '2', hasMicrophoneOn: false, camera: expect.anything() });

  liam.isSpeaking = true;
  mockRoom.emit('ActiveSpeakersChanged');
  await settled();
  // The very same object is expected, not an equal one: Liam's speaking must not replace the
  // member's own entry.
  expect(room.participants.get()[0]).toBe(own);
  expect(room.participants.get()[1]).toMatchObject({ isSpeaking: true, camera: other?.camera });

  const onMessage = jest.fn();
  room.onMessage(onMessage);
  mockRoom.say('Ciao', 'meet', '2');
  mockRoom.say('Over');
  expect(onMessage.mock.calls).toMatchObject([
    [{ topic: 'meet', text: 'Ciao', sender: { identity: '2' } }],
    [{ topic: '', text: 'Over', sender: undefined }],
  ]);
});

it('turns everything off on leaving and when the room closes, and tells why it closed', async () => {
  const left = openLiveKitRoom({ ...ACCESS, microphone: true });
  await settled();
  const opening = left.setCamera(true);
  // The member leaves while the camera is still being asked for, so it must end up off however far
  // the request got.
  left.leave();
  await opening;
  expect(mockDevices.size).toBe(0);

  const closed = openLiveKitRoom({ ...ACCESS, microphone: true });
  const onClosed = jest.fn();
  closed.onClosed(onClosed);
  await settled();
  mockRoom.emit('Disconnected', 4);
  // The room is closed already by reason 4, which stands for a removal, so this second ending must
  // not be told.
  mockRoom.emit('Disconnected', 1);
  expect(onClosed.mock.calls).toEqual([['removed']]);
  expect(mockDevices.size).toBe(0);
});

it('turns a camera off again that the room does not take', async () => {
  const room = openLiveKitRoom(ACCESS);
  await settled();
  // The camera is created, and so on, before this step fails, which is why the room has to stop it
  // again.
  mockRoom.localParticipant.publishTrack = () => Promise.reject(new Error('No answer'));
  await expect(room.setCamera(true)).rejects.toThrow('No answer');
  expect(mockDevices.size).toBe(0);
});

it('reports no camera that the room did not take because the member had left', async () => {
  const room = openLiveKitRoom({ ...ACCESS, camera: true });
  const onError = jest.fn();
  room.onError(onError);
  const publishing = Promise.withResolvers<undefined>();
  mockRoom.localParticipant.publishTrack = () => publishing.promise;
  await settled();
  // Leaving comes before the rejection on purpose: the same failure in an open room would be
  // reported.
  room.leave();
  publishing.reject(new Error('The room is closed'));
  await settled();
  expect(onError).not.toHaveBeenCalled();
  expect(mockDevices.size).toBe(0);
});

it('turns a camera that is off without switching it on, and keeps newcomers as quiet as the others', async () => {
  const room = openLiveKitRoom({ ...ACCESS, camera: true });
  await settled();
  await room.setCamera(false);
  // Turning would restart the track and put it among the running devices, so the empty set shows
  // that the new side was only remembered.
  await room.setFacing('back');
  expect(mockDevices.size).toBe(0);
  await room.setCamera(true);
  expect(mockRoom.localParticipant.publications[0]?.track?.restartTrack).toHaveBeenCalledWith({
    facingMode: 'environment',
  });

  // The volume is set before Liam joins, so it must be applied again on his arrival.
  room.setVolume(0);
  const liam = new mockParticipant('2');
  mockRoom.join(liam);
  expect(liam.setVolume).toHaveBeenCalledWith(0);
});

it('films on for a member who comes back from an app that took the camera', async () => {
  const room = openLiveKitRoom({ ...ACCESS, camera: true });
  await settled();
  const camera = mockRoom.localParticipant.publications[0]?.track;
  // Takes the camera away while the app is in the background, returns to the app and tells whether
  // the camera runs again.
  const filmsAfterReturn = async () => {
    device.app.setState('background');
    // The phone tells nobody.
    mockDevices.clear();
    device.app.setState('active');
    await settled();
    return mockDevices.has(camera ?? {});
  };
  expect(await filmsAfterReturn()).toBe(true);
  await room.setCamera(false);
  expect(await filmsAfterReturn()).toBe(false);
  await room.setCamera(true);
  room.leave();
  expect(await filmsAfterReturn()).toBe(false);
});

it("films on once the app's own camera closes, and leaves it the phone's until then", async () => {
  const room = openLiveKitRoom({ ...ACCESS, camera: true });
  await settled();
  // While this view is mounted the camera is in use by the app itself, so the return to the
  // foreground must not start the room's film.
  const { unmount } = await render(createElement(CameraView));
  mockDevices.clear();
  device.app.setState('background');
  device.app.setState('active');
  await settled();
  expect(mockDevices.size).toBe(0);
  await unmount();
  expect(mockDevices).toContain(mockRoom.localParticipant.publications[0]?.track);
  room.leave();
});

it('waits for a line that is just changing, and says so when it gives up', async () => {
  // `settled` and promise chains need the real versions of these three, while the pauses between
  // attempts run on fake time.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'queueMicrotask', 'nextTick'] });
  const enter = () => {
    const heard: string[] = [];
    const room = openLiveKitRoom(ACCESS);
    room.onError((error) => void heard.push(String(error)));
    room.onClosed((reason) => void heard.push(reason));
    return { room, heard };
  };

  mockRefusal = 'WebSocket';
  // The tries at about 0, 1000 and 2000 ms fail. The refusal ends at 2500 ms, so the try at about
  // 3000 ms gets in, and nothing was reported.
  const late = enter();
  await jest.advanceTimersByTimeAsync(2500);
  mockRefusal = undefined;
  await jest.advanceTimersByTimeAsync(1000);
  expect(late.room.participants.get()).toHaveLength(1);
  expect(late.heard).toEqual([]);

  mockRefusal = 'ServerUnreachable';
  const never = enter();
  // The tries end after 15 seconds, so 20 are enough to see the error and then the closing.
  await jest.advanceTimersByTimeAsync(20_000);
  expect(never.heard).toEqual(['Error: ServerUnreachable', 'lost']);

  mockRefusal = 'NotAllowed';
  const stranger = enter();
  // This reason is not a fault of the line, so the first refusal is final and no time has to pass.
  await jest.advanceTimersByTimeAsync(0);
  expect(stranger.heard).toEqual(['Error: NotAllowed', 'lost']);

  // The others have hung up just then, which is no fault of the line.
  mockRefusal = 'Cancelled';
  const tooLate = enter();
  // The ending told with this refusal closes the room at once, and the error that follows is not
  // reported because the room is over.
  await jest.advanceTimersByTimeAsync(0);
  expect(tooLate.heard).toEqual(['ended']);
  mockRefusal = undefined;
  jest.useRealTimers();
});

describe('a line that is lost and restored', () => {
  beforeEach(() => jest.useFakeTimers({ doNotFake: ['setImmediate', 'queueMicrotask', 'nextTick'] }));
  afterEach(() => jest.useRealTimers());

  async function enterWithLiamAndMaya() {
    const room = openLiveKitRoom({ ...ACCESS, microphone: true, camera: true });
    const seen: string[] = [];
    await settled();
    for (const identity of ['2', '3']) {
      const person = new mockParticipant(identity);
      await person.publishTrack(new mockTrack('camera'));
      mockRoom.join(person);
    }
    await settled();
    // Each list is noted as its identities in a row, such as "123" for the member, Liam and Maya.
    room.participants.subscribe((people) => seen.push(people.map(({ identity }) => identity).join('')));
    return { room, seen };
  }

  it('keeps who was there, and gives up only those who do not come back', async () => {
    const { room, seen } = await enterWithLiamAndMaya();
    mockRoom.loseLine();
    await settled();
    expect(room.participants.get().map(({ isAway }) => isAway)).toEqual([true, true, true]);
    expect(room.participants.get()[1]).toMatchObject({ identity: '2', camera: undefined });
    // Stays below the 45 seconds after which the room gives up a lost line.
    jest.advanceTimersByTime(40_000);

    mockRoom.restoreLine(mockRoom.takeOwnTracks());
    await settled();
    expect(room.returns.get()).toBe(1);
    // Half of the wait for those who were there. Maya returns now, Liam never does, and until then
    // every list must have been "123".
    jest.advanceTimersByTime(15_000);
    mockRoom.join(new mockParticipant('3'));
    await settled();
    expect(new Set(seen)).toEqual(new Set(['123']));
    jest.advanceTimersByTime(15_000);
    expect(seen.at(-1)).toBe('13');
  });

  it('films for nobody once a line stays lost that the kit never gives up', async () => {
    const { room } = await enterWithLiamAndMaya();
    const onClosed = jest.fn();
    room.onClosed(onClosed);
    mockRoom.loseLine();
    jest.advanceTimersByTime(40_000);
    mockRoom.restoreLine(mockRoom.takeOwnTracks());
    // Together with the 40 seconds before, this passes the 45 second limit, so the room stays open
    // only if the restored line cleared the timer. The second loss then gets a full wait of its
    // own.
    jest.advanceTimersByTime(60_000);
    expect(onClosed).not.toHaveBeenCalled();
    mockRoom.loseLine();
    jest.advanceTimersByTime(60_000);
    expect(onClosed.mock.calls).toEqual([['lost']]);
    // Those of Liam and Maya.
    expect(mockDevices.size).toBe(2);
  });

  it('tells who is not heard long before the service gives them up', async () => {
    const { room } = await enterWithLiamAndMaya();
    const areAway = () => room.participants.get().map(({ isAway }) => isAway);
    // Changes the quality alone: Liam is still in the room and the line is up, yet he must be
    // shown as away.
    Object.assign(mockRoom.remoteParticipants.get('2') ?? {}, { connectionQuality: 'Lost' });
    mockRoom.emit('ConnectionQualityChanged');
    await settled();
    expect(areAway()).toEqual([false, true, false]);
  });

  it('tells a goodbye from a line that another has lost', async () => {
    const { seen } = await enterWithLiamAndMaya();
    const [liam, maya] = [...mockRoom.remoteParticipants.values()];
    if (!liam || !maya) throw new Error('Nobody came');
    // Reason 9 is a closed signal, so Liam is kept. Reason 1 for Maya is not among the lost lines,
    // so she goes at once.
    mockRoom.drop(liam, 9);
    await settled();
    expect(seen.at(-1)).toBe('123');
    mockRoom.drop(maya, 1);
    await settled();
    expect(seen.at(-1)).toBe('12');
  });

  it('refuses words that would go nowhere, and heeds the microphone meanwhile', async () => {
    const { room } = await enterWithLiamAndMaya();
    mockRoom.loseLine();
    // With the publications gone, the room must find the microphone among the tracks it remembers
    // for the tap on "mute" to count.
    const tracks = mockRoom.takeOwnTracks();
    await expect(room.send('meet', 'Hello?')).rejects.toThrow();
    expect(mockRoom.localParticipant.publishData).not.toHaveBeenCalled();

    await room.setMicrophone(false);
    expect(room.participants.get()[0]).toMatchObject({ hasMicrophoneOn: false, camera: expect.anything() });
    mockRoom.restoreLine(tracks);
    await settled();
    // The tracks are the same objects as before the loss, so the microphone must still be muted
    // after it is published anew.
    expect(tracks.map(({ source, isMuted }) => [source, isMuted])).toEqual([
      ['microphone', true],
      ['camera', false],
    ]);
    await room.send('meet', 'Back');
    expect(mockRoom.localParticipant.publishData).toHaveBeenCalledTimes(1);
  });

  it('refuses the words of whoever was silenced, which the service would drop', async () => {
    const { room } = await enterWithLiamAndMaya();
    mockRoom.localParticipant.permissions = { canPublishData: false };
    await expect(room.send('', 'Hello?')).rejects.toThrow();
    mockRoom.localParticipant.permissions = { canPublishData: true };
    await room.send('', 'Hello!');
    // One call in all proves that the refused message was stopped before it reached the kit.
    expect(mockRoom.localParticipant.publishData).toHaveBeenCalledTimes(1);
  });

  it("shows the member's own picture by its new publication", async () => {
    const { room } = await enterWithLiamAndMaya();
    mockRoom.loseLine();
    mockRoom.restoreLine(mockRoom.takeOwnTracks());
    await settled();
    const [own] = room.participants.get();
    // The track is the same as before the loss, so only the publication tells whether the picture
    // was renewed.
    expect(own?.camera).toMatchObject({
      reference: { publication: mockRoom.localParticipant.getTrackPublication('camera') },
    });
  });
});

it('passes on what a newcomer says once they are known, and never as the word of the service', async () => {
  const room = openLiveKitRoom(ACCESS);
  await settled();
  const heard: unknown[] = [];
  room.onMessage(({ text, sender }) => heard.push([text, sender?.identity]));
  // Nobody with identity 2 has joined yet, so these words must wait, while the next ones, which
  // have no sender, are passed on at once.
  mockRoom.say('First', 'meet', '2');
  mockRoom.say('Unmute', 'meet');
  expect(heard).toEqual([['Unmute', undefined]]);
  mockRoom.join(new mockParticipant('2'));
  mockRoom.say('Second', 'meet', '2');
  await settled();
  // The held words come first, so the order in which Liam spoke is kept.
  expect(heard.slice(1)).toEqual([
    ['First', '2'],
    ['Second', '2'],
  ]);
});

it('lets a shared screen go when its owner ends it', async () => {
  const room = openLiveKitRoom(ACCESS);
  await settled();
  const liam = new mockParticipant('2');
  await liam.publishTrack(new mockTrack('screen'));
  mockRoom.join(liam);
  await settled();
  expect(room.participants.get()[1]?.screen).toBeDefined();
  const [screen] = liam.publications;
  if (screen) mockRoom.unpublish(liam, screen);
  await settled();
  expect(room.participants.get()[1]?.screen).toBeUndefined();
});

it('has the phone say that the screen is shared for no longer than it is', async () => {
  const room = openLiveKitRoom({ ...ACCESS, camera: true });
  await settled();
  await room.setCamera(false);
  await room.setScreenShare(true);
  // The screen track is still live when its publication goes, so it must not be released: it is
  // published again right after.
  mockRoom.restoreLine(mockRoom.takeOwnTracks());
  // A camera that is off comes back as well.
  expect(mockHeld.size).toBe(2);

  // Now the track has ended before its publication goes, so it is released, and the one left is
  // that of the camera.
  mockRoom.localParticipant.getTrackPublication('screen')?.track?.stop();
  mockRoom.takeOwnTracks();
  expect(mockHeld.size).toBe(1);

  // The member agrees only once the meeting is over.
  mockRoom.localParticipant.createScreenTracks = async () => {
    // The room is over by the time the track exists, so it must be stopped and released without
    // being published.
    room.leave();
    return [new mockTrack('screen')];
  };
  await room.setScreenShare(true);
  expect(mockHeld.size).toBe(1);
});
