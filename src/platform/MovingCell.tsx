import type { FlatListProps } from 'react-native';

/** For a `FlatList` that grows at its start: tells it where a row stands when new ones move it. Android does so by itself. */
export const MovingCell: FlatListProps<unknown>['CellRendererComponent'] = undefined;
