/** What the theme's texts and fields are drawn with. Their letters follow the size that is set on the phone. */
export { Text, TextInput } from 'react-native';
