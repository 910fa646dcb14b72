import { StackActions, useNavigation, useRoute } from '@react-navigation/native';

/** Takes this very screen off its stack, also while another one lies over it. */
export function useCloseScreen() {
  const navigation = useNavigation();
  const { key } = useRoute();
  return () => navigation.dispatch((state) => ({ ...StackActions.pop(), source: key, target: state.key }));
}
