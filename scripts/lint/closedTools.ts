/*
 * Keeps the modules that are closed to new code, and turns them into import patterns with a
 * message. closedTo leaves out the entries that excuse a given file, and closedToolImporters names
 * the files for which that makes a difference. Loading the module also checks the lists against
 * the source, and throws at the first file that no longer needs its place.
 */
import { existsSync, readFileSync } from 'node:fs';

/** What new code must not pick up, with the files that still import it. A list may only shrink. */
const CLOSED_TOOLS = [
  {
    modules: ['@/ui/older/**'],
    instead: 'Take the kit piece of which this is a plainer form (docs/kit.md).',
    importers: [
      'src/market/checkout/address/Address.tsx',
      'src/market/checkout/done/OrderConfirmed.tsx',
      'src/market/home/buyer/WalletUserHeader.tsx',
      'src/settings/menu/JoinFundButton.tsx',
      'src/ui/gallery/ButtonsPage.tsx',
      'src/ui/gallery/FieldsPage.tsx',
      'src/ui/gallery/OverlaysPage.tsx',
    ],
  },
  {
    modules: ['@/ui/theme/t', '@/ui/theme/colors', '@/ui/theme/palette', '@/ui/theme/brandTokens'],
    instead: 'Take a role of P and a variant of Typography.',
    importers: [
      'src/accounts/signIn/signUp/LegalDocument.tsx',
      'src/accounts/signIn/welcome/AnimatedWelcome.tsx',
      'src/app/tutorial/TutorialPicture.tsx',
      'src/app/tutorial/TutorialScreen.tsx',
      'src/market/catalogue/card/CardButtons.tsx',
      'src/market/catalogue/categories/DynamicIcon.tsx',
      'src/market/catalogue/getColorByToken.ts',
      'src/market/home/buyer/WalletSummaryCard.tsx',
      'src/ui/inputs/BrandSwitch.tsx',
      'src/ui/marks/TokenIcon.tsx',
      'src/ui/screen/AuthScaffold.tsx',
      'src/ui/states/CustomLoader.tsx',
      'src/ui/states/EmptyState.tsx',
    ],
  },
  {
    modules: ['@/i18n/translator'],
    instead: 'Take texts from a pack with usePack, or shared words with useStrings.',
    importers: ['src/core/http/languageHeaders.ts', 'src/market/catalogue/controls/DropDownAsset.tsx'],
  },
  {
    modules: ['@/core/store/slices/loaderSlice'],
    instead: 'useSubmit tells whether a write is under way, and useLoad whether a load is.',
    importers: [
      'src/accounts/session/linkLoginActions.ts',
      'src/accounts/session/requestWithLoader.ts',
      'src/accounts/signIn/login/LoginPage.tsx',
      'src/accounts/signIn/providers/askGoogle.ts',
      'src/social/feed/list/createFeed.ts',
      'src/social/safety/report/ReportPage.tsx',
    ],
  },
  {
    modules: ['@tanstack/react-query', '@/core/store/queryClient', 'redux-saga', 'redux-saga/**'],
    instead: 'Load with useLoad, usePagedList or useLive, and write with useSubmit.',
    importers: [
      'src/app/App.tsx',
      'src/core/store/queryClient.ts',
      'src/core/store/sagas/watch.ts',
      'src/core/store/store.ts',
    ],
  },
  {
    modules: ['@/navigation/useLeaveScreen', '@/navigation/useMoveOn'],
    instead: 'Give useSubmit an onDone, and the screen `sending` (docs/sending.md).',
    importers: [
      'src/seller/connectors/detail/useConnection.ts',
      'src/seller/fulfilment/useCancelProducts.ts',
      'src/social/post/full/ViewFullPostPage.tsx',
      'src/social/post/fullscreen/FullscreenPost.tsx',
      'src/social/post/older/useOlderActions.ts',
      'src/social/stories/editor/camera/CameraPage.tsx',
      'src/social/stories/friend/FriendStory.tsx',
      'src/social/stories/own/StoryScreen.tsx',
    ],
  },
];

/** The patterns that hold for one file, or for all that no list names. */
export function closedTo(file?: string) {
  // Without a file, every entry applies. A listed file is excused from all modules of its own
  // entry, but from no other: src/app/App.tsx may import redux-saga, yet not @/i18n/translator.
  // The path must be spelt as in the lists, from the project root and with forward slashes.
  return CLOSED_TOOLS.filter(({ importers }) => !file || !importers.includes(file)).map(
    ({ modules, instead }) => ({ group: modules, message: `Closed to new code. ${instead}` }),
  );
}

/**
 * The set names a file once, even if several entries come to list it.
 */
export const closedToolImporters = [...new Set(CLOSED_TOOLS.flatMap(({ importers }) => importers))];

for (const { modules, importers } of CLOSED_TOOLS) {
  // The quotes mark where a module name starts and ends. '@/ui/theme/t' keeps both, so an import
  // of '@/ui/theme/tokens' does not count as one of it. A name ending in ** loses the stars and
  // the closing quote, so that '@/ui/older/ is found in an import of anything below that folder.
  const names = modules.map((module) => (module.endsWith('**') ? `'${module.slice(0, -2)}` : `'${module}'`));
  for (const file of importers) {
    // A deleted file reads as empty text, so it has to come off the list as well. The paths are
    // relative, which requires the project root as the working directory.
    const code = existsSync(file) ? readFileSync(file, 'utf8') : '';
    // One module of the entry is enough to keep the file listed; it need not import them all.
    if (!names.some((name) => code.includes(name)))
      throw new Error(`${file} no longer imports ${modules[0]}: take it off the list.`);
  }
}
