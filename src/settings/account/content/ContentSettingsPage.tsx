/*
 * Frames a content settings form with a title, a save button and a closing note. The form object
 * drives it all: its saving state goes to both the screen and the button.
 */
import type { ReactNode } from 'react';

import { useStrings } from '@/i18n/useStrings';
import { StyleSheet, Text } from '@/ui/primitives';
import { BrandHeaderAction } from '@/ui/screen/BrandHeaderAction';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { LoadingState } from '@/ui/states/LoadingState';
import { brand } from '@/ui/theme/brand';

import type { ContentForm } from './useContentSettings';

interface Props {
  title: string;
  note: string;
  form: ContentForm;
  children: ReactNode;
}

/**
 * While the form loads, the children are not mounted, so fields first appear once loading has
 * ended.
 */
export function ContentSettingsPage({ title, note, form, children }: Props) {
  const strings = useStrings();
  return (
    <BrandScreen
      title={title}
      contentStyle={styles.content}
      sending={form.saving}
      right={
        <BrandHeaderAction
          title={strings.save}
          disabled={!form.canSave}
          loading={form.saving.busy}
          onPress={form.save}
        />
      }
    >
      {form.isLoading ? (
        <LoadingState />
      ) : (
        <>
          {children}
          <Text style={[brand.hint, styles.note]}>{note}</Text>
        </>
      )}
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 0 },
  note: { marginTop: 16 },
});
