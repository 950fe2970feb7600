import { type AudioDevice, type SoundClip, setAudioDevice, silentClip, type Voice } from './device';

class BrowserSound implements SoundClip {
  readonly length: number;

  constructor(
    private readonly _context: AudioContext,
    private readonly _buffer: AudioBuffer,
  ) {
    this.length = _buffer.duration;
  }

  start(volume: number, isEndless: boolean, onEnd: () => void): Voice {
    const context = this._context;
    // Sounds that start while the browser mutes the page would all play at once when it wakes, so they are skipped.
    if (!isEndless && context.state !== 'running') return silentClip.start(volume, isEndless, onEnd);
    const loudness = new GainNode(context, { gain: volume });
    const source = new AudioBufferSourceNode(context, { buffer: this._buffer, loop: isEndless });
    source.connect(loudness).connect(context.destination);
    source.onended = () => {
      loudness.disconnect();
      onEnd();
    };
    source.start();
    return {
      setVolume: (value) => {
        loudness.gain.value = value;
      },
      stop: () => source.stop(),
    };
  }
}

/** Browsers mute a page until the first touch, and some again after it was in the background. */
function wakeOnTouch(context: AudioContext): void {
  const wake = () => {
    if (context.state !== 'running') context.resume().catch(() => {});
  };
  for (const type of ['pointerup', 'touchend', 'keydown']) addEventListener(type, wake, true);
}

/** Turns sound on. The audio device is opened with the first sound. */
export function useBrowserAudio(): void {
  let context: AudioContext | undefined;
  const device: AudioDevice = {
    async decode(bytes) {
      if (!context) {
        context = new AudioContext();
        wakeOnTouch(context);
      }
      return new BrowserSound(context, await context.decodeAudioData(bytes));
    },
  };
  if (typeof AudioContext !== 'undefined') setAudioDevice(device);
}
