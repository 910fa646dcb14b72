/*
 * Shows a fixed grid of emoji and reports the one that is pressed.
 */
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, Text, View } from '@/ui/primitives';

/**
 * Split at single spaces, so emoji made of several code units stay whole. Each must be unique, as
 * it serves as the key; 24 of them fill three rows of eight.
 */
const EMOJI = '😀 😂 😍 🥰 😎 🤩 🥳 😭 ❤️ 🔥 ✨ 🎉 💯 👍 🙌 👀 🌞 🌈 🌊 🌸 🍕 ☕ 🎵 📍'.split(' ');

export function EmojiPanel({ onPick }: { onPick: (emoji: string) => void }) {
  return (
    <View style={styles.grid}>
      {EMOJI.map((emoji) => (
        <Touchable key={emoji} onPress={() => onPick(emoji)} style={styles.cell}>
          <Text style={styles.emoji}>{emoji}</Text>
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', padding: 12 },
  cell: { width: '12.5%', height: 52, alignItems: 'center', justifyContent: 'center' },
  emoji: { fontSize: 28 },
});
