/*
 * Draws the studio where a member sets up and orders an AI video. useStudio holds the work, and
 * the sections read it and hand their edits back through change, so this screen keeps no state of
 * its own. Whether the member may order at all comes separately from useAiVideo. The generate
 * button needs both: access, and work that is ready.
 */
import { Chip } from '@/ai/kit/Chip';
import { ui } from '@/ai/kit/ui';
import { aiVideoStrings } from '@/ai/video/aiVideoStrings';
import { openAiVideoList } from '@/ai/video/openAiVideo';
import { UsageCounter } from '@/ai/video/UsageCounter';
import { useAiVideo } from '@/ai/video/useAiVideo';
import { usePack } from '@/i18n/usePack';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { IconButton } from '@/ui/buttons/IconButton';
import { BrandTextArea } from '@/ui/inputs/BrandTextArea';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';

import { AccessNotice } from './AccessNotice';
import { FormatSection } from './FormatSection';
import { MusicSection } from './MusicSection';
import { SourceSection } from './SourceSection';
import { MODE_NAMES, MODES } from './studioModes';
import { useStudio } from './useStudio';
import { VoiceSection } from './VoiceSection';

export function AiVideoStudio() {
  const strings = usePack(aiVideoStrings);
  // One reading serves the counter, the notice and the button, so they agree with each other.
  const access = useAiVideo();
  const studio = useStudio();
  // change is given just the field that was edited, such as the mode or the prompt, and its
  // callers count on the rest of the work being kept.
  const { work, change, stage, errorText } = studio;
  // The mode decides the heading over the prompt and the suggestions below it. A suggestion
  // replaces the whole prompt, and its chip is lit only while the prompt equals its text exactly:
  // one more letter turns it off.
  const { prompt: promptLabel, suggestions } = MODES[work.mode];
  // No stage means no text. During 'upload' it is the uploading text, during 'send' the sending
  // one.
  const busyText = stage && { upload: strings.aivUploading, send: strings.aivSending }[stage];

  // The footer keeps errors and progress next to the button. An error is announced as an alert,
  // while progress waits politely for the screen reader to finish.
  return (
    <BrandScreen
      title={strings.aivTitle}
      sending={studio.generation}
      right={<IconButton icon="film" label={strings.aivMyVideos} onPress={openAiVideoList} />}
      contentStyle={styles.page}
      footer={
        <>
          {errorText && (
            <Text role="alert" style={ui.err}>
              {errorText}
            </Text>
          )}
          {busyText && (
            <Text aria-live="polite" style={ui.small}>
              {busyText}
            </Text>
          )}
          <BrandButton
            icon="zap"
            title={strings.aivGenerate}
            loading={studio.generation.busy}
            disabled={!access.canUse || !studio.isReady}
            onPress={studio.generation.submit}
          />
        </>
      }
    >
      <UsageCounter me={access.me} />
      <AccessNotice access={access} />
      <View style={ui.row}>
        {MODE_NAMES.map((mode) => (
          <Chip
            key={mode}
            icon={MODES[mode].icon}
            label={strings[MODES[mode].label]}
            on={work.mode === mode}
            onPress={() => change({ mode })}
          />
        ))}
      </View>
      <SourceSection studio={studio} />
      <View style={ui.section}>
        <Text role="heading" style={ui.h2}>
          {strings[promptLabel]}
        </Text>
        <BrandTextArea
          accessibilityLabel={strings[promptLabel]}
          placeholder={strings.aivPromptHint}
          value={work.prompt}
          onChangeText={(prompt) => change({ prompt })}
        />
        <View style={ui.row}>
          {suggestions.map((key) => (
            <Chip
              key={key}
              label={strings[key]}
              on={work.prompt === strings[key]}
              onPress={() => change({ prompt: strings[key] })}
            />
          ))}
        </View>
      </View>
      <FormatSection work={work} change={change} />
      <MusicSection work={work} change={change} />
      <VoiceSection work={work} change={change} />
    </BrandScreen>
  );
}

const styles = StyleSheet.create({ page: { gap: 22 } });
