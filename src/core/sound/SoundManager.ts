import { BaseClass } from '../registry/BaseClass';
import { TimerManager } from '../timer/TimerManager';
import { SoundBg } from './SoundBg';
import { SoundEffects } from './SoundEffects';

const effects = 'resource/assets/music/efts/';
/** Milliseconds before the first music loads, so that it does not delay the first pictures. */
const startDelay = 2500;

/** Music and sounds, with one switch for both. It is off until the player's settings are known. */
export class SoundManager extends BaseClass {
  bgOn = false;
  bgVolume = 0.5;
  readonly effectVolume = 0.5;
  /** The last track asked for, also while the sound is off. */
  currBg = '';

  private readonly _bg = new SoundBg(this.bgVolume);
  private readonly _effects = new SoundEffects(this.effectVolume);
  private _startDelay: 'ahead' | 'running' | 'over' = 'ahead';

  SetBgOn(isOn: boolean): void {
    this.bgOn = isOn;
    if (!isOn) this.StopBg();
    else if (this.currBg) this.PlayBg(this.currBg);
  }

  PlayBg(track: string): void {
    this.currBg = track;
    if (!this.bgOn) return;
    if (this._startDelay === 'over') this._bg.play(track);
    if (this._startDelay !== 'ahead') return;
    this._startDelay = 'running';
    TimerManager.ins().doTimer(startDelay, 1, this._endDelay, this);
  }

  StopBg(): void {
    this._bg.stop();
  }

  SetBgVolume(volume: number): void {
    this.bgVolume = Math.max(0, Math.min(1, volume));
    this._bg.setVolume(this.bgVolume);
  }

  PlayEffect(name: string): void {
    if (this.bgOn) this._effects.play(`${effects}ui/${name}.mp3`);
  }

  PlayFightEffect(name: string): void {
    if (this.bgOn) this._effects.play(`${effects}fight/${name}.mp3`);
  }

  private _endDelay(): void {
    this._startDelay = 'over';
    if (this.bgOn) this._bg.play(this.currBg);
  }
}
