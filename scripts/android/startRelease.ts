// Runs a release's script as a phone would, over a native half that only pretends, until it has drawn its first page:
// node scripts/android/startRelease.ts BUNDLE TEXT [MEMBER]
// A member's record signs them in, on a phone that is full, offline and without Play services.
import { readFileSync } from 'node:fs';
import { setTimeout as sleep } from 'node:timers/promises';
import vm from 'node:vm';

interface DrawnView {
  name: string;
  props: { text?: string };
  handle: unknown;
  children: DrawnView[];
}

const LONGEST_START_MS = 120_000;
const WINDOW = { x: 0, y: 0, width: 360, height: 640, scale: 3, fontScale: 1 };
const INSETS = { top: 24, bottom: 24, left: 0, right: 0 };

/** Libraries ask for these, and no release has them. */
const ABSENT = new Set(
  'EXDevLauncher ExpoGo ExpoObserve ExpoAppMetrics NativeModulesProxy NativeUnimoduleProxy RNBranch'.split(
    ' ',
  ),
);

/** What Hermes lacks, and what a phone makes before any script runs. */
const PRELUDE = `
  for (const name of ['PluralRules', 'RelativeTimeFormat', 'Locale', 'DisplayNames', 'ListFormat', 'Segmenter'])
    delete Intl[name];
  globalThis.global = globalThis.window = globalThis;
  globalThis.HermesInternal = { hasPromise: () => true };
  class EventEmitter {
    addListener() { return { remove() {} }; }
    removeListener() {}
    removeAllListeners() {}
    listenerCount() { return 0; }
  }
  class SharedObject extends EventEmitter { validatePath() {} }
  globalThis.expo = {
    EventEmitter,
    SharedObject,
    NativeModule: class extends EventEmitter {},
    SharedRef: SharedObject,
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
  };
`;

const [bundle = '', awaited = '', member] = process.argv.slice(2);
const faults: string[] = [];
/**
 * The views of the latest commit; the loop at the end looks for the awaited text here.
 */
let page: DrawnView[] = [];
let tell: (handle: unknown, event: string, details: object) => void = () => {};

/**
 * A new context has the language's own globals but none of Node's, so these are handed in; the
 * timers that start work are added further down, wrapped to catch errors.
 */
const context = vm.createContext({ atob, btoa, clearInterval, clearTimeout, TextDecoder, TextEncoder });
vm.runInContext(PRELUDE, context);
const phone = vm.runInContext('globalThis', context);
/**
 * Made inside the context, so that the bundle gets promises and errors of its own realm, which
 * pass its `instanceof` checks.
 */
const answer = vm.runInContext('(value) => Promise.resolve(value)', context);
const refuse = vm.runInContext('() => Promise.reject(new Error("This phone refuses"))', context);

/** Takes every call. What `known` lacks answers with a promise of nothing, or refuses once a member is signed in. */
const pretend = (known: object = {}): object =>
  new Proxy(known, {
    get(_, name) {
      // A made-up `then` would make a pretended module look like a promise, and awaiting it would
      // never end. Symbols, `toJSON` and names that start with `_` or `$` also give only what
      // `known` really holds.
      if (name in known || typeof name === 'symbol' || /^(then|toJSON|default|[_$].*)$/.test(name))
        return Reflect.get(known, name);
      // A capitalised name is taken for a class, which the bundle may extend or call with `new`.
      if (/^[A-Z]/.test(name)) return phone.expo.SharedObject;
      return member ? refuse : () => answer();
    },
  });

/**
 * Runs work in a later turn and notes what it throws as a fault, which stops the loop at the end;
 * uncaught, the error would end the process at once.
 */
function later(work: () => void, ms = 0) {
  return setTimeout(() => {
    try {
      work();
    } catch (error) {
      faults.push(error instanceof Object && 'stack' in error ? String(error.stack) : String(error));
    }
  }, ms);
}

const constants = (values: object) => ({ ...values, getConstants: () => values });
const FIREBASE_APP = { appConfig: { name: '[DEFAULT]' }, options: {} };
const kept: Record<string, string> = member
  ? { userInfo: member, b200ReauthMigrationDone: '1', isTutorialEnabled: 'disabled' }
  : {};
const storage = pretend({
  getString: (key: string) => kept[key],
  getNumber() {},
  getBoolean() {},
  getAllKeys: () => Object.keys(kept),
  set() {
    // Only a signed-in start has a full phone; otherwise the value is dropped, so a later read
    // does not find it.
    if (member) throw vm.runInContext('new Error("This phone is full")', context);
  },
});
/**
 * Every MMKV instance that the bundle creates here is this one storage, whatever id it asks for.
 */
const nitro = pretend({ version: '', createHybridObject: () => pretend({ createMMKV: () => storage }) });

/** What the libraries need to know at the start. */
const MODULES: Record<string, object> = {
  AppState: constants({ initialAppState: 'active' }),
  DeviceInfo: constants({ Dimensions: { window: WINDOW, screen: WINDOW } }),
  ExceptionsManager: { reportException: ({ message }: Error) => faults.push(message) },
  ExpoFontLoader: { getLoadedFonts: () => [] },
  ExpoLocalization: {
    getLocales: () => [{ languageTag: 'en-US', languageCode: 'en' }],
    getCalendars: () => [{}],
  },
  ExponentConstants: { manifest: {} },
  ExpoUpdates: { manifestString: undefined },
  I18nManager: constants({ isRTL: false }),
  ExpoCrypto: { getRandomValues() {}, randomUUID: () => '0' },
  NativeMicrotasksCxx: {
    queueMicrotask: vm.runInContext('(work) => void Promise.resolve().then(work)', context),
  },
  NativeRNFBTurboApp: constants({ NATIVE_FIREBASE_APPS: [FIREBASE_APP], FIREBASE_RAW_JSON: '{}' }),
  NitroModules: { install: () => void (phone.NitroModulesProxy = nitro) },
  PlatformConstants: constants({ Version: 34, reactNativeVersion: {} }),
  ReanimatedModule: { installTurboModule: () => (phone.__reanimatedModuleProxy = pretend()) },
  RNKeychainManager: {
    // `false` is this library's answer for an empty keychain.
    getGenericPasswordForOptions: () => answer(false),
    hasGenericPasswordForOptions: () => answer(false),
  },
  SourceCode: constants({ scriptURL: 'assets://index.android.bundle' }),
  WorkletsModule: { installTurboModule: () => (phone.__workletsModuleProxy = pretend()) },
};

/**
 * A module without an entry in `MODULES` reaches `pretend` as undefined and gets its empty
 * default, so it can still be called.
 */
const moduleNamed = (name: string) => (ABSENT.has(name) ? null : pretend(MODULES[name]));

/** A view that leaves room for the phone's own bars waits to be told of them. */
function layOut({ name, handle, children }: DrawnView) {
  if (name === 'RNCSafeAreaProvider') tell(handle, 'topInsetsChange', { insets: INSETS, frame: WINDOW });
  children.forEach(layOut);
}

const views = {
  registerEventHandler: (handler: typeof tell) => void (tell = handler),
  createNode: (
    _tag: number,
    name: string,
    _root: number,
    props: object | null,
    handle: unknown,
  ): DrawnView => ({
    name,
    props: props ?? {},
    handle,
    children: [],
  }),
  // React's Fabric renderer replaces views instead of changing them. A copy keeps its `handle`, by
  // which an event finds its component.
  cloneNodeWithNewProps: (view: DrawnView, props: object) => ({
    ...view,
    props: { ...view.props, ...props },
  }),
  cloneNodeWithNewChildren: (view: DrawnView, children: DrawnView[] = []) => ({ ...view, children }),
  cloneNodeWithNewChildrenAndProps: (view: DrawnView, props: object) => ({
    ...view,
    children: [],
    props: { ...view.props, ...props },
  }),
  createChildSet: () => [],
  appendChild(view: DrawnView, child: DrawnView) {
    view.children.push(child);
    return view;
  },
  appendChildToSet: (set: DrawnView[], child: DrawnView) => void set.push(child),
  // A commit hands over the whole new tree. Layout events wait for a later turn, so that they do
  // not reach React in the middle of the commit.
  completeRoot(_root: number, set: DrawnView[]) {
    page = set;
    later(() => set.forEach(layOut));
  },
};

const now = () => performance.now();

const scheduler = {
  unstable_now: now,
  unstable_shouldYield: () => false,
  unstable_requestPaint() {},
  unstable_cancelCallback() {},
  unstable_scheduleCallback: (_priority: number, work: (isLate: boolean) => void) => later(() => work(false)),
};

Object.assign(phone, {
  __turboModuleProxy: moduleNamed,
  // For the libraries whose views have no description of their own.
  RN$LegacyInterop_UIManager_getConstants: () => ({ LazyViewManagersEnabled: true, ViewManagerNames: [] }),
  RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({ Commands: {}, NativeProps: {} }),
  RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({}),
  nativeFabricUIManager: pretend(views),
  nativeModuleProxy: new Proxy({}, { get: (_, name) => moduleNamed(String(name)) }),
  nativePerformanceNow: now,
  nativeRuntimeScheduler: scheduler,
  requestAnimationFrame: (work: () => void) => later(work, 16),
  RN$Bridgeless: true,
  RN$registerCallableModule() {},
  // Repeated work never starts, so nothing that polls through an interval runs during the check.
  setInterval() {},
  setTimeout: later,
});
phone.expo.modules = phone.nativeModuleProxy;

/**
 * Siblings are joined by a space and a parent's text is put straight before its children's, so
 * views with `Log` and `in` read `Log in`.
 */
const textOf = (drawn: DrawnView[]): string =>
  drawn.map(({ props, children }) => (props.text ?? '') + textOf(children)).join(' ');

// A phone goes on after one.
process.on('unhandledRejection', () => {});
// The script runs to its end before this returns; an error thrown here ends the process, as no
// `later` stands around it.
vm.runInContext(readFileSync(bundle, 'utf8'), context, { filename: bundle });
// `RN$AppRegistry` is there only once the bundle has run, so the start has to follow it.
later(() => phone.RN$AppRegistry.runApplication('main', { rootTag: 1, fabric: true }));
const end = now() + LONGEST_START_MS;
// Sleeping hands the turn to the timers and promises on which the app draws; without it the page
// would never change.
while (!textOf(page).includes(awaited) && faults.length === 0 && now() < end) await sleep(50);

// A fault outweighs the text, even when both came in the same pause. The explicit exits are needed
// because timers of the app may still be open.
if (faults.length > 0) console.error(faults.join('\n'));
else if (!textOf(page).includes(awaited)) console.error(`It has drawn only this: ${textOf(page)}`);
else process.exit(0);
process.exit(1);
