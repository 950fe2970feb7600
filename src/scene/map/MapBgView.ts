import type { MapData } from '../../battle/map/MapData';
import { Container } from '../../engine/display/Container';
import type { Rectangle } from '../../engine/display/geometry';
import { Ease, Tween } from '../../engine/time/tween';
import { Image } from '../../engine/ui/Image';
import { MapGround } from './MapGround';
import { MapStay } from './MapStay';
import { SiteGroup } from './SiteGroup';

const FADE = 300;
/** Pixels by which the map moves when it shakes. The black screen is larger by as much. */
export const SHAKE_WAY = 18;
/** Pixels a second of a far background that moves by itself. */
const DRIFT_PACE = 30;

/** How the far background moves. */
enum BgMoveStyle {
  /** With the screen, but slower than the map. */
  Parallax = 0,
  /** Once from its left end to its right one. */
  Drift = 1,
}

/** Everything of a map that lies behind the things on it. */
export class MapBgView extends Container {
  private readonly _background = new SiteGroup();
  private readonly _effects = new SiteGroup();
  private readonly _ground = new MapGround();
  private readonly _blackScreen = new Image('ui_tyzy_hd');
  private _map: MapData | undefined;
  private _stay: MapStay | undefined;
  private _seen: Readonly<Rectangle> | undefined;

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
    for (const layer of [this._background, this._effects, this._ground]) this.addChild(layer);
  }

  updateMap(map: MapData): void {
    if (map.name === this._map?.name) return;
    this.clean();
    this._map = map;
    this._stay = new MapStay(map.name);
    this._background.show(map.name, map.bgSites ?? [], this._stay, true);
    this._effects.show(map.name, map.bgEffSites ?? [], this._stay);
    this._ground.show(map, this._stay);
    const rest = map.mapBgWidth - map.width;
    if (map.hasBg && map.bgMoveStyle === BgMoveStyle.Drift && rest > 0) {
      Tween.get(this._background).to({ x: -rest }, 1000 * Math.floor(rest / DRIFT_PACE));
    }
  }

  /** Whether all visible pictures of the ground and the sky are loaded. */
  get isSharp(): boolean {
    return this._ground.isSharp && this._background.isComplete;
  }

  /** The screen shows another part of the map. */
  updateRect(seen: Readonly<Rectangle>): void {
    this._seen = seen;
    this._placeBackground(seen);
    this._placeBlackScreen();
    this._ground.update(seen);
  }

  /** Fades everything behind the things to black and back within the given time. */
  toBlackScreen(milliseconds: number): void {
    this.addBlackScreen();
    if (!this._blackScreen.parent) return;
    this._blackScreen.alpha = 0.1;
    Tween.get(this._blackScreen)
      .to({ alpha: 1 }, FADE, Ease.cubicIn)
      .wait(Math.max(milliseconds - 2 * FADE, 1))
      .to({ alpha: 0 }, FADE, Ease.cubicIn)
      .call(this.delBlackScreen, this);
  }

  addBlackScreen(): void {
    if (!this._seen) return;
    Tween.removeTweens(this._blackScreen);
    this._blackScreen.alpha = 1;
    this.addChild(this._blackScreen);
    this._placeBlackScreen();
  }

  delBlackScreen(): void {
    Tween.removeTweens(this._blackScreen);
    this._blackScreen.removeFromParent();
  }

  clean(): void {
    this._map = undefined;
    Tween.removeTweens(this._background);
    this._background.x = 0;
    this._background.clean();
    this._effects.clean();
    this._ground.clean();
    this._stay?.end();
    this._stay = undefined;
  }

  /** A narrow background lies at its left end on the left edge of the map, and at its right end on the right one. */
  private _placeBackground(seen: Readonly<Rectangle>): void {
    const map = this._map;
    if (!map?.hasBg || map.bgMoveStyle !== BgMoveStyle.Parallax) return;
    if (map.mapBgWidth <= 0 || map.mapBgWidth >= map.width || map.width === seen.width) return;
    this._background.x = ((map.width - map.mapBgWidth) * seen.x) / (map.width - seen.width);
  }

  private _placeBlackScreen(): void {
    if (!this._blackScreen.parent || !this._seen) return;
    this._blackScreen.x = this._seen.x - SHAKE_WAY;
    this._blackScreen.y = this._seen.y - SHAKE_WAY;
    this._blackScreen.width = this._seen.width + 2 * SHAKE_WAY;
    this._blackScreen.height = this._seen.height + 2 * SHAKE_WAY;
  }
}
