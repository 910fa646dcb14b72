/*
 * Shows the topics of one help group as a list and, once one is picked, its text in the same
 * screen. `openTopic` alone decides between the two, so opening or closing a topic is a change of
 * state and not a navigation. The texts are loaded for all groups together, and `group` selects
 * from them; the open topic's markup is cut into styled spans by `renderDescription`.
 */
import { useState } from 'react';

import type { StringsOf } from '@/i18n/definePack';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLoad } from '@/lib/useLoad';
import { useOnChange } from '@/lib/useOnChange';
import { useRouteParams } from '@/navigation/useRouteParams';
import { helpStrings } from '@/settings/help/helpStrings';
import { StyleSheet, Text } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { type HelpCenterContent, HelpCenterLangData } from './HelpCenterLangData';
import { HelpDetailPage } from './HelpDetailPage';
import { HelpListPage } from './HelpListPage';
import { type Mark, renderDescription } from './renderDescription';

interface Props {
  /**
   * Has to be the route the page is registered under, as its parameters are read by this name.
   */
  route: 'Bank' | 'Buyonzibbo' | 'Seelonzibbo' | 'General' | 'Message2' | 'FennikHelp';
  group: keyof HelpCenterContent;
  title: keyof StringsOf<typeof helpStrings> | 'wallet' | 'chat' | 'fennik';
  /**
   * The marks this group's texts may use; others show as written. The type demands at least one,
   * since the names are joined into a regular expression.
   */
  marks?: readonly [Mark, ...Mark[]];
}

/** A group's topics, and the open one in their place. The phone's back button leaves the page from either. */
export function TopicPage({ route, group, title, marks = ['b'] }: Props) {
  const { wallet, chat, fennik } = useStrings();
  // The three general strings are merged in last, so they win over help strings of the same name.
  const titles = { ...usePack(helpStrings), wallet, chat, fennik };
  const { data } = useRouteParams(route);
  const content = useLoad(['help-content'], HelpCenterLangData);
  // A topic passed with the route opens directly, without the list first. Its back button then
  // still leads to the list.
  const [openTopic, setOpenTopic] = useState(data);
  // Covers a screen that is already mounted and receives another topic. Parameters without a topic
  // leave the open one alone.
  useOnChange(data, () => data && setOpenTopic(data));

  if (!openTopic) {
    // While the texts are loading the list is simply empty, under its title.
    const topics = content.data?.[group].topics ?? [];
    return (
      <HelpListPage
        title={titles[title]}
        entries={topics.map((topic) => ({ label: topic.title, onPress: () => setOpenTopic(topic) }))}
      />
    );
  }

  // Positions serve as keys because the pieces come from a fixed text and are never reordered.
  // Unmarked text stays a plain string and takes the paragraph's style.
  return (
    <HelpDetailPage title={openTopic.title} onBack={() => setOpenTopic(undefined)} hidesStatusBar>
      {renderDescription(openTopic.description, marks).map((segments, paragraph) => (
        <Text key={paragraph} style={styles.paragraph}>
          {segments.map(({ text, mark }, place) =>
            mark ? (
              <Text key={place} style={styles[mark]}>
                {text}
              </Text>
            ) : (
              text
            ),
          )}
        </Text>
      ))}
    </HelpDetailPage>
  );
}

/**
 * `b`, `u` and `ub` must be named exactly like the marks, because the style is looked up by the
 * mark. They set only what differs from the paragraph.
 */
const styles = StyleSheet.create({
  paragraph: { fontSize: 16, lineHeight: 24, color: P.ink, fontFamily: fonts.PoppinsRegular },
  b: { fontFamily: fonts.PoppinsBold },
  u: { textDecorationLine: 'underline' },
  ub: { fontFamily: fonts.PoppinsBold, textDecorationLine: 'underline' },
});
