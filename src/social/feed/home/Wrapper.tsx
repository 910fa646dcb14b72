/*
 * Puts the feed's content in a full-height frame with the themed background and, while the feature
 * is off, lays a round create button over its lower end corner. On the homepage the children come
 * back bare, with neither background nor button, so the surrounding page has to supply both.
 */
import type { ReactNode } from 'react';

import { useFeature } from '@/config/appConfigStore';
import { useStrings } from '@/i18n/useStrings';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';
import { verticalScale } from '@/ui/theme/scaling';

const BLUE = '#1668E3';

interface Props {
  children: ReactNode;
  onPressCreateFennik: () => void;
  isHomepage?: boolean;
}

/** The feed's frame. Its older create button stands in while the newer one is switched off. */
export function Wrapper({ children, onPressCreateFennik, isHomepage = false }: Props) {
  const strings = useStrings();
  const hasNewerButton = useFeature('fennikCreateFab');
  // Both hooks stand above this return, because React needs the same hooks in the same order on
  // every render, also when isHomepage changes.
  if (isHomepage) return children;

  return (
    <View style={styles.frame}>
      {children}
      {!hasNewerButton && (
        <Touchable
          accessibilityLabel={strings.create}
          hitSlop={15}
          onPress={onPressCreateFennik}
          style={styles.button}
        >
          <Icon name="aperture" size={28} color={P.white} />
          <View style={styles.plus}>
            <Icon name="plus" size={13} color={BLUE} />
          </View>
        </Touchable>
      )}
    </View>
  );
}

/**
 * The radius of 28 is half of the 56 by 56 button, which makes it a circle; a new size needs all
 * three numbers changed.
 */
const styles = StyleSheet.create({
  frame: { flex: 1, backgroundColor: P.bg },
  button: {
    position: 'absolute',
    end: 11,
    bottom: verticalScale(98),
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
    backgroundColor: BLUE,
  },
  plus: { position: 'absolute', end: 6, bottom: 6, padding: 2, borderRadius: 9, backgroundColor: P.white },
});
