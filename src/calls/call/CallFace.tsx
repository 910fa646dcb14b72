/*
 * Shows the other party's avatar and name, a status line and the buttons that fit the phase of the
 * call. All state and actions come from the `call` object of `useCall`; nothing is kept here. An
 * incoming call offers decline and answer, an ended one no buttons, and any other phase a single
 * button to hang up.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { RoundBtn } from '@/calls/room/RoundBtn';
import { fill } from '@/i18n/fill';
import { Avatar } from '@/ui/images/Avatar';
import { StatusBar, StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import type { useCall } from './useCall';

/**
 * Taken from the hook's return type, so the two cannot drift apart.
 */
type Call = ReturnType<typeof useCall>;

function statusOf({ phase, ending, incoming, video, strings }: Call): string {
  if (phase === 'ended') return ending ? strings[ending] : '';
  if (phase !== 'incoming' || !incoming) return strings.callConnecting;
  const name = `@${incoming.caller.username}`;
  if (incoming.added) return fill(strings.callAddedBy, { name });
  const kind = video ? strings.callIncomingVideo : strings.callIncomingVoice;
  return incoming.isGroup ? `${name} · ${kind}` : kind;
}

interface Props {
  call: Call;
  party: { name: string; avatarUrl?: string; isGroup: boolean };
}

/** Who calls or is called, while there is no room to show. */
export function CallFace({ call, party }: Props) {
  // `hangUp` serves for declining as well as for ending; only the label differs.
  const { phase, video, strings, answer, hangUp } = call;
  const insets = useSafeAreaInsets();
  return (
    <View style={[styles.screen, { paddingTop: insets.top + 96, paddingBottom: insets.bottom + 40 }]}>
      <StatusBar barStyle="light-content" />
      <Avatar uri={party.avatarUrl} size={136} standIn={party.isGroup ? 'group' : 'user'} />
      <Text role="heading" numberOfLines={2} style={styles.name}>
        {party.name}
      </Text>
      <Text aria-live="polite" style={styles.status}>
        {statusOf(call)}
      </Text>
      <View style={styles.buttons}>
        {phase === 'incoming' && (
          <>
            <RoundBtn danger icon={HANG_UP} label={strings.callDecline} onPress={hangUp} />
            <RoundBtn answer icon={video ? 'video' : 'phone'} label={strings.callAnswer} onPress={answer} />
          </>
        )}
        {phase !== 'incoming' && phase !== 'ended' && (
          <RoundBtn danger icon={HANG_UP} label={strings.callEnd} onPress={hangUp} />
        )}
      </View>
    </View>
  );
}

/**
 * Declared below the component that uses it, which works because it is read at render, after the
 * module has loaded.
 */
export const HANG_UP = { type: 'MaterialIcons', name: 'call-end' } as const;

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', paddingHorizontal: 24, backgroundColor: P.black },
  name: {
    marginTop: 24,
    fontFamily: fonts.PoppinsSemiBold,
    fontSize: 24,
    textAlign: 'center',
    color: P.white,
  },
  status: { marginTop: 8, fontSize: 16, textAlign: 'center', color: 'rgba(255,255,255,0.75)' },
  buttons: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'center',
    gap: 72,
  },
});
