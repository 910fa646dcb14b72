// The themed basics. Screens take them from here, never from React Native, so that the theme's passes run on them.
export { Modal } from './basics/Modal';
export { Pressable } from './basics/Pressable';
export { StatusBar } from './basics/StatusBar';
export { StyleSheet } from './basics/StyleSheet';
export { AnimatedText, Text } from './basics/Text';
export { TextInput, type TextInputProps } from './basics/TextInput';
export { useIsCovered } from './basics/useIsCovered';
export { ActivityIndicator, AnimatedView, Image, RefreshControl, ScrollView, View } from './basics/views';
