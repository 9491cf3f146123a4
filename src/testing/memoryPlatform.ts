import type { OcrLine } from '~/core/reading/OcrLine';
import type { Rect } from '~/core/utils/Rect';
import { installPlatform } from '~/platform';
import { openChoosers, whileChoosing } from '~/platform/chooseFiles';
import type { Clipboard } from '~/platform/clipboard';
import type { FullScreen } from '~/platform/fullScreen';
import { MemoryHomeTile } from '~/platform/homeTile';
import type { KeptFiles } from '~/platform/keptFiles';
import type { Fix, FollowOptions, LocationPermission, PositionListeners } from '~/platform/location';
import type { OtherWindows, WindowNews } from '~/platform/otherWindows';
import type { PickedPdf } from '~/platform/pdfPicker';
import type { Preferences } from '~/platform/preferences';
import type { LocalNotification, PushChannel, PushListeners, PushMessage, PushMessaging } from '~/platform/push';
import type { SecureStore } from '~/platform/secureStore';
import type { Shared } from '~/platform/shareSheet';
import { MemoryShortcuts } from '~/platform/shortcuts';
import type { UrlLauncher } from '~/platform/urlLauncher';
import type { PickedVideo } from '~/platform/videoPicker';
import { MemoryCamera } from './MemoryCamera';
import { MemoryMicrophone } from './MemoryMicrophone';
import { isTapping, needTap } from './tap';

class MemorySecureStore implements SecureStore {
  readonly entries = new Map<string, string>();

  async read(key: string) {
    return this.entries.get(key);
  }
  async readAll(beginning = '') {
    return Object.fromEntries([...this.entries].filter(([key]) => key.startsWith(beginning)));
  }
  async write(key: string, value: string) {
    this.entries.set(key, value);
  }
  async delete(key: string) {
    this.entries.delete(key);
  }
  async deleteAll() {
    this.entries.clear();
  }
}

class MemoryPreferences implements Preferences {
  readonly entries = new Map<string, string | number | boolean>();

  async text(key: string) {
    const value = this.entries.get(key);
    return typeof value === 'string' ? value : undefined;
  }
  async integer(key: string) {
    const value = this.entries.get(key);
    return typeof value === 'number' ? value : undefined;
  }
  async flag(key: string) {
    const value = this.entries.get(key);
    return typeof value === 'boolean' ? value : undefined;
  }
  async set(key: string, value: string | number | boolean) {
    this.entries.set(key, value);
  }
  async remove(key: string) {
    this.entries.delete(key);
  }
  async keys() {
    return [...this.entries.keys()];
  }
}

class MemoryFiles implements KeptFiles {
  readonly files = new Map<string, Blob>();
  /** The folders that belong to other windows. */
  readonly taken = new Set<string>();

  async write(name: string, content: Blob) {
    this.files.set(name, content);
  }
  async read(name: string) {
    return this.files.get(name);
  }
  async names() {
    return [...this.files.keys()];
  }
  async delete(name: string) {
    this.files.delete(name);
  }
  async claim(folder: string) {
    return !this.taken.has(folder);
  }
}

class MemoryWindows implements OtherWindows {
  /** What they have heard from this one. */
  readonly told: WindowNews[] = [];
  readonly #listeners = new Set<(news: WindowNews) => void>();

  tell(news: WindowNews) {
    this.told.push(news);
  }
  onNews(listener: (news: WindowNews) => void) {
    this.#listeners.add(listener);
    return () => void this.#listeners.delete(listener);
  }

  /** Another window tells something. */
  receive(news: WindowNews) {
    for (const listener of [...this.#listeners]) listener(news);
  }
}

class MemoryFullScreen implements FullScreen {
  /** Ends it as the phone's own buttons do; none while the app does not fill the screen. */
  end: (() => void) | undefined;

  enter(onEnded: () => void) {
    this.end = onEnded;
    return () => {
      this.end = undefined;
    };
  }
}

/** A phone that may be asked where it is; by default its user has not answered yet, and will agree. */
class MemoryLocation {
  enabled = true;
  allowed: LocationPermission = 'denied';
  answer: LocationPermission = 'granted';
  /** None: it can't tell. */
  position: Fix | undefined = { latitude: 41.0082, longitude: 28.9784, accuracy: 12 };
  /** Where it was earlier. */
  known: Fix | undefined;
  /** Those who are told of its way. */
  readonly followers = new Set<PositionListeners>();

  async isEnabled() {
    return this.enabled;
  }
  async permission() {
    return this.allowed;
  }
  async requestPermission() {
    this.allowed = this.answer;
    return this.allowed;
  }
  async current() {
    if (!this.position) throw new Error('No position');
    return this.position;
  }
  async lastKnown() {
    return this.known;
  }
  follow(_: FollowOptions, listeners: PositionListeners) {
    this.followers.add(listeners);
    return () => void this.followers.delete(listeners);
  }

  /** The phone has moved. */
  move() {
    for (const { onPosition } of [...this.followers]) void onPosition(this.position!);
  }
}

/** Applications that take a link, or don't, as `open` says. Only pages, which get a window, need a tap. */
export const memoryLauncher = (open: (url: string) => Promise<boolean>): UrlLauncher => ({
  async open(address) {
    const hasTap = isTapping();
    const url = await address;
    return url !== undefined && (hasTap || !url.startsWith('http')) && open(url);
  },
});

class MemoryClipboard implements Clipboard {
  readonly texts: string[] = [];

  async write(text: string | Promise<string>) {
    needTap();
    this.texts.push(await text);
  }
  async read() {
    needTap();
    return this.texts.at(-1) ?? '';
  }
}

/**
 * A phone that nobody has used yet. What the app stores can be read, and set beforehand, in `entries`. It stays until the
 * next one: what an app still does after its test must not reach the browser.
 */
export function installMemoryPlatform() {
  const secureStore = new MemorySecureStore();
  const preferences = new MemoryPreferences();
  const keptFiles = new MemoryFiles();
  const otherWindows = new MemoryWindows();
  const shortcuts = new MemoryShortcuts();
  const homeTile = new MemoryHomeTile();
  const launched: string[] = [];
  const clipboard = new MemoryClipboard();
  const shared: Shared[] = [];
  const saved: File[] = [];
  const location = new MemoryLocation();
  const fullScreen = new MemoryFullScreen();
  const cameras: MemoryCamera[] = [];
  const microphone = new MemoryMicrophone();
  const resumed = new Set<() => void>();
  const connected = new Set<() => void>();
  const hidden = new Set<() => void>();
  const pictures: string[] = [];
  const videos: PickedVideo[] = [];
  const pdfs: PickedPdf[] = [];
  const chooser = { staysOpen: false };
  openChoosers.state = 0;
  const choose = <T>(answer: () => T) =>
    whileChoosing(async () => (chooser.staysOpen ? new Promise<T>(() => {}) : answer()));
  const textOnPictures: OcrLine[] = [];
  const facesOnPictures: Rect[] = [];
  const codesInSight: string[] = [];
  installPlatform({
    secureStore,
    preferences,
    keptFiles,
    otherWindows,
    shortcuts,
    homeTile,
    haptics: { play: async () => {} },
    videoPicker: { pick: () => choose(() => videos.shift()) },
    picturePicker: {
      pick: () => choose(() => pictures.shift()),
      choose: (source) =>
        choose(() => pictures.splice(0, source === 'several' ? Infinity : 1).map((picture) => async () => picture)),
    },
    clipboard,
    pickPdf: () => choose(() => pdfs.shift()),
    openTextRecognizer: () => ({ warmUp: async () => {}, read: async () => [...textOnPictures], close() {} }),
    openFaceDetector: () => ({ find: async () => [...facesOnPictures], close() {} }),
    openQrReader: () => ({ read: async () => [...codesInSight], close() {} }),
    shareSheet: { share: async (content) => isTapping() && shared.push(content) > 0 },
    saveFile: async (file) => void saved.push(file),
    location,
    fullScreen,
    urlLauncher: memoryLauncher(async (url) => {
      launched.push(url);
      return true;
    }),
    openCamera: async (listeners) => {
      const camera = new MemoryCamera(listeners);
      cameras.push(camera);
      return camera;
    },
    // So that the scanner opens by itself only where a test wants it.
    cameraAvailable: async () => false,
    audioRecorder: microphone,
    accessibleNavigation: { isOn: () => false, onChanged: () => () => {} },
    lifecycle: {
      onResumed(listener) {
        resumed.add(listener);
        return () => resumed.delete(listener);
      },
      onHidden(listener) {
        hidden.add(listener);
        return () => hidden.delete(listener);
      },
      onConnected(listener) {
        connected.add(listener);
        return () => connected.delete(listener);
      },
      restart() {},
      isRestarted: () => false,
    },
  });
  return {
    secureStore,
    preferences,
    keptFiles,
    otherWindows,
    shortcuts,
    homeTile,
    /** Links that left the app. */
    launched,
    /** Texts put on the clipboard. */
    copied: clipboard.texts,
    /** What was handed to the share sheet. */
    shared,
    /** Files among the phone's downloads. */
    saved,
    location,
    fullScreen,
    /** Addresses of those that the user takes or chooses next; without any, the user goes back. */
    pictures,
    /** The videos that the user chooses next. */
    videos,
    /** And for PDFs. */
    pdfs,
    /** Whether the user stays in the camera or the gallery, which then gives no answer. */
    chooser,
    /** What every picture has written on it. */
    textOnPictures,
    /** Where there are faces on every picture. */
    facesOnPictures,
    /** What the QR codes before every camera hold. */
    codesInSight,
    /** Each camera that was turned on. */
    cameras,
    microphone,
    /** Leaves no space on it: what is there stays, and nothing more can be stored. */
    fill: () => {
      const refuse = () => Promise.reject(new DOMException('', 'QuotaExceededError'));
      secureStore.write = refuse;
      preferences.set = refuse;
      keptFiles.write = refuse;
    },
    /** It finds a network again. */
    connect: () => {
      for (const listener of [...connected]) listener();
    },
    /** Brings the app to the foreground again. */
    resume: () => {
      for (const listener of [...resumed]) listener();
    },
    /** Sends it to the background. */
    hide: () => {
      for (const listener of [...hidden]) listener();
    },
  };
}

/** A messaging service, for phones that have one: `installPlatform({ push: new MemoryPush() })`. */
export class MemoryPush implements PushMessaging {
  readonly shown: LocalNotification[] = [];
  launchedBy: PushMessage | undefined;
  launchedByRoute: string | undefined;
  foregroundSound: boolean | undefined;
  /** How often the phone has asked its user. */
  asked = 0;
  #listeners: PushListeners | undefined;
  readonly #followers = new Set<(token: string) => void>();
  #tokens = 1;

  async start(_: readonly PushChannel[], listeners: PushListeners) {
    this.#listeners = listeners;
  }
  async launchMessage() {
    return this.launchedBy;
  }
  async launchRoute() {
    return this.launchedByRoute;
  }
  async requestPermission() {
    this.asked++;
    return true;
  }
  async token() {
    return `phone-${this.#tokens}`;
  }
  async deleteToken() {
    this.#tokens++;
  }
  onTokenRefresh(listener: (token: string) => void) {
    this.#followers.add(listener);
    return () => void this.#followers.delete(listener);
  }
  async show(notification: LocalNotification) {
    this.shown.push(notification);
  }
  async setForegroundSound(enabled: boolean) {
    this.foregroundSound = enabled;
  }

  /** The messaging service gives the phone another token by itself. */
  async refreshToken() {
    await this.deleteToken();
    for (const listener of [...this.#followers]) listener(await this.token());
  }
  /** A message arrives while the app is open. */
  receive(message: PushMessage): void {
    this.#listeners?.onMessage(message);
  }
  tap(message: PushMessage): void {
    this.#listeners?.onTap(message);
  }
}
