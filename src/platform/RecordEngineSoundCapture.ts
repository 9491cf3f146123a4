import { MicrophoneDeniedError, type Recording, type RecordingOptions } from './audioRecorder';

/** Without the filters that browsers put on calls: they take an engine for noise. */
const WANTED = {
  channelCount: 1,
  sampleRate: 44_100,
  autoGainControl: false,
  echoCancellation: false,
  noiseSuppression: false,
};

/** The best first. Every browser knows one of them, few know AAC. */
const FORMATS = [
  { type: 'audio/mp4;codecs=mp4a.40.2', ending: 'm4a' },
  { type: 'audio/mp4', ending: 'm4a' },
  { type: 'audio/webm', ending: 'webm' },
];

const LEVEL_EVERY_MS = 90;

/** A microphone that records, as browsers give it. */
export class RecordEngineSoundCapture implements Recording {
  readonly #stream: MediaStream;
  readonly #recorder: MediaRecorder;
  readonly #fileName: string;
  readonly #pieces: Blob[] = [];
  readonly #ended: Promise<void>;
  readonly #endMeter: () => void;
  #isWanted = true;

  private constructor(stream: MediaStream, { name, onLevel, onPaused, onLost }: RecordingOptions) {
    const { type, ending } = FORMATS.find((format) => MediaRecorder.isTypeSupported(format.type))!;
    this.#stream = stream;
    this.#fileName = `${name}.${ending}`;
    this.#recorder = new MediaRecorder(stream, { mimeType: type, audioBitsPerSecond: 64_000 });
    this.#recorder.ondataavailable = ({ data }) => this.#pieces.push(data);
    this.#ended = new Promise((resolve) => {
      this.#recorder.onstop = () => {
        resolve();
        if (this.#isWanted) onLost();
      };
    });
    this.#recorder.onpause = () => onPaused(true);
    this.#recorder.onresume = () => onPaused(false);
    this.#pauseWhileMuted();
    this.#recorder.start();
    this.#endMeter = startMeter(stream, onLevel);
  }

  static async start(options: RecordingOptions): Promise<Recording> {
    const stream = await navigator.mediaDevices.getUserMedia({ audio: WANTED }).catch((cause) => {
      const denied = cause instanceof DOMException && ['NotAllowedError', 'SecurityError'].includes(cause.name);
      throw denied ? new MicrophoneDeniedError('The microphone is not allowed', { cause }) : cause;
    });
    try {
      return new RecordEngineSoundCapture(stream, options);
    } catch (error) {
      turnOff(stream);
      throw error;
    }
  }

  async stop(): Promise<File | undefined> {
    this.#end();
    await this.#ended;
    const file = new File(this.#pieces, this.#fileName, { type: this.#recorder.mimeType.split(';')[0] });
    return file.size > 0 ? file : undefined;
  }

  cancel(): void {
    this.#end();
  }

  #end(): void {
    this.#isWanted = false;
    if (this.#recorder.state !== 'inactive') this.#recorder.stop();
    turnOff(this.#stream);
    this.#endMeter();
  }

  /** A call came in. */
  #pauseWhileMuted(): void {
    const [track] = this.#stream.getAudioTracks();
    track!.onmute = () => this.#recorder.state === 'recording' && this.#recorder.pause();
    track!.onunmute = () => this.#recorder.state === 'paused' && this.#recorder.resume();
  }
}

/** Says how loud it is until the returned function is called. */
function startMeter(stream: MediaStream, onLevel: (dbfs: number) => void): () => void {
  const listening = new AudioContext();
  // As many samples as there are between two looks.
  const analyser = new AnalyserNode(listening, { fftSize: 4096 });
  listening.createMediaStreamSource(stream).connect(analyser);
  const samples = new Float32Array(analyser.fftSize);
  const timer = setInterval(() => {
    analyser.getFloatTimeDomainData(samples);
    const loudest = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0);
    onLevel(20 * Math.log10(loudest));
  }, LEVEL_EVERY_MS);
  return () => {
    clearInterval(timer);
    void listening.close();
  };
}

function turnOff(stream: MediaStream): void {
  for (const track of stream.getTracks()) track.stop();
}
