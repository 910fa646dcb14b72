import { useNavigation } from '@react-navigation/native';
import { maxBy } from 'es-toolkit';

import { navigate, returnTo } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';

const OPENERS = [screens.addproducts, screens.inventory] as const;

/** Goes back to the product's form or the inventory where that is still open, with all that was typed in it, else to the tabs. */
export function useLeaveVariants() {
  const navigation = useNavigation();
  return () => {
    const open = navigation.getState()?.routes.map(({ name }) => name) ?? [];
    const opener = maxBy(OPENERS, (name) => open.lastIndexOf(name));
    if (opener && open.includes(opener)) returnTo(opener);
    else navigate(screens.bottomTab);
  };
}
