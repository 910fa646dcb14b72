/*
 * Lets an admin look up users by text and open the web dashboard. Typing changes nothing but
 * `text`; a search starts when the button or the keyboard's search key raises a counter, which is
 * part of the key given to useLoad. AdminResults then draws whatever state that load is in. The
 * screen builds its own header instead of using BrandScreen, so it applies the safe-area insets
 * itself.
 */
import { useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { openWebUrl } from '@/core/openWebUrl';
import { env } from '@/env';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLoad } from '@/lib/useLoad';
import { goBack } from '@/navigation/navigate';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StatusBar, StyleSheet, Text, TextInput, View } from '@/ui/primitives';
import { FormScrollView } from '@/ui/screen/FormScrollView';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';
import { withAlpha } from '@/ui/theme/rgb';

import { AdminResults } from './AdminResults';
import { adminSearchUsers } from './adminSearchUsers';
import { adminStrings } from './adminStrings';

export function AdminScreen() {
  const common = useStrings();
  const strings = usePack(adminStrings);
  // The top inset pads the outer view, so its red background runs up behind the status bar while
  // the header starts below it. The bottom inset is added to 32 at the end of the scrolled
  // content.
  const insets = useSafeAreaInsets();
  const [text, setText] = useState('');
  // The number of searches asked for so far. 0 means none yet, which keeps the screen from loading
  // anything when it opens.
  const [searches, setSearches] = useState(0);
  // The key is null at first, then ['admin-users', 1], ['admin-users', 2] and so on. As each
  // search has a new key, the same text can be looked up again for fresh results. `text` is not
  // part of the key: with it there, each keystroke after the first search would change the key.
  const results = useLoad(searches > 0 ? ['admin-users', searches] : null, () => adminSearchUsers(text));
  // Two calls before the next render both set the same number, so they count as one search.
  const search = () => setSearches(searches + 1);

  // The button and the keyboard's search key share the same `search` function. Capitals and
  // corrections are turned off for the input, since they would alter usernames and email addresses
  // as they are typed. The results sit between the search row and the web tools, so the tools move
  // down as cards appear.
  return (
    <View style={[styles.screen, { paddingTop: insets.top }]}>
      <StatusBar barStyle="light-content" />
      <View style={styles.header}>
        <Touchable accessibilityLabel={common.back} hitSlop={12} onPress={goBack}>
          <Icon name="chevron-left" size={28} color={P.onRed} />
        </Touchable>
        <Text role="heading" style={[brand.headerTitle, styles.onRed, styles.fill]}>
          {strings.title}
        </Text>
        <View style={styles.badge}>
          <Text style={brand.eyebrow}>{strings.readOnly}</Text>
        </View>
      </View>
      <FormScrollView contentContainerStyle={[styles.content, { paddingBottom: insets.bottom + 32 }]}>
        <Text style={[brand.eyebrow, styles.onRed]}>{strings.lookup}</Text>
        <View style={styles.searchRow}>
          <TextInput
            accessibilityLabel={strings.placeholder}
            placeholder={strings.placeholder}
            value={text}
            onChangeText={setText}
            autoCapitalize="none"
            autoCorrect={false}
            returnKeyType="search"
            onSubmitEditing={search}
            style={[brand.input, styles.fill]}
          />
          <Touchable onPress={search} style={[styles.button, styles.darkButton]}>
            <Text style={[brand.buttonText, styles.onDark]}>{strings.search}</Text>
          </Touchable>
        </View>
        <AdminResults source={results} />
        <View style={styles.tools}>
          <Text style={[brand.eyebrow, styles.onRed]}>{strings.tools}</Text>
          <Text style={[brand.body, styles.onRed]}>{strings.toolsNote}</Text>
          <Touchable
            onPress={() => void openWebUrl(`https://${env.webHost}/dashboard`)}
            style={[styles.button, styles.outlinedButton]}
          >
            <Text style={[brand.buttonText, styles.onRed]}>{strings.openWeb}</Text>
          </Touchable>
        </View>
      </FormScrollView>
    </View>
  );
}

/**
 * `fill` takes the width that is left in the header and in the search row, and minWidth 0 lets it
 * shrink below its content. `button` holds the shape that both buttons share, with darkButton and
 * outlinedButton adding just their colours or border. onRed and onDark come after the brand text
 * styles in each list, as the later style wins and the text colour would otherwise be the brand
 * style's own.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: P.red },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 10 },
  fill: { flex: 1, minWidth: 0 },
  onRed: { color: P.onRed },
  onDark: { color: P.white },
  badge: { paddingHorizontal: 10, paddingVertical: 5, borderRadius: 999, backgroundColor: P.bg },
  content: { gap: 12, padding: 16 },
  searchRow: { flexDirection: 'row', gap: 8 },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 48,
    paddingHorizontal: 18,
    borderRadius: 12,
  },
  darkButton: { backgroundColor: P.black },
  outlinedButton: { borderWidth: 2, borderColor: P.onRed },
  tools: {
    gap: 12,
    marginTop: 12,
    paddingTop: 24,
    borderTopWidth: 1,
    borderTopColor: withAlpha(P.white, 0.35),
  },
});
