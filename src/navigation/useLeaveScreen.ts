import { useNavigation } from '@react-navigation/native';

import { goBack } from './navigate';

/** Goes back after slow work, unless the member has left meanwhile. Tells whether it did. */
export function useLeaveScreen() {
  const navigation = useNavigation();
  return (): boolean => {
    const isShowing = navigation.isFocused();
    if (isShowing) goBack();
    return isShowing;
  };
}
