/** What plays sounds. The browser has one; elsewhere everything is silent. */
export interface AudioDevice {
  /** Reads a sound file. Fails when it is none. */
  decode(bytes: ArrayBuffer): Promise<SoundClip>;
}

/** A sound that the device can play as often as it likes. */
export interface SoundClip {
  /** Seconds. */
  readonly length: number;
  start(volume: number, isEndless: boolean, onEnd: () => void): Voice;
}

/** One playing of a sound. */
export interface Voice {
  setVolume(volume: number): void;
  stop(): void;
}

/** Nothing is heard, and every sound is over at once. */
export const silentClip: SoundClip = {
  length: 0,
  start(_volume, isEndless, onEnd) {
    if (!isEndless) onEnd();
    return { setVolume: () => {}, stop: () => {} };
  },
};

const silence: AudioDevice = { decode: async () => silentClip };

let device = silence;

/** Answers what played before. */
export function setAudioDevice(next: AudioDevice): AudioDevice {
  const previous = device;
  device = next;
  return previous;
}

export const getAudioDevice = (): AudioDevice => device;
