/*
 * Draws a map element as a still picture, an item icon or a looping clip, chosen by the avatar
 * type of its thing. Once that is loaded, its position and size go back to the thing as its hit
 * rectangle. A box adds an opening clip that calls back at its end; a building compares its thing
 * with what is drawn in `onFrame` and replaces pictures and clips only where they differ. `clean`
 * undoes this so that the display can show another thing.
 */
import { ResDataPath } from '../../assets/ResDataPath';
import { ThingAvatarType } from '../../battle/constants/things';
import type { BoxView, BuidingView, BuildingEffect, MapElement } from '../../battle/things/MapElement';
import { ClipEvent } from '../../engine/clip/FrameClip';
import type { DisplayObject } from '../../engine/display/DisplayObject';
import { Image, ImageEvent } from '../../engine/ui/Image';
import { ProgressBar } from '../../engine/ui/ProgressBar';
import { image } from '../../engine/ui/parts';
import { skin } from '../../engine/ui/skin';
import { pictures } from '../../engine/ui/theme';
import { whole } from '../../ui/framework/skinParts';
import { MovieClip } from '../animation/MovieClip';
import { Layer } from './Layer';
import { ThingDisplay } from './ThingDisplay';

/** Draws what stands on a map as a picture or a clip, and tells the thing where it can be tapped. */
export class ElementDisplay<Thing extends MapElement = MapElement> extends ThingDisplay<Thing> {
  protected readonly bodyStc = this.put(new Image(), Layer.Body);
  private _bodyDym: MovieClip | undefined;

  constructor() {
    super();
    this.bodyStc.addEventListener(ImageEvent.COMPLETE, this.checkBodyStcSite, this);
  }

  override show(thing: Thing): this {
    super.show(thing);
    const { data } = thing;
    // `playExit` of a box hides the picture, so it has to be made visible for the next thing.
    this.bodyStc.visible = true;
    if (data?.atrtp === ThingAvatarType.Statics) {
      this.bodyStc.source = ResDataPath.GetMapStcEle(data.avatarId ?? '');
    } else if (data?.atrtp === ThingAvatarType.Icon) {
      this.bodyStc.source = ResDataPath.GetItemFullPath(data.avatarId ?? '');
    } else if (data?.atrtp === ThingAvatarType.Dynamics) {
      this._bodyDym = this.put(MovieClip.create(false), Layer.Body);
      this._bodyDym.loadFile(ResDataPath.GetMapDymEle(data.avatarId ?? ''), true, -1, this._checkBodyDymSite, this);
    }
    return this;
  }

  /** The picture stands on its foot point. */
  protected checkBodyStcSite(): void {
    const { texture } = this.bodyStc;
    if (!texture) return;
    // A texture of 100 by 80 puts the picture at -50, -80; with the thing at 500, 300 the hit
    // rectangle starts at 450, 220.
    this.bodyStc.x = -texture.width / 2;
    this.bodyStc.y = -texture.height;
    this._setHitRect(this.bodyStc, texture.width, texture.height);
  }

  protected override clean(): void {
    this.bodyStc.source = null;
    this._bodyDym?.destory();
    this._bodyDym = undefined;
    super.clean();
  }

  private _checkBodyDymSite(): void {
    // Set whenever this runs, because `clean` destroys the clip before forgetting it, and that
    // cancels a pending callback.
    const clip = this._bodyDym!;
    this._setHitRect(clip, clip.width, clip.height);
  }

  private _setHitRect({ x, y }: DisplayObject, width: number, height: number): void {
    this.thing.setHitRect(this.thing.x + x, this.thing.y + y, width, height);
  }
}

/** How much lower a box stands than where it is tapped. */
const BOX_DEPTH = 15;
const OPENING = 'map_tianjiangbaoxiang';

/** A treasure box of the main city. */
export class BoxDisplay extends ElementDisplay<BoxView> {
  private _onOpened: (() => void) | undefined;

  /** Plays the opening, then calls back; at once when it is off screen. */
  override playExit(onEnd: () => void): void {
    if (!this.stage) {
      onEnd();
      return;
    }
    // Kept in a field because the end can come in three ways: the clip completes, it fails, or the
    // box leaves the stage.
    this._onOpened = onEnd;
    const clip = this.put(MovieClip.create(), Layer.Followers);
    clip.y = BOX_DEPTH;
    clip.addEventListener(ClipEvent.COMPLETE, this._finish, this);
    clip.addEventListener(ClipEvent.FAILED, this._finish, this);
    clip.loadFile(ResDataPath.GetMapDymEle(OPENING), true, 3);
    this.bodyStc.visible = false;
  }

  protected override checkBodyStcSite(): void {
    super.checkBodyStcSite();
    // By now the hit rectangle has been reported, so only the picture is lowered: a height of 80
    // gives a y of -65, while the rectangle still starts 80 above the thing.
    this.bodyStc.y += BOX_DEPTH;
  }

  /** Off screen the opening is not played to its end. */
  protected override onRemovedFromStage(): void {
    super.onRemovedFromStage();
    // A clip that leaves the stage destroys itself and drops its listeners, so without this call
    // the caller would wait for an end that never comes.
    this._finish();
  }

  private _finish(): void {
    const onOpened = this._onOpened;
    // Cleared before the call, so that a callback which takes the box off the stage, and so leads
    // back here, does not run twice.
    this._onOpened = undefined;
    onOpened?.();
  }
}

const BarGreen1Skin = skin(
  'BarGreen1Skin',
  { width: 160, height: 20 },
  image('background', { source: pictures.barTrack, ...whole }),
  image('thumb', { source: pictures.barGreen, left: 2, right: 2, top: 2, bottom: 2 }),
);

/** A building with its life, and up to two clips that play on it. */
export class BuidingDisplay extends ElementDisplay<BuidingView> {
  private readonly _hpPro = this.put(new ProgressBar(BarGreen1Skin), Layer.Bar);
  private _picture = '';
  private readonly _clips: ({ effect: BuildingEffect; clip: MovieClip } | undefined)[] = [];

  protected override onFrame(): void {
    const { bar, hp, maxHp, effects, picture } = this.thing;
    if (picture !== this._picture) {
      this._picture = picture;
      this.bodyStc.source = ResDataPath.GetMapStcEle(picture);
      // A picture from the cache raises no event, and its depth is known only now.
      this.checkBodyStcSite();
    }
    this._hpPro.x = bar.x;
    this._hpPro.y = bar.y;
    this._hpPro.maximum = maxHp;
    this._hpPro.value = hp;
    for (let slot = 0; slot < effects.length; slot++) {
      // Compared by identity: another effect object restarts the slot even if its name is the
      // same, and an unchanged one is left alone.
      if (this._clips[slot]?.effect !== effects[slot]) this._play(slot, effects[slot]);
    }
  }

  protected override checkBodyStcSite(): void {
    super.checkBodyStcSite();
    this.bodyStc.y += this.thing.pictureY;
  }

  protected override clean(): void {
    // The picture's source is emptied as well, so a remembered name would keep the next thing with
    // the same picture from getting it.
    this._picture = '';
    for (const entry of this._clips.splice(0)) entry?.clip.destory();
    super.clean();
  }

  private _play(slot: number, effect: BuildingEffect | undefined): void {
    this._clips[slot]?.clip.destory();
    this._clips[slot] = undefined;
    if (!effect) return;
    const clip = this.put(MovieClip.create(false), Layer.Followers);
    // The entry outlives the end of the effect, or the next frame would see a difference and play
    // it again. The clip is therefore only hidden on completion and must not return to the pool by
    // itself.
    this._clips[slot] = { effect, clip };
    clip.x = effect.x;
    clip.y = effect.y;
    clip.addEventListener(ClipEvent.COMPLETE, () => {
      clip.visible = false;
    });
    clip.loadFile(ResDataPath.GetUIEffePath(effect.name), true, effect.times);
  }
}
