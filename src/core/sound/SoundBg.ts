import type { Sound, SoundChannel } from '../../engine/audio/Sound';
import { TimerManager } from '../timer/TimerManager';
import { BaseSound } from './BaseSound';

/** The music: one track at a time, without end. */
export class SoundBg extends BaseSound {
  private _track = '';
  private _channel: SoundChannel | undefined;

  constructor(private _volume: number) {
    super();
  }

  play(track: string): void {
    if (track === this._track) return;
    this.stop();
    this._track = track;
    TimerManager.ins().doFrame(1, 1, this._start, this);
  }

  stop(): void {
    this._channel?.stop();
    this._channel = undefined;
    this._track = '';
  }

  setVolume(volume: number): void {
    this._volume = volume;
    if (this._channel) this._channel.volume = volume;
  }

  protected override loadedPlay(name: string, sound: Sound | undefined): void {
    if (sound && name === this._track && !this._channel) this._channel = sound.play(this._volume, true);
  }

  private _start(): void {
    if (this._track) this.loadedPlay(this._track, this.getSound(this._track));
  }
}
