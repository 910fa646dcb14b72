import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';

import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';

import { getInitPage, searchEverything, tryToFollow } from './socialSearchApi';
import { withFollowed } from './withFollowed';

export function useSocialSearch() {
  const [text, onSearch] = useState('');
  const discovery = useLoad(['social-discovery'], getInitPage);
  const results = useLoad(text ? ['social-search', text] : null, () => searchEverything(text));
  useOnReturn(useIsFocused(), discovery.reload);

  async function onPressFollow(userId: string) {
    if (!(await tryToFollow(userId))) return;
    results.update((found) => ({ ...found, users: withFollowed(found.users, userId) }));
    discovery.update((shown) => ({ ...shown, creators: withFollowed(shown.creators, userId) }));
    await discovery.reload();
  }

  return { text, onSearch, discovery, results, onPressFollow };
}
