import type { CameraAvailable, OpenCamera } from './camera';

export const openBrowserCamera: OpenCamera = async (listeners) => {
  const { BrowserCamera } = await import('./BrowserCamera');
  return BrowserCamera.open(listeners);
};

export const browserCameraAvailable: CameraAvailable = async () => {
  try {
    const devices = await navigator.mediaDevices.enumerateDevices();
    return devices.some(({ kind }) => kind === 'videoinput');
  } catch {
    return false;
  }
};
