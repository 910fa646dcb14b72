import { isEqual } from 'es-toolkit';
import { io } from 'socket.io-client';

import { createEmitter } from '@/lib/createEmitter';
import { createStore } from '@/lib/createStore';

import { createAttendance } from './createAttendance';
import { createLocalTracks } from './createLocalTracks';
import { createPeerLink, type PeerLink, type Signal } from './createPeerLink';
import type { CloseReason, MediaRoom, RoomOptions, RoomParticipant, VideoTrack } from './MediaRoom';
import type { TrackSource } from './RtcDevice';

/** One participant, as the sandbox's room tells of them. */
export interface RosterEntry {
  session: string;
  identity: string;
  name: string;
  metadata: string;
  /** Sends sound and pictures to everybody. Those who don't are linked to those who do, and not to each other. */
  publishes: boolean;
  microphone: boolean;
  camera: boolean;
  screen: boolean;
  speaking: boolean;
  /** The room hears nothing from them, and keeps their place for a while. */
  isAway?: boolean;
  /** The film that a pretended participant plays in place of a camera. */
  clip?: string;
}

/** Why the room lets somebody in never. Whatever else goes wrong is the line's fault. */
export const REFUSED = 'unknown_ticket';

const SEND_TIMEOUT_MS = 5000;
const RETRY_MS = 400;
/** For how long a lost line is restored, and how long a phone without one tries to enter. */
const GIVE_UP_MS = 45_000;
const ENTER_MS = 15_000;
const LISTEN_EVERY_MS = 400;
const SPEAKING_LEVEL = 0.02;

/** A room whose people are linked to each other. The sandbox only keeps the list and passes on what they say. */
export function openSandboxRoom({ url, token, microphone, camera }: RoomOptions): MediaRoom {
  const line = io(url, {
    transports: ['websocket'],
    forceNew: true,
    reconnection: false,
    auth: { token },
  });
  const attendance = createAttendance();
  const returns = createStore(0);
  const errors = createEmitter<unknown>();
  const closings = createEmitter<CloseReason>();
  const links = new Map<string, PeerLink>();
  const clips = new Map<string, VideoTrack>();
  const own = new Map<MediaStream, VideoTrack>();
  const tracks = createLocalTracks(tellTracks);
  let roster: RosterEntry[] = [];
  let isSpeaking = false;
  let volume = 1;
  let isOpen = true;
  /** This phone's place, also while its line is being restored. */
  let ownSession: string | undefined;
  let lostAt: number | undefined;
  const openedAt = Date.now();

  function ownVideo(source: TrackSource): VideoTrack | undefined {
    const stream = tracks.stream(source);
    if (!stream) return undefined;
    const video = own.get(stream) ?? { stream };
    return own.set(stream, video) && video;
  }

  function clipOf({ session, clip }: RosterEntry): VideoTrack | undefined {
    if (!clip) return undefined;
    const video = clips.get(session) ?? { clip };
    return clips.set(session, video) && video;
  }

  function toParticipant(entry: RosterEntry): RoomParticipant {
    const { session, identity, name, metadata } = entry;
    const isLocal = session === ownSession;
    const link = links.get(session);
    const next: RoomParticipant = {
      identity,
      name,
      metadata,
      isLocal,
      isSpeaking: entry.speaking,
      isAway: isLocal && !line.connected,
      hasMicrophoneOn: isLocal ? Boolean(tracks.track('microphone')) : entry.microphone,
      camera: isLocal
        ? ownVideo('camera')
        : entry.camera
          ? (clipOf(entry) ?? link?.video('camera'))
          : undefined,
      screen: isLocal ? ownVideo('screen') : entry.screen ? link?.video('screen') : undefined,
    };
    const last = attendance.find(identity);
    return last && isEqual(last, next) ? last : next;
  }

  function draw() {
    if (isOpen) attendance.show(roster.filter(({ isAway }) => !isAway).map(toParticipant), !line.connected);
  }

  function tellTracks() {
    line.emit('state', {
      microphone: Boolean(tracks.track('microphone')),
      camera: Boolean(tracks.track('camera')),
      screen: Boolean(tracks.track('screen')),
      speaking: isSpeaking && Boolean(tracks.track('microphone')),
    });
    for (const link of links.values()) link.sendTracks();
    draw();
  }

  function linkTo({ session }: RosterEntry, offers: boolean) {
    const link = createPeerLink({
      tracks,
      offers,
      signal: (signal) => line.emit('signal', session, signal),
      onReady: draw,
      onError: errors.emit,
    });
    link.setVolume(volume);
    links.set(session, link);
  }

  function heedRoster(next: RosterEntry[]) {
    // With a line, whoever is missing has left.
    for (const { identity } of roster)
      if (line.connected && !next.some((person) => person.isAway && person.identity === identity))
        attendance.sayGoodbye(identity);
    roster = next;
    const ownPlace = next.findIndex(({ session }) => session === ownSession);
    const others = next.filter(
      (other) =>
        other.session !== ownSession &&
        !other.isAway &&
        !other.clip &&
        (other.publishes || next[ownPlace]?.publishes),
    );
    for (const [session, link] of links) {
      if (others.some((other) => other.session === session)) continue;
      link.close();
      links.delete(session);
    }
    for (const other of others) {
      // The newcomer offers, so the two never offer at once.
      if (!links.has(other.session)) linkTo(other, ownPlace > next.indexOf(other));
    }
    draw();
  }

  async function listenToOwnVoice() {
    const [link] = links.values();
    const level = link && tracks.track('microphone') ? await link.ownLevel() : 0;
    if (!isOpen || level > SPEAKING_LEVEL === isSpeaking) return;
    isSpeaking = !isSpeaking;
    tellTracks();
  }
  const ear = setInterval(() => void listenToOwnVoice().catch(errors.emit), LISTEN_EVERY_MS);

  function leave() {
    if (!isOpen) return;
    isOpen = false;
    clearInterval(ear);
    attendance.close();
    tracks.release();
    for (const link of links.values()) link.close();
    links.clear();
    line.close();
  }

  function close(reason: CloseReason) {
    if (!isOpen) return;
    leave();
    closings.emit(reason);
  }

  const turn = (source: TrackSource) => (on: boolean) => tracks.set(source, on);

  function enter() {
    // A restored line has a new session. Under the old one this phone would take itself for somebody else.
    roster = roster.map((entry) =>
      entry.session === ownSession ? { ...entry, session: line.id ?? '' } : entry,
    );
    ownSession = line.id;
    if (lostAt !== undefined) {
      lostAt = undefined;
      returns.update((times) => times + 1);
      return tellTracks();
    }
    if (microphone) tracks.set('microphone', true).catch(errors.emit);
    if (camera) tracks.set('camera', true).catch(errors.emit);
  }

  /** As on a real server the room empties with the line, and fills again one by one. */
  function loseLine(reason: string) {
    if (reason === 'io server disconnect') return close('lost');
    if (!isOpen) return;
    lostAt = Date.now();
    heedRoster(roster.filter(({ session }) => session === ownSession));
    tryAgain();
  }

  const tryAgain = () => setTimeout(() => isOpen && line.connect(), RETRY_MS);

  line.on('connect', enter);
  line.on('roster', heedRoster);
  line.on('signal', (session: string, signal: Signal) => links.get(session)?.receive(signal));
  line.on('data', (words: { topic: string; text: string; from?: string }) => attendance.hear(words));
  line.on('mute', () => void tracks.set('microphone', false));
  line.on('closed', close);
  line.on('disconnect', loseLine);
  line.on('connect_error', (error) => {
    const giveUpAt = lostAt === undefined ? openedAt + ENTER_MS : lostAt + GIVE_UP_MS;
    if (error.message !== REFUSED && Date.now() < giveUpAt) return void tryAgain();
    errors.emit(error);
    close('lost');
  });

  return {
    participants: attendance.participants,
    returns,
    setMicrophone: turn('microphone'),
    setCamera: turn('camera'),
    setScreenShare: turn('screen'),
    setFacing: tracks.setFacing,
    setVolume(next) {
      volume = next;
      for (const link of links.values()) link.setVolume(next);
    },
    async send(topic, text) {
      if (!line.connected) throw new Error('The line is being restored');
      const isSent: unknown = await line.timeout(SEND_TIMEOUT_MS).emitWithAck('data', { topic, text });
      if (!isSent) throw new Error('The room refused the message');
    },
    onMessage: attendance.onMessage,
    onError: errors.subscribe,
    onClosed: closings.subscribe,
    leave,
  };
}
