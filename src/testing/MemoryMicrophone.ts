import { type AudioRecorder, MicrophoneDeniedError, type RecordingOptions } from '~/platform/audioRecorder';

/** A microphone that the test plays. */
export class MemoryMicrophone implements AudioRecorder {
  denied = false;
  /** None: recording gives nothing. */
  sound: Blob | undefined = new Blob(['vrrr'], { type: 'audio/mp4' });
  /** While it is on: who listens. */
  listener: RecordingOptions | undefined;
  /** How often it was turned on. */
  starts = 0;

  async start(options: RecordingOptions) {
    if (this.denied) throw new MicrophoneDeniedError('No');
    this.listener = options;
    this.starts++;
    const turnOff = () => {
      this.listener = undefined;
    };
    return {
      stop: async () => {
        turnOff();
        return this.sound && new File([this.sound], `${options.name}.m4a`, { type: this.sound.type });
      },
      cancel: turnOff,
    };
  }
}
