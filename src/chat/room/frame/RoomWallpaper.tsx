/*
 * Draws what lies behind a room's messages. The choice follows the room's detail in the history
 * store, so a newly set wallpaper appears as soon as the detail changes. Until the detail has
 * loaded, the pattern shows.
 */
import { G, Path } from 'react-native-svg';

import { chatTheme } from '@/chat/core/chatTheme';
import { ChatWallpaper } from '@/chat/info/wallpaper/ChatWallpaper';
import { TiledPattern } from '@/chat/info/wallpaper/TiledPattern';
import type { Room } from '@/chat/room/createRoom';
import { useStore } from '@/lib/useStore';

/**
 * Built once when the module loads, so the colour and opacity are those the theme had then. The
 * paths are drawn for a 120 by 120 tile.
 */
const DOODLES = {
  width: 120,
  height: 120,
  shapes: [
    <G
      key="doodles"
      fill="none"
      stroke={chatTheme.text}
      strokeWidth={1.5}
      strokeLinejoin="round"
      opacity={chatTheme.isDark ? 0.08 : 0.11}
    >
      <Path d="M16 12h18a5 5 0 0 1 5 5v9a5 5 0 0 1-5 5H22l-7 6v-6a5 5 0 0 1-4-5v-9a5 5 0 0 1 5-5z" />
      <Path d="M88 26l3 7 7 3-7 3-3 7-3-7-7-3 7-3z" />
      <Path d="M32 78c-3-7-12-4-10 3 1 4 10 10 10 10s9-6 10-10c2-7-7-10-10-3z" />
      <Path d="M72 96l28-12-8 26-7-10zM85 100l15-16" />
    </G>,
  ],
};

/** The member's wallpaper for this room, or the chat's own pattern. */
export function RoomWallpaper({ room }: { room: Room }) {
  const id = useStore(room.history.state, ({ detail }) => detail?.wallpaper);
  return id ? <ChatWallpaper id={id} /> : <TiledPattern tile={DOODLES} />;
}
