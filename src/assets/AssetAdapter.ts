import type { Texture } from '../engine/display/texture';
import { resources } from '../engine/res/ResourceManager';
import { deliver } from './deliver';

/** Finds the picture (or font) that a component names by a catalogue name or a URL. */
export class AssetAdapter {
  /** Calls back within the call when the asset is loaded already. */
  getAsset(source: string, complete: (content: Texture | null, source: string) => void, owner?: unknown): void {
    const answer = (content: unknown) => complete.call(owner, (content as Texture | undefined) ?? null, source);
    const isListed = resources.hasRes(source);
    const loaded = isListed ? resources.getRes(source) : undefined;
    if (loaded) answer(loaded);
    else deliver(isListed ? resources.loadRes(source) : resources.loadUrl(source, 'image'), answer);
  }
}
