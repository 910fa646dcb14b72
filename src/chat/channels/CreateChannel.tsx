/*
 * Lets a member fill in and create a channel, after telling them what they still lack. The
 * requirements are loaded on opening and again on return; they supply the limits, the unmet checks
 * and the id of a channel the member already has. Submitting sends the trimmed fields and opens
 * the channel whose id comes back. A refusal because one exists already is turned into that
 * channel's id, so both ways end on the same screen.
 */
import type { ComponentProps } from 'react';

import { useMake } from '@/core/sending/useMake';
import { usePack } from '@/i18n/usePack';
import { readId } from '@/lib/read';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import { StyleSheet, TextInput, View } from '@/ui/primitives';
import { Form } from '@/ui/screen/Form';
import { FormScrollView } from '@/ui/screen/FormScrollView';
import { Typography } from '@/ui/text/Typography';
import { toast } from '@/ui/toast';

import type { ChannelRequirements } from './Channel';
import { ChannelButton } from './ChannelButton';
import { ChannelFrame } from './ChannelFrame';
import {
  channelCodeText,
  channelErrorCode,
  channelErrorData,
  channelErrorMessage,
  getChannelRequirements,
  newChannels,
} from './channelsApi';
import { channelStrings } from './channelStrings';
import { LOOK, look } from './look';

/**
 * Stand in for the limits one by one, while the requirements are loading or when a limit is not
 * given.
 */
const DEFAULTS = { nameMin: 2, nameMax: 60, descriptionMax: 500 };
/**
 * Counted in code points through Array.from, so an emoji made of two UTF-16 units counts as one
 * and is not cut in half.
 */
const EMOJI_LENGTH = 16;

/**
 * One key for the typed fields, the making and the submit, so all three speak of the same draft.
 */
const WHAT = ['channel'];

const openChannel = (channelId: string) => navigate(screens.channel, { channelId });

export function CreateChannel() {
  const strings = usePack(channelStrings);
  const { data: requirements, reload } = useLoad([], getChannelRequirements);
  // Whoever lacks something leaves to see to it.
  useOnReturn(useIsWatched(), reload);
  const [name, setName] = useTyped(WHAT, '', 'name');
  const [emoji, setEmoji] = useTyped(WHAT, '', 'emoji');
  const [description, setDescription] = useTyped(WHAT, '', 'description');
  const make = useMake(newChannels, WHAT);
  // Before the load ends these are all undefined, and the code below has to work with that.
  const { limits, existingChannelId, canCreate } = requirements ?? {};
  // Only a plain false blocks, so a member can go on while the requirements are unknown or failed
  // to load. The name is measured as it will be sent: " a " counts 1 and falls short of the
  // default 2.
  const isReady = name.trim().length >= (limits?.nameMin ?? DEFAULTS.nameMin) && canCreate !== false;

  /** Answers the member's channel, be it new or an earlier one. */
  async function create(): Promise<string> {
    // Optional fields left blank or holding just spaces go out as undefined, not as empty text.
    const fields = {
      name: name.trim(),
      emoji: emoji.trim() || undefined,
      description: description.trim() || undefined,
    };
    try {
      // Made a string because the answer of create goes on to openChannel, which takes one.
      return String((await make(fields)).id);
    } catch (error) {
      // The id that comes with the refusal is preferred, being newer than the one loaded with the
      // requirements.
      const knownId = readId(channelErrorData(error).channelId) ?? existingChannelId;
      // Returning counts as success, so onDone opens the earlier channel. Without an id there is
      // nothing to open, and the error goes on to the toast.
      if (channelErrorCode(error) === 'CHANNEL_ALREADY_EXISTS' && knownId) return knownId;
      throw error;
    }
  }

  const creation = useSubmit(create, {
    what: WHAT,
    // strings.createFailed is handed over as the text to fall back on.
    onError: (error) => toast.show(channelErrorMessage(error, strings.createFailed), toast.LONG),
    onDone: openChannel,
  });

  return (
    <ChannelFrame title={strings.newChannel}>
      <Form sending={creation} title={strings.newChannel}>
        <FormScrollView contentContainerStyle={styles.form}>
          <Typography style={look.mute}>{strings.newChannelSub}</Typography>
          {requirements && <Unmet requirements={requirements} />}
          <Field
            label={strings.name}
            placeholder={strings.namePlaceholder}
            maxLength={limits?.nameMax ?? DEFAULTS.nameMax}
            value={name}
            onChangeText={setName}
          />
          <Field
            label={strings.emoji}
            placeholder="🍈"
            value={emoji}
            onChangeText={(text) => setEmoji(Array.from(text).slice(0, EMOJI_LENGTH).join(''))}
            style={styles.emoji}
          />
          <Field
            multiline
            label={strings.description}
            placeholder={strings.descriptionPlaceholder}
            maxLength={limits?.descriptionMax ?? DEFAULTS.descriptionMax}
            value={description}
            onChangeText={setDescription}
            style={styles.description}
          />
        </FormScrollView>
        <ChannelButton
          title={strings.createChannel}
          disabled={!isReady}
          loading={creation.busy}
          onPress={() => creation.submit()}
          style={styles.button}
        />
      </Form>
    </ChannelFrame>
  );
}

/** What the member has to see to first. */
function Unmet({ requirements: { checks, existingChannelId } }: { requirements: ChannelRequirements }) {
  const strings = usePack(channelStrings);
  // A check whose ok is missing is not held against the member. The codes serve as keys below, so
  // they must differ.
  const unmet = checks.filter(({ ok }) => ok === false);
  // The button to an existing channel sits in this box too, so it appears only along with an unmet
  // check.
  if (unmet.length === 0) return null;
  return (
    <View style={[styles.box, look.bubble]}>
      <Typography role="heading" variant="strong" style={look.text}>
        {strings.beforeStart}
      </Typography>
      {unmet.map(({ code }) => (
        <Typography key={code} style={look.text}>
          {`• ${channelCodeText(code) ?? strings.requirementUnmet}`}
        </Typography>
      ))}
      {existingChannelId && (
        <ChannelButton title={strings.openYours} onPress={() => openChannel(existingChannelId)} />
      )}
    </View>
  );
}

/**
 * The style is taken out so that it can be laid over the common field look and not replace it. The
 * rest is spread first, so the label and the placeholder colour set here win over the caller's.
 */
function Field({ label, style, ...input }: ComponentProps<typeof TextInput> & { label: string }) {
  return (
    <View style={styles.block}>
      <Typography variant="strong" style={look.text}>
        {label}
      </Typography>
      <TextInput
        {...input}
        accessibilityLabel={label}
        placeholderTextColor={LOOK.mute}
        style={[look.field, style]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: 18, padding: 16 },
  block: { gap: 6 },
  emoji: { width: 96, textAlign: 'center' },
  description: { minHeight: 104, textAlignVertical: 'top' },
  box: { gap: 8, padding: 16, borderRadius: 16 },
  button: { margin: 16 },
});
