import { useState } from 'react';

import { IconButton } from '@/ui/buttons/IconButton';
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { StyleSheet } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { FormScrollView } from '@/ui/screen/FormScrollView';

import { ButtonsPage } from './ButtonsPage';
import { FieldsPage } from './FieldsPage';
import { OverlaysPage } from './OverlaysPage';
import { RowsPage } from './RowsPage';
import { SignInPage } from './SignInPage';
import { StatesPage } from './StatesPage';

const PAGES = {
  Buttons: ButtonsPage,
  Rows: RowsPage,
  Fields: FieldsPage,
  States: StatesPage,
  Overlays: OverlaysPage,
};
type PageName = keyof typeof PAGES;
const OPTIONS = (Object.keys(PAGES) as PageName[]).map((name) => ({ value: name, label: name }));

/** Every piece of the kit, for developers: its texts are not translated. */
export function KitGallery() {
  const [pageName, setPageName] = useState<PageName>('Buttons');
  const [showsSignIn, setShowsSignIn] = useState(false);
  const Page = PAGES[pageName];

  if (showsSignIn) return <SignInPage onBack={() => setShowsSignIn(false)} />;
  return (
    <BrandScreen
      eyebrow="Sandbox"
      title="Kit gallery"
      scroll={false}
      right={<IconButton icon="log-in" label="Sign-in frame" onPress={() => setShowsSignIn(true)} />}
    >
      <BrandSegmented scroll options={OPTIONS} value={pageName} onChange={setPageName} />
      <FormScrollView key={pageName} contentContainerStyle={styles.page}>
        <Page />
      </FormScrollView>
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: 12, padding: 16 },
});
