import { type ComponentProps, useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { readId } from '@/lib/read';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { watchScreen } from '@/navigation/watchScreen';
import { StyleSheet, TextInput, View } from '@/ui/primitives';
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
  createChannel,
  getChannelRequirements,
} from './channelsApi';
import { channelStrings } from './channelStrings';
import { LOOK, look } from './look';

const DEFAULTS = { nameMin: 2, nameMax: 60, descriptionMax: 500 };
const EMOJI_LENGTH = 16;

const openChannel = (channelId: string) => navigate(screens.channel, { channelId });

export function CreateChannel() {
  const strings = usePack(channelStrings);
  const requirements = useLoad([], getChannelRequirements).data;
  const [name, setName] = useState('');
  const [emoji, setEmoji] = useState('');
  const [description, setDescription] = useState('');
  const { limits, existingChannelId, canCreate } = requirements ?? {};
  const isReady = name.trim().length >= (limits?.nameMin ?? DEFAULTS.nameMin) && canCreate !== false;

  /** Answers the member's channel, be it new or an earlier one. */
  async function create(): Promise<string | undefined> {
    const fields = {
      name: name.trim(),
      emoji: emoji.trim() || undefined,
      description: description.trim() || undefined,
    };
    try {
      const channel = await createChannel(fields);
      if (channel) return channel.id;
      toast.show(strings.createFailed, toast.LONG);
    } catch (error) {
      const knownId = readId(channelErrorData(error).channelId) ?? existingChannelId;
      if (channelErrorCode(error) === 'CHANNEL_ALREADY_EXISTS' && knownId) return knownId;
      toast.show(channelErrorMessage(error, strings.createFailed), toast.LONG);
    }
    return undefined;
  }

  const creation = useSubmit(async () => {
    const isStillHere = watchScreen();
    const channelId = await create();
    if (channelId && isStillHere()) openChannel(channelId);
  });

  return (
    <ChannelFrame title={strings.newChannel}>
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
    </ChannelFrame>
  );
}

/** What the member has to see to first. */
function Unmet({ requirements: { checks, existingChannelId } }: { requirements: ChannelRequirements }) {
  const strings = usePack(channelStrings);
  const unmet = checks.filter(({ ok }) => ok === false);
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
