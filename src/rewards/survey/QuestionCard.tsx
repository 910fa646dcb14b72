/*
 * Draws one survey question with the input that suits its type: chips to pick several options, a
 * row of numbers, or a text field. Nothing is stored here. The current answer comes in as a prop,
 * and each press or keystroke hands the whole new answer to onAnswer, so the owner must pass it
 * back for the change to show.
 */
import { range } from 'es-toolkit';

import { usePack } from '@/i18n/usePack';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, TextInput, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { isRequired, type OptionId, type SurveyAnswers, type SurveyQuestion } from './survey';
import { SURVEY_COLORS as C } from './SURVEY_COLORS';
import { surveyStrings } from './surveyStrings';

const MAX_TEXT_LENGTH = 1000;
/**
 * The end of a range is left out, so these run from 1 to 5 and from 0 to 10. The keys are the
 * question types themselves, and a new scale type needs its entry here.
 */
const SCALES = { scale_1_5: range(1, 6), scale_0_10: range(0, 11) };

type Answer = SurveyAnswers[string];

interface Props {
  number: number;
  question: SurveyQuestion;
  answer: Answer | undefined;
  onAnswer: (answer: Answer) => void;
}

interface ChoiceProps {
  label: string;
  /** Where the label alone says too little. */
  name?: string;
  isChosen: boolean;
  onPress: () => void;
}

/**
 * Without a name of its own, a choice is read aloud by its label.
 */
function Choice({ label, name = label, isChosen, onPress }: ChoiceProps) {
  return (
    <Touchable
      accessibilityLabel={name}
      selected={isChosen}
      onPress={onPress}
      style={[styles.choice, isChosen && styles.chosen]}
    >
      <Typography variant="strong" style={isChosen ? styles.chosenText : styles.text}>
        {label}
      </Typography>
    </Touchable>
  );
}

/**
 * The spoken name joins the question and the step, since a bare "4" would be the same in each
 * scale. Pressing the chosen step again reports the same number, so a scale can be changed but not
 * emptied.
 */
function Scale({ steps, question, answer, onAnswer }: { steps: number[] } & Omit<Props, 'number'>) {
  const strings = usePack(surveyStrings);
  return (
    <>
      <View style={styles.chips}>
        {steps.map((step) => (
          <Choice
            key={step}
            label={String(step)}
            name={`${question.text} ${step}`}
            isChosen={answer === step}
            onPress={() => onAnswer(step)}
          />
        ))}
      </View>
      <View style={styles.ends}>
        <Typography variant="caption" style={styles.mute}>
          {strings.low}
        </Typography>
        <Typography variant="caption" style={styles.mute}>
          {strings.high}
        </Typography>
      </View>
    </>
  );
}

function Options({ question, answer, onAnswer }: Pick<Props, 'question' | 'answer' | 'onAnswer'>) {
  const chosen = Array.isArray(answer) ? answer : [];
  // Builds a new array in the order of choosing: with [a, b], pressing a gives [b], and pressing
  // it again gives [b, a]. Taking off the last one leaves [], which isComplete counts as
  // unanswered.
  const toggle = (id: OptionId) =>
    onAnswer(chosen.includes(id) ? chosen.filter((other) => other !== id) : [...chosen, id]);
  return (
    <View style={styles.chips}>
      {question.options.map(({ id, label }) => (
        <Choice key={id} label={label} isChosen={chosen.includes(id)} onPress={() => toggle(id)} />
      ))}
    </View>
  );
}

export function QuestionCard({ number, question, answer, onAnswer }: Props) {
  const strings = usePack(surveyStrings);
  const { type, text } = question;

  // Called as a function, not rendered as a component. A component defined in here would be a new
  // type on each render, and the text field would be mounted afresh and lose its focus while the
  // member types.
  function input() {
    if (type === 'multi') return <Options question={question} answer={answer} onAnswer={onAnswer} />;
    // With "multi" and "text" ruled out, the type is known to be a key of SCALES.
    if (type !== 'text')
      return <Scale steps={SCALES[type]} question={question} answer={answer} onAnswer={onAnswer} />;
    return (
      <TextInput
        multiline
        accessibilityLabel={text}
        value={typeof answer === 'string' ? answer : ''}
        onChangeText={onAnswer}
        maxLength={MAX_TEXT_LENGTH}
        style={styles.input}
      />
    );
  }

  return (
    <View style={styles.card}>
      <Typography variant="strong" style={styles.text}>
        {`${number}. ${text}`}
        {isRequired(question) ? (
          ' *'
        ) : (
          <Typography style={styles.mute}>{` · ${strings.optional}`}</Typography>
        )}
      </Typography>
      {input()}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: 12,
    padding: 16,
    borderWidth: 1,
    borderColor: C.line,
    borderRadius: 16,
    backgroundColor: C.card,
  },
  text: { color: C.text },
  mute: { color: C.mute },
  choice: {
    minWidth: 44,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: 22,
    backgroundColor: C.chip,
  },
  chosen: { backgroundColor: C.accent },
  chosenText: { color: C.page },
  input: {
    minHeight: 80,
    padding: 12,
    borderRadius: 12,
    backgroundColor: C.chip,
    color: C.text,
    textAlignVertical: 'top',
  },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  ends: { flexDirection: 'row', justifyContent: 'space-between' },
});
