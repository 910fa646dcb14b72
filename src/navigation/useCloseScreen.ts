import { StackActions, useNavigation, useRoute } from '@react-navigation/native';

/** Takes this very screen off its stack, also while another one lies over it, unless it has gone by then. */
export function useCloseScreen() {
  const navigation = useNavigation();
  const { key } = useRoute();
  return () => {
    const stack = navigation.getState();
    if (!stack?.routes.some((route) => route.key === key)) return;
    navigation.dispatch({ ...StackActions.pop(), source: key, target: stack.key });
  };
}

/** Goes back to the copy of this screen that was open before, or only closes this one when there is none. */
export function useReturnToEarlier() {
  const navigation = useNavigation();
  const { key, name } = useRoute();
  return () =>
    navigation.dispatch((state) => {
      const own = state.routes.findIndex((route) => route.key === key);
      const earlier = state.routes.findLastIndex((route, index) => route.name === name && index < own);
      return { ...StackActions.pop(earlier < 0 ? 1 : own - earlier), source: key, target: state.key };
    });
}
