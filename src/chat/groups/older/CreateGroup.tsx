/*
 * Draws a fixed head, a few rows and buttons, and one member row for each entry in the store's
 * notification list. Only the picture and the ids of a row come from its entry, as the texts are
 * the same on every row. Swiping a row offers actions that dispatch to the shared store, and the
 * row goes once the selector returns a list without that entry. Three sheets sit at the end of the
 * page, each opened by its own control.
 */
import { deleteNotification } from '@/core/store/slices/appActions';
import type { NotificationEntry, NotificationSection } from '@/core/store/slices/AppState';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { useAppSelector } from '@/core/store/useAppSelector';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { goBack } from '@/navigation/navigate';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { IconButton } from '@/ui/buttons/IconButton';
import { Divider } from '@/ui/Divider';
import { Avatar } from '@/ui/images/Avatar';
import { UserAvatar } from '@/ui/images/UserAvatar';
import { SwipeableRow } from '@/ui/list/SwipeableRow';
import { Sheet } from '@/ui/overlays/Sheet';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandRow } from '@/ui/rows/BrandRow';
import { BrandSection } from '@/ui/rows/BrandSection';
import { ListRow } from '@/ui/rows/ListRow';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Typography } from '@/ui/text/Typography';

import { fixedGroupStrings, olderGroupStrings } from './olderGroupStrings';

/** Sample content in the shape of a group's page. It creates nothing, and most of its controls wait for a use. */
export function CreateGroup() {
  const common = useStrings();
  const strings = usePack(olderGroupStrings);
  const fixed = usePack(fixedGroupStrings);
  // Read from the store rather than copied into state, so a dispatched deletion shows here without
  // further work.
  const sections = useAppSelector((state) => state.appReducer.notificationList);
  // Each sheet has a state of its own. Its open function goes to a control on the page and its
  // props are spread into the Sheet below, so the three names must stay paired with the right
  // sheet.
  const mute = useSheet();
  const member = useSheet();
  const report = useSheet();

  // The sections are flattened into one run of rows without headings: sections of 2 and 3 entries
  // give five rows, and an empty section adds none. The key joins both ids, because an entry id
  // alone need not be unique across sections: entry 7 in sections 1 and 2 becomes 1/7 and 2/7.
  // None of the sheets closes on a press beside it, and the report sheet's cancel button calls
  // report.close itself.
  return (
    <BrandScreen showBack={false} right={<IconButton icon="x" label={common.close} onPress={goBack} />}>
      <View style={styles.head}>
        <Avatar standIn="group" size={110} />
        <Typography role="heading" variant="title">
          {strings.gName}
        </Typography>
        <Typography numberOfLines={1}>{fixed.sampleDescription}</Typography>
      </View>
      <BrandSection>
        <BrandRow icon="image" label={strings.mediaLink} />
        <BrandRow icon="bookmark" label={strings.pMessage} />
        <BrandRow icon="bell" label={strings.muteNoti} onPress={mute.open} />
      </BrandSection>
      <View style={styles.members}>
        <Typography role="heading" variant="heading">
          {strings.gMem}
        </Typography>
        <Typography color="accent">{common.add}</Typography>
      </View>
      {sections.flatMap((section) =>
        section.data.map((item) => (
          <SampleRow key={`${section.id}/${item.id}`} item={item} section={section} />
        )),
      )}
      <Divider />
      <View style={styles.buttons}>
        <BrandButton variant="ghost" title={strings.clearChat} />
        <BrandButton variant="ghost" title={strings.exitGroup} onPress={member.open} />
        <BrandButton title={strings.reportGroup} onPress={report.open} />
      </View>

      <Sheet {...mute.props} closeOnBackdrop={false} title={fixed.muteNoti}>
        <View style={styles.buttons}>
          <BrandButton variant="ghost" title={fixed.eHours} />
          <BrandButton variant="ghost" title={fixed.oWeek} />
          <BrandButton variant="ghost" title={fixed.forever} />
        </View>
      </Sheet>
      <Sheet {...member.props} closeOnBackdrop={false} title={fixed.sampleName}>
        <View style={styles.buttons}>
          <View style={styles.head}>
            <Avatar size={80} />
            <Typography color="mute">{fixed.sampleHandle}</Typography>
          </View>
          <BrandButton variant="ghost" title={fixed.makeAdmin} />
          <BrandButton title={fixed.removeMember} />
        </View>
      </Sheet>
      <Sheet {...report.props} closeOnBackdrop={false} label={strings.reportGroup}>
        <View style={styles.buttons}>
          <BrandButton variant="ghost" title={fixed.offensive} />
          <BrandButton variant="ghost" title={fixed.spam} />
          <BrandButton title={fixed.cancel} onPress={report.close} />
        </View>
      </Sheet>
    </BrandScreen>
  );
}

/**
 * Needs the section as well as the entry, since both ids go into the swipe id and into the
 * deletion. The swipe id has the same form as the row's key in the page, so the two change
 * together.
 */
function SampleRow({ item, section }: { item: NotificationEntry; section: NotificationSection }) {
  const strings = usePack(fixedGroupStrings);
  const dispatch = useAppDispatch();
  // Shared by both swipe actions, so archiving and deleting dispatch the same action for this
  // entry.
  const remove = () => dispatch(deleteNotification(section.id, item.id));
  return (
    <SwipeableRow
      id={`${section.id}/${item.id}`}
      endActions={[
        { label: strings.archive, icon: 'archive', onPress: remove },
        { label: strings.delete, icon: 'trash-2', tone: 'danger', onPress: remove },
      ]}
    >
      <ListRow
        title={strings.sampleName}
        subtitle={strings.sampleMessage}
        value={`● ${strings.active}`}
        leading={<UserAvatar image={item.image} size={44} />}
      />
    </SwipeableRow>
  );
}

/**
 * The head style also serves the member sheet, and the buttons style serves the page's foot and
 * all three sheets, so a change to either shows in several places.
 */
const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: 6, paddingBottom: 12 },
  members: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginTop: 16 },
  buttons: { gap: 10, paddingBottom: 16 },
});
