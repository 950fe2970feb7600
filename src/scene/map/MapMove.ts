import { SceneViewType } from '../../battle/constants/kinds';
import type { FightCamera } from '../../battle/contracts';
import type { FightCtrlInfo } from '../../battle/engine/FightCtrlInfo';
import { GlobalCache } from '../../core/display/GlobalCache';
import type { Container } from '../../engine/display/Container';
import { DisplayEvent } from '../../engine/display/DisplayObject';
import type { PointLike } from '../../engine/display/geometry';
import { getStage } from '../../engine/display/Stage';
import { clock } from '../../engine/time/clock';
import { CameraTrack } from './CameraTrack';
import type { MapBgView } from './MapBgView';

/** Milliseconds between two steps of the camera while a window covers a quiet map. */
const COVERED_STEP = 120;

/** The camera of a map: keeps whom the player leads in the middle of the screen, and the screen on the map. */
export class MapMove implements FightCamera {
  private readonly _track = new CameraTrack();
  private _lastStep = 0;

  constructor(
    private readonly _parent: Container,
    private readonly _mapView: MapBgView,
    private readonly _ctl: FightCtrlInfo,
  ) {}

  addEvents(): void {
    clock.addFrame(this._onFrame, this);
    getStage().addEventListener(DisplayEvent.RESIZE, this._onResize, this);
    if (this._ctl.rect) this._onResize();
  }

  delEvents(): void {
    clock.removeFrame(this._onFrame, this);
    getStage().removeEventListener(DisplayEvent.RESIZE, this._onResize, this);
  }

  /** The map is another one, or its first things have come: looks at once where the player is or will be. */
  initData(): void {
    this._track.rect.x = this._track.rect.y = 0;
    this._fit();
    const birthPoint = this._ctl.mapData?.birthPointPix;
    const followed = this._ctl.atr.centerAvatar;
    if (followed) this.lookAt(followed.x, followed.getTargetY());
    else if (birthPoint) this.lookAt(birthPoint.x, birthPoint.y);
    this.look();
    this._track.jump();
  }

  /** One step towards a point of the map. */
  lookAt(x: number, y: number): void {
    const map = this._ctl.mapData;
    const elapsed = clock.now - this._lastStep;
    const type = this._ctl.getType;
    const isQuiet = type === SceneViewType.City || type === SceneViewType.Activity;
    if (!map || (GlobalCache.HAS_FULL_UI && isQuiet && elapsed < COVERED_STEP)) return;
    this._lastStep = clock.now;
    const pace = this._ctl.atr.centerAvatar?.data?.moveSpeed;
    if (this._track.step(map, x, y, this._ctl.isBattle ? elapsed : undefined, pace)) this.look();
  }

  /** Moves the map under the screen, and tells everyone what is seen. */
  look(): void {
    const { rect } = this._track;
    this._mapView.updateRect(rect);
    this._parent.x = -rect.x;
    this._parent.y = -rect.y;
    this._ctl.rect = rect;
  }

  GetCenter(): PointLike {
    const { x, y, width, height } = this._track.rect;
    return { x: x + width / 2, y: y + height / 2 };
  }

  GetRightMiddle(): PointLike {
    const { right, y, height } = this._track.rect;
    return { x: right, y: y + height / 2 };
  }

  private _onFrame(): void {
    const { atr, dataCache } = this._ctl;
    const followed = atr.hasAvatar ? atr.centerAvatar : atr.findEntity(dataCache.getMainPlayer());
    if (followed) this.lookAt(followed.x, followed.getTargetY());
  }

  private _onResize(): void {
    this._fit();
    this._track.jump();
    this._onFrame();
    if (this._ctl.rect) this.look();
  }

  private _fit(): void {
    const stage = getStage();
    this._track.rect.width = stage.stageWidth;
    this._track.rect.height = stage.stageHeight;
  }
}
