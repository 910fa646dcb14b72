import { range } from 'es-toolkit';

import { usePack } from '@/i18n/usePack';
import { Chip } from '@/ui/buttons/Chip';
import { Card } from '@/ui/Card';
import { BrandTextArea } from '@/ui/inputs/BrandTextArea';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { isRequired, type OptionId, type SurveyAnswers, type SurveyQuestion } from './survey';
import { surveyStrings } from './surveyStrings';

const MAX_TEXT_LENGTH = 1000;
const SCALES = { scale_1_5: range(1, 6), scale_0_10: range(0, 11) };

type Answer = SurveyAnswers[string];

interface Props {
  number: number;
  question: SurveyQuestion;
  answer: Answer | undefined;
  onAnswer: (answer: Answer) => void;
}

function Scale({ steps, question, answer, onAnswer }: { steps: number[] } & Omit<Props, 'number'>) {
  const strings = usePack(surveyStrings);
  return (
    <>
      <View style={styles.chips}>
        {steps.map((step) => (
          <Chip
            key={step}
            label={String(step)}
            accessibilityLabel={`${question.text} ${step}`}
            selected={answer === step}
            onPress={() => onAnswer(step)}
          />
        ))}
      </View>
      <View style={styles.ends}>
        <Typography variant="caption">{strings.low}</Typography>
        <Typography variant="caption">{strings.high}</Typography>
      </View>
    </>
  );
}

function Options({ question, answer, onAnswer }: Pick<Props, 'question' | 'answer' | 'onAnswer'>) {
  const chosen = Array.isArray(answer) ? answer : [];
  const toggle = (id: OptionId) =>
    onAnswer(chosen.includes(id) ? chosen.filter((other) => other !== id) : [...chosen, id]);
  return (
    <View style={styles.chips}>
      {question.options.map(({ id, label }) => (
        <Chip key={id} label={label} selected={chosen.includes(id)} onPress={() => toggle(id)} />
      ))}
    </View>
  );
}

export function QuestionCard({ number, question, answer, onAnswer }: Props) {
  const strings = usePack(surveyStrings);
  const { type, text } = question;

  function input() {
    if (type === 'multi') return <Options question={question} answer={answer} onAnswer={onAnswer} />;
    if (type !== 'text')
      return <Scale steps={SCALES[type]} question={question} answer={answer} onAnswer={onAnswer} />;
    return (
      <BrandTextArea
        accessibilityLabel={text}
        value={typeof answer === 'string' ? answer : ''}
        onChangeText={onAnswer}
        maxLength={MAX_TEXT_LENGTH}
      />
    );
  }

  return (
    <Card style={styles.card}>
      <Typography variant="strong">
        {`${number}. ${text}`}
        {isRequired(question) ? ' *' : <Typography color="mute">{` · ${strings.optional}`}</Typography>}
      </Typography>
      {input()}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  ends: { flexDirection: 'row', justifyContent: 'space-between' },
});
