/*
 * Lays out a whole screen in colours that the caller passes in, with a fixed header above a
 * scrolling form body. The header stays outside the scroll view, so the back button and the title
 * remain in place while the children move. `color` reaches only those two; the mark and the
 * children must bring their own.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { type Refreshable, useRefreshControl } from '@/ui/list/useRefreshControl';
import { StatusBar, StyleSheet, View } from '@/ui/primitives';
import { BrandBackButton } from '@/ui/screen/BrandBackButton';
import { Form, type FormSending } from '@/ui/screen/Form';
import { FormScrollView } from '@/ui/screen/FormScrollView';
import { AntonText } from '@/ui/text/AntonText';

interface Props {
  title: string;
  /** The same in every theme, so everything on it brings a colour too. */
  background: string;
  color: string;
  /** Stands before the title. */
  mark?: ReactNode;
  refresh?: Refreshable;
  sending?: FormSending;
  contentStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A screen in dark colours of its own. */
export function PaintedScreen(props: Props) {
  const { title, background, color, mark, refresh, sending, contentStyle, children } = props;
  // The insets are added to the screen's own spacing. With 47 at the top and 34 at the bottom, the
  // header is padded by 51 and the end of the content by 74.
  const { top, bottom } = useSafeAreaInsets();
  const refreshControl = useRefreshControl(refresh);
  return (
    <Form sending={sending} title={title}>
      <View style={[styles.screen, { backgroundColor: background }]}>
        <StatusBar barStyle="light-content" />
        <View style={[styles.header, { paddingTop: top + 4 }]}>
          <BrandBackButton color={color} />
          {mark}
          <AntonText role="heading" size={24} numberOfLines={2} style={[styles.title, { color }]}>
            {title}
          </AntonText>
        </View>
        <FormScrollView
          contentContainerStyle={[styles.content, { paddingBottom: bottom + 40 }, contentStyle]}
          refreshControl={refreshControl}
        >
          {children}
        </FormScrollView>
      </View>
    </Form>
  );
}

/**
 * The bottom padding set in the component replaces the 16 of `content`, and `contentStyle` comes
 * last, so it can override both. `flexGrow` lets short content fill the height.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 16, paddingBottom: 6 },
  title: { flex: 1 },
  content: { flexGrow: 1, padding: 16 },
});
