import type { MediaRoomKit } from './mediaRoom/MediaRoom';

/** Rooms in which members see and hear each other. Only the screens of such rooms import this. */
export const { openRoom, RoomVideo }: MediaRoomKit =
  process.env.EXPO_PUBLIC_SANDBOX === '1'
    ? require('./mediaRoom/sandboxRoomKit').sandboxRoomKit
    : require('./mediaRoom/liveKitRoomKit').liveKitRoomKit;
