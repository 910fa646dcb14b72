import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

import { useOnChange } from '@/lib/useOnChange';
import { FlashList, type FlashListProps, type FlashListRef } from '@/platform/FlashList';

/** Android then holds no row in place. */
const BEYOND_ALL_ROWS = 1e6;

export interface ReadingListProps<Item> extends FlashListProps<Item> {
  /** Another one starts at the top, such as a search by which the phone sifts the rows. */
  topKey?: string | number;
}

/**
 * For rows that come and go while they are read. At the top, a row that is added there is to be seen. Further down it
 * would push away what is being read, and a tap would fall on another row.
 */
export function ReadingList<Item>({
  ref,
  onScroll,
  topKey,
  ...props
}: ReadingListProps<Item> & { ref?: Ref<FlashListRef<Item>> }) {
  const list = useRef<FlashListRef<Item>>(null);
  useImperativeHandle(ref, () => list.current as FlashListRef<Item>);
  const [isFarDown, setFarDown] = useState(false);
  const [top, setTop] = useState(topKey);
  if (topKey !== top) {
    setTop(topKey);
    setFarDown(false);
  }
  useOnChange(top, () => list.current?.scrollToOffset({ offset: 0, animated: false }));
  const { maintainVisibleContentPosition: place = { disabled: !isFarDown } } = props;

  function noteScroll({
    nativeEvent: { contentOffset, layoutMeasurement },
  }: NativeSyntheticEvent<NativeScrollEvent>) {
    // Whoever searches from a field below a tall header is still at the top.
    const scrolledRows = contentOffset.y - (list.current?.getFirstItemOffset() ?? 0);
    const isFar = scrolledRows > layoutMeasurement.height;
    if (isFar === isFarDown) return;
    // Otherwise the row that it last held in place would jump to where it stood then.
    list.current?.prepareForLayoutAnimationRender();
    setFarDown(isFar);
  }

  return (
    <FlashList
      ref={list}
      {...props}
      maintainVisibleContentPosition={place}
      // Without it, Android would take all rows out of the window and put them back at each change, also a playing video.
      overrideProps={{
        maintainVisibleContentPosition: { minIndexForVisible: place.disabled ? BEYOND_ALL_ROWS : 0 },
      }}
      onScroll={(event) => {
        noteScroll(event);
        onScroll?.(event);
      }}
    />
  );
}
