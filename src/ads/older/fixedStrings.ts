import { definePack } from '@/i18n/definePack';

/** What the first ads manager says in English everywhere. */
export const fixedStrings = definePack(
  {
    en: {
      previewNote:
        'The previews only represent the product. The actual location of the ADV will vary based on the total ADV present in the campaign time slot.',
      oneTime: '+ 20.00 USDT one-time for ADV activation',
      dailyBudget: 'Daily budget',
      dailyBudgetHint: 'Your daily budget',
      target: 'Select your target public',
      targetHint: 'Select global target or single countries',
      selectDate: 'Select date',
      review: 'Review your AD',
      previewTitle: 'Here’s how your preview will look like:',
      redirect: 'Redirect to: https://example.com',
      willSpend: 'You will spend:',
      payNow: 'You pay now:',
      payDuring: 'You pay during the ADV:',
      perView: '0.20 USDT/view ',
      view: '0.20 USDT',
      activationPrice: '20.00 USDT',
      deducted: 'The CPV cost will be deducted daily',
      considering: 'considering your daily budget.',
      yourTarget: 'Your target public:',
      countries: 'India, Italy, France, United Kingdom',
      edit: 'Edit your ADV',
      pay: 'Pay and send',
      payoutSummary: 'Payout summary',
      myAccount: 'My account',
      official: 'Corvanta Official',
      payoutAmount: 'Payout amount',
      cancel: 'Cancel',
      confirm: 'Confirm',
      congratulations: 'Congratulations!',
      beenSet: 'Your AD has been\nSuccessfully Set',
      reviewTime: 'Your ADV review may take\nup to 48 hours to go live.',
      backToManager: 'Back to ADS Manager',
    },
  },
  { limited: true },
);
