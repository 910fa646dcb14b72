import type { ComponentRef, ReactNode, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { KeyboardAvoidingView } from '@/platform/keyboard';
import { type Refreshable, useRefreshControl } from '@/ui/list/useRefreshControl';
import { StyleSheet, View } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';

import { BrandHeader, type BrandHeaderProps } from './BrandHeader';
import { Form, type FormSending } from './Form';
import { FormScrollView } from './FormScrollView';
import { ScreenFooter } from './ScreenFooter';
import { useRoomForFooter } from './useRoomForFooter';

interface Props extends BrandHeaderProps {
  children?: ReactNode;
  /** Off when the content is a list, which then gets the whole area, without padding. */
  scroll?: boolean;
  /**
   * With `scroll` off, for content with text fields: it ends above the keyboard. A `KeyboardAvoidingView` further in
   * would miss by the height of the header.
   */
  avoidKeyboard?: boolean;
  contentStyle?: StyleProp<ViewStyle>;
  /** Scrolls the content. */
  scroller?: Ref<ComponentRef<typeof FormScrollView>>;
  /** Stays in view under the content. */
  footer?: ReactNode;
  /** Turns on pull to refresh; a `useLoad` result fits. */
  refresh?: Refreshable;
  /** For a form: what its `useSubmit` or `usePayment` gave. Only the way back stays open while it is on its way. */
  sending?: FormSending;
}

export function BrandScreen({
  children,
  scroll = true,
  avoidKeyboard = false,
  contentStyle,
  scroller,
  footer,
  refresh,
  sending,
  ...header
}: Props) {
  const insets = useSafeAreaInsets();
  const { bottomOffset, onFooterLayout } = useRoomForFooter();
  const refreshControl = useRefreshControl(refresh);
  const screen = (
    <View style={brand.screen}>
      <BrandHeader {...header} />
      {scroll ? (
        <FormScrollView
          ref={scroller}
          bottomOffset={bottomOffset}
          contentContainerStyle={[styles.content, { paddingBottom: insets.bottom + 40 }, contentStyle]}
          refreshControl={refreshControl}
        >
          {children}
        </FormScrollView>
      ) : avoidKeyboard ? (
        <KeyboardAvoidingView behavior="padding" style={[styles.fill, contentStyle]}>
          {children}
        </KeyboardAvoidingView>
      ) : (
        <View style={[styles.fill, contentStyle]}>{children}</View>
      )}
      {footer ? <ScreenFooter onLayout={onFooterLayout}>{footer}</ScreenFooter> : null}
    </View>
  );
  return (
    <Form sending={sending} title={header.title}>
      {screen}
    </Form>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, padding: 16 },
  fill: { flex: 1 },
});
