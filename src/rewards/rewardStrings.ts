import { definePack } from '@/i18n/definePack';

export const rewardStrings = definePack({
  en: {
    streakLabel: 'Daily streak: {streak} days',
    counterLabel: '{amount} vCVQ — tap to see task ladder',
    goToStep: 'Go to {step}',
  },
  it: {
    streakLabel: 'Serie giornaliera: {streak} giorni',
    counterLabel: '{amount} vCVQ — tocca per vedere le attività',
    goToStep: 'Vai a {step}',
  },
  es: {
    streakLabel: 'Racha diaria: {streak} días',
    counterLabel: '{amount} vCVQ — toca para ver las tareas',
    goToStep: 'Ir a {step}',
  },
  fr: {
    streakLabel: 'Série quotidienne : {streak} jours',
    counterLabel: '{amount} vCVQ — appuie pour voir les tâches',
    goToStep: 'Aller à {step}',
  },
  ru: {
    streakLabel: 'Дней подряд: {streak}',
    counterLabel: '{amount} vCVQ — нажмите, чтобы увидеть задания',
    goToStep: 'Перейти: {step}',
  },
  hi: {
    streakLabel: 'डेली स्ट्रीक: {streak} दिन',
    counterLabel: '{amount} vCVQ — टास्क देखने के लिए टैप करें',
    goToStep: '{step} पर जाएँ',
  },
  cn: {
    streakLabel: '连续 {streak} 天',
    counterLabel: '{amount} vCVQ — 点按查看任务',
    goToStep: '前往{step}',
  },
  ar: {
    streakLabel: 'الأيام المتتالية: {streak}',
    counterLabel: '{amount} vCVQ — اضغط لعرض المهام',
    goToStep: 'الانتقال إلى {step}',
  },
});
