/** `en` is what the moderators read, whatever the app's language. */
export const REPORT_CATEGORIES = [
  {
    id: 'CHILD_SAFETY',
    label: 'reportCatChildSafety',
    info: 'reportCatChildSafetyInfo',
    urgent: true,
    en: 'Child sexual abuse or exploitation',
  },
  {
    id: 'TERRORISM',
    label: 'reportCatTerrorism',
    info: 'reportCatTerrorismInfo',
    urgent: true,
    en: 'Terrorism or violent extremism',
  },
  {
    id: 'SELF_HARM',
    label: 'reportCatSelfHarm',
    info: 'reportCatSelfHarmInfo',
    urgent: true,
    en: 'Suicide or self-harm',
  },
  {
    id: 'SEXUAL_CONTENT',
    label: 'reportCatSexual',
    info: 'reportCatSexualInfo',
    urgent: false,
    en: 'Nudity or sexual content',
  },
  {
    id: 'VIOLENCE',
    label: 'reportCatViolence',
    info: 'reportCatViolenceInfo',
    urgent: false,
    en: 'Violence or graphic content',
  },
  { id: 'WEAPONS', label: 'reportCatWeapons', info: 'reportCatWeaponsInfo', urgent: false, en: 'Weapons' },
  {
    id: 'DRUGS',
    label: 'reportCatDrugs',
    info: 'reportCatDrugsInfo',
    urgent: false,
    en: 'Drugs or illegal goods',
  },
  {
    id: 'HATE',
    label: 'reportCatHate',
    info: 'reportCatHateInfo',
    urgent: false,
    en: 'Hate speech or discrimination',
  },
  {
    id: 'HARASSMENT',
    label: 'reportCatHarassment',
    info: 'reportCatHarassmentInfo',
    urgent: false,
    en: 'Harassment or bullying',
  },
  { id: 'SCAM', label: 'reportCatScam', info: 'reportCatScamInfo', urgent: false, en: 'Scam or fraud' },
  {
    id: 'FALSE_INFO',
    label: 'reportCatFalseInfo',
    info: 'reportCatFalseInfoInfo',
    urgent: false,
    en: 'False information',
  },
  { id: 'SPAM', label: 'reportCatSpam', info: 'reportCatSpamInfo', urgent: false, en: 'Spam' },
  {
    id: 'IP_VIOLATION',
    label: 'reportCatIp',
    info: 'reportCatIpInfo',
    urgent: false,
    en: 'Intellectual property violation',
  },
  { id: 'OTHER', label: 'reportCatOther', info: 'reportCatOtherInfo', urgent: false, en: 'Something else' },
] as const;

/**
 * One of the entries above, with its exact strings. Because the list is const, label and info are
 * literal keys, so the compiler can check them where the row and the sheet look up their texts. A
 * new category needs both texts in reportStrings and an id of its own, as the id is the row's key.
 * The order here is the order on the page, with the three urgent ones first. Pass these objects on
 * as they are: the page finds the chosen row by comparing references.
 */
export type ReportCategory = (typeof REPORT_CATEGORIES)[number];
