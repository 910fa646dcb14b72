/*
 * Wraps the library's list with the shared defaults, which a caller's own props override because
 * they are spread last.
 */
import { FlashList as LibraryList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import type { Ref } from 'react';

import './drawInStrides';
import { listDefaults } from './listDefaults';

export type { FlashListProps, FlashListRef, ListRenderItem } from '@shopify/flash-list';

export const FlashList = <Item,>(props: FlashListProps<Item> & { ref?: Ref<FlashListRef<Item>> }) => (
  <LibraryList {...listDefaults} {...props} />
);
