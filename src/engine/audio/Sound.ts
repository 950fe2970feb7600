/*
 * Plays decoded clips through the current audio device: a `Sound` holds one clip, and each `play`
 * starts a separate channel with its own voice and volume.
 */
import { HashObject } from '../base/identity';
import { getAudioDevice, type SoundClip, type Voice } from './device';

/**
 * `|| 0` turns NaN into silence, since `Math.max` and `Math.min` would pass it on.
 */
const clamp = (volume: number): number => Math.max(0, Math.min(1, volume || 0));

/** One playing of a sound. */
export class SoundChannel {
  private _voice: Voice | undefined;
  private _volume: number;
  private _isOver = false;

  constructor(clip: SoundClip, volume: number, isEndless: boolean) {
    this._volume = clamp(volume);
    // A silent clip calls back during `start`, before `_voice` is assigned, so the callback
    // touches nothing but the flag.
    this._voice = clip.start(this._volume, isEndless, () => {
      this._isOver = true;
    });
  }

  /** From 0 to 1. */
  get volume(): number {
    return this._volume;
  }
  set volume(value: number) {
    this._volume = clamp(value);
    this._voice?.setVolume(this._volume);
  }

  stop(): void {
    if (this._isOver) return;
    // Set before the voice stops, so a repeated call returns early.
    this._isOver = true;
    this._voice?.stop();
    this._voice = undefined;
  }
}

export class Sound extends HashObject {
  constructor(private readonly _clip: SoundClip) {
    super();
  }

  /** Reads the bytes of a sound file; fails when they are none. */
  static async decode(bytes: ArrayBuffer): Promise<Sound> {
    return new Sound(await getAudioDevice().decode(bytes));
  }

  /** Seconds. */
  get length(): number {
    return this._clip.length;
  }

  play(volume = 1, isEndless = false): SoundChannel {
    return new SoundChannel(this._clip, volume, isEndless);
  }
}
