/*
 * Describes the app's forms as data and holds the few functions that send them and read what is
 * left of them. An entry says how to reach a form, what to type, how to submit and which request
 * should follow, so a sweep can treat a chat message and a bank transfer alike. The entries are
 * split by who can reach them: one member by feature, other members by username, and visitors.
 * Typed texts carry a telltale word, which lets a later search tell them from seeded content. The
 * sending functions expect the form to be filled already, and return once a request has been seen.
 */
import type { Page, Request } from '@playwright/test';

import type { SandboxControls } from '../../sandbox/controls/client.ts';
import { SEEDED_PASSWORD } from '../support/driveApp.ts';
import { sampleParams } from '../support/routeSamples.ts';
import { BACK_END } from './backEndFaults.ts';
import { FOOD_TO_PAY, PUSH_SHEET } from './payments.ts';
import { expectConfirmed, take, type Step, type Walk } from './steps.ts';

/**
 * An entry is itself a walk: route, params and steps lead to the filled form, and submit stands
 * apart so that a sweep can stop in between and break the back end. The optional fields tell the
 * forms apart by what follows. A post closes on sending and is looked for among the drafts through
 * keptAt, while a payout leaves a message and a sheet on top, which the back steps 'OK' and
 * 'Cancel' clear before the fields are read.
 */
export interface Form extends Walk {
  /**
   * Goes into names of tests and steps, as in 'a bid in market loses and doubles nothing on a slow
   * line'. Playwright refuses two tests of the same name in one file, so a title may not come
   * twice within a feature. For the members with special forms, the titles are also joined with
   * commas to name their common test.
   */
  title: string;
  /**
   * Required here, since the check for kept text filters this list without asking whether it
   * exists. Order matters: a step may open what the next one needs, as 'Attach' and 'Poll' come
   * before the fields of a poll. Typing steps double as the expectation, because their text is
   * what must still be found after a refusal. Mark a step with isSearch when its words merely find
   * something, or they will be expected to survive as well.
   */
  steps: Step[];
  /** Sends what was typed. */
  submit: Step[];
  /** The first request that this makes. */
  call: string;
  /** The request that makes what the form is for, where others come first. */
  writes?: string;
  /** Where the text waits when sending closes the form. */
  keptAt?: Walk;
  /** Where it waits for a member who left meanwhile, if not on the way to the form. */
  leftAt?: Walk;
  /** Back to the fields from where a failure leaves the member. */
  back?: Step[];
  /** On the way to the form something is made, so it can't be reached while answers are held back. */
  needsAnswers?: true;
  /** The fields of an edit, as the request names them, that its steps choose, or that were not set before. */
  chooses?: string[];
  /** What is made again takes the place of the first, whose record stays. */
  replaces?: true;
  /** What comes next stands in the answer, such as an id, a link or the new record. */
  readsAnswer?: true;
}

/** In what Ava writes, and nowhere in the seeded world. */
export const TELLTALE = 'quokka';

/**
 * The common beginning of the texts made by write, and the mark by which isProse knows them. Texts
 * spelled out by hand, such as 'The quokka agrees', hold the telltale but begin otherwise, so
 * isProse returns false for them. Changing an entry from one way to the other therefore changes
 * how its text is classed, even though a search for the telltale finds both.
 */
const PROSE = `A ${TELLTALE} for`;
/**
 * Keeps the label untouched for finding the field and puts a cleaned copy into the text. Runs of
 * anything but letters, digits and underscores become one space: 'Title (optional)' is typed as 'A
 * quokka for Title optional', and 'Add a comment...' as 'A quokka for Add a comment'. Since the
 * label is part of the text, the two options of a poll get different words, and finding the first
 * does not vouch for the second.
 */
const write = (field: string) => ({ field, type: `${PROSE} ${field.replace(/\W+/g, ' ').trim()}` });

/** What took some thought, unlike an amount, a code or a password. */
export const isProse = (text: string) => text.startsWith(PROSE);

/**
 * Holds the telltale, so a search for that word finds it, but does not begin like prose, so
 * isProse returns false. One constant fills both the new address and its confirmation, which have
 * to agree before the form can be sent. It also serves where an address is the whole form, as in
 * signing in or inviting staff.
 */
const EMAIL = `${TELLTALE}@example.com`;
/**
 * Shared by the new password and its confirmation, both in the settings and in the reset for
 * visitors, so the two fields agree. It carries no telltale, so a search for that word passes it
 * by. The check for kept text can still look for it, because readUnsent takes the value of an
 * input, which is the plain text even where the screen shows dots.
 */
const PASSWORD = 'Sunflower#2031';

/**
 * Spread into the forms for a message and a poll, which bring their own steps. The spread copies
 * one level deep, so both entries share this params object; the readonly types from 'as const'
 * keep typed code from changing it for one and thereby for the other. They also keep the route as
 * its literal name where plain inference would widen it to string.
 */
const ROOM = { route: 'ChatMessages', params: { idRoom: '503' } } as const;
/**
 * Leads to the draft of an unsent post. The last step is a pattern and not a full text, so it
 * matches wherever the telltale stands in the entry, as in 'A quokka for Post text'. It is
 * case-sensitive, which suits the lower-case word. Two forms use this walk differently: the plain
 * post as keptAt, after a refusal closed it, and the post with a place as leftAt, for a member who
 * went away meanwhile.
 */
const POST_DRAFT: Walk = {
  route: 'ProfileHubView',
  params: { userId: '1' },
  steps: [{ role: 'tab', name: 'Drafts' }, new RegExp(TELLTALE)],
};
/**
 * Names the post without any steps, so the comment form adds its own after the spread. The labels
 * there are easily confused: 'Add comment...' is pressed first, and 'Add a comment...' is the
 * field that is then typed into.
 */
const POST = { route: 'PostDetail', params: { postId: '101' } } as const;

/** As a courier finds it again after a refusal. */
const COURIER = {
  vehicle: 'BIKE',
  phone: '+39 333 000 1111',
  city: 'Milan',
  countryCode: 'IT',
  baseLat: 45.47,
  baseLng: 9.19,
  documents: ['ID_FRONT', 'ID_BACK', 'SELFIE'],
};

/**
 * Handed to the form as an application that exists already, which is why its submit step is 'Send
 * again'. The full name, the municipality and the insurance company are absent here because the
 * steps type them; adding them would mean that the fields start out filled. The map turns a kind
 * into a record, so 'INSURANCE' becomes { kind: 'INSURANCE', status: 'APPROVED' }, whereas the
 * courier's documents are plain strings. The expiry dates lie far ahead, so that the papers count
 * as current.
 */
const TAXI_DRIVER = {
  type: 'TAXI',
  phone: '+39 333 000 1111',
  countryCode: 'IT',
  licenseNumber: '77',
  kbNumber: 'KB-77',
  kbExpiry: '2040-01-01',
  drivingLicenseNumber: 'U1234',
  drivingLicenseExpiry: '2040-01-01',
  plate: 'AB123CD',
  vehicleModel: 'Fiat Tipo',
  insurancePolicy: 'P-77',
  insuranceExpiry: '2040-01-01',
  documents: ['LICENSE_AUTH', 'CAP_KB', 'DRIVING_LICENSE', 'VEHICLE_REG', 'INSURANCE', 'VEHICLE_PHOTO'].map(
    (kind) => ({ kind, status: 'APPROVED' }),
  ),
};

/** The forms and composers that Ava can reach, by feature. */
export const MEMBER_FORMS: Record<string, Form[]> = {
  calls: [
    {
      title: 'a meeting room',
      route: 'MenuTab',
      steps: ['Meeting rooms', write('Room name (optional)')],
      submit: ['Create room'],
      call: 'POST meeting/room',
    },
    {
      title: 'a live',
      route: 'GoLive',
      steps: [write('Title (optional)')],
      submit: ['Start live'],
      call: 'POST live/start',
      replaces: true,
      readsAnswer: true,
    },
  ],
  chat: [
    {
      title: 'a message',
      ...ROOM,
      steps: [write('Message')],
      submit: ['Send'],
      call: 'POST conversation/:id/message',
    },
    {
      title: 'a poll',
      ...ROOM,
      steps: ['Attach', 'Poll', write('Question'), write('Option 1'), write('Option 2')],
      submit: ['Create'],
      call: 'POST conversation/:id/message',
    },
    {
      title: 'a message to a seller',
      route: 'ZibboChatMessages',
      params: { chat: { id: '3' } },
      steps: [write('Type a message')],
      submit: ['Send'],
      call: '/ext/documents/*',
    },
    {
      title: 'a group',
      route: 'Nfts',
      steps: [
        'New chat',
        'Create a new group',
        write('What is this group about?'),
        { field: 'Search', type: 'liam', isSearch: true },
        { role: 'checkbox', name: /@liam/, always: true },
        { field: 'Search', type: 'jonas', isSearch: true },
        { role: 'checkbox', name: /@jonas/, always: true },
        write('Group name'),
      ],
      submit: ['Create'],
      call: 'POST conversation/group',
    },
    {
      title: 'the settings of a group',
      route: 'GroupAdmin',
      params: { roomId: '515' },
      steps: [write('Group name'), write('Description')],
      submit: ['Save'],
      call: 'PUT conversation/:id',
      readsAnswer: true,
    },
    {
      title: 'the details of a group',
      route: 'GroupInfoScreen',
      params: { roomId: '515' },
      // Other words than in its settings, or there would be nothing to send.
      steps: ['Edit group', { field: 'Group name', type: `${TELLTALE} again` }, write('Description')],
      submit: ['Save'],
      call: 'PUT conversation/:id',
      readsAnswer: true,
    },
    {
      title: 'a channel',
      route: 'createChannel',
      steps: [write('Name'), write('Description (optional)')],
      submit: ['Create channel'],
      call: 'POST channels',
    },
  ],
  social: [
    {
      title: 'a post',
      route: 'CreatePost',
      steps: [write('Post text')],
      submit: ['Share'],
      call: 'POST post',
      keptAt: POST_DRAFT,
    },
    {
      title: 'a comment',
      ...POST,
      steps: ['Add comment...', write('Add a comment...')],
      submit: ['Send'],
      call: 'POST post/:id/comment',
    },
    {
      title: 'a quote',
      route: 'SnapingPost',
      params: { user_id: '13' },
      // On the way back another post may be the last that shows.
      steps: [/^Repost/, { field: 'Add a comment…', type: `The ${TELLTALE} agrees`, opener: 'Quote' }],
      submit: ['Quote'],
      call: 'POST post/:id/repost',
    },
    {
      title: 'an outside account',
      route: 'SocialAccounts',
      steps: [{ field: 'Username', type: TELLTALE }],
      submit: ['Get code'],
      call: 'POST social-import/links',
      readsAnswer: true,
    },
    {
      title: 'a story',
      route: 'CreateStory',
      params: sampleParams('CreateStory'),
      // Its upload is tried again by itself, so it goes out also after one failure.
      steps: [{ field: 'Add a caption…', type: `The ${TELLTALE} at dawn` }],
      submit: ['Share story'],
      call: 'user/file-upload',
      writes: 'POST story',
    },
    {
      title: 'a reply to a story',
      route: 'Fennik',
      steps: ['Story of liam', write('Reply to @liam…')],
      submit: ['Send'],
      call: 'POST conversation/private',
      writes: 'POST conversation/:id/message',
      readsAnswer: true,
    },
    {
      title: 'a highlight',
      route: 'ProfileHubView',
      params: { userId: '1' },
      steps: [
        { role: 'tab', name: /Stories/ },
        'Highlight',
        'New Highlight',
        { field: 'Highlight name', type: TELLTALE },
      ],
      submit: ['Create'],
      call: 'POST story-highlight',
    },
    {
      title: 'a report of a member',
      route: 'ProfileHubView',
      params: { userId: '7' },
      steps: ['More', 'Report', { role: 'radio', name: 'Spam' }, write('Add details (optional)')],
      submit: ['Send report'],
      call: 'POST report/user/:id',
    },
  ],
  maps: [
    {
      title: 'a post with a place',
      route: 'CreatePost',
      steps: [
        write('Post text'),
        'Location',
        { field: 'Search a place', type: 'castle', isSearch: true },
        // Stands below what was found.
        { text: 'Places from OpenStreetMap' },
      ],
      submit: [/^Castle Gardens/],
      call: 'POST geo/places/select',
      leftAt: POST_DRAFT,
    },
  ],
  market: [
    {
      title: 'a note for the seller',
      route: 'Yourcart',
      steps: [write('Note for the seller')],
      submit: ['Checkout'],
      call: 'PUT cart/checkout',
    },
    {
      title: 'an address',
      route: 'Address',
      steps: [{ role: 'radio', name: /Via Solferino/ }, write('Street and number')],
      submit: [/^(Save address|Continue to payment)$/],
      call: 'POST shipment/my-addresses',
      // To choose the saved one again would put it in the place of what was typed.
      leftAt: { route: 'Address' },
    },
    {
      title: 'a bid',
      route: 'ProductDetails',
      params: { data: { id: 510 } },
      steps: ['Place bid', { field: 'Your bid', type: '251' }],
      submit: ['Confirm bid'],
      call: 'POST products/:id/auction/bid',
      readsAnswer: true,
    },
    {
      title: 'a review of a product',
      route: 'MyOrder',
      steps: ['★ Rate', '4/5', write('Title'), write('Description')],
      submit: ['Submit'],
      call: 'POST /market/review',
    },
    {
      title: 'a review of a store',
      route: 'MyOrder',
      steps: [/^Terra Ceramics.*Rate/, '4 stars', write('Tell others')],
      submit: ['Send seller review'],
      call: 'POST review/:storeId',
    },
    {
      title: 'a return parcel',
      route: 'refundedProducts',
      steps: ['Add return tracking', write('Courier'), write('Tracking number')],
      submit: ['Save tracking'],
      call: 'POST shipment/refund/:id',
    },
    {
      title: 'a report of a store',
      route: 'ClassicHair',
      params: { storeId: 1 },
      steps: ['More', 'Report store', 'Counterfeit', write('Tell us')],
      submit: ['Send report'],
      call: 'POST report/store',
    },
  ],
  services: [
    {
      title: 'a food order',
      route: 'CorvEatRestaurant',
      params: { id: 11 },
      steps: [...FOOD_TO_PAY, write('Notes for the courier')],
      submit: [/^Order · €/],
      call: 'POST corveat/orders',
    },
    {
      title: 'a rating of a ride',
      route: 'CorvXRide',
      params: { id: '7' },
      steps: ['4', write('Add a comment')],
      submit: ['Send rating'],
      call: 'POST corvx/rides/:id/rate',
    },
    {
      title: 'an application as a courier',
      route: 'DriverApply',
      params: { driver: COURIER },
      steps: [write('Full name'), { role: 'checkbox', name: /^I work as an independent driver/ }],
      submit: ['Send again'],
      call: 'GET driver/me',
      writes: 'POST driver/apply',
    },
    {
      title: 'an application to drive a taxi',
      route: 'DriverCorvXApply',
      params: { application: TAXI_DRIVER },
      steps: [
        write('Full name'),
        write('Municipality that issued it'),
        write('Insurance company'),
        { role: 'checkbox', name: /^My details are true/ },
      ],
      submit: ['Send again'],
      call: 'GET driver/corvx/application',
      writes: 'POST driver/corvx/apply',
    },
    {
      title: 'an application to host',
      route: 'StaysHostApply',
      steps: [
        write('Full name or business name'),
        write("Contact's full name"),
        { role: 'checkbox', name: 'I am of legal age' },
        { role: 'checkbox', name: /^The data is true/ },
      ],
      submit: ['Send for review'],
      call: 'POST stays/host/apply',
    },
    {
      title: 'a place to stay',
      route: 'StaysPropertyForm',
      params: sampleParams('StaysPropertyForm'),
      steps: [write('Property name'), write('Description'), write('House rules')],
      submit: ['Send for review'],
      call: 'POST stays/host/properties',
    },
  ],
  money: [
    {
      title: 'a bank transfer',
      route: 'CorvantaBank',
      steps: [
        'Operations',
        'Transfer',
        write('Payee name'),
        { field: 'IBAN', type: 'FR1420041010050500013M02606' },
        { field: 'Amount', type: '5' },
        write('Reference'),
      ],
      submit: ['Continue', 'Confirm and send'],
      call: 'POST bank/transfers',
    },
    {
      title: 'the limits of a card',
      route: 'CorvantaBank',
      steps: ['Cards', 'Spending limits', { field: 'Per day', type: '1234.5' }],
      submit: ['Save limits'],
      call: 'PUT bank/cards/:id/limits',
      readsAnswer: true,
    },
    {
      title: 'a loan request',
      route: 'CorvantaBank',
      steps: [
        'Investments',
        'Car',
        { field: 'Monthly income', type: '2100' },
        write('Note'),
        { role: 'switch', name: /^I agree/ },
        { role: 'switch', name: /^I have read the loan/ },
      ],
      submit: ['Send the request'],
      call: 'POST wallet-offline/loans',
    },
    {
      title: 'a transfer',
      route: 'CorvantaPayHome',
      steps: [
        'Send',
        { field: '@username', type: '@li', isSearch: true },
        /@liam/,
        { field: 'Amount', type: '57' },
        write('Note'),
      ],
      submit: ['Send', 'Send'],
      call: 'POST wallet-offline/transfer',
    },
    {
      title: 'a top-up',
      route: 'CorvantaPayHome',
      params: { action: 'topup' },
      steps: [{ field: 'USDC', type: '37' }],
      submit: ['Continue'],
      call: 'POST wallet-offline/payin',
    },
    {
      title: 'a send from the wallet',
      route: 'WalletSendInternal',
      steps: [
        { field: 'Search by username', type: 'lia', isSearch: true },
        /@liam/,
        { field: 'Amount', type: '25' },
        write('Note'),
      ],
      submit: ['Send'],
      call: 'POST user/me/transfer-internal',
      readsAnswer: true,
    },
    {
      title: 'a payout',
      route: 'MenuTab',
      steps: [
        /^Pay out/,
        'Token, vCVQ',
        { text: 'USDT' },
        { field: 'Amount', type: '35' },
        'Outside wallet',
        { field: 'Wallet address', type: `0x${'12'.repeat(20)}` },
        'Next',
      ],
      submit: ['Next'],
      call: 'POST user/payout',
      back: ['OK', 'Cancel'],
    },
    {
      title: 'a swap',
      route: 'WalletSwapVToken',
      steps: [{ field: 'Amount (rAVUD)', type: '57' }],
      submit: ['SWAP'],
      call: 'POST user/me/swap-vtoken',
      readsAnswer: true,
    },
    {
      title: 'a withdrawal',
      route: 'WalletWithdrawVToken',
      steps: [
        { field: 'Amount (USDC)', type: '57' },
        { field: 'Destination', type: `0x${'34'.repeat(20)}` },
      ],
      submit: ['Request withdrawal'],
      call: 'POST user/payout',
    },
  ],
  ads: [
    {
      title: 'a date of birth for ads',
      route: 'AdsDemographics',
      steps: [{ field: 'Date of birth', type: '1990-05-21' }],
      submit: ['Save'],
      call: 'PUT user/me/demographics',
    },
  ],
  ai: [
    {
      title: 'a question to the assistant',
      route: 'CorvAI',
      steps: [write('Ask CorvAI…')],
      submit: ['Send'],
      call: 'POST corvai/chat',
    },
    {
      title: 'a video',
      route: 'AiVideoStudio',
      steps: ['From text', write('What should the video show?')],
      submit: ['Generate'],
      call: 'POST ai-video/jobs',
      readsAnswer: true,
    },
    {
      title: 'a store to be made',
      route: 'ZibboAiWizard',
      steps: [
        /^A few questions/,
        write('What do you sell?'),
        'Send',
        ...Array.from({ length: 5 }, () => 'Skip'),
      ],
      submit: [/^✨/],
      // What is there already is read first, to know the new store by.
      call: 'GET ai-store/drafts',
      writes: 'POST ai-store/draft',
    },
  ],
  family: [
    {
      title: 'a relationship',
      route: 'EditRelations',
      steps: ['Married', { field: 'Since (YYYY-MM-DD)', type: '2019-05-17' }],
      submit: ['Save'],
      call: 'PUT relations/status',
      chooses: ['status', 'visibility'],
    },
    {
      title: 'a relative',
      route: 'EditRelations',
      steps: [{ field: 'Search a person', type: 'noah', isSearch: true }, /^Noah Lindqvist/, 'Sibling'],
      submit: ['Add a family member'],
      call: 'POST relations/family',
    },
    {
      title: 'an offered service',
      route: 'EditServices',
      steps: ['Add a service', /^Category/, 'Plumbing', write('Short description')],
      submit: ['Save'],
      call: 'POST profile-services',
    },
    {
      title: 'the code of a parent',
      route: 'Family',
      steps: [{ field: 'Code', type: TELLTALE }],
      submit: ['Link'],
      call: 'POST family/join',
    },
    {
      title: 'a contact of a child',
      route: 'FamilyChild',
      params: sampleParams('FamilyChild'),
      steps: ['Contacts', { field: 'Approve a contact', type: TELLTALE }],
      submit: ['Approve'],
      call: 'POST family/children/:id/contacts',
    },
  ],
  jobs: [
    {
      title: 'the professional profile',
      route: 'corvinEditProfile',
      steps: [write('Headline'), write('About'), write('Industry'), write('Location'), write('Roles wanted')],
      submit: ['Save'],
      // What the profile holds by now is read first, so that the change undoes nothing.
      call: 'GET corvin/me',
      writes: 'PUT corvin/me',
    },
    {
      title: 'a report of a professional entry',
      route: 'corvinProfile',
      params: { userId: '3' },
      steps: [/^Report: Founder/, write('They never worked there because…')],
      submit: ['Send report'],
      call: 'POST corvin/entries/:kind/:id/report',
    },
    {
      title: 'an experience',
      route: 'corvinEditExperience',
      params: sampleParams('corvinEditExperience'),
      steps: [write('Role'), write('Location'), write('Description')],
      submit: ['Save'],
      call: 'GET corvin/me',
      writes: 'PUT corvin/me/experiences/:id',
    },
    {
      title: 'an education entry',
      route: 'corvinEditEducation',
      steps: [write('School'), write('Degree'), write('Field of study')],
      submit: ['Save'],
      call: 'POST corvin/me/education',
    },
    {
      title: 'the facts of a company',
      route: 'corvinCompany',
      params: { companyId: '6' },
      steps: ['Edit company', write('About'), write('Industry'), write('Headquarters')],
      submit: ['Save'],
      call: 'PUT corvin/companies/:id',
    },
    {
      title: 'a report of a company',
      route: 'corvinCompany',
      params: { companyId: '6' },
      steps: ['Report a mistake', write('Details')],
      submit: ['Send report'],
      call: 'POST corvin/companies/:id/report',
    },
    {
      title: 'a claim of a company',
      route: 'corvinCompany',
      params: { companyId: '4' },
      steps: [
        'Manage this page',
        write('Your role'),
        { field: 'Work e-mail', type: `${TELLTALE}@dailyroast.example` },
        write('Message (optional)'),
      ],
      submit: ['Continue'],
      call: 'POST corvin/companies/:id/claim',
    },
    {
      title: 'a job post',
      route: 'corvinPostJob',
      steps: [
        { field: 'Company', type: 'Daily', isSearch: true, undo: 'Unlink the company' },
        /^Daily Roast/,
        write('Job title'),
        write('Location'),
        write('Description'),
      ],
      submit: ['Publish'],
      call: 'POST corvin/jobs',
    },
    {
      title: 'an application for a job',
      route: 'corvinJob',
      params: { jobId: '6' },
      steps: ['Apply', write('Message (optional)')],
      submit: ['Send application'],
      call: 'POST corvin/jobs/:id/apply',
    },
  ],
  news: [
    {
      title: 'an article',
      route: 'CorvNewsComposer',
      steps: [write('Title'), write('Tell the facts…')],
      submit: ['Publish'],
      call: 'GET corvnews/anon-token',
      writes: 'POST corvnews/anonymous',
    },
    {
      title: 'a hidden group',
      route: 'CorvNewsGroups',
      steps: ['New group', write('Group name')],
      submit: ['Create'],
      call: 'POST corvnews/groups',
      readsAnswer: true,
    },
    {
      title: 'a message to a hidden group',
      route: 'CorvNewsGroups',
      steps: ['New group', { field: 'Group name', type: 'Pier', isSearch: true }, 'Create', write('Message')],
      submit: ['Send'],
      call: 'POST corvnews/groups/:id/messages',
      leftAt: { route: 'CorvNewsGroups', steps: [/^Pier/] },
      needsAnswers: true,
    },
  ],
  rewards: [
    {
      title: 'a survey',
      route: 'Survey',
      steps: [
        { role: 'button', name: 'Friends' },
        /easy.* 4$/,
        /fast.* 4$/,
        /trust.* 4$/,
        /recommend.* 9$/,
        write('What should we do'),
      ],
      submit: ['Send answers'],
      call: 'POST survey/current',
    },
  ],
  settings: [
    {
      title: 'the profile',
      route: 'EditProfile',
      steps: [write('Bio')],
      submit: ['Save'],
      call: 'PUT user/me',
      readsAnswer: true,
    },
    {
      title: 'a new password',
      route: 'EditPassword',
      steps: [
        { field: 'Current password', type: SEEDED_PASSWORD },
        { field: 'New password', type: PASSWORD },
        { field: 'Confirm new password', type: PASSWORD },
      ],
      submit: ['Send OTP'],
      call: 'POST auth/change-password-app',
    },
    {
      title: 'the code of a new password',
      route: 'EditPassword',
      steps: [
        { field: 'Current password', type: SEEDED_PASSWORD },
        { field: 'New password', type: PASSWORD },
        { field: 'Confirm new password', type: PASSWORD },
        'Send OTP',
        { field: 'OTP code', type: '135790' },
      ],
      submit: ['Change password'],
      call: 'user/change-password',
      needsAnswers: true,
    },
    {
      title: 'a new e-mail address',
      route: 'editEmail',
      steps: [
        { field: 'New email', type: EMAIL },
        { field: 'Confirm new email', type: EMAIL },
      ],
      submit: ['Send code to my current email'],
      call: 'POST auth/change-email-app/current-code',
    },
    {
      title: 'a ticket',
      route: 'Getintouch',
      steps: [write('Your name'), { field: 'Your e-mail', type: EMAIL }, write('Topic'), write('Message')],
      submit: ['Contact us'],
      call: 'POST user/help-center-mail',
    },
  ],
};

/** Those that need a member in a certain state, by username. */
export const SPECIAL_FORMS: Record<string, Form[]> = {
  // She has just joined, without a link.
  nina: [
    {
      title: 'the name of an inviter',
      route: 'MyGroup',
      steps: [{ field: 'Invite code', type: 'liam' }],
      submit: ['CONFIRM'],
      call: 'POST user/me/inviter',
    },
  ],
  // The bank has his documents already.
  omar: [
    {
      title: 'the opening of a euro account',
      route: 'CorvantaBank',
      steps: [
        { field: 'Date of birth', type: '1990-05-21' },
        write('Address'),
        write('City'),
        { field: 'Postal code', type: '20121' },
        { role: 'switch', name: /^I have read and accept/ },
        { role: 'switch', name: /^I have read the Fee/ },
        { role: 'switch', name: /^I authorise/ },
      ],
      submit: ['Open my account'],
      call: 'POST bank/open',
    },
  ],
  fw_newcomer: [
    {
      title: 'a new profile',
      route: 'CompleteProfile',
      steps: [
        { field: 'Your real name', type: 'Theo Berg' },
        { field: 'yourhandle', type: TELLTALE },
      ],
      submit: [/^Continue/i],
      call: 'PUT user/me',
      chooses: ['firstName', 'lastName', 'email'],
    },
  ],
  maya: [
    {
      title: 'an edited post',
      route: 'Editpost',
      params: sampleParams('Editpost'),
      steps: [write('Post text')],
      submit: ['Save'],
      call: 'PUT post/*',
    },
    {
      title: 'an update of a channel',
      route: 'channel',
      params: { channelId: '1' },
      steps: [write('Share an update…')],
      submit: ['Send'],
      call: 'POST channels/:id/messages',
    },
  ],
  amara: [
    {
      title: 'a link to import',
      route: 'SocialImport',
      steps: [{ field: 'Paste the link', type: 'https://tiktok.example/@amara/1' }],
      submit: ['Preview'],
      call: 'POST social-import/*',
    },
  ],
  diego: [
    {
      title: 'subtitles',
      route: 'SubtitleEditor',
      params: sampleParams('SubtitleEditor'),
      steps: [write('(line removed)')],
      submit: ['Save'],
      call: 'GET post/:id/subtitles',
      writes: 'PUT post/:id/subtitles',
    },
  ],
  sofia: [
    {
      title: 'a push to followers',
      route: PUSH_SHEET.route,
      params: PUSH_SHEET.params,
      steps: [...PUSH_SHEET.steps, write('Title (max 50)'), write('Message (max 180')],
      submit: [/^Send push/, 'Send'],
      call: 'POST store-push/store/:id/send',
    },
    {
      title: 'a hash of a deposit',
      route: 'AdsManagerHome',
      steps: ['Top up', { field: 'Transaction hash', type: `0x0000${'ab'.repeat(30)}` }],
      submit: ['Check top-up'],
      call: 'POST ads/me/accounts/:id/deposits',
      readsAnswer: true,
    },
    {
      title: 'a store campaign',
      route: 'CampaignSettings',
      params: { selectedProducts: ['501'] },
      steps: [write('Name of the campaign'), { field: 'Daily budget', type: '6' }],
      submit: ['Launch Campaign'],
      call: 'POST /market/advertise',
    },
    {
      title: 'an edited store',
      route: 'Stores',
      steps: ['Store actions: Terra Ceramics', 'Edit store', write('Description')],
      submit: ['Save'],
      call: 'PUT stores/:id',
    },
    {
      title: 'a shipping origin',
      route: 'Stores',
      steps: ['Store actions: Terra Ceramics', 'Edit store', 'Change address', write('Street and number')],
      submit: ['Save address'],
      call: 'GET shipment/origin/:id',
      writes: 'PUT shipment/origin/:id',
    },
    {
      title: 'an edited product',
      route: 'Product',
      steps: [/^Stoneware mug/, write('Description')],
      submit: ['Save'],
      call: 'PUT products/:id',
    },
    {
      title: 'a quick listing',
      route: 'CreateListing',
      steps: [
        { picture: 'Add photos' },
        'Done',
        write('What are you selling?'),
        { field: 'Price', type: '57' },
        'Home',
      ],
      submit: ['Publish'],
      call: 'POST products',
    },
    {
      title: 'a combination of a product',
      route: 'VariantImageUpload',
      params: { productId: '501', combinationId: '50101', data: { id: '50101', status: 'ACTIVE' } },
      steps: [
        { field: 'Price', type: '57' },
        { field: 'Stock', type: '31' },
      ],
      submit: ['Save'],
      call: 'POST products/variant/combination',
    },
    {
      title: 'an outside shop',
      route: 'ShopConnectorSetup',
      params: { storeId: '1', kind: 'WOOCOMMERCE', maxFeedMb: 20 },
      steps: [
        { field: 'Site address', type: `${TELLTALE}.example` },
        { field: 'Consumer key', type: `ck_${TELLTALE}` },
        { field: 'Consumer secret', type: `cs_${TELLTALE}` },
      ],
      submit: ['Connect'],
      call: 'POST shop-connectors/stores/:id/woocommerce',
    },
    {
      title: 'somebody new in a team',
      route: 'StoreTeam',
      params: { storeId: 7 },
      steps: [{ field: 'Search by @username', type: 'hana', isSearch: true }, /@hana/],
      submit: ['Add Seller'],
      call: 'POST store-team/:id',
    },
    {
      title: 'the tracking of an order',
      route: 'OrderDetails',
      params: sampleParams('OrderDetails'),
      steps: ['Fulfil', write('Courier'), write('Tracking number')],
      submit: ['Mark as shipped'],
      call: 'POST shipment/custom',
    },
    {
      title: 'a shipping area',
      route: 'ShippingRates',
      params: sampleParams('ShippingRates'),
      steps: ['+ Add countries', write('Area name'), { role: 'checkbox', name: 'Japan' }],
      submit: ['Create'],
      call: 'POST shipment/zones',
    },
    {
      title: 'an answer to a refund request',
      route: 'OrderRefund',
      params: sampleParams('OrderRefund'),
      steps: ['Reject the refund', write('Message')],
      submit: ['Done'],
      call: 'PUT order/refunds/:id/reject',
      chooses: ['status'],
    },
    {
      title: 'an answer to a review',
      route: 'Reviews',
      // On the way back another review may be the last that shows. So it is with its report.
      steps: ['Reply', { field: 'Your answer', type: `The ${TELLTALE} says thanks` }],
      submit: ['Submit'],
      call: 'POST review/reply',
    },
    {
      title: 'a report of a review',
      route: 'Reviews',
      steps: ['Report', { field: 'What is wrong with it?', type: `The ${TELLTALE} was never there` }],
      submit: ['Submit'],
      call: 'POST review/report',
    },
    {
      title: 'an adjustment of the stock',
      route: 'Inventory',
      steps: [/^Update/, { field: 'Adjustment amount', type: '57' }],
      submit: ['Submit'],
      call: 'PUT products/seller/:id',
    },
    {
      title: 'an invitation to the staff',
      route: 'AddStaff',
      steps: [{ field: 'Email', type: EMAIL }],
      submit: ['Invite'],
      call: 'POST subaccounts/verify/send-email',
    },
  ],
};

/**
 * A flat list, unlike the other two, because a visitor has no username and these forms make one
 * group, run with a null member. Signing in and joining wait for the same request, so the request
 * alone does not tell which form was sent; the route and the title do. No typing step here is
 * marked as a search, so after a refusal even the codes and passwords are expected to be still in
 * their fields. The screens that come after a mailed code or link get sampled params, since nobody
 * has walked there through the earlier screen.
 */
export const VISITOR_FORMS: Form[] = [
  {
    title: 'signing in',
    route: 'Login',
    steps: [{ field: 'Email', type: EMAIL }],
    submit: ['Send magic link'],
    call: 'POST auth/magic-link/request',
  },
  {
    title: 'joining',
    route: 'Signup',
    steps: [{ field: 'Email', type: EMAIL }, { role: 'checkbox' }],
    submit: ['Send magic link'],
    call: 'POST auth/magic-link/request',
  },
  {
    title: 'a forgotten password',
    route: 'forgotPassword',
    steps: [{ field: 'Email', type: EMAIL }],
    submit: ['SEND RESET LINK'],
    call: 'POST auth/forgot-password-app',
  },
  {
    title: 'the code for a new password',
    route: 'Otpverification',
    params: sampleParams('Otpverification'),
    steps: [{ field: 'Code', type: '1357' }],
    submit: ['VERIFY'],
    call: 'auth/otp-verification',
  },
  {
    title: 'the code of a new address',
    route: 'verifyOTP',
    params: sampleParams('verifyOTP'),
    steps: [{ field: 'Code', type: '135790' }],
    submit: ['VERIFY EMAIL'],
    call: 'auth/verify-email-by-code',
  },
  {
    title: 'a reset password',
    route: 'Resetpassword',
    params: sampleParams('Resetpassword'),
    steps: [
      { field: 'New password', type: PASSWORD },
      { field: 'Confirm new password', type: PASSWORD },
    ],
    submit: ['SAVE PASSWORD'],
    call: 'auth/reset-password',
  },
];

/** Submits, and waits until that has reached the back end. */
export async function sendForm(page: Page, sandbox: SandboxControls, { submit, call }: Form) {
  // Asks the sandbox anew on each call, so the number can grow while it is being waited for.
  // Counting there and not in the page means that a request has arrived, not merely that it was
  // started. It looks for the first request of the form, so for an article it counts 'GET
  // corvnews/anon-token', and the one named in writes may still be to come.
  const countSent = async () => (await sandbox.requests(call)).length;
  // Has to be read before the first submit step, or a quick request would already be part of it
  // and the wait would be for a second one. The sandbox may know such requests from before: with
  // two on record, the wait below ends at three. Comparing with zero would pass at once in that
  // case, without anything having been sent.
  const sentBefore = await countSent();
  // One after the other, because a later button may exist only once the earlier one has been
  // pressed. A bank transfer takes 'Continue' and then 'Confirm and send'; a transfer between
  // members takes 'Send' twice, where the second press confirms the first, so the repetition in
  // that list is meant.
  for (const step of submit) await take(page, step);
  // Gets the function and not its result, so that it can be asked again until the number has
  // grown. More than one new request passes too: whether a form was sent twice is not judged here,
  // and a caller who cares has to count for itself.
  await expectConfirmed(page, countSent).toBeGreaterThan(sentBefore);
}

/**
 * Submits to a broken back end, and waits until that has been asked anything. A form that first looks at what is there
 * gets no further.
 */
export async function sendInVain(page: Page, { submit }: Form) {
  // Begins at zero for each submission, so requests from an earlier form or fault do not count. It
  // is kept in the page's own process of events and not read from the sandbox, because a request
  // to a broken back end may get no answer, yet Playwright reports it as soon as the page issues
  // it.
  let asked = 0;
  // Has a name because the same function must be handed to both on and off; a second arrow
  // function with the same body would not remove the first.
  const note = (request: Request) => {
    // Matches by address alone, whatever the request is for, which is why the form's call is not
    // needed here. Images and scripts from elsewhere don't match and so can't end the wait. On a
    // pattern with the g or y flag, test remembers its position between calls and could skip a
    // match, so BACK_END has to do without them.
    if (BACK_END.test(request.url())) asked += 1;
  };
  // Takes the steps that only lead up to sending, before anybody listens, so that what they
  // request is not mistaken for the submission. For a bank transfer that is 'Continue'. Where
  // submit has a single step, the slice is empty and nothing happens here.
  for (const step of submit.slice(0, -1)) await take(page, step);
  // Stands between the two loops for a reason: earlier, it would count what the leading steps ask
  // for; later, it would miss a request that goes out during the last press.
  page.on('request', note);
  // The slice gives a list of one, the step that sends: 'Confirm and send' for a bank transfer,
  // 'Send' for a comment. An empty submit would give an empty list, press nothing, and leave the
  // wait below without a request to see, so a form needs at least one step.
  for (const step of submit.slice(-1)) await take(page, step);
  // One request is enough, and it need not be the one that writes. The professional profile first
  // reads 'GET corvin/me'; if that is refused, 'PUT corvin/me' does not follow, and waiting for it
  // would end in a timeout. The arrow function reads the counter afresh at each look, where
  // passing the number itself would fix it at its value on entry.
  await expectConfirmed(page, async () => asked).toBeGreaterThan(0);
  // The page lives on through the other forms and faults of a test, so without this the listeners
  // would pile up, one for each submission.
  page.off('request', note);
}

/** Runs in the page: what waits in a field, or in the bubble of a message that has not gone out. */
export function readUnsent(): string {
  // Runs in the browser, so it can't use the constants of this module. Inputs and textareas give
  // their value, which is not part of their textContent; a bubble has no value and gives its text.
  // Title and description of a channel thus come out as two lines. The line break keeps the end of
  // one text and the start of the next from forming a match that is in neither. What is not
  // rendered is left out, so text in a closed form does not count as kept, and with nothing to
  // read the result is an empty string.
  return [...document.querySelectorAll('input, textarea, [data-testid="bubble"]')]
    .filter((element) => element.checkVisibility())
    .map((element) => ('value' in element ? element.value : element.textContent))
    .join('\n');
}
