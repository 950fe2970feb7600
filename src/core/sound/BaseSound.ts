import type { Sound } from '../../engine/audio/Sound';
import { resources } from '../../engine/res/ResourceManager';

/** Loads sounds when they are first asked for. They stay for good. */
export abstract class BaseSound {
  private readonly _loading = new Set<string>();

  /** A sound that was not there when it was asked for has come, or turned out to be missing. */
  protected abstract loadedPlay(name: string, sound: Sound | undefined): void;

  /** By name or path; nothing while it is loading. */
  protected getSound(name: string): Sound | undefined {
    const sound = resources.getRes(name) as Sound | undefined;
    if (!sound && !this._loading.has(name)) this._load(name);
    return sound;
  }

  private async _load(name: string): Promise<void> {
    this._loading.add(name);
    const sound = await (name.includes('/') ? resources.loadUrl(name, 'sound') : resources.loadRes(name));
    this._loading.delete(name);
    this.loadedPlay(name, sound as Sound | undefined);
  }
}
