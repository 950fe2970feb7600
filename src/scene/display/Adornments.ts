/*
 * Shows the title, halo and guard that an `AvatarInfo` names, on layers that the owner provides
 * through `put`. `show` chooses the clips and the picture, while `place` stores the title's point
 * and moves title and guard. A guard clip made by `show` gets its position only from a `place`
 * call after it.
 */
import { ResDataPath } from '../../assets/ResDataPath';
import type { AvatarInfo } from '../../battle/records/AvatarInfo';
import { Output, OutputType } from '../../core/helpers/Output';
import { GG } from '../../core/registry/GG';
import type { DisplayObject } from '../../engine/display/DisplayObject';
import { Image, ImageEvent } from '../../engine/ui/Image';
import { GuardClip, HaloClips, LayerClip } from '../animation/wornClips';
import { Layer } from './Layer';

/** What players wear around their figure: title, halo and guard. */
export class Adornments {
  private readonly _titleClip: LayerClip;
  private readonly _halo: HaloClips;
  private readonly _guard: GuardClip;
  private readonly _titleImage = new Image();
  private _x = 0;
  private _y = 0;

  constructor(put: (child: DisplayObject, layer: Layer) => void) {
    const putOn = (layer: Layer) => (clip: DisplayObject) => put(clip, layer);
    this._titleClip = new LayerClip(putOn(Layer.Title));
    this._halo = new HaloClips(putOn(Layer.HaloAbove), putOn(Layer.HaloBelow));
    this._guard = new GuardClip(putOn(Layer.Guard));
    put(this._titleImage, Layer.Title);
    // The size of a picture is known only once it is loaded, so the title is anchored again then,
    // at the stored point.
    this._titleImage.addEventListener(ImageEvent.COMPLETE, this._placeTitle, this);
  }

  show({ Title, Halo, Guard }: AvatarInfo): void {
    this._showTitle(Title);
    this._halo.show(Halo);
    this._guard.show(Guard);
  }

  /** The title stands on the given point, the guard behind the figure. */
  place(x: number, y: number, guardY: number, isRight: boolean): void {
    this._x = x;
    this._y = y;
    this._placeTitle();
    this._guard.place(guardY, isRight);
  }

  clean(): void {
    this._titleImage.source = null;
    this._titleClip.show(undefined);
    this._halo.show(0);
    this._guard.show(0);
  }

  private _showTitle(title: number): void {
    const row = title ? GG.Config.TitleConf?.[title] : undefined;
    if (title && !row) Output.print(OutputType.Error, 'not find title id = ', title);
    const isClip = row?.dynamic === 1;
    // Either the clip or the picture gets something to show, never both; an id without a row
    // empties both.
    this._titleClip.show(row && isClip ? ResDataPath.GetTitleMCPath(row.icon) : undefined);
    this._titleImage.source = row && !isClip ? ResDataPath.GetTitleFullPath(row.icon) : null;
    // Has to follow the calls above, since they may create or drop the clip. A missing or zero
    // scale counts as 1.
    for (const shown of [this._titleImage, this._titleClip.clip]) {
      if (shown) shown.scaleX = shown.scaleY = row?.scale || 1;
    }
    this._placeTitle();
  }

  private _placeTitle(): void {
    const { texture } = this._titleImage;
    // A texture 201 wide and 60 high gives offsets of 100 and 60, so the middle of its lower edge
    // lies on the point.
    this._titleImage.anchorOffsetX = (texture?.width ?? 0) >> 1;
    this._titleImage.anchorOffsetY = texture?.height ?? 0;
    for (const shown of [this._titleImage, this._titleClip.clip]) {
      if (!shown) continue;
      shown.x = this._x;
      shown.y = this._y;
    }
  }
}
