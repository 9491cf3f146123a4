import { type AccessibleNavigation, browserAccessibleNavigation } from './accessibleNavigation';
import type { Attestation } from './attestation';
import type { AudioRecorder } from './audioRecorder';
import { browserAudioRecorder } from './browserAudioRecorder';
import { browserLocation } from './browserLocation';
import type { CacheFiles } from './cacheFiles';
import type { CameraAvailable, OpenCamera } from './camera';
import { browserClipboard, type Clipboard } from './clipboard';
import { type OpenFaceDetector, openBrowserFaceDetector } from './faceDetector';
import { browserFullScreen, type FullScreen } from './fullScreen';
import { browserHaptics, type Haptics } from './haptics';
import { MemoryHomeTile, type PluginHomeWidgetBridge } from './homeTile';
import { BrowserKeptFiles, type KeptFiles } from './keptFiles';
import { type AppLifecycle, browserLifecycle } from './lifecycle';
import type { LocationService } from './location';
import { browserCameraAvailable, openBrowserCamera } from './openBrowserCamera';
import { BrowserOtherWindows, type OtherWindows } from './otherWindows';
import { builtPackageInfo, type PackageInfo } from './packageInfo';
import { type PickPdf, pickPdfInBrowser } from './pdfPicker';
import { BrowserPhoneAuth, type PhoneAuth } from './phoneAuth';
import { browserPicturePicker, type PicturePicker } from './picturePicker';
import { BrowserPreferences, type Preferences } from './preferences';
import { type ProximityShare, unsupportedProximityShare } from './proximityShare';
import type { PushMessaging } from './push';
import { type OpenQrReader, openBrowserQrReader } from './qrReader';
import { browserSaveFile, type SaveFile } from './saveFile';
import { BrowserSecureStore, type SecureStore } from './secureStore';
import { browserShareSheet, type ShareSheet } from './shareSheet';
import { MemoryShortcuts, type PluginShortcutsBridge } from './shortcuts';
import { browserTemporaryFiles, type TemporaryFiles } from './temporaryFiles';
import { type OpenTextRecognizer, openBrowserTextRecognizer } from './textRecognizer';
import { browserUrlLauncher, type UrlLauncher } from './urlLauncher';
import { browserVideoPicker, type VideoPicker } from './videoPicker';

/** What the phone or the browser does for the app. Nothing else touches either. */
export interface Platform {
  readonly secureStore: SecureStore;
  readonly preferences: Preferences;
  readonly lifecycle: AppLifecycle;
  readonly accessibleNavigation: AccessibleNavigation;
  readonly haptics: Haptics;
  readonly fullScreen: FullScreen;
  readonly clipboard: Clipboard;
  readonly urlLauncher: UrlLauncher;
  readonly shareSheet: ShareSheet;
  readonly proximityShare: ProximityShare;
  readonly saveFile: SaveFile;
  readonly location: LocationService;
  readonly openCamera: OpenCamera;
  readonly cameraAvailable: CameraAvailable;
  readonly audioRecorder: AudioRecorder;
  readonly picturePicker: PicturePicker;
  readonly videoPicker: VideoPicker;
  readonly pickPdf: PickPdf;
  readonly temporaryFiles: TemporaryFiles;
  /** None in a browser, which has no such folder. */
  readonly cacheFiles: CacheFiles | undefined;
  readonly keptFiles: KeptFiles;
  readonly otherWindows: OtherWindows;
  readonly openTextRecognizer: OpenTextRecognizer;
  readonly openFaceDetector: OpenFaceDetector;
  readonly openQrReader: OpenQrReader;
  readonly packageInfo: () => Promise<PackageInfo>;
  readonly shortcuts: PluginShortcutsBridge;
  readonly homeTile: PluginHomeWidgetBridge;
  /** None where the phone can't vouch for the app. */
  readonly attestation: Attestation | undefined;
  readonly phoneAuth: PhoneAuth;
  /** None where there is no messaging service. */
  readonly push: PushMessaging | undefined;
}

const secureStore = new BrowserSecureStore();

export const platform: Platform = {
  secureStore,
  preferences: new BrowserPreferences(),
  lifecycle: browserLifecycle,
  accessibleNavigation: browserAccessibleNavigation,
  haptics: browserHaptics,
  fullScreen: browserFullScreen,
  clipboard: browserClipboard,
  urlLauncher: browserUrlLauncher,
  shareSheet: browserShareSheet,
  proximityShare: unsupportedProximityShare,
  saveFile: browserSaveFile,
  location: browserLocation,
  openCamera: openBrowserCamera,
  cameraAvailable: browserCameraAvailable,
  audioRecorder: browserAudioRecorder,
  picturePicker: browserPicturePicker,
  videoPicker: browserVideoPicker,
  pickPdf: pickPdfInBrowser,
  temporaryFiles: browserTemporaryFiles,
  cacheFiles: undefined,
  keptFiles: new BrowserKeptFiles(secureStore),
  otherWindows: new BrowserOtherWindows(),
  openTextRecognizer: openBrowserTextRecognizer,
  openFaceDetector: openBrowserFaceDetector,
  openQrReader: openBrowserQrReader,
  packageInfo: builtPackageInfo,
  shortcuts: new MemoryShortcuts(),
  homeTile: new MemoryHomeTile(),
  attestation: undefined,
  phoneAuth: new BrowserPhoneAuth(),
  push: undefined,
};

/**
 * Puts other versions in the place of the browser's: the phone's own, before the app starts, or a test's. The returned
 * function takes them back.
 */
export function installPlatform(parts: Partial<Platform>): () => void {
  const former = { ...platform };
  Object.assign(platform, parts);
  return () => Object.assign(platform, former);
}
