import { useState } from 'react';

import { useLanguage } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { StyleSheet } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { ErrorState } from '@/ui/states/ErrorState';
import { LoadingState } from '@/ui/states/LoadingState';
import { Notice } from '@/ui/states/Notice';
import { Typography } from '@/ui/text/Typography';

import { QuestionCard } from './QuestionCard';
import {
  fetchSurvey,
  isComplete,
  problemOf,
  sendSurvey,
  type SurveyAnswers,
  type SurveyCurrent,
} from './survey';
import { surveyStrings } from './surveyStrings';

const LANGUAGES = ['it', 'en', 'fr', 'es'];

function RewardNotice({ survey: { reward, noReward } }: { survey: SurveyCurrent }) {
  const strings = usePack(surveyStrings);
  if (reward > 0) return <Notice tone="accent" icon="gift" message={fill(strings.reward, { n: reward })} />;
  if (noReward !== 'us' && noReward !== 'unverified') return null;
  return <Typography color="mute">{strings[noReward]}</Typography>;
}

interface FormProps {
  survey: SurveyCurrent;
  lang: string;
  answers: SurveyAnswers;
  onAnswer: (answer: SurveyAnswers) => void;
  onSent: (reward: number) => void;
  /** The answers may have arrived all the same. */
  onFailed: () => void;
}

function SurveyForm({ survey, lang, answers, onAnswer, onSent, onFailed }: FormProps) {
  const strings = usePack(surveyStrings);
  const [lacksAnswers, setLacksAnswers] = useState(false);
  const isReady = isComplete(survey.questions, answers);
  const sending = useSubmit(async () => {
    setLacksAnswers(!isReady);
    if (isReady) onSent(await sendSurvey(answers, lang));
  }, onFailed);
  const failure = sending.error === undefined ? undefined : problemOf(sending.error);
  const problem = lacksAnswers && !isReady ? strings.missing : failure;

  return (
    <>
      <Typography color="mute">{strings.intro}</Typography>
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
      {problem ? <Notice tone="danger" message={problem} /> : null}
      <BrandButton title={strings.send} loading={sending.busy} onPress={() => sending.submit()} />
    </>
  );
}

export function SurveyScreen() {
  const strings = usePack(surveyStrings);
  const language = useLanguage();
  const lang = LANGUAGES.includes(language) ? language : 'en';
  const { status, data: survey, reload, update } = useLoad(['survey', lang], () => fetchSurvey(lang));
  // Held here, so that they outlive the form when the language changes.
  const [answers, setAnswers] = useState<SurveyAnswers>({});
  const [credited, setCredited] = useState<number>();

  async function checkAnswered() {
    const now = await fetchSurvey(lang).catch(() => null);
    // Anything else leaves the member's answers where they are.
    if (now?.reason === 'already_answered') update(() => now);
  }

  function content() {
    if (status === 'loading') return <LoadingState />;
    if (credited !== undefined)
      return <Message text={credited > 0 ? fill(strings.doneReward, { n: credited }) : strings.done} />;
    if (status === 'failed') return <ErrorState onRetry={reload} />;
    if (survey?.enabled && survey.canAnswer)
      return (
        <SurveyForm
          survey={survey}
          lang={lang}
          answers={answers}
          onAnswer={(answer) => setAnswers((now) => ({ ...now, ...answer }))}
          onSent={setCredited}
          onFailed={() => void checkAnswered()}
        />
      );
    if (survey?.reason === 'already_answered') return <Message text={strings.already} />;
    return <Message text={strings.closed} />;
  }

  return (
    <BrandScreen title={strings.title} contentStyle={styles.page}>
      {content()}
    </BrandScreen>
  );
}

const Message = ({ text }: { text: string }) => (
  <Typography center variant="heading" aria-live="polite" style={styles.message}>
    {text}
  </Typography>
);

const styles = StyleSheet.create({ page: { gap: 14 }, message: { marginTop: 40 } });
