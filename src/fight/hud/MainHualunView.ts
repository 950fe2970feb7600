/*
 * Turns a drag on the city or activity map into walking directions for the current
 * `FightCtrlInfo`, with a stick drawn under the finger. `_begin` accepts one finger at a time and
 * notes where it went down, `touchMoved` waits for a real drag before it shows the stick and
 * writes the directions, and `touchEnded` stops the figure. `curState` tells a drag from a tap and
 * lives in `GlobalCache`, as does the ID of the finger. Touches are ignored until `updateCtl` has
 * supplied the controller of a map.
 */
import { FightPlayerDirection } from '../../battle/constants/actions';
import type { FightCtrlInfo } from '../../battle/engine/FightCtrlInfo';
import { GlobalCache } from '../../core/display/GlobalCache';
import type { DisplayObject } from '../../engine/display/DisplayObject';
import { DisplayEvent } from '../../engine/display/DisplayObject';
import { Rectangle } from '../../engine/display/geometry';
import { getStage } from '../../engine/display/Stage';
import { Touch, type TouchEvent, type TouchFollower } from '../../engine/input/touch';
import { clock } from '../../engine/time/clock';
import { Tween } from '../../engine/time/tween';
import { group } from '../../engine/ui/Group';
import { image, label } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import { GameScene } from '../../scene/map/GameScene';
import { LayerManager, ViewLayerLevel } from '../../ui/framework/LayerManager';
import { GameMapChildType } from '../../ui/framework/mapHost';
import { GameConst } from '../GameConst';
import { FightUIBase } from './FightUIBase';
import { steer } from './steering';

const MainHualunSkin = skin(
  'MainHualunSkin',
  {},
  group(
    'gp',
    { width: 180, height: 180 },
    image('imgBg', { source: 'ui_yg_pan', width: 180, height: 180 }),
    image('imgDir', { source: 'ui_yg_jt', width: 300, height: 300, x: 90, y: 90 }),
    image('imgHua', { source: 'ui_yg_hua', width: 80, height: 80 }),
    label('lbHint', { text: '按住拖动行走', look: 'outlined', horizontalCenter: 0, bottom: -32, wordWrap: false }),
  ),
);

const { None } = FightPlayerDirection;
const NOBODY = -1;
/** Where the stick can be used: not at the edge, and not behind the panels above and below. */
const AREA = { x: 60, y: 300, height: 680 };
const DESIGN_HEIGHT = 1280;
const REST = 66;
/** Pixels that the finger may move before it counts as steering. */
const TREMBLE = 8;
const FADE = 300;
const REPORT_EVERY = 5000;
/** Milliseconds for which a tap shows the resting stick. */
const REMIND = 2000;
/** Where the resting stick is shown, clear of icons and chat: from the right edge, and below the middle. */
const REMINDER = { right: 40, below: 20 };

/** The joystick. It appears under the finger, and steers the player's figure in the city and on activity maps. */
export class MainHualunView extends skinned(FightUIBase, MainHualunSkin) implements TouchFollower {
  static override LAYER_LEVEL = LayerManager.UI_BATTLE;
  static override VIEW_LAYER_LEVEL = ViewLayerLevel.BOTTOM;

  isShowHualun = false;
  private readonly rect = new Rectangle(AREA.x, AREA.y);
  private radius = 0;
  private diffY = 0;
  /**
   * Where the finger went down, in stage coordinates. Moves leave it alone, so offsets count from
   * the start of the drag and not from the move before.
   */
  private prevSiteX = 0;
  private prevSiteY = 0;
  private timePoint = 0;
  private ctl: FightCtrlInfo | undefined;
  /** Whether the player has ever used the stick. Until then it is shown at rest. */
  private _hasSteered = false;

  /** Whether the player steers now. */
  static get curState(): boolean {
    return GlobalCache.isSteering;
  }
  static set curState(value: boolean) {
    GlobalCache.isSteering = value;
  }

  override OnOpen(): void {
    super.OnOpen();
    // `_hide` returns early unless this is set, so the first `updateCtl` can run it in full and
    // clear the flag.
    MainHualunView.curState = true;
    // The stick must not become the target of a touch, because `_begin` accepts only targets that
    // lie on the map.
    this.touchEnabled = this.touchChildren = false;
    this.radius = Math.floor(this.imgBg.width / 2);
    this.imgDir.anchorOffsetX = this.imgDir.width / 2;
    this.imgDir.anchorOffsetY = this.imgDir.height / 2;
    this.imgDir.visible = false;
    this.gp.alpha = 0;
    GlobalCache.HuaLun_Touch_Point_ID = NOBODY;
    const stage = getStage();
    stage.addEventListener(Touch.BEGIN, this._begin, this);
    stage.addEventListener(DisplayEvent.RESIZE, this._resize, this);
    this._resize();
  }

  override OnClose(): void {
    const stage = getStage();
    stage.removeEventListener(Touch.BEGIN, this._begin, this);
    stage.removeEventListener(DisplayEvent.RESIZE, this._resize, this);
    clock.removeFrame(this._mark, this);
    Tween.removeTweens(this.gp);
    MainHualunView.curState = false;
    super.OnClose();
  }

  /** Another map is shown. */
  updateCtl(ctl: FightCtrlInfo | undefined): void {
    // The old controller loses its directions before it is replaced, or its figure would keep
    // them. `_hide` has to come before `_remind`, which cancels the fade that `_hide` starts and
    // puts the stick at its reminder place.
    this._rest(this.ctl);
    this.ctl = ctl;
    this.isShowHualun = this.checkExec();
    this._hide();
    this._remind();
    if (ctl?.atr.hasAvatar) this._rest(ctl);
  }

  private checkExec(): boolean {
    if (!this.checkIsShow()) return false;
    const map = GameScene.GetCurMap();
    // Only moves the resting place used by `_restSite`. In a fight the result below is still
    // false, so the stick stays unusable there.
    this.diffY = map === GameMapChildType.Fight ? GameConst.HuaLunDiffY : 0;
    return map === GameMapChildType.City || map === GameMapChildType.Activity;
  }

  // The finger

  private _begin(event: TouchEvent): void {
    const { stageX: x, stageY: y, touchId } = event;
    const { rect } = this;
    // The left limit is half the pad, 90 pixels, so that a pad centred on the finger does not
    // stick out on that side.
    const isInside = x >= this.imgBg.width / 2 && x <= rect.right && y >= rect.y && y <= rect.bottom;
    if (!this.isShowHualun || !isInside || GlobalCache.HuaLun_Touch_Point_ID !== NOBODY) return;
    // A touch on a window or an icon above the map belongs to that object and must not start a
    // walk.
    if (LayerManager.HasMainPanel() || !isOnMap(event.target as DisplayObject)) return;
    GlobalCache.HuaLun_Touch_Point_ID = touchId;
    this.prevSiteX = x;
    this.prevSiteY = y;
    this._placeKnob(0, 0);
    event.follow(this);
  }

  touchMoved(event: TouchEvent): void {
    if (!this.isShowHualun || !this.ctl) return;
    const dx = event.stageX - this.prevSiteX;
    const dy = event.stageY - this.prevSiteY;
    if (!MainHualunView.curState) {
      // An offset of 5 and 6 is 7.8 pixels long and still counts as a tap; 6 and 6 is 8.5 and
      // starts the steering. Once `curState` is set, small offsets are accepted too, so the finger
      // can return to the middle.
      if (Math.hypot(dx, dy) < TREMBLE) return;
      event.claim();
      this._show();
    }
    const { x, y, rotation, leftOrRight, upOrDown } = steer(dx, dy, this.radius);
    this._placeKnob(x, y);
    this.imgDir.visible = true;
    this.imgDir.rotation = rotation;
    this.ctl.playerLeftOrRight = leftOrRight;
    this.ctl.playerUpOrDown = upOrDown;
    // Without an avatar or a running fight the directions are stored in the controller, but no
    // state is dispatched.
    if (!this.ctl.atr.hasAvatar || !this.ctl.dataCache.isFighting()) return;
    if (this.ctl.IsRun) this.ctl.dpc.dispatch('Run', undefined, undefined, false, 'Send_Run_Inside');
    else this.ctl.dpc.dispatch('Steady', undefined);
  }

  touchEnded(): void {
    // Freed on both paths below; otherwise `_begin` would refuse every later finger.
    GlobalCache.HuaLun_Touch_Point_ID = NOBODY;
    if (!MainHualunView.curState) {
      this._remind();
      return;
    }
    this._hide();
    this.ctl?.cleanMove();
    if (this.ctl?.atr.hasAvatar) this.ctl.dpc.dispatch('Steady', undefined);
  }

  // The stick

  private _show(): void {
    const { gp, imgBg } = this;
    MainHualunView.curState = this._hasSteered = true;
    this.lbHint.visible = false;
    // A fade left over from `_hide` or `_remind` would otherwise go on moving or hiding the stick
    // during the drag.
    Tween.removeTweens(gp);
    Tween.removeTweens(this.imgHua);
    const { x, y } = this.globalToLocal(this.prevSiteX, this.prevSiteY);
    // Centres the pad on the finger: a touch at local 200, 600 puts the corner of the 180 pixel
    // pad at 110, 510.
    gp.x = x - imgBg.width / 2;
    gp.y = y - imgBg.height / 2;
    gp.alpha = 0.2;
    Tween.get(gp).to({ alpha: 1 }, FADE);
    this.timePoint = clock.now;
    clock.addFrame(this._mark, this);
  }

  private _hide(): void {
    // Also reached from `updateCtl` when nobody steers; then there is no drag to end and no tween
    // to start.
    if (!MainHualunView.curState) return;
    MainHualunView.curState = false;
    clock.removeFrame(this._mark, this);
    this.imgDir.visible = false;
    Tween.removeTweens(this.gp);
    Tween.get(this.imgHua).to(this._knobSite(0, 0), FADE / 2);
    Tween.get(this.gp).to({ alpha: 0, ...this._restSite() }, FADE);
  }

  /** Shows the resting stick: until the player has used it for the first time, and for a moment after a tap. */
  private _remind(): void {
    const { gp } = this;
    Tween.removeTweens(gp);
    this._placeKnob(0, 0);
    this.lbHint.visible = this.isShowHualun;
    // On a view 720 wide and 1280 high this gives x = 720 - 180 - 40 = 500 and y = 660.
    const x = this.width - gp.width - REMINDER.right;
    Object.assign(gp, { alpha: this.isShowHualun ? 1 : 0, x, y: this.height / 2 + REMINDER.below });
    // Before the first drag no fade is queued, so the hint stays until the player has steered
    // once.
    if (this._hasSteered) Tween.get(gp).wait(REMIND).to({ alpha: 0 }, FADE);
  }

  private _restSite(): { x: number; y: number } {
    const { rect, gp } = this;
    // With a stage height of 1280 the area ends at 980, so the pad rests at x = 126 and y = 800
    // plus `diffY`.
    return { x: rect.x + REST, y: rect.bottom - gp.height + this.diffY };
  }

  /** While the player steers, the AI leaves his general alone. The server is told now and then. */
  private _mark(): void {
    this.ctl?.updateFightTime();
    // `_show` sets `timePoint`, so a drag of five seconds or less reports nothing, and each new
    // drag starts the count again.
    if (clock.now - this.timePoint <= REPORT_EVERY) return;
    this.timePoint = clock.now;
    this.ctl?.dataCache.manualPoint(1);
  }

  private _placeKnob(dx: number, dy: number): void {
    // The knob may still be gliding back after `_hide`, and that tween would overwrite the
    // position set here.
    Tween.removeTweens(this.imgHua);
    Object.assign(this.imgHua, this._knobSite(dx, dy));
  }

  private _knobSite(dx: number, dy: number): { x: number; y: number } {
    const { imgBg, imgHua } = this;
    return { x: (imgBg.width - imgHua.width) / 2 + dx, y: (imgBg.height - imgHua.height) / 2 + dy };
  }

  private _rest(ctl: FightCtrlInfo | undefined): void {
    if (ctl) ctl.playerLeftOrRight = ctl.playerUpOrDown = None;
  }

  private _resize(): void {
    const { stageWidth, stageHeight } = getStage();
    this.rect.width = stageWidth - AREA.x;
    // The panels keep their height and the area takes up the difference: it spans 300 to 980 on a
    // stage 1280 high, and 300 to 1300 on one of 1600.
    this.rect.height = AREA.height + stageHeight - DESIGN_HEIGHT;
  }
}

function isOnMap(target: DisplayObject | null): boolean {
  const map = GameScene.GetMap();
  // The target may be a figure deep inside the map, so all its ancestors are tried up to the root.
  for (let object = target; object; object = object.parent) if (object === map) return true;
  return false;
}
