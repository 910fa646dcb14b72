import type { TrackReference } from '@livekit/react-native';
import type { ComponentType } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import type { Unsubscribe } from '@/lib/createEmitter';
import type { ReadableStore } from '@/lib/createStore';

/** A moving picture of the room, which only `RoomVideo` can show. It stays the same object while it runs. */
export type VideoTrack = { stream: MediaStream } | { clip: string } | { reference: TrackReference };

/** The same object until something about the participant changes. */
export interface RoomParticipant {
  identity: string;
  name: string;
  /** What the back end tells about them, as JSON. */
  metadata: string;
  isLocal: boolean;
  isSpeaking: boolean;
  /** Nobody hears them now, because their line is lost. For `isLocal` that is this phone's own. */
  isAway?: boolean;
  hasMicrophoneOn: boolean;
  /** Absent while the camera is off. */
  camera?: VideoTrack;
  /** The screen that they share. */
  screen?: VideoTrack;
}

export interface RoomMessage {
  /** The empty text when the sender named none. */
  topic: string;
  text: string;
  /** Absent when the service itself sent it. */
  sender?: RoomParticipant;
}

/** Sent away, over for everybody, or a lost line. */
export type CloseReason = 'removed' | 'ended' | 'lost';

export type CameraFacing = 'front' | 'back';

export interface RoomOptions {
  /** Both come from the back end with the leave to enter. */
  url: string;
  token: string;
  /** Whether the microphone and the camera are on from the start. */
  microphone?: boolean;
  camera?: boolean;
}

export interface MediaRoom {
  /** In the order in which they came, and empty until the room is connected. */
  participants: ReadableStore<readonly RoomParticipant[]>;
  /** How often a lost line was restored. */
  returns: ReadableStore<number>;
  setMicrophone: (on: boolean) => Promise<void>;
  setCamera: (on: boolean) => Promise<void>;
  setScreenShare: (on: boolean) => Promise<void>;
  /** It starts with the front camera. */
  setFacing: (facing: CameraFacing) => Promise<void>;
  /** How loud the others are, from 0 to 1. */
  setVolume: (volume: number) => void;
  /** Rejects when the message did not go out. */
  send: (topic: string, text: string) => Promise<void>;
  onMessage: (listener: (message: RoomMessage) => void) => Unsubscribe;
  onError: (listener: (error: unknown) => void) => Unsubscribe;
  /** Runs once, and never for `leave`. Everything of this phone is off by then. */
  onClosed: (listener: (reason: CloseReason) => void) => Unsubscribe;
  /** Turns the microphone, the camera and the shared screen off at once. */
  leave: () => void;
}

export interface RoomVideoProps {
  track: VideoTrack;
  style?: StyleProp<ViewStyle>;
  /** "cover" unless given. */
  fit?: 'cover' | 'contain';
  mirror?: boolean;
  /** Lies over another video. */
  onTop?: boolean;
}

export interface MediaRoomKit {
  openRoom: (options: RoomOptions) => MediaRoom;
  RoomVideo: ComponentType<RoomVideoProps>;
}
