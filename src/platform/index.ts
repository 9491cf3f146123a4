import { type AccessibleNavigation, browserAccessibleNavigation } from './accessibleNavigation';
import type { AudioRecorder } from './audioRecorder';
import { type Basics, platform as basics, installPlatform as installBasics } from './basics';
import { browserAudioRecorder } from './browserAudioRecorder';
import { browserLocation } from './browserLocation';
import type { CacheFiles } from './cacheFiles';
import type { CameraAvailable, OpenCamera } from './camera';
import { browserClipboard, type Clipboard } from './clipboard';
import { type OpenFaceDetector, openBrowserFaceDetector } from './faceDetector';
import { browserFullScreen, type FullScreen } from './fullScreen';
import { MemoryHomeTile, type PluginHomeWidgetBridge } from './homeTile';
import { BrowserKeptFiles, type KeptFiles } from './keptFiles';
import type { LocationService } from './location';
import { browserCameraAvailable, openBrowserCamera } from './openBrowserCamera';
import { type PickPdf, pickPdfInBrowser } from './pdfPicker';
import { BrowserPhoneAuth, type PhoneAuth } from './phoneAuth';
import { browserPicturePicker, type PicturePicker } from './picturePicker';
import { type ProximityShare, unsupportedProximityShare } from './proximityShare';
import { type OpenQrReader, openBrowserQrReader } from './qrReader';
import { browserSaveFile, type SaveFile } from './saveFile';
import { secureStore } from './secureStore';
import { browserShareSheet, type ShareSheet } from './shareSheet';
import { browserTemporaryFiles, type TemporaryFiles } from './temporaryFiles';
import { type OpenTextRecognizer, openBrowserTextRecognizer } from './textRecognizer';
import { browserUrlLauncher, type UrlLauncher } from './urlLauncher';
import { browserVideoPicker, type VideoPicker } from './videoPicker';

/** What the phone or the browser does for the app, beyond its page. Nothing else reaches for that. */
export interface Platform extends Basics {
  readonly accessibleNavigation: AccessibleNavigation;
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
  readonly openTextRecognizer: OpenTextRecognizer;
  readonly openFaceDetector: OpenFaceDetector;
  readonly openQrReader: OpenQrReader;
  readonly homeTile: PluginHomeWidgetBridge;
  readonly phoneAuth: PhoneAuth;
}

export const platform: Platform = Object.assign(basics, {
  accessibleNavigation: browserAccessibleNavigation,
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
  openTextRecognizer: openBrowserTextRecognizer,
  openFaceDetector: openBrowserFaceDetector,
  openQrReader: openBrowserQrReader,
  homeTile: new MemoryHomeTile(),
  phoneAuth: new BrowserPhoneAuth(),
});

/**
 * Puts other versions in the place of the browser's: the phone's own, before the app starts, or a test's. The returned
 * function takes them back.
 */
export const installPlatform: (parts: Partial<Platform>) => () => void = installBasics;
