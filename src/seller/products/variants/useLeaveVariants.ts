import { useNavigation } from '@react-navigation/native';

import { navigate, returnTo } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';

/** Goes back to the product's form where that is still open, with all that was typed in it, else to the tabs. */
export function useLeaveVariants() {
  const navigation = useNavigation();
  return () => {
    const isFormOpen = navigation.getState()?.routes.some(({ name }) => name === screens.addproducts);
    if (isFormOpen) returnTo(screens.addproducts);
    else navigate(screens.bottomTab);
  };
}
