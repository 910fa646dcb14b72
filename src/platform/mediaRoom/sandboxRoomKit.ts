/*
 * Pairs the sandbox's room opener with its video view as one kit.
 */
import type { MediaRoomKit } from './MediaRoom';
import { openSandboxRoom } from './openSandboxRoom';
import { SandboxVideo } from './SandboxVideo';

export const sandboxRoomKit: MediaRoomKit = { openRoom: openSandboxRoom, RoomVideo: SandboxVideo };
