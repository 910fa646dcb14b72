import { EventEmitter } from 'node:events';

import type * as LiveKit from 'livekit-client';

import { openLiveKitRoom } from './openLiveKitRoom';

const mockDevices = new Set<object>();

class mockTrack {
  readonly source: string;
  isMuted = false;
  constructor(source: string) {
    this.source = source;
    mockDevices.add(this);
  }
  get track() {
    return this;
  }
  get videoTrack() {
    return this;
  }
  /** The kit turns the camera on for it, muted or not. */
  restartTrack = jest.fn(async () => void mockDevices.add(this));
  stop = () => mockDevices.delete(this);
  async mute() {
    this.isMuted = true;
    mockDevices.delete(this);
  }
  async unmute() {
    this.isMuted = false;
    mockDevices.add(this);
  }
}

class mockParticipant {
  readonly identity: string;
  readonly isLocal: boolean;
  readonly tracks: mockTrack[] = [];
  readonly metadata = '{"username":"ava"}';
  name = 'Ava';
  isSpeaking = false;
  publishData = jest.fn(async () => {});
  setVolume = jest.fn();
  constructor(identity: string, isLocal = false) {
    this.identity = identity;
    this.isLocal = isLocal;
  }
  get isMicrophoneEnabled() {
    return this.getTrackPublication('microphone')?.isMuted === false;
  }
  getTrackPublication = (source: string) => this.tracks.find((track) => track.source === source);
  createTracks = async ({ video }: { video?: object }) => [new mockTrack(video ? 'camera' : 'microphone')];
  publishTrack = async (track: mockTrack) => void this.tracks.push(track);
}

let mockRoom: EventEmitter & {
  remoteParticipants: Map<string, mockParticipant>;
  localParticipant: mockParticipant;
};

jest.mock('livekit-client', () => {
  const { EventEmitter: Emitter } = jest.requireActual<{ EventEmitter: typeof EventEmitter }>('node:events');
  const named = new Proxy({}, { get: (_target, name) => String(name) });
  return {
    DisconnectReason: { PARTICIPANT_REMOVED: 4, ROOM_DELETED: 5, ROOM_CLOSED: 10 },
    RoomEvent: named,
    Track: { Source: { Microphone: 'microphone', Camera: 'camera', ScreenShare: 'screen' } },
    Room: function Room() {
      mockRoom = Object.assign(new Emitter(), {
        localParticipant: new mockParticipant('1', true),
        remoteParticipants: new Map<string, mockParticipant>(),
        connect: async () => mockRoom.emit('Connected'),
        disconnect: async () => {},
      });
      return mockRoom;
    },
  } as unknown as typeof LiveKit;
});

const ACCESS = { url: 'wss://rooms.example', token: 'ticket' };
const settled = () => new Promise((resolve) => setImmediate(resolve));

beforeEach(() => mockDevices.clear());

it('tells of everybody in the words of the room, and keeps who has not changed', async () => {
  const room = openLiveKitRoom({ ...ACCESS, microphone: true, camera: true });
  await settled();
  const liam = new mockParticipant('2');
  await liam.publishTrack(new mockTrack('camera'));
  mockRoom.remoteParticipants.set('2', liam);
  mockRoom.emit('ParticipantConnected', liam);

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
  expect(room.participants.get()[0]).toBe(own);
  expect(room.participants.get()[1]).toMatchObject({ isSpeaking: true, camera: other?.camera });

  const onMessage = jest.fn();
  room.onMessage(onMessage);
  mockRoom.emit('DataReceived', new TextEncoder().encode('Ciao'), liam, 0, 'meet');
  mockRoom.emit('DataReceived', new TextEncoder().encode('Over'));
  expect(onMessage.mock.calls).toMatchObject([
    [{ topic: 'meet', text: 'Ciao', sender: { identity: '2' } }],
    [{ topic: '', text: 'Over', sender: undefined }],
  ]);
});

it('turns everything off on leaving and when the room closes, and tells why it closed', async () => {
  const left = openLiveKitRoom({ ...ACCESS, microphone: true });
  await settled();
  const opening = left.setCamera(true);
  left.leave();
  await opening;
  expect(mockDevices.size).toBe(0);

  const closed = openLiveKitRoom({ ...ACCESS, microphone: true });
  const onClosed = jest.fn();
  closed.onClosed(onClosed);
  await settled();
  mockRoom.emit('Disconnected', 4);
  mockRoom.emit('Disconnected', 1);
  expect(onClosed.mock.calls).toEqual([['removed']]);
  expect(mockDevices.size).toBe(0);
});

it('turns a camera off again that the room does not take', async () => {
  const room = openLiveKitRoom(ACCESS);
  await settled();
  mockRoom.localParticipant.publishTrack = () => Promise.reject(new Error('No answer'));
  await expect(room.setCamera(true)).rejects.toThrow('No answer');
  expect(mockDevices.size).toBe(0);
});

it('turns a camera that is off without switching it on, and keeps newcomers as quiet as the others', async () => {
  const room = openLiveKitRoom({ ...ACCESS, camera: true });
  await settled();
  await room.setCamera(false);
  await room.setFacing('back');
  expect(mockDevices.size).toBe(0);
  await room.setCamera(true);
  expect(mockRoom.localParticipant.tracks[0]?.restartTrack).toHaveBeenCalledWith({
    facingMode: 'environment',
  });

  room.setVolume(0);
  const liam = new mockParticipant('2');
  mockRoom.remoteParticipants.set('2', liam);
  mockRoom.emit('ParticipantConnected', liam);
  expect(liam.setVolume).toHaveBeenCalledWith(0);
});
