/*
 * Shows the stored notification sections as one list with sticky headers. Mounting dispatches a
 * fetch, the selector supplies the sections, and each render flattens them into lines that
 * `renderLine` turns into a header or an entry. Single entries are deleted from their own rows,
 * while the button in the title bar clears everything after a confirmation.
 */
import { useEffect, useRef } from 'react';

import { getNotificationListAction } from '@/core/store/listThunks';
import { deleteAllNotification } from '@/core/store/slices/appActions';
import type { NotificationEntry, NotificationSection } from '@/core/store/slices/AppState';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { useAppSelector } from '@/core/store/useAppSelector';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { CommonTitle } from '@/notifications/CommonTitle';
import { inboxStrings } from '@/notifications/inbox/inboxStrings';
import { FlashList } from '@/platform/FlashList';
import { IconButton } from '@/ui/buttons/IconButton';
import { useClearOfSystemBar } from '@/ui/layout/useClearOfSystemBar';
import { ConfirmModal, type ConfirmModalHandle } from '@/ui/overlays/ConfirmModal';
import { BrandScreen } from '@/ui/screen/BrandScreen';

import { NotificationCommonHeader } from './NotificationCommonHeader';
import { NotificationListItem } from './NotificationListItem';

/** A section's header, or one of its items. */
interface Line {
  section: NotificationSection;
  entry?: NotificationEntry;
}

/**
 * A line without an entry is its section's header. Only sections of the type 'header' get the band
 * with pictures; the others get a plain title.
 */
function renderLine({ section, entry }: Line) {
  if (entry) return <NotificationListItem item={entry} section={section} />;
  return section.type === 'header' ? (
    <NotificationCommonHeader section={section} />
  ) : (
    <CommonTitle title={section.title} />
  );
}

/** The first-generation list, which shows what the state store holds. */
export function NotificationPage() {
  const strings = useStrings();
  const { areYouSureToDelete } = usePack(inboxStrings);
  const dispatch = useAppDispatch();
  const sections = useAppSelector((state) => state.appReducer.notificationList);
  const clearOfBar = useClearOfSystemBar();
  // The dialog is opened through this handle, which is null until the dialog has mounted; hence
  // the optional call in the button.
  const question = useRef<ConfirmModalHandle>(null);
  // Sections with two entries and one entry give five lines, with headers at 0 and 3. A section
  // without entries still gives its header.
  const lines = sections.flatMap((section): Line[] => [
    { section },
    ...section.data.map((entry) => ({ section, entry })),
  ]);

  // Nothing waits for this, so the page first draws whatever the store already holds.
  useEffect(() => dispatch(getNotificationListAction()), [dispatch]);

  // The sticky indices come from the same `lines` as the data and must stay so, or the wrong rows
  // would stick. A header's key ends in the bare slash, which keeps it apart from the keys of its
  // entries.
  return (
    <BrandScreen
      scroll={false}
      title={strings.notifications}
      right={<IconButton icon="trash-2" label={strings.delete} onPress={() => question.current?.show()} />}
    >
      <FlashList
        data={lines}
        contentContainerStyle={clearOfBar}
        keyExtractor={({ section, entry }) => `${section.id}/${entry?.id ?? ''}`}
        getItemType={({ entry }) => (entry ? 'entry' : 'header')}
        stickyHeaderIndices={lines.flatMap(({ entry }, place) => (entry ? [] : [place]))}
        renderItem={({ item }) => renderLine(item)}
      />
      <ConfirmModal
        ref={question}
        message={areYouSureToDelete}
        yesTitle={strings.delete.toUpperCase()}
        noTitle={strings.cancel}
        onPressYes={() => dispatch(deleteAllNotification())}
      />
    </BrandScreen>
  );
}
