import { MediaStreamTrack as PhoneTrack } from '@livekit/react-native-webrtc';
import { isEqual, retry } from 'es-toolkit';
import {
  ConnectionError,
  ConnectionErrorReason,
  ConnectionQuality,
  ConnectionState,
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
import { appState } from '@/platform/appState';
import { openCameras } from '@/platform/camera/openCameras';

import { createAttendance } from './createAttendance';
import type {
  CameraFacing,
  CloseReason,
  MediaRoom,
  RoomOptions,
  RoomParticipant,
  VideoTrack,
} from './MediaRoom';

const CLOSE_REASONS: Partial<Record<DisconnectReason, CloseReason>> = {
  [DisconnectReason.PARTICIPANT_REMOVED]: 'removed',
  [DisconnectReason.ROOM_DELETED]: 'ended',
  [DisconnectReason.ROOM_CLOSED]: 'ended',
};

/** Why somebody may be gone who has not left. */
const LOST_LINES = new Set<DisconnectReason>([
  DisconnectReason.DUPLICATE_IDENTITY,
  DisconnectReason.SERVER_SHUTDOWN,
  DisconnectReason.STATE_MISMATCH,
  DisconnectReason.MIGRATION,
  DisconnectReason.SIGNAL_CLOSE,
  DisconnectReason.CONNECTION_TIMEOUT,
  DisconnectReason.MEDIA_FAILURE,
]);

/** What it looks like when the phone is just changing its network. */
const LINE_FAULTS = new Set([
  ConnectionErrorReason.ServerUnreachable,
  ConnectionErrorReason.InternalError,
  ConnectionErrorReason.Timeout,
  ConnectionErrorReason.WebSocket,
]);

/** For how long a phone without a line tries to enter, and how often. */
const ENTER_MS = 15_000;
const PAUSE_MS = 1000;
/** For how long a lost line is restored. Where nothing comes through, the kit itself would film on for many minutes. */
const RESTORE_MS = 45_000;

/** After any of these somebody looks or sounds different. */
const CHANGES = [
  RoomEvent.Connected,
  RoomEvent.SignalReconnecting,
  RoomEvent.Reconnecting,
  RoomEvent.Reconnected,
  // The service hears nothing from somebody long before it gives them up.
  RoomEvent.ConnectionQualityChanged,
  RoomEvent.ParticipantConnected,
  RoomEvent.ParticipantNameChanged,
  RoomEvent.ParticipantMetadataChanged,
  RoomEvent.ActiveSpeakersChanged,
  RoomEvent.TrackSubscribed,
  RoomEvent.TrackUnsubscribed,
  RoomEvent.TrackUnpublished,
  RoomEvent.TrackMuted,
  RoomEvent.TrackUnmuted,
  RoomEvent.LocalTrackPublished,
  RoomEvent.LocalTrackUnpublished,
] as const;

const sideOf = (facing: CameraFacing) => (facing === 'front' ? 'user' : 'environment');

export function openLiveKitRoom({ url, token, microphone, camera }: RoomOptions): MediaRoom {
  // Each video comes at the size in which it is shown, and nothing is sent that nobody watches.
  const room = new Room({ adaptiveStream: true, dynacast: true });
  const attendance = createAttendance();
  const returns = createStore(0);
  const errors = createEmitter<unknown>();
  const closings = createEmitter<CloseReason>();
  const videos = new WeakMap<Track, VideoTrack>();
  const created = new Set<LocalTrack>();
  /** The newest of each device. */
  const own = new Map<Track.Source, LocalTrack>();
  const inOrder = createQueue();
  let facing: CameraFacing = 'front';
  /** Where the camera looked when it was last on. */
  let shownFacing: CameraFacing = facing;
  let volume = 1;
  let isOpen = true;
  let isInside = false;
  let giveUp: ReturnType<typeof setTimeout> | undefined;

  const local = room.localParticipant;
  const isLineUp = () => room.state === ConnectionState.Connected && !room.engine?.pendingReconnect;

  function videoOf(participant: Participant, publication?: TrackPublication): VideoTrack | undefined {
    const track = publication?.track;
    if (!track || publication.isMuted) return undefined;
    const known = videos.get(track);
    // A restored line publishes the same track anew, and only the newer publication shows it.
    if (known && 'reference' in known && known.reference.publication === publication) return known;
    const video = { reference: { participant, publication, source: publication.source } };
    videos.set(track, video);
    return video;
  }

  /** This phone's track, also while a restored line publishes it anew: a tap on "mute" counts there too. */
  const trackOf = (source: Track.Source) =>
    local.getTrackPublication(source)?.track ?? (isLineUp() ? undefined : own.get(source));
  const isOn = (source: Track.Source) => trackOf(source)?.isMuted === false;

  function toParticipant(participant: Participant): RoomParticipant {
    const { identity, name = '', metadata = '', isSpeaking, isLocal, isMicrophoneEnabled } = participant;
    const last = attendance.find(identity);
    const pictureOf = (source: Track.Source, earlier?: VideoTrack) =>
      videoOf(participant, participant.getTrackPublication(source)) ??
      (isLocal && isOn(source) ? earlier : undefined);
    const next: RoomParticipant = {
      identity,
      name,
      metadata,
      isLocal,
      isSpeaking,
      isAway: isLocal ? !isLineUp() : participant.connectionQuality === ConnectionQuality.Lost,
      hasMicrophoneOn: isLocal ? isOn(Track.Source.Microphone) : isMicrophoneEnabled,
      camera: pictureOf(Track.Source.Camera, last?.camera),
      screen: pictureOf(Track.Source.ScreenShare, last?.screen),
    };
    // The pictures are large objects of the kit, and stay the same while they run.
    const isSame =
      last?.camera === next.camera &&
      last?.screen === next.screen &&
      isEqual({ ...last, camera: 0, screen: 0 }, { ...next, camera: 0, screen: 0 });
    return last && isSame ? last : next;
  }

  function draw() {
    if (isOpen && local.identity)
      attendance.show([local, ...room.remoteParticipants.values()].map(toParticipant), !isLineUp());
  }

  /** The kit tells of a change before it has made it: a picture that goes is still there then. */
  const drawSoon = () => queueMicrotask(draw);

  /** For a lost line the kit first empties the room, and says only then that it restores the line. */
  function heedDeparture({ identity }: Participant, reason?: DisconnectReason) {
    queueMicrotask(() => {
      if (reason === undefined ? isLineUp() : !LOST_LINES.has(reason)) attendance.sayGoodbye(identity);
      draw();
    });
  }

  function stopDevices() {
    for (const track of created) track.stop();
  }

  /** The kit only stops a track. Until the phone lets go of that of a screen, a notice says that it is still shared. */
  function letGo(track: LocalTrack | undefined) {
    const phoneTrack: unknown = track?.source === Track.Source.ScreenShare && track.mediaStreamTrack;
    // While a line is restored, one that runs on is published anew.
    if (phoneTrack instanceof PhoneTrack && phoneTrack.readyState === 'ended') phoneTrack.release();
  }

  function end(track: LocalTrack) {
    track.stop();
    letGo(track);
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
      own.set(track.source, track);
      try {
        if (isOpen) await local.publishTrack(track);
        else end(track);
      } catch (error) {
        // Nobody would see that the device is on.
        end(track);
        own.delete(track.source);
        throw error;
      }
    }
  }

  async function setDevice(source: Track.Source.Microphone | Track.Source.Camera, on: boolean) {
    const track = trackOf(source);
    if (on && source === Track.Source.Camera) await turnCamera();
    if (track) await (on ? track.unmute() : track.mute());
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

  function filmAnew() {
    const track = trackOf(Track.Source.Camera);
    if (!track || track.isMuted) return;
    track.mediaStreamTrack.enabled = false;
    track.mediaStreamTrack.enabled = true;
  }

  /** An app that was in front may have taken the camera. The phone tells nobody, and films again only when asked to. */
  async function filmIfStill() {
    const report: ReadonlyMap<string, RTCStats & { framesPerSecond?: number }> =
      (await trackOf(Track.Source.Camera)?.getRTCStatsReport()) ?? new Map();
    const isStill = Array.from(report.values()).some(
      ({ type, framesPerSecond }) => type === 'media-source' && framesPerSecond === 0,
    );
    if (isStill && openCameras.get() === 0) filmAnew();
  }

  function leave() {
    if (!isOpen) return;
    isOpen = false;
    for (const stop of stops) stop();
    clearTimeout(giveUp);
    attendance.close();
    stopDevices();
    room.disconnect().catch(console.warn);
  }

  function close(reason: CloseReason) {
    if (!isOpen) return;
    leave();
    closings.emit(reason);
  }

  /** What fails because the room is over is no fault. */
  function report(error: unknown) {
    if (isOpen) errors.emit(error);
  }

  const setMicrophone = (on: boolean) => turn(() => setDevice(Track.Source.Microphone, on));
  const setCamera = (on: boolean) => turn(() => setDevice(Track.Source.Camera, on));

  const stops = [
    appState.subscribe((status) => {
      if (status === 'active') filmIfStill().catch(console.warn);
    }),
    openCameras.subscribe((count) => count === 0 && filmAnew()),
  ];
  for (const change of CHANGES) room.on(change, drawSoon);
  room.on(RoomEvent.Reconnected, () => returns.update((times) => times + 1));
  room.on(RoomEvent.LocalTrackUnpublished, ({ track }) => letGo(track));
  room.on(RoomEvent.ParticipantDisconnected, heedDeparture);
  // The kit asks each participant for a volume of their own, and some come later.
  room.on(RoomEvent.Connected, applyVolume);
  room.on(RoomEvent.ParticipantConnected, applyVolume);
  room.on(RoomEvent.MediaDevicesError, report);
  room.on(RoomEvent.Connected, () => void (isInside = true));
  room.on(RoomEvent.ConnectionStateChanged, (state) => {
    if (state === ConnectionState.Connected) {
      clearTimeout(giveUp);
      giveUp = undefined;
    } else if (isInside && isOpen) {
      giveUp ??= setTimeout(() => close('lost'), RESTORE_MS);
    }
  });
  room.on(RoomEvent.Disconnected, (reason) => {
    const ending = (reason !== undefined && CLOSE_REASONS[reason]) || 'lost';
    // Whoever is still on the way in tries again.
    if (isInside || ending !== 'lost') close(ending);
  });
  room.on(RoomEvent.DataReceived, (payload, sender, _kind, topic = '', _encryption, from) =>
    attendance.hear({ topic, text: new TextDecoder().decode(payload), from: from || sender?.identity }),
  );

  const giveUpAt = Date.now() + ENTER_MS;
  const hasHope = (error: unknown) =>
    isOpen && Date.now() < giveUpAt && error instanceof ConnectionError && LINE_FAULTS.has(error.reason);
  // The kit itself tries only once.
  retry(async () => isOpen && room.connect(url, token), { delay: PAUSE_MS, shouldRetry: hasHope }).then(
    () => {
      if (microphone) setMicrophone(true).catch(report);
      if (camera) setCamera(true).catch(report);
    },
    (error: unknown) => {
      report(error);
      close('lost');
    },
  );

  return {
    participants: attendance.participants,
    returns,
    setMicrophone,
    setCamera,
    setScreenShare: (on) =>
      turn(async () => (on ? publish(await local.createScreenTracks()) : local.setScreenShareEnabled(false))),
    setFacing: (next) =>
      turn(async () => {
        const isComing = trackOf(Track.Source.Camera) && !local.getTrackPublication(Track.Source.Camera);
        if (isComing) throw new Error('The camera is being published anew');
        facing = next;
        // To turn a camera switches it on, so one that is off turns as soon as it is wanted.
        if (!local.getTrackPublication(Track.Source.Camera)?.isMuted) await turnCamera();
      }),
    setVolume(next) {
      volume = next;
      applyVolume();
    },
    async send(topic, text) {
      // The kit takes words for a line that it is restoring, and they arrive nowhere.
      if (!isLineUp()) throw new Error('The line is being restored');
      // The service drops the words of whoever was silenced, and the kit takes them all the same.
      if (local.permissions?.canPublishData === false) throw new Error('The room refuses messages');
      const payload = new TextEncoder().encode(text);
      await local.publishData(payload, { reliable: true, topic: topic || undefined });
    },
    onMessage: attendance.onMessage,
    onError: errors.subscribe,
    onClosed: closings.subscribe,
    leave,
  };
}
