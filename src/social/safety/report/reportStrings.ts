/*
 * Holds the English texts for reporting a piece of content: the labels and headings, the thank-you
 * text and the send error. `definePack` takes them under the language key `en`, and a component
 * reads the resulting pack through `usePack`, as `useReportSubmit` does for `reportCatSendError`.
 * Reasons to report come as pairs of keys, a short label and a longer explanation.
 */
import { definePack } from '@/i18n/definePack';

/**
 * An explanation has the key of its label with `Info` added, so `reportCatSpam` goes with
 * `reportCatSpamInfo`. Keep both halves when adding or renaming a reason. The ending alone does
 * not tell an explanation from a label: `reportCatFalseInfo` is the label "False information", and
 * its explanation is `reportCatFalseInfoInfo`. `reportInfo` belongs to no pair at all. Other code
 * looks the texts up by these names, so a renamed key has to change there too.
 */
export const reportStrings = definePack({
  en: {
    reportContent: 'Report',
    reportEyebrow: 'Corvanta · Safety',
    wouldYouReport: 'Why are you reporting this?',
    reasonReport: 'Your report is anonymous. It helps us keep Fennik safe for everyone.',
    selectReason: 'Select a reason',
    reportInfo: 'Info',
    reportUrgent: 'URGENT',
    reportUrgentHidden: 'HIDDEN RIGHT AWAY UNTIL REVIEWED',
    titleReport: 'What this covers',
    reportChoose: 'Choose this reason',
    reportCatSendError: 'Could not send the report. Try again.',
    thankYouReport: 'Thank you for your report',
    willTakeCareOf: 'Our team will review it and act if it breaks our community rules.',
    backToFennik: 'Back to Fennik',

    reportCatChildSafety: 'Child sexual abuse or exploitation',
    reportCatChildSafetyInfo:
      'Content that sexualises a child, or shows, offers or asks for the abuse of anyone under 18.',
    reportCatTerrorism: 'Terrorism or violent extremism',
    reportCatTerrorismInfo:
      'Content that praises, promotes or recruits for terrorist or violent extremist acts and groups.',
    reportCatSelfHarm: 'Suicide or self-harm',
    reportCatSelfHarmInfo:
      'Content that shows or encourages suicide or self-harm. If someone is in danger now, call the emergency services first.',
    reportCatSexual: 'Nudity or sexual content',
    reportCatSexualInfo:
      'Nudity, sexual acts, offers of sexual services, or intimate pictures shared without consent.',
    reportCatViolence: 'Violence or graphic content',
    reportCatViolenceInfo: 'Threats, calls to violence, or graphic injuries to people or animals.',
    reportCatWeapons: 'Weapons',
    reportCatWeaponsInfo: 'Offers of firearms, ammunition or explosives, or instructions for making them.',
    reportCatDrugs: 'Drugs or illegal goods',
    reportCatDrugsInfo: 'Selling or promoting drugs, stolen items or other illegal goods.',
    reportCatHate: 'Hate speech or discrimination',
    reportCatHateInfo:
      'Attacks on people for their origin, religion, gender, sexual orientation or disability.',
    reportCatHarassment: 'Harassment or bullying',
    reportCatHarassmentInfo: 'Insulting, shaming or intimidating someone, or sharing their private details.',
    reportCatScam: 'Scam or fraud',
    reportCatScamInfo: 'Fake offers, phishing, or other tricks to get money or personal data.',
    reportCatFalseInfo: 'False information',
    reportCatFalseInfoInfo: 'False claims or altered media that could mislead or harm people.',
    reportCatSpam: 'Spam',
    reportCatSpamInfo: 'Repeated or unwanted posts, misleading links, or fake likes and followers.',
    reportCatIp: 'Intellectual property violation',
    reportCatIpInfo: 'Someone’s work or trademark used without permission, or counterfeit goods.',
    reportCatOther: 'Something else',
    reportCatOtherInfo: 'Anything else that you think breaks our community rules.',
  },
});
