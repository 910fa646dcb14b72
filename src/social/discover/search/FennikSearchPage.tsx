/*
 * Puts a search field over two alternative bodies: the discovery sections while the field is
 * empty, the results once it holds text. One hook owns the text, both data sources and the follow
 * action, so this component only decides which source to show. The chip to the service search
 * stays in place above either body.
 */
import { extrasStrings } from '@/family/embed/extrasStrings';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { goBack, navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { discoverStrings } from '@/social/discover/discoverStrings';
import { Chip } from '@/ui/buttons/Chip';
import { TextButton } from '@/ui/buttons/TextButton';
import { SearchInput } from '@/ui/list/SearchInput';
import { StyleSheet } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Loaded } from '@/ui/states/Loaded';

import { DiscoverySections } from './DiscoverySections';
import { ResultSections } from './ResultSections';
import { useSocialSearch } from './useSocialSearch';

export function FennikSearchPage() {
  const common = useStrings();
  const strings = usePack(discoverStrings);
  const { servicesFilter } = usePack(extrasStrings);
  const { text, onSearch, discovery, results, onPressFollow } = useSocialSearch();

  // The choice uses the trimmed text, so typing only spaces keeps the discovery sections. The
  // field itself gets the untrimmed text, or a space typed between two words would vanish. Each
  // `Loaded` hands its data to the child function, which spreads it into the section's props.
  return (
    <BrandScreen
      scroll={false}
      showBack={false}
      middle={<SearchInput placeholder={strings.search_in_fennik} value={text} onChangeText={onSearch} />}
      right={<TextButton title={common.cancel} onPress={goBack} />}
    >
      <Chip
        label={`🛠  ${servicesFilter}`}
        onPress={() => navigate(screens.serviceSearch)}
        style={styles.services}
      />
      {text.trim() ? (
        <Loaded source={results}>
          {(found) => <ResultSections {...found} onPressFollow={onPressFollow} />}
        </Loaded>
      ) : (
        <Loaded source={discovery}>
          {(shown) => <DiscoverySections {...shown} onPressFollow={onPressFollow} />}
        </Loaded>
      )}
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  services: { alignSelf: 'flex-start', marginHorizontal: 16, marginTop: 8 },
});
