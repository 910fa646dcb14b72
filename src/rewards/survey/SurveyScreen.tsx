/*
 * Lets the member answer the current survey once and tells what it brings. The survey is loaded
 * for the app's language, while the answers live in the screen and are merged one question at a
 * time. Sending ends in a credited amount or in an error, and after an error the survey is fetched
 * again to see whether the answers arrived. From these states content() picks the single view to
 * show, and the order of its cases matters.
 */
import { useState } from 'react';

import { useLanguage } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { type Submit, useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { PaintedScreen } from '@/rewards/PaintedScreen';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';
import { outcomeText } from '@/ui/screen/outcomeText';
import { ErrorState } from '@/ui/states/ErrorState';
import { LoadingState } from '@/ui/states/LoadingState';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { QuestionCard } from './QuestionCard';
import {
  fetchSurvey,
  isComplete,
  problemOf,
  sendSurvey,
  type SurveyAnswers,
  type SurveyCurrent,
} from './survey';
import { SURVEY_COLORS as C } from './SURVEY_COLORS';
import { surveyStrings } from './surveyStrings';

/**
 * Any other app language gets the survey in English.
 */
const LANGUAGES = ['it', 'en', 'fr', 'es'];

/**
 * A promised reward comes first. Without one, two known reasons have a text of their own, and any
 * other reason shows nothing.
 */
function RewardNotice({ survey: { reward, noReward } }: { survey: SurveyCurrent }) {
  const strings = usePack(surveyStrings);
  if (reward > 0)
    return (
      <View style={styles.reward}>
        <Icon name="gift" size={18} color={C.accent} />
        <Typography style={styles.rewardText}>{fill(strings.reward, { n: reward })}</Typography>
      </View>
    );
  if (noReward !== 'us' && noReward !== 'unverified') return null;
  return <Typography style={styles.mute}>{strings[noReward]}</Typography>;
}

interface FormProps {
  survey: SurveyCurrent;
  answers: SurveyAnswers;
  /**
   * Gets a record with just the question that changed, not the full set.
   */
  onAnswer: (answer: SurveyAnswers) => void;
  problem?: string;
  sending: Submit<[]>;
}

function SurveyForm({ survey, answers, onAnswer, problem, sending }: FormProps) {
  const strings = usePack(surveyStrings);
  return (
    <>
      <Typography style={styles.mute}>{strings.intro}</Typography>
      <RewardNotice survey={survey} />
      {survey.questions.map((question, index) => (
        <QuestionCard
          key={question.id}
          number={index + 1}
          question={question}
          answer={answers[question.id]}
          onAnswer={(answer) => onAnswer({ [question.id]: answer })}
        />
      ))}
      {problem ? (
        <Typography role="alert" style={styles.problem}>
          {problem}
        </Typography>
      ) : null}
      <Touchable
        accessibilityLabel={strings.send}
        aria-busy={sending.busy}
        onPress={() => sending.submit()}
        style={[styles.send, sending.busy && styles.busy]}
      >
        {sending.busy ? (
          <ActivityIndicator aria-hidden color={C.page} />
        ) : (
          <Typography variant="heading" style={styles.sendText}>
            {strings.send}
          </Typography>
        )}
      </Touchable>
    </>
  );
}

/**
 * One key for both the typed answers and their sending. The language is not part of it, unlike the
 * key of the load.
 */
const SURVEY = ['survey'];

export function SurveyScreen() {
  const strings = usePack(surveyStrings);
  const language = useLanguage();
  const lang = LANGUAGES.includes(language) ? language : 'en';
  const { status, data: survey, reload, update } = useLoad(['survey', lang], () => fetchSurvey(lang));
  // Held here, so that they outlive the form when the language changes.
  const [answers, setAnswers] = useTyped<SurveyAnswers>(SURVEY, {});
  // Undefined until a reply is there. Zero is a real result, thanked for without an amount, so the
  // check must be against undefined and not for truthiness.
  const [credited, setCredited] = useState<number>();
  /** The survey whose answers arrived without a reply: only it tells what they bring. */
  const [arrived, setArrived] = useState<SurveyCurrent>();
  // Set by a try to send and not reset by typing. The form also looks at isReady, so the complaint
  // goes as soon as the last required answer is given.
  const [lacksAnswers, setLacksAnswers] = useState(false);
  const isReady = isComplete(survey?.questions ?? [], answers);

  async function checkAnswered() {
    const now = await fetchSurvey(lang).catch(() => null);
    // Anything else leaves the member's answers where they are.
    if (now?.reason !== 'already_answered') return;
    // Keeps the survey as it was before sending, with its promised reward, before update puts the
    // answered one in its place.
    setArrived(survey);
    update(() => now);
  }

  const sending = useSubmit(
    async () => {
      // An incomplete form gives false here, and sendSurvey is not called.
      setLacksAnswers(!isReady);
      return isReady && { reward: await sendSurvey(answers, lang) };
    },
    {
      what: SURVEY,
      // They may have arrived all the same.
      onError: () => void checkAnswered(),
      onDone: ({ reward }) => setCredited(reward),
    },
  );
  const { error } = sending;
  const failure = error === undefined ? undefined : outcomeText(error, problemOf(error));

  function content() {
    if (status === 'loading') return <LoadingState color={C.accent} />;
    // Stands before the failed case: once the answers are credited, a reload that fails, as after
    // a change of language, must not hide the thanks.
    if (credited !== undefined)
      return <Message text={credited > 0 ? fill(strings.doneReward, { n: credited }) : strings.done} />;
    if (status === 'failed')
      return (
        <View style={styles.failed}>
          <ErrorState onRetry={reload} />
        </View>
      );
    if (survey?.enabled && survey.canAnswer)
      return (
        <SurveyForm
          survey={survey}
          answers={answers}
          onAnswer={(answer) => setAnswers((now) => ({ ...now, ...answer }))}
          problem={lacksAnswers && !isReady ? strings.missing : failure}
          sending={sending}
        />
      );
    // Reached after a lost reply, and also by a member who answered on an earlier visit. In the
    // latter case arrived is undefined and no reward is mentioned.
    if (survey?.reason === 'already_answered')
      return (
        <>
          <Message text={strings.already} />
          {arrived && <RewardNotice survey={arrived} />}
        </>
      );
    // What is left is a survey that is switched off, missing, or closed to this member for another
    // reason.
    return <Message text={strings.closed} />;
  }

  return (
    <PaintedScreen
      title={strings.title}
      background={C.page}
      color={C.text}
      sending={sending}
      contentStyle={styles.page}
    >
      {content()}
    </PaintedScreen>
  );
}

/**
 * The polite live region lets a screen reader announce the text when it replaces the form.
 */
const Message = ({ text }: { text: string }) => (
  <Typography center variant="heading" aria-live="polite" style={styles.message}>
    {text}
  </Typography>
);

const styles = StyleSheet.create({
  page: { gap: 14 },
  mute: { color: C.mute },
  reward: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 14,
    borderRadius: 14,
    backgroundColor: C.reward,
  },
  rewardText: { flex: 1, color: C.text },
  problem: { color: C.error },
  send: {
    minHeight: 54,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: C.accent,
  },
  busy: { opacity: 0.6 },
  sendText: { color: C.page },
  message: { marginTop: 40, color: C.text },
  // It speaks in the colours of the theme.
  failed: { borderRadius: 16, backgroundColor: P.surface },
});
