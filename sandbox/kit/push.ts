import type { Namespace, Server } from 'socket.io';

import type { PushMessage } from '../controls/records.ts';
import { createIds, createMemberState } from './state.ts';

/** The push tokens that a member's phones have registered. */
export const pushTokens = createMemberState(() => new Set<string>());

const nextMessageId = createIds(1);
let devices: Namespace | undefined;

export function attachDevices(io: Server): void {
  devices = io.of('/device');
  devices.on('connection', (device) =>
    device.on('pushToken', (pushToken: string) => Object.assign(device.handshake.query, { pushToken })),
  );
}

const withId = (message: PushMessage) => ({ messageId: `push-${nextMessageId()}`, data: {}, ...message });

/**
 * Reaches the devices whose `pushToken` (in the handshake's query) the member has registered. A phone may have it from
 * several members, so the push names its own.
 */
export function sendPush(memberId: number, { data, ...message }: PushMessage): void {
  const named = { ...message, data: { forUserId: String(memberId), ...data } };
  for (const device of devices?.sockets.values() ?? []) {
    if (pushTokens(memberId).has(String(device.handshake.query.pushToken)))
      device.emit('push', withId(named));
  }
}

export function pushToAllDevices(message: PushMessage): void {
  devices?.emit('push', withId(message));
}

/** On every device, or on the one whose frame has this name on the sandbox's page. */
export function openLinkOnDevices(url: string, phone?: string): void {
  for (const device of devices?.sockets.values() ?? []) {
    if (!phone || device.handshake.query.phone === phone) device.emit('link', { url });
  }
}

export function stopTvOfDevices(event: { seconds?: number; isGone?: boolean }): void {
  devices?.emit('tv', event);
}

export function attributeOnDevices(data: unknown): void {
  devices?.emit('attribution', data);
}

export const deviceCount = () => devices?.sockets.size ?? 0;
