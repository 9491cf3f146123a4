import type { AudioRecorder } from './audioRecorder';

export const browserAudioRecorder: AudioRecorder = {
  async start(options) {
    const { RecordEngineSoundCapture } = await import('./RecordEngineSoundCapture');
    return RecordEngineSoundCapture.start(options);
  },
};
