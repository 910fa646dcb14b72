import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { Pressable } from 'react-native';

import { useStore } from '@/lib/useStore';
import type { CastButtonProps } from '@/platform/cast/Cast';
import { pretendTv, togglePretendTv } from '@/platform/cast/pretendTv';

const TARGET = { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' } as const;
const GLYPH_SHARE = 0.8;

export function CastButton({ label, size, tint, testID }: CastButtonProps) {
  const tv = useStore(pretendTv);
  return (
    <Pressable
      role="button"
      aria-label={label}
      testID={testID}
      style={TARGET}
      onPress={() => void togglePretendTv()}
    >
      <MaterialIcons
        aria-hidden
        name={tv ? 'cast-connected' : 'cast'}
        size={size * GLYPH_SHARE}
        color={tint}
      />
    </Pressable>
  );
}
