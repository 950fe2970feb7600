/*
 * Shows the conquest map as a scrolling picture with a marker to tap for each entry of
 * `cityPlaces`, and rides the player's figure from city to city. Opening puts the figure at the
 * model's `myCityId`. A GCLD_MOVE message starts `_march`, which fills `_route`, and `_rideOn`
 * then runs once per leg until the route is empty. Figure and viewport are tweened side by side,
 * so both have to be stopped together. `GcldModel.MoveFlag` stays true while a ride lasts.
 */
import { ActionKey } from '../../../battle/constants/actions';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { Tween } from '../../../engine/time/tween';
import { button } from '../../../engine/ui/Button';
import { group, row } from '../../../engine/ui/Group';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { generalShowPanel } from '../../../shared/general/GeneralShowPanel';
import { showPlayer } from '../../../shared/player/showPlayer';
import { ShopType } from '../../../shop/constants/shopTypes';
import { BaseView } from '../../../ui/framework/BaseView';
import { HelpType } from '../../../ui/framework/HelpType';
import { whole } from '../../../ui/framework/skinParts';
import { classNamed } from '../../../ui/framework/windowClasses';
import { entryButton } from '../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { cityPlaces, foot, map, type Place } from '../cityPlaces';
import { GcldConst } from '../GcldConst';
import { GcldMapItem } from './GcldMapItem';

/** Milliseconds from one city to the next. */
const step = 1000;
/** How far from the upper edge the player's figure is kept, and how far down the map goes. */
const [figureLine, lowest] = [555, 170];

/**
 * The mover comes after the cities, so the figure is drawn above them, and it takes no touches, so
 * a city beneath it can still be tapped.
 */
const GcldMapSkin = skin(
  'GcldMapSkin',
  { percentWidth: 100, percentHeight: 100, touchEnabled: false, touchThrough: true },
  scroller(
    'scroller',
    whole,
    group(
      'viewport',
      { touchThrough: true },
      group(
        map,
        image({ source: 'ui_gcld_map', includeInLayout: false }),
        group('cities', { touchThrough: true }),
        group(
          'mover',
          { touchEnabled: false, touchChildren: false },
          generalShowPanel('figure', { ...foot, scaleX: 0.5, scaleY: 0.5 }),
        ),
      ),
    ),
  ),
  panel(
    { left: 12, top: 12, width: 380, height: 70 },
    row(
      { left: 16, verticalCenter: 0, gap: 10, align: 'center' },
      label({ text: '兵力', look: 'heading', size: 22, wordWrap: false }),
      progressBar('bar', { width: 220 }),
      button('btnAdd', { label: '+', skinName: 'BlueButtonSkin', minWidth: 0, width: 60, height: 50 }),
    ),
  ),
  group(
    { right: 10, top: 10, width: 92, height: 440, touchThrough: true },
    entryButton('btnRankReward', { icon: 'ui_gcld_jifen', label: '积分奖励', y: 0 }),
    entryButton('btnTask', { icon: 'ui_gcld_renwu', label: '每周任务', y: 110 }),
    entryButton('btnShop', { icon: 'ui_gcld_shangdian', label: '商店', y: 220 }),
    entryButton('btnRecord', { icon: 'ui_gcld_jilu', label: '记录', y: 330 }),
  ),
  image('imgBox', { source: 'ui_gcld_produce', width: 110, height: 110, right: 24, bottom: 24, touchEnabled: true }),
);

/** The map of the conquest, over which the player's figure rides from city to city. */
export class GcldMapPanel extends skinned(BaseView, GcldMapSkin) {
  static override NAME = '攻城略地';
  static override TITLE = '攻城略地';
  static override ICON = 'ui_tyzy_yj_gcnd';
  static override HELP = HelpType.GCLD;
  static override SCREEN_FULL = true;

  /** Cities on the way that still lie ahead. */
  private _route: number[] = [];

  /**
   * City ids start at 1 and list places at 0, so the first entry of `cityPlaces` is city 1. The
   * same shift by one returns wherever a city is looked up here.
   */
  protected override childrenCreated(): void {
    super.childrenCreated();
    for (const [index, place] of cityPlaces.entries()) {
      this.cities.addChild(Object.assign(new GcldMapItem(), place, { data: { id: index + 1 } }));
    }
  }

  override OnOpen(): void {
    this.cities.children.forEach((city, index) => {
      this.AddClick(city, () => openCity(index + 1));
    });
    this.AddClick(this.btnAdd, addForces);
    this.AddClick(this.btnRankReward, () => GG.ViewManager.open('GcldRankRewardsWin'));
    this.AddClick(this.btnTask, () => GG.ViewManager.open('GcldWeeksRewardWin'));
    this.AddClick(this.btnShop, () => classNamed('ShopLayer').open([ShopType.EN_SHOP_GCLD]));
    this.AddClick(this.btnRecord, () => GG.ViewManager.open('GcldRecordWin'));
    this.AddClick(this.imgBox, () => GG.GcldModel.SendProduceAward());
    this.observe(MessageDef.GCLD_MOVE, this._march);
    showPlayer(this.figure);
    this.follow(this._update);
    // With `myCityId` 0 there is no such place, so the figure stays where it is and `_update`
    // hides it.
    this._stand(GG.GcldModel.myCityId);
    // The scroller can move only after its content was laid out.
    this.AddTimer(100, 1, this._followFigure);
  }

  /**
   * Without this the running leg would call `_rideOn` after closing, and a ride cut short would
   * leave `MoveFlag` true.
   */
  override OnClose(): void {
    this._stopRide();
    GG.GcldModel.MoveFlag = false;
  }

  /**
   * Falls back to the whole group of cities while the player is in none, since index -1 finds
   * nothing.
   */
  GetGuideTarget(): Record<number, DisplayObject> {
    return { 1: this.cities.children[GG.GcldModel.myCityId - 1] ?? this.cities };
  }

  private _update(): void {
    const model = GG.GcldModel;
    this.mover.visible = model.myCityId > 0;
    this.imgBox.visible = model.HasReward();
    this.bar.maximum = GG.Config.PlunderBaseConfig.bingliLimt;
    this.bar.value = model.forces;
    UIHelper.ShowRedPoint(this.btnTask, model.HasWeekReward());
  }

  private _stand(city: number): void {
    const place = cityPlaces[city - 1];
    if (place) Object.assign(this.mover, place);
  }

  private _followFigure(): void {
    Object.assign(this.viewport, this._viewOf(this.mover));
  }

  /** How far the map is moved while the figure stands there. */
  private _viewOf({ x, y }: Place): { scrollH: number; scrollV: number } {
    // Across, the figure is kept in the middle; down, at `figureLine`. A foot at height 600 gives
    // 600 - 555 = 45, one at 500 gives -55 and so 0, and one at 800 gives 245, which is cut to 170
    // or to the end of the map if that comes sooner.
    const { width, height } = this.scroller;
    return {
      scrollH: clamp(x + foot.x - Math.floor(width / 2), map.width - width),
      scrollV: clamp(y + foot.y - figureLine, Math.min(lowest, map.height - height)),
    };
  }

  /** A new march during a ride begins where the figure is. */
  private _march(from: number, to: number): void {
    GG.ViewManager.close('GcldCityWin');
    GG.GcldModel.MoveFlag = true;
    // Copied because `_rideOn` takes cities off the front, which would otherwise empty the array
    // that `GetRoads` returned.
    this._route = [...GcldConst.GetRoads(from, to)];
    // A player who is thrown out of a city may be moved to one without a road: then there is no ride.
    if (!this._route.length) this._stand(to);
    // Only the action changes: loading the figure again would hide it for a moment.
    this.figure.GetView().play(ActionKey.RunRide);
    // A scroll that is still gliding would pull the viewport against the tween of the ride.
    this.scroller.stopAnimation();
    this._rideOn();
  }

  /**
   * Rides one leg and is called again by the tween at its end. The old tweens go first: after a
   * march that interrupts a ride, the end of the old leg would otherwise take a city off the new
   * route.
   */
  private _rideOn(): void {
    const { mover, figure, viewport } = this;
    this._stopRide();
    this._followFigure();
    // For the route [3, 5] this reads index 2, then 4. After that `shift` gives undefined, the
    // index becomes -1, no place is found and the ride ends.
    const place = cityPlaces[(this._route.shift() ?? 0) - 1];
    if (!place) {
      GG.GcldModel.MoveFlag = false;
      figure.GetView().play(ActionKey.SteadyRide);
      return;
    }
    // The sign turns the figure towards its goal. `Math.abs` drops the turn of the leg before:
    // from -0.5, a second leg to the left would otherwise give 0.5 and face right.
    figure.scaleX = Math.abs(figure.scaleX) * (place.x > mover.x ? 1 : -1);
    Tween.get(viewport).to(this._viewOf(place), step);
    Tween.get(mover).to(place, step).call(this._rideOn, this);
  }

  private _stopRide(): void {
    Tween.removeTweens(this.mover);
    Tween.removeTweens(this.viewport);
  }
}

/**
 * The lower bound wins: when the map is smaller than the scroller `most` is negative, and
 * clamp(50, -20) gives 0.
 */
const clamp = (value: number, most: number): number => Math.max(0, Math.min(value, most));

/**
 * The id is stored before the window opens, as `open` is not told which city is meant.
 */
function openCity(city: number): void {
  GG.GcldModel.cityId = city;
  GG.ViewManager.open('GcldCityWin');
}

function addForces(): void {
  const { myCityId, forces } = GG.GcldModel;
  if (myCityId !== GcldConst.BASE) GG.UserTips.InfoTip('只有在据点城中，才可补充兵力');
  else if (forces >= GG.Config.PlunderBaseConfig.bingliLimt) GG.UserTips.InfoTip('兵力己满');
  else GG.ViewManager.open('GcldUseWin', 1);
}
