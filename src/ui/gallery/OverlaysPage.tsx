import { useRef } from 'react';

import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { BottomRbSheet, type BottomRbSheetHandle } from '@/ui/older/BottomRbSheet';
import { BrandActionSheet } from '@/ui/overlays/BrandActionSheet';
import { BrandSheetRow } from '@/ui/overlays/BrandSheetRow';
import { ConfirmModal, type ConfirmModalHandle } from '@/ui/overlays/ConfirmModal';
import { type MenuItem, MenuOption } from '@/ui/overlays/MenuOption';
import { Sheet } from '@/ui/overlays/Sheet';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet } from '@/ui/primitives';
import { EmptyState } from '@/ui/states/EmptyState';

import { report } from './report';

const MENU: MenuItem[] = [
  { label: 'Rename', icon: 'edit-2', onPress: report('rename') },
  { label: 'Discard', icon: 'trash-2', danger: true, onPress: report('discard') },
];

export function OverlaysPage() {
  const actions = useSheet();
  const form = useSheet();
  const panel = useRef<BottomRbSheetHandle>(null);
  const question = useRef<ConfirmModalHandle>(null);
  const act = (what: string) => () => actions.closeThen(report(what));

  return (
    <>
      <MenuOption title="Top menu" data={MENU} container={styles.topMenu} />
      <BrandButton variant="ghost" title="Action sheet" onPress={actions.open} />
      <BrandButton variant="ghost" title="Form sheet" onPress={form.open} />
      <BrandButton
        variant="ghost"
        title="Panel"
        onPress={() =>
          panel.current?.show({ filter: <EmptyState icon="message-circle" title="No comments" /> })
        }
      />
      <BrandButton variant="ghost" title="Question" onPress={() => question.current?.show()} />
      <MenuOption title="Bottom menu" data={MENU} container={styles.bottomMenu} />

      <BrandActionSheet
        {...actions.props}
        eyebrow="Post options"
        cancelLabel="Cancel"
        highlight={{ icon: 'zap', label: 'Boost', sub: 'Reach more people', onPress: act('boost') }}
        quick={[
          { key: 'save', icon: 'bookmark', label: 'Saved', active: true, onPress: act('save') },
          { key: 'link', icon: 'link', label: 'Copy link', onPress: act('link') },
          { key: 'share', icon: 'share-2', label: 'Share', onPress: act('share') },
        ]}
        danger={<BrandSheetRow icon="flag" label="Report" danger last onPress={act('report')} />}
      >
        <BrandSheetRow icon="eye-off" label="Hide" sub="See fewer posts like this" onPress={act('hide')} />
        <BrandSheetRow icon="user-minus" label="Unfollow" last onPress={act('unfollow')} />
      </BrandActionSheet>
      <Sheet
        {...form.props}
        title="New list"
        footer={<BrandButton title="Create" onPress={() => form.closeThen(report('create'))} />}
      >
        <BrandField label="Name" placeholder="Summer trip" />
        <MenuOption title="Inner menu" data={MENU} container={styles.topMenu} />
      </Sheet>
      <BottomRbSheet ref={panel} />
      <ConfirmModal
        ref={question}
        message="Delete this post?"
        submessage="It will be gone for good."
        onPressYes={report('yes')}
        onPressNo={report('no')}
      />
    </>
  );
}

const styles = StyleSheet.create({
  topMenu: { alignSelf: 'flex-end', marginTop: 8 },
  bottomMenu: { alignSelf: 'flex-start', marginTop: 'auto' },
});
