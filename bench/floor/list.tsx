// A list as bare as can be: 500 rows with a picture and two lines.
import { FlashList } from '@shopify/flash-list';
import { Image } from 'expo-image';
import { StyleSheet, Text, View } from 'react-native';

import { registerFloor } from './Floor';

const PEOPLE = ['liam', 'sofia', 'maya', 'noah', 'elena', 'kenji', 'diego', 'amara'];
/**
 * The pictures repeat after the last name: with eight names, index 8 gives 8 % 8 = 0, so "Row 9"
 * shows the same one as "Row 1".
 */
const ROWS = Array.from({ length: 500 }, (_, index) => ({
  title: `Row ${index + 1}`,
  text: 'What it says',
  picture: `/files/seed/avatars/${PEOPLE[index % PEOPLE.length]}.jpg`,
}));

registerFloor(() => (
  <FlashList
    data={ROWS}
    renderItem={({ item: { title, text, picture } }) => (
      <View style={styles.row}>
        <Image source={{ uri: picture }} style={styles.picture} />
        <View>
          <Text>{title}</Text>
          <Text>{text}</Text>
        </View>
      </View>
    )}
  />
));

/**
 * Rows read these styles when they render, after the module has run to its end. Drawn during the
 * registration above, they would meet an uninitialised constant.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, height: 72, paddingHorizontal: 16 },
  picture: { width: 48, height: 48, borderRadius: 24 },
});
