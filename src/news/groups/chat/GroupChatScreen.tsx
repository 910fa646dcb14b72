/*
 * Puts a hidden group's chat on the screen: header, pinned messages, message list, composer, and
 * the sheets opened from them. useGroupChat supplies the group, its folded messages and the
 * sending, and useComposing builds on that same chat object, so the list, the composer and the
 * sheets all work on one state. The attach sheet leads on to the picker, the event form or the
 * poll form, and a message's menu acts on the message remembered in chosen.
 */
import { useRef, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { watchScreen } from '@/navigation/watchScreen';
import { groupStrings } from '@/news/groups/groupStrings';
import { buildInviteLink } from '@/news/groups/store/groupCrypto';
import type { HiddenGroupMessage } from '@/news/groups/store/HiddenGroup';
import { createInviteCode, setGroupPrefs } from '@/news/groups/store/hiddenGroups';
import { showAlert } from '@/platform/alert';
import { KeyboardAvoidingView } from '@/platform/keyboard';
import { share } from '@/platform/share';
import { IconButton } from '@/ui/buttons/IconButton';
import { BottomUpList, type BottomUpScroll } from '@/ui/list/BottomUpList';
import { BrandActionSheet } from '@/ui/overlays/BrandActionSheet';
import { BrandSheetRow } from '@/ui/overlays/BrandSheetRow';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';
import { ErrorState } from '@/ui/states/ErrorState';
import { LoadingState } from '@/ui/states/LoadingState';
import { Typography } from '@/ui/text/Typography';
import { toast } from '@/ui/toast';

import { Composer } from './Composer';
import { EventForm } from './EventForm';
import { CityBanner, PinnedBar } from './GroupBars';
import { groupChatText } from './groupChatStrings';
import { GroupSettings } from './GroupSettings';
import { MessageActions } from './MessageActions';
import { MessageBubble } from './MessageBubble';
import { PollForm } from './PollForm';
import { useComposing } from './useComposing';
import { useGroupChat } from './useGroupChat';

/**
 * Gives the list a moment to lay out a new message before it scrolls to it.
 */
const SCROLL_DELAY_MS = 80;

/**
 * The key makes React build a fresh OpenGroup when the route changes to another group, so the
 * chosen message and the open sheets of one group do not carry over to the next.
 */
export function GroupChatScreen() {
  const { groupPublicId } = useRouteParams(screens.corvNewsGroupChat);
  return <OpenGroup key={groupPublicId} groupPublicId={groupPublicId} />;
}

function OpenGroup({ groupPublicId }: { groupPublicId: string }) {
  const strings = usePack(groupStrings);
  const chatText = usePack(groupChatText);
  const { bottom } = useSafeAreaInsets();
  const list = useRef<BottomUpScroll>(null);
  // The list is mounted only while there are messages, so the ref can still be null when the timer
  // fires; the optional call then does nothing.
  const chat = useGroupChat(groupPublicId, () =>
    setTimeout(() => list.current?.showNewest(), SCROLL_DELAY_MS),
  );
  const composing = useComposing(groupPublicId, chat);
  // One sheet state for each overlay. The order of the names must match the order of use, and the
  // number of calls has to stay fixed, as they are hooks.
  const [settings, attaching, event, poll, actions] = [
    useSheet(),
    useSheet(),
    useSheet(),
    useSheet(),
    useSheet(),
  ];
  // Not cleared when the menu closes, so it keeps the last message until another one is picked. It
  // is null before the first.
  const [chosen, setChosen] = useState<HiddenGroupMessage | null>(null);
  const { status, group, fold, reload } = chat;

  const invite = useSubmit(
    async () => {
      // Must be taken before the await, so that it can tell whether the member has left the screen
      // while the code was being created. If they have, the code exists but is not shared.
      const isStillHere = watchScreen();
      const code = await createInviteCode(groupPublicId);
      // It holds the group's key, which nobody expects to see on another screen.
      if (isStillHere())
        await share.text({ message: fill(strings.inviteShareText, { link: buildInviteLink(code), code }) });
    },
    () => showAlert({ title: 'CorvNews', message: strings.errInvite }),
  );

  // Comes after all the hooks, so a group that goes missing while it is open does not change how
  // many of them run.
  if (status === 'missing')
    return (
      <BrandScreen title="CorvNews">
        <EmptyState icon="lock" title={strings.groupMissing} />
      </BrandScreen>
    );

  // The composer already pads itself by the bottom inset, so the same amount is taken off the
  // keyboard's padding. With an inset of 34 and a keyboard of 336, the view pads 302 and the
  // composer 34 + 8, which leaves its row 8 above the keyboard. Messages are shown by their number
  // and not by status, so those already there stay visible during a reload or after a failure. The
  // list gets a reversed copy, because toReversed leaves the fold's own array untouched.
  return (
    <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={-bottom} style={styles.fill}>
      <BrandScreen
        title={group?.name}
        eyebrow={strings.encrypted}
        scroll={false}
        right={
          group && (
            <>
              <IconButton
                icon="user-plus"
                label={strings.invite}
                loading={invite.busy}
                onPress={() => invite.submit()}
              />
              <IconButton icon="settings" label={chatText.settings} onPress={settings.open} />
            </>
          )
        }
      >
        <PinnedBar pinned={fold.pinned} />
        {group && !group.hasSeenCityHint && (
          <CityBanner
            onOpen={settings.open}
            onClose={() =>
              void setGroupPrefs(groupPublicId, { hasSeenCityHint: true }).then(reload, toast.show)
            }
          />
        )}
        {status === 'loading' && <LoadingState />}
        {status === 'failed' && <ErrorState onRetry={reload} />}
        {status === 'ready' && fold.visible.length === 0 && (
          <EmptyState icon="message-circle" title={strings.noMessages} style={styles.fill} />
        )}
        {fold.visible.length > 0 && (
          <BottomUpList
            scroll={list}
            items={fold.visible.toReversed()}
            renderItem={(item) => (
              <MessageBubble
                message={item}
                chat={chat}
                onMore={(message) => {
                  // Set together with the opening, so the menu appears with this message and not
                  // the one picked before it.
                  setChosen(message);
                  actions.open();
                }}
              />
            )}
            style={styles.fill}
          />
        )}
        <Composer composing={composing} chat={chat} onAttach={attaching.open} />
      </BrandScreen>

      <BrandActionSheet {...attaching.props} cancelLabel={chatText.cancel}>
        <BrandSheetRow
          icon="image"
          label={chatText.photoVideo}
          onPress={() => attaching.closeThen(composing.attach)}
        />
        <BrandSheetRow
          icon="calendar"
          label={chatText.event}
          onPress={() => attaching.closeThen(event.open)}
        />
        <BrandSheetRow
          icon="bar-chart-2"
          label={chatText.poll}
          onPress={() => attaching.closeThen(poll.open)}
        />
        <Typography variant="caption" style={styles.note}>
          {chatText.videoNote}
        </Typography>
      </BrandActionSheet>
      <MessageActions {...actions.props} message={chosen} chat={chat} />
      <EventForm {...event.props} groupPublicId={groupPublicId} send={chat.send} />
      <PollForm {...poll.props} groupPublicId={groupPublicId} send={chat.send} />
      {group && <GroupSettings {...settings.props} group={group} onSaved={() => void reload()} />}
    </KeyboardAvoidingView>
  );
}

/**
 * The fill style is shared by the keyboard view, the empty state and the list, so that each takes
 * the free height and the composer stays at the bottom.
 */
const styles = StyleSheet.create({ fill: { flex: 1 }, note: { paddingVertical: 12 } });
