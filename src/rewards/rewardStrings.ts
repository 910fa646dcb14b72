/*
 * Keeps the rewards texts in eight languages, each with the same four keys. The names in braces
 * are placeholders for values put in later, so every translation has to keep them spelled alike,
 * while their place may move: Hindi starts with `{step}` where English ends with it.
 */
import { definePack } from '@/i18n/definePack';

/**
 * Russian sets the streak count after a colon, so no noun has to agree with the number. Chinese
 * stands under `cn`.
 */
export const rewardStrings = definePack({
  en: {
    streakLabel: 'Daily streak: {streak} days',
    counterLabel: '{amount} vCVQ — tap to see task ladder',
    goToStep: 'Go to {step}',
    prizeGame: 'Prize game',
  },
  it: {
    streakLabel: 'Serie giornaliera: {streak} giorni',
    counterLabel: '{amount} vCVQ — tocca per vedere le attività',
    goToStep: 'Vai a {step}',
    prizeGame: 'Gioco a premi',
  },
  es: {
    streakLabel: 'Racha diaria: {streak} días',
    counterLabel: '{amount} vCVQ — toca para ver las tareas',
    goToStep: 'Ir a {step}',
    prizeGame: 'Juego de premios',
  },
  fr: {
    streakLabel: 'Série quotidienne : {streak} jours',
    counterLabel: '{amount} vCVQ — appuie pour voir les tâches',
    goToStep: 'Aller à {step}',
    prizeGame: 'Jeu-concours',
  },
  ru: {
    streakLabel: 'Дней подряд: {streak}',
    counterLabel: '{amount} vCVQ — нажмите, чтобы увидеть задания',
    goToStep: 'Перейти: {step}',
    prizeGame: 'Игра с призами',
  },
  hi: {
    streakLabel: 'डेली स्ट्रीक: {streak} दिन',
    counterLabel: '{amount} vCVQ — टास्क देखने के लिए टैप करें',
    goToStep: '{step} पर जाएँ',
    prizeGame: 'इनामी खेल',
  },
  cn: {
    streakLabel: '连续 {streak} 天',
    counterLabel: '{amount} vCVQ — 点按查看任务',
    goToStep: '前往{step}',
    prizeGame: '有奖游戏',
  },
  ar: {
    streakLabel: 'الأيام المتتالية: {streak}',
    counterLabel: '{amount} vCVQ — اضغط لعرض المهام',
    goToStep: 'الانتقال إلى {step}',
    prizeGame: 'لعبة الجوائز',
  },
});
