import { Rectangle } from '../display/geometry';
import { Texture } from '../display/texture';
import { Armature, type ArmatureDisplay } from './Armature';
import { SelfDrivenClock } from './ArmatureClock';
import { type AtlasFile, readSkeleton } from './format';
import { Skeleton } from './Skeleton';

/** Reads one skeletal resource once and builds any number of figures from it. */
export class ArmatureFactory {
  /** Advances the displays that `buildDisplay` made, by the client's own frames. */
  readonly clock = new SelfDrivenClock();
  private readonly _skeletons = new Map<string, Skeleton>();
  private readonly _textures = new Map<string, Texture>();
  private _atlas: AtlasFile = { regions: {} };
  private _source: Texture | undefined;
  private _isCleared = false;

  /** Never completes within the call. Fails when the bytes are no skeleton. */
  async parseSkeleton(bytes: Uint8Array): Promise<void> {
    await Promise.resolve();
    if (this._isCleared) return;
    const { armatures, frameRate } = readSkeleton(bytes);
    for (const [name, file] of Object.entries(armatures)) {
      this._skeletons.set(name, new Skeleton(name, file, frameRate));
    }
  }

  /** The picture that the figures are cut from; it stays its loader's, who disposes it. */
  parseAtlas(atlas: AtlasFile, texture: Texture): void {
    this._atlas = atlas;
    this._source = texture;
    this._textures.clear();
  }

  /** How a figure moves, for whoever only needs that; nothing when the resource has none of that name. */
  findSkeleton(name: string): Skeleton | undefined {
    return this._skeletons.get(name);
  }

  /** A figure that its owner puts on a clock; nothing when the resource has none of that name. */
  buildArmature(name: string): Armature | null {
    const skeleton = this._skeletons.get(name);
    if (!skeleton) return null;
    const unit = 1 / (this._atlas.scale || 1);
    return new Armature(skeleton, { unit, find: (region) => this._findTexture(region) });
  }

  /** The display of a figure that moves by itself. */
  buildDisplay(name: string): ArmatureDisplay | null {
    const armature = this.buildArmature(name);
    if (!armature) return null;
    this.clock.add(armature);
    return armature.display;
  }

  clear(): void {
    this._isCleared = true;
    this.clock.clear();
    this._skeletons.clear();
    this._textures.clear();
    this._source = undefined;
  }

  private _findTexture(region: string): Texture | null {
    const known = this._textures.get(region);
    if (known) return known;
    const place = Object.hasOwn(this._atlas.regions, region) ? this._atlas.regions[region] : undefined;
    if (!place || !this._source) return null;
    const texture = new Texture(this._source.source, { frame: new Rectangle(...place) });
    this._textures.set(region, texture);
    return texture;
  }
}
