import Feather from '@expo/vector-icons/Feather';
import type { ElementType } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

import { rtlFlip } from '@/i18n/rtlFlip';
import { direction } from '@/platform/direction';
import { dkFg } from '@/ui/theme/darkColors';
import { P } from '@/ui/theme/P';
import { pk } from '@/ui/theme/pinkColors';

// Most screens draw Feather alone, so the others' long lists of glyphs wait until one of them is drawn.
const ICON_SETS = {
  Feather,
  get AntDesign(): typeof import('@expo/vector-icons/AntDesign').default {
    return require('@expo/vector-icons/AntDesign').default;
  },
  get Entypo(): typeof import('@expo/vector-icons/Entypo').default {
    return require('@expo/vector-icons/Entypo').default;
  },
  get EvilIcons(): typeof import('@expo/vector-icons/EvilIcons').default {
    return require('@expo/vector-icons/EvilIcons').default;
  },
  get FontAwesome(): typeof import('@expo/vector-icons/FontAwesome').default {
    return require('@expo/vector-icons/FontAwesome').default;
  },
  get Ionicons(): typeof import('@expo/vector-icons/Ionicons').default {
    return require('@expo/vector-icons/Ionicons').default;
  },
  get MaterialCommunityIcons(): typeof import('@expo/vector-icons/MaterialCommunityIcons').default {
    return require('@expo/vector-icons/MaterialCommunityIcons').default;
  },
  get MaterialIcons(): typeof import('@expo/vector-icons/MaterialIcons').default {
    return require('@expo/vector-icons/MaterialIcons').default;
  },
  get Octicons(): typeof import('@expo/vector-icons/Octicons').default {
    return require('@expo/vector-icons/Octicons').default;
  },
};

type IconSet = keyof typeof ICON_SETS;
type NameIn<Set extends IconSet> = keyof (typeof ICON_SETS)[Set]['glyphMap'];

export type IconName = NameIn<'Feather'>;

/** One glyph: its set, Feather unless named, and a name that exists in that set. */
export type Glyph =
  | { type?: undefined; name: IconName }
  | { [Set in IconSet]: { type: Set; name: NameIn<Set> } }[IconSet];

/** What the kit's `icon` properties take: a Feather name, or a glyph of another set. */
export type IconSource = IconName | Glyph;

export function toGlyph(icon: IconSource): Glyph {
  return typeof icon === 'string' ? { name: icon } : icon;
}

const DIRECTIONAL =
  /^(chevrons?|arrow|corner-(up|down))-(left|right|back|forward)$|^(send|reply|log-in|log-out)$/;

// A glyph has no direction of its own, and would stay at the left of a wider line. One that is mirrored leaves it.
const atStart: TextStyle | undefined = direction.isRTL ? { writingDirection: 'rtl' } : undefined;

type Props = Glyph & {
  size?: number;
  color?: string;
  /** Whether it is mirrored in right-to-left layouts. Chevrons and arrows are unless this says no. */
  mirrored?: boolean;
  style?: StyleProp<TextStyle>;
};

/** A decorative glyph. For one that can be pressed, use `IconButton`. */
export function Icon({ type = 'Feather', name, size = 22, color = P.ink, mirrored, style }: Props) {
  const Font: ElementType = ICON_SETS[type];
  const flips = mirrored ?? DIRECTIONAL.test(name);
  return (
    <Font
      aria-hidden
      name={name}
      size={size}
      color={pk(dkFg(color))}
      style={[flips ? rtlFlip : atStart, style]}
    />
  );
}
