/*
 * Supplies the name field with what was typed, else the stored name, else the one kept from an
 * Apple sign-in.
 */
import { useState } from 'react';

import { isFullName } from '@/accounts/profile/isProfileComplete';
import { readProviderKeys } from '@/accounts/saved/providerKeys';
import { useLoad } from '@/lib/useLoad';

export function useNameField(storedName: string) {
  // Undefined means untouched; a field cleared to '' stays empty and is not prefilled again.
  const [typed, setFullName] = useState<string>();
  const keys = useLoad(['provider-keys'], readProviderKeys).data;
  const isApple = keys?.authProvider === 'apple';
  const prefilled = storedName || (isApple && keys.appleName) || '';

  // Apple forbids asking again for a name that it has given.
  const isNameHidden = isApple && typed === undefined && isFullName(prefilled);
  return { fullName: typed ?? prefilled, setFullName, isNameHidden };
}
