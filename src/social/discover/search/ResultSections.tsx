/*
 * Shows what a search found: people in a grid of their own at the top, and below it a list of
 * hashtags that carries the companies in its header. The grid stays put while companies and
 * hashtags scroll together. Blocked people are left out first, and everything after that works
 * with the shortened list.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { blockedMembers } from '@/core/user/blockedMembers';
import { usePack } from '@/i18n/usePack';
import { useKept } from '@/lib/useChanged';
import { FlashList } from '@/platform/FlashList';
import { discoverStrings } from '@/social/discover/discoverStrings';
import { SectionTitle } from '@/social/discover/SectionTitle';
import { StyleSheet, View } from '@/ui/primitives';
import { NoResults } from '@/ui/states/NoResults';

import { CompanyStrip } from './CompanyStrip';
import { HashtagRow } from './HashtagRow';
import { SearchUser } from './SearchUser';
import type { searchEverything } from './socialSearchApi';

/**
 * Tied to the result of `searchEverything`, so the page can spread that result straight into the
 * props.
 */
interface Props extends Awaited<ReturnType<typeof searchEverything>> {
  onPressFollow: (userId: string) => Promise<unknown>;
}

export function ResultSections({ users: found, companies, hashtags, onPressFollow }: Props) {
  const strings = usePack(discoverStrings);
  const { bottom } = useSafeAreaInsets();
  const users = useKept(blockedMembers, found, ({ id }) => id);
  // Counts people after the filter: if the only match gets blocked, the page changes to "no
  // results" instead of staying blank. The hooks above must run before this return.
  if (users.length + companies.length + hashtags.length === 0) return <NoResults />;

  // The list is rendered even with no hashtags, because its header is what shows the companies.
  return (
    <View style={styles.page}>
      {users.length > 0 && (
        <>
          <SectionTitle title={strings.users} />
          <SearchUser data={users} onPressJoin={onPressFollow} />
        </>
      )}
      <FlashList
        data={hashtags}
        keyExtractor={({ hashTagName }) => hashTagName}
        renderItem={({ item }) => <HashtagRow hashtag={item} />}
        ListHeaderComponent={
          <>
            {companies.length > 0 && (
              <>
                <SectionTitle title={strings.fennikCompanies} />
                <CompanyStrip companies={companies} />
              </>
            )}
            {hashtags.length > 0 && <SectionTitle title={strings.hashtag} />}
          </>
        }
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingBottom: bottom + 24 }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, paddingHorizontal: 16 } });
