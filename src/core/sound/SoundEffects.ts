import type { Sound } from '../../engine/audio/Sound';
import { clock } from '../../engine/time/clock';
import { BaseSound } from './BaseSound';

/** Short sounds, one at a time: what comes while another is heard is dropped. */
export class SoundEffects extends BaseSound {
  private _freeAt = 0;

  constructor(private readonly _volume: number) {
    super();
  }

  play(path: string): void {
    const sound = this.getSound(path);
    if (sound) this._play(sound);
  }

  protected override loadedPlay(path: string, sound: Sound | undefined): void {
    if (sound) this._play(sound);
    else console.log(`Not find sound path:${path}`);
  }

  private _play(sound: Sound): void {
    if (clock.now < this._freeAt) return;
    this._freeAt = clock.now + sound.length * 1000;
    sound.play(this._volume);
  }
}
