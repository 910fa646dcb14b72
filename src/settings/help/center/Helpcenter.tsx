/*
 * Shows the front page of the help: a search field, the topics and the way to support. The typed
 * text is the one piece of state, and the results are worked out from it at each render. While
 * there is a search, its results take the place of the topics. Results and topics both open the
 * topic page, a result with its question already unfolded.
 */
import { useState } from 'react';

import { CorvAiIcon } from '@/ai/embed/CorvAiIcon';
import { openCorvAi } from '@/ai/embed/openCorvAi';
import { useFeature } from '@/config/appConfigStore';
import { useLanguage } from '@/i18n/appLanguage';
import { useStrings } from '@/i18n/useStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { HELP_EYEBROW } from '@/settings/help/HELP_EYEBROW';
import { Touchable } from '@/ui/buttons/Touchable';
import { SearchInput } from '@/ui/list/SearchInput';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandRow } from '@/ui/rows/BrandRow';
import { BrandSection } from '@/ui/rows/BrandSection';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Typography } from '@/ui/text/Typography';

import { ContactSection } from './ContactSection';
import type { HelpCategory } from './HelpCategory';
import { getHelpCategories, helpUi } from './helpTexts';
import { searchHelp } from './searchHelp';

/**
 * Counted after trimming. A shorter text opens the assistant without a question.
 */
const MIN_QUESTION_LENGTH = 3;

/**
 * A topic chosen from the list passes no `focusId`, so its answers all start closed.
 */
const openTopic = ({ id }: HelpCategory, focusId?: string) =>
  navigate(screens.HelpTopic, { categoryId: id, focusId });

export function Helpcenter() {
  const language = useLanguage();
  const { caiAsk } = useStrings();
  const hasAssistant = useFeature('corvAI');
  const [text, setText] = useState('');

  const labels = helpUi(language);
  const categories = getHelpCategories(language);
  // Without a search this is not a list, and the topics are shown. An empty list is a search that
  // found nothing, which still counts as results.
  const results = searchHelp(categories, text);
  const question = text.trim();
  // ` pin ` is trimmed to three characters and is passed on as the question. `hi` is too short, so
  // the assistant opens empty.
  const askCorvAi = () => openCorvAi(question.length >= MIN_QUESTION_LENGTH ? { question } : undefined);

  // Made once and used in both layouts, below the results or above the topics. During a search its
  // label repeats the trimmed text, even one too short to be passed on. Without the feature it is
  // `false`, which renders nothing.
  const assistantRow = hasAssistant && (
    <BrandRow
      iconNode={<CorvAiIcon size={22} />}
      label={results ? `${caiAsk}: “${question}”` : caiAsk}
      onPress={askCorvAi}
    />
  );

  // A search that finds nothing shows the count 0 and a hint, and still offers the assistant. The
  // key of a result joins the ids of category and question, so question ids need to be unique
  // within their category alone.
  return (
    <BrandScreen eyebrow={HELP_EYEBROW} title={labels.title}>
      <Typography role="heading" variant="title" style={styles.hello}>
        {labels.hello}
      </Typography>
      <View style={styles.search}>
        <SearchInput
          value={text}
          onChangeText={setText}
          placeholder={labels.search}
          accessibilityLabel={labels.search}
          style={styles.field}
        />
        {hasAssistant && (
          <Touchable accessibilityLabel={caiAsk} onPress={askCorvAi} style={styles.assistant}>
            <CorvAiIcon />
          </Touchable>
        )}
      </View>

      {results ? (
        <BrandSection title={String(results.length)}>
          {results.map(({ category, item }) => (
            <BrandRow
              key={`${category.id}/${item.id}`}
              label={item.q}
              sub={category.title}
              onPress={() => openTopic(category, item.id)}
            />
          ))}
          {results.length === 0 && <Typography color="mute">{labels.noResults}</Typography>}
          {assistantRow}
        </BrandSection>
      ) : (
        <>
          {assistantRow && <BrandSection>{assistantRow}</BrandSection>}
          <BrandSection title={labels.topics}>
            {categories.map((category) => (
              <BrandRow
                key={category.id}
                icon={category.icon}
                label={category.title}
                onPress={() => openTopic(category)}
              />
            ))}
          </BrandSection>
        </>
      )}
      <ContactSection />
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  hello: { marginVertical: 12 },
  search: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 8 },
  field: { flex: 1 },
  assistant: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
