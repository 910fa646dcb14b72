/*
 * Serves three fixed pages of sample legal text on the web routes. Each handler gives a title and
 * a record of headings and bodies to one builder, which turns every entry into a heading with a
 * paragraph and passes the joined text to the shared page template. Nothing is stored, and a page
 * is built anew for each request.
 */
import { htmlPage } from '../../kit/htmlPage.ts';
import { ext } from '../../kit/routes.ts';

const site = ext('web');

function legalPage(title: string, sections: Record<string, string>) {
  // Sections appear in the order in which their keys are written. Headings and bodies go into the
  // page as they are, so they have to be valid HTML already: an ampersand in a new text must be
  // written as an entity.
  const text = Object.entries(sections).map(([heading, body]) => `<h2>${heading}</h2><p>${body}</p>`);
  return htmlPage(title, `<p>A sample text of the sandbox. It binds nobody.</p>${text.join('')}`);
}

site.get('terms', () =>
  legalPage('Terms of Service', {
    'Your account':
      'One account opens the network, chat, the marketplace and your balance. Keep your phone and your mailbox safe.',
    'What you share': 'Your posts stay yours. You allow us to show them to the people you chose.',
    'Buying and selling': 'Sellers answer for their goods. Buyers may ask for a refund from the order page.',
    Leaving: 'You can deactivate or delete your account in the settings at any time.',
  }),
);

site.get('privacy', () =>
  legalPage('Privacy Policy', {
    'What we keep': 'Your e-mail address, your profile, and what you post, send and buy.',
    'What stays on your phone': 'Your PIN, your wallet’s keys and your recovery phrase never reach us.',
    'Who sees it': 'The people you chose, and the services that deliver your orders and payments.',
    'Your choices': 'You can ask for a copy of your data, correct it, or have it erased.',
  }),
);

site.get('corvin', () =>
  legalPage('Rules of CorvIn', {
    'What you write': 'Your jobs, schools, dates and titles are real. Reviewers may ask you for a proof.',
    'Company pages': 'Whoever manages a page may speak for the organisation.',
    Jobs: 'Every post is for a job that exists, and no applicant pays for it.',
    'Other members’ CVs':
      'They are there to answer an application or to stay in touch, and for nothing else.',
  }),
);
