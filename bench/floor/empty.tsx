/*
 * Registers a screen whose list has no items, so it draws only the text "Ready".
 */
import { FlashList } from '@shopify/flash-list';
import { Text } from 'react-native';
import Animated from 'react-native-reanimated';

import { registerFloor } from './Floor';

registerFloor(() => (
  <Animated.View style={{ flex: 1 }}>
    <FlashList data={[]} renderItem={null} ListEmptyComponent={<Text>Ready</Text>} />
  </Animated.View>
));
