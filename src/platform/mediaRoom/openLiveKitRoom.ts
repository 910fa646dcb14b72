import { MediaStreamTrack as PhoneTrack } from '@livekit/react-native-webrtc';
import { isEqual } from 'es-toolkit';
import {
  DisconnectReason,
  type LocalTrack,
  type Participant,
  Room,
  RoomEvent,
  Track,
  type TrackPublication,
} from 'livekit-client';

import { createEmitter } from '@/lib/createEmitter';
import { createQueue } from '@/lib/createQueue';
import { createStore } from '@/lib/createStore';

import type {
  CameraFacing,
  CloseReason,
  MediaRoom,
  RoomMessage,
  RoomOptions,
  RoomParticipant,
  VideoTrack,
} from './MediaRoom';

const CLOSE_REASONS: Partial<Record<DisconnectReason, CloseReason>> = {
  [DisconnectReason.PARTICIPANT_REMOVED]: 'removed',
  [DisconnectReason.ROOM_DELETED]: 'ended',
  [DisconnectReason.ROOM_CLOSED]: 'ended',
};

/** After any of these somebody looks or sounds different. */
const CHANGES = [
  RoomEvent.Connected,
  RoomEvent.Reconnected,
  RoomEvent.ParticipantConnected,
  RoomEvent.ParticipantDisconnected,
  RoomEvent.ParticipantNameChanged,
  RoomEvent.ParticipantMetadataChanged,
  RoomEvent.ActiveSpeakersChanged,
  RoomEvent.TrackSubscribed,
  RoomEvent.TrackUnsubscribed,
  RoomEvent.TrackMuted,
  RoomEvent.TrackUnmuted,
  RoomEvent.LocalTrackPublished,
  RoomEvent.LocalTrackUnpublished,
] as const;

const sideOf = (facing: CameraFacing) => (facing === 'front' ? 'user' : 'environment');

export function openLiveKitRoom({ url, token, microphone, camera }: RoomOptions): MediaRoom {
  // Each video comes at the size in which it is shown, and nothing is sent that nobody watches.
  const room = new Room({ adaptiveStream: true, dynacast: true });
  const participants = createStore<readonly RoomParticipant[]>([]);
  const messages = createEmitter<RoomMessage>();
  const errors = createEmitter<unknown>();
  const closings = createEmitter<CloseReason>();
  const videos = new WeakMap<Track, VideoTrack>();
  const created = new Set<LocalTrack>();
  const inOrder = createQueue();
  let facing: CameraFacing = 'front';
  /** Where the camera looked when it was last on. */
  let shownFacing: CameraFacing = facing;
  let volume = 1;
  let isOpen = true;

  const local = room.localParticipant;
  const find = (identity?: string) => participants.get().find((person) => person.identity === identity);

  function videoOf(participant: Participant, publication?: TrackPublication): VideoTrack | undefined {
    const track = publication?.track;
    if (!track || publication.isMuted) return undefined;
    const video = videos.get(track) ?? {
      reference: { participant, publication, source: publication.source },
    };
    videos.set(track, video);
    return video;
  }

  function toParticipant(participant: Participant): RoomParticipant {
    const { identity, name = '', metadata = '', isSpeaking, isLocal, isMicrophoneEnabled } = participant;
    const next: RoomParticipant = {
      identity,
      name,
      metadata,
      isLocal,
      isSpeaking,
      hasMicrophoneOn: isMicrophoneEnabled,
      camera: videoOf(participant, participant.getTrackPublication(Track.Source.Camera)),
      screen: videoOf(participant, participant.getTrackPublication(Track.Source.ScreenShare)),
    };
    const last = find(identity);
    // The pictures are large objects of the kit, and stay the same while they run.
    const isSame =
      last?.camera === next.camera &&
      last?.screen === next.screen &&
      isEqual({ ...last, camera: 0, screen: 0 }, { ...next, camera: 0, screen: 0 });
    return last && isSame ? last : next;
  }

  function draw() {
    if (isOpen && local.identity)
      participants.set([local, ...room.remoteParticipants.values()].map(toParticipant));
  }

  function stopDevices() {
    for (const track of created) track.stop();
  }

  /** What the phone grants after the member has left is turned off again. */
  const turn = (task: () => Promise<unknown>) =>
    inOrder(async () => {
      if (!isOpen) return;
      await task();
      if (isOpen) draw();
      else stopDevices();
    });

  function applyVolume() {
    for (const participant of room.remoteParticipants.values()) participant.setVolume(volume);
  }

  async function publish(tracks: LocalTrack[]) {
    for (const track of tracks) {
      created.add(track);
      try {
        if (isOpen) await local.publishTrack(track);
        else track.stop();
      } catch (error) {
        // Nobody would see that the device is on.
        track.stop();
        throw error;
      }
    }
  }

  async function setDevice(source: Track.Source.Microphone | Track.Source.Camera, on: boolean) {
    const published = local.getTrackPublication(source);
    if (on && source === Track.Source.Camera) await turnCamera();
    if (published) await (on ? published.unmute() : published.mute());
    else if (on)
      await publish(
        await local.createTracks(
          source === Track.Source.Camera ? { video: { facingMode: sideOf(facing) } } : { audio: true },
        ),
      );
  }

  async function turnCamera() {
    const track = local.getTrackPublication(Track.Source.Camera)?.videoTrack;
    if (track && facing !== shownFacing) {
      try {
        if (!('restartTrack' in track)) throw new Error('The track cannot restart');
        await track.restartTrack({ facingMode: sideOf(facing) });
      } catch (error) {
        const phoneTrack: unknown = track.mediaStreamTrack;
        if (!(phoneTrack instanceof PhoneTrack)) throw error;
        phoneTrack._switchCamera();
      }
    }
    shownFacing = facing;
  }

  function leave() {
    if (!isOpen) return;
    isOpen = false;
    stopDevices();
    room.disconnect().catch(console.warn);
  }

  function close(reason: CloseReason) {
    if (!isOpen) return;
    leave();
    closings.emit(reason);
  }

  const setMicrophone = (on: boolean) => turn(() => setDevice(Track.Source.Microphone, on));
  const setCamera = (on: boolean) => turn(() => setDevice(Track.Source.Camera, on));

  for (const change of CHANGES) room.on(change, draw);
  // The kit asks each participant for a volume of their own, and some come later.
  room.on(RoomEvent.Connected, applyVolume);
  room.on(RoomEvent.ParticipantConnected, applyVolume);
  room.on(RoomEvent.MediaDevicesError, errors.emit);
  room.on(RoomEvent.Disconnected, (reason) =>
    close((reason !== undefined && CLOSE_REASONS[reason]) || 'lost'),
  );
  room.on(RoomEvent.DataReceived, (payload, sender, _kind, topic = '') =>
    messages.emit({
      topic,
      text: new TextDecoder().decode(payload),
      sender: sender && (find(sender.identity) ?? toParticipant(sender)),
    }),
  );
  room.connect(url, token).then(
    () => {
      if (microphone) setMicrophone(true).catch(errors.emit);
      if (camera) setCamera(true).catch(errors.emit);
    },
    (error: unknown) => {
      if (!isOpen) return;
      errors.emit(error);
      close('lost');
    },
  );

  return {
    participants,
    setMicrophone,
    setCamera,
    setScreenShare: (on) =>
      turn(async () => (on ? publish(await local.createScreenTracks()) : local.setScreenShareEnabled(false))),
    setFacing: (next) =>
      turn(async () => {
        facing = next;
        // To turn a camera switches it on, so one that is off turns as soon as it is wanted.
        if (!local.getTrackPublication(Track.Source.Camera)?.isMuted) await turnCamera();
      }),
    setVolume(next) {
      volume = next;
      applyVolume();
    },
    async send(topic, text) {
      const payload = new TextEncoder().encode(text);
      await local.publishData(payload, { reliable: true, topic: topic || undefined });
    },
    onMessage: messages.subscribe,
    onError: errors.subscribe,
    onClosed: closings.subscribe,
    leave,
  };
}
