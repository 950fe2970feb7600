import { ResDataPath } from '../../assets/ResDataPath';
import { guardClip, haloClips } from './adornments';
import { MovieClip } from './MovieClip';

/** How far behind the figure a guard stands. */
const GUARD_DISTANCE = 120;

/** Puts a new clip where it belongs. */
type Put = (clip: MovieClip) => void;

/** Keeps one looping clip in its place; without a path there is none. */
export class LayerClip {
  clip: MovieClip | undefined;

  constructor(private readonly _put: Put) {}

  show(path: string | undefined): void {
    if (!path) {
      this.clip?.destory();
      this.clip = undefined;
      return;
    }
    if (!this.clip) this._put((this.clip = MovieClip.create(false)));
    this.clip.loadFile(path);
  }
}

/** The halo of a player: one ring, or one before and one behind him. */
export class HaloClips {
  private readonly _above: LayerClip;
  private readonly _below: LayerClip;

  constructor(putAbove: Put, putBelow: Put) {
    this._above = new LayerClip(putAbove);
    this._below = new LayerClip(putBelow);
  }

  /** 0 is none. */
  show(halo: number): void {
    const names = halo ? haloClips(halo) : undefined;
    this._above.show(names?.upSkin && ResDataPath.GetHalo(names.upSkin));
    this._below.show(names?.downSkin && ResDataPath.GetHalo(names.downSkin));
  }
}

/** The guard who stands behind a player. */
export class GuardClip {
  private readonly _place: LayerClip;

  constructor(put: Put) {
    this._place = new LayerClip(put);
  }

  /** 0 is none. */
  show(guard: number): void {
    const name = guard ? guardClip(guard) : undefined;
    this._place.show(name && ResDataPath.GetGuard(name));
  }

  place(y: number, isRight = true): void {
    const { clip } = this._place;
    if (!clip) return;
    clip.x = isRight ? -GUARD_DISTANCE : GUARD_DISTANCE;
    clip.y = y;
    clip.scaleX = isRight ? 1 : -1;
  }
}
