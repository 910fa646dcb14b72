/** The survey looks the same in every theme. */
export const SURVEY_COLORS = {
  page: '#0a1222',
  card: '#121c30',
  line: '#2b3a57',
  text: '#e9effb',
  mute: '#90a0be',
  chip: '#1b2740',
  reward: '#142544',
  accent: '#4285F4',
  error: '#EA4335',
} as const;
