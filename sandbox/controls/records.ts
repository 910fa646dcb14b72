import type { User } from '@/core/user/User';

export interface SignedIn {
  user: User;
  accessToken: string;
  refreshToken: string;
}

export interface MemberSummary {
  id: number;
  username: string;
  fullName: string;
  email: string;
  password: string;
  avatarUrl: string;
  /** What this member is good for trying. */
  note: string;
  /** Signed up since the sandbox was reset. */
  isNew: boolean;
}

export interface GalleryItem {
  id: string;
  kind: 'photo' | 'video';
  url: string;
  thumbnailUrl: string;
  filename: string;
  mimetype: string;
  width: number;
  height: number;
  durationMs?: number;
}

export interface Mail {
  id: number;
  to: string;
  subject: string;
  text: string;
  link?: string;
  code?: string;
  sentAt: string;
}

/** Something that goes on only when the world outside the app does its part. */
export interface WaitingThing {
  username: string;
  fullName: string;
  title: string;
  answers: string[];
}

export interface PushMessage {
  notification?: { title?: string; body?: string };
  data?: Record<string, string>;
}

export interface SeenRequest {
  method: string;
  path: string;
  query: Record<string, string>;
  headers: Record<string, string>;
  /** Parsed JSON, or a form's fields with each file as its name, type and size. */
  body: unknown;
  /** Absent while the answer is pending, and when it was lost. */
  status?: number;
  /** True while the sandbox works on the answer, not while a fault delays or holds the request. */
  isInWork: boolean;
}

export interface RecordedCall {
  service: string;
  method: string;
  args: unknown;
}

export interface Settings {
  flags: Record<string, unknown>;
  switches: Record<string, unknown>;
}

export type Effect =
  | { kind: 'answer'; status: number; body: unknown }
  | { kind: 'delay'; delayMs: number }
  | {
      kind: 'hold' | 'holdAnswer' | 'stall' | 'garble' | 'scramble' | 'shorten' | 'drop' | 'lose' | 'doFirst';
    };

export type Fault = Effect & { target: string; times: number };
