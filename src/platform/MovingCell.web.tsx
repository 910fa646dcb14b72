import { type ComponentRef, useLayoutEffect, useRef } from 'react';
import { View, type ViewProps } from 'react-native';

interface Props extends ViewProps {
  index: number;
}

/** The browser tells of a new size only, and a list that no longer knows where its rows stand goes blank. */
export function MovingCell({ index, onLayout, ...props }: Props) {
  const cell = useRef<ComponentRef<typeof View>>(null);
  const toldIndex = useRef(index);

  useLayoutEffect(() => {
    if (!cell.current || toldIndex.current === index) return;
    toldIndex.current = index;
    const { offsetLeft: x, offsetTop: y, offsetWidth: width, offsetHeight: height } = cell.current;
    onLayout?.({ nativeEvent: { layout: { x, y, width, height } } } as Parameters<typeof onLayout>[0]);
  }, [index, onLayout]);

  return <View {...props} ref={cell} onLayout={onLayout} />;
}
