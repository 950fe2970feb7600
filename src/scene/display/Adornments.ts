import { ResDataPath } from '../../assets/ResDataPath';
import { Output, OutputType } from '../../core/helpers/Output';
import { GG } from '../../core/registry/GG';
import type { DisplayObject } from '../../engine/display/DisplayObject';
import { Image, ImageEvent } from '../../engine/ui/Image';
import type { AvatarInfo } from '../animation/AvatarInfo';
import { MovieClip } from '../animation/MovieClip';
import { Layer } from './Layer';

const GUARD_X_DIFF = -120;
const GUARD_Y_DIFF = 0;

export type Put = <T extends DisplayObject>(child: T, layer: Layer) => T;

/** Keeps one looping clip on one layer; without a path there is none. */
export class LayerClip {
  clip: MovieClip | undefined;

  constructor(
    private readonly _put: Put,
    private readonly _layer: Layer,
  ) {}

  show(path: string | undefined): void {
    if (!path) {
      this.clip?.destory();
      this.clip = undefined;
      return;
    }
    this.clip ??= this._put(MovieClip.create(false), this._layer);
    this.clip.loadFile(path);
  }
}

/** What players wear around their figure: title, halo and guard. */
export class Adornments {
  private readonly _titleClip: LayerClip;
  private readonly _haloAbove: LayerClip;
  private readonly _haloBelow: LayerClip;
  private readonly _guard: LayerClip;
  private readonly _titleImage = new Image();
  private _x = 0;
  private _y = 0;

  constructor(put: Put) {
    this._titleClip = new LayerClip(put, Layer.Title);
    this._haloAbove = new LayerClip(put, Layer.HaloAbove);
    this._haloBelow = new LayerClip(put, Layer.HaloBelow);
    this._guard = new LayerClip(put, Layer.Guard);
    put(this._titleImage, Layer.Title);
    this._titleImage.addEventListener(ImageEvent.COMPLETE, this._placeTitle, this);
  }

  show({ Title, Halo, Guard }: AvatarInfo): void {
    this._showTitle(Title);
    const halo = Halo ? GG.ghModel.getGhSkinName(Halo) : undefined;
    this._haloAbove.show(halo?.upSkin && ResDataPath.GetHalo(halo.upSkin));
    this._haloBelow.show(halo?.downSkin && ResDataPath.GetHalo(halo.downSkin));
    const guard = Guard ? GG.GuardModel.GetGuardEffect(Guard) : undefined;
    this._guard.show(guard && ResDataPath.GetGuard(guard));
  }

  /** The title stands on the given point, the guard behind the figure. */
  place(x: number, y: number, guardY: number, isRight: boolean): void {
    this._x = x;
    this._y = y;
    this._placeTitle();
    const guard = this._guard.clip;
    if (!guard) return;
    guard.x = isRight ? GUARD_X_DIFF : -GUARD_X_DIFF;
    guard.y = guardY + GUARD_Y_DIFF;
    guard.scaleX = isRight ? 1 : -1;
  }

  clean(): void {
    this._titleImage.source = null;
    for (const clip of [this._titleClip, this._haloAbove, this._haloBelow, this._guard]) clip.show(undefined);
  }

  private _showTitle(title: number): void {
    const row = title ? GG.Config.TitleConf?.[title] : undefined;
    if (title && !row) Output.print(OutputType.Error, 'not find title id = ', title);
    const isClip = row?.dynamic === 1;
    this._titleClip.show(row && isClip ? ResDataPath.GetTitleMCPath(row.icon) : undefined);
    this._titleImage.source = row && !isClip ? ResDataPath.GetTitleFullPath(row.icon) : null;
    for (const shown of [this._titleImage, this._titleClip.clip]) {
      if (shown) shown.scaleX = shown.scaleY = row?.scale || 1;
    }
    this._placeTitle();
  }

  private _placeTitle(): void {
    const { texture } = this._titleImage;
    this._titleImage.anchorOffsetX = (texture?.width ?? 0) >> 1;
    this._titleImage.anchorOffsetY = texture?.height ?? 0;
    for (const shown of [this._titleImage, this._titleClip.clip]) {
      if (!shown) continue;
      shown.x = this._x;
      shown.y = this._y;
    }
  }
}
