/*
 * Lets dropped items burst out from one point, lie there for a moment and fly to one of the
 * player's generals. Each drop gets a record in the data cache and then a thing on the map, and a
 * single chain of tweens drives it from there. Who catches it is settled only when the flight
 * begins, and whether the catch counts only when it ends, since both general and item may vanish
 * meanwhile.
 */
import type { ItemConfig } from '../../config/records';
import { Output, OutputType } from '../../core/helpers/Output';
import { RandomUtil } from '../../core/helpers/RandomUtil';
import { GG } from '../../core/registry/GG';
import { Ease, Tween } from '../../engine/time/tween';
import type { FightDrop } from '../contracts';
import type { FightCtrlInfo } from '../engine/FightCtrlInfo';
import { ThingInfo } from '../records/ThingInfo';
import type { FightAvatarViewBase } from '../things/FightAvatarViewBase';
import type { ThingViewBase } from '../things/ThingViewBase';

/** Between two places where something lies. */
const FALL_DOWN_PIX = 88;
/**
 * Scale at which an item starts. The four durations below follow one another: 300 + 180 + 800 =
 * 1280 until the item looks for a catcher, and 1780 until the catch.
 */
const SMALL = 0.3;
const SCATTER = 300;
const GROW = 180;
const LIE = 800;
const FLY = 500;
/** How high above his feet someone catches what flies to him. */
const CATCH = 120;

/** Scatters dropped items. After a moment each flies to the nearest of the player's generals. */
export class FallDowns {
  constructor(private readonly _ctl: FightCtrlInfo) {}

  /**
   * Each drop takes the site of its own index, so there must be at least as many sites as drops.
   * From (500, 300), column 2 and row 1 lead to (676, 388).
   */
  scatter(x: number, y: number, drops: readonly FightDrop[]): void {
    const sites = RandomUtil.getSites(drops.length);
    drops.forEach((drop, index) => {
      const { x: column, y: row } = sites[index];
      this._drop(drop, x, y, x + FALL_DOWN_PIX * column, y + FALL_DOWN_PIX * row);
    });
  }

  /**
   * A general without a fighter on the map counts as infinitely far and is passed over, even as
   * the first one. Of two at the same distance the earlier in the list wins; with nobody there the
   * answer is undefined.
   */
  getNearbyPlayer(x: number, y: number): FightAvatarViewBase | undefined {
    const { atr, dataCache } = this._ctl;
    let nearest: FightAvatarViewBase | undefined;
    let shortest = Infinity;
    for (const handler of dataCache.getGenerals()) {
      const general = atr.findFighter(handler);
      const distance = general ? Math.hypot(general.x - x, general.y - y) : Infinity;
      if (distance >= shortest) continue;
      shortest = distance;
      nearest = general;
    }
    return nearest;
  }

  private _drop(drop: FightDrop, x: number, y: number, toX: number, toY: number): void {
    const { atr, dataCache } = this._ctl;
    const item = GG.GetItem(drop.reward?.id ?? 0);
    // Nothing is registered yet, so a drop without a known item leaves no trace.
    if (!item) return;
    const record = ThingInfo.createFallDownItem(dataCache.randomThingID(), x, y, item);
    dataCache.addThingInfo(record);
    atr.addElementEntity(record);
    const thing = atr.findEntity(record.handler);
    if (!thing) return;
    thing.scaleX = thing.scaleY = SMALL;
    Tween.get(thing)
      .to({ x: toX, y: toY }, SCATTER)
      .to({ scaleX: 1, scaleY: 1 }, GROW, Ease.bounceOut)
      .wait(LIE)
      .call(() => this._fly(thing, record, drop.dropid ?? 0));
  }

  /** What nobody catches stays where it lies. */
  private _fly(thing: ThingViewBase, record: ThingInfo, dropId: number): void {
    // Measured from where the item lies now. The flight aims at the place where the general stands
    // at this moment and does not follow him if he walks on.
    const general = this.getNearbyPlayer(thing.x, thing.y);
    const target = general?.data;
    if (!general || !target) return;
    Tween.get(thing)
      .to({ x: general.x, y: general.y - CATCH }, FLY, Ease.circOut)
      .call(() => this._catch(record, target.handler, dropId));
  }

  private _catch({ handler, param }: ThingInfo, general: number, dropId: number): void {
    const { atr, dataCache, screen } = this._ctl;
    if (!dataCache.hasData(general)) Output.print(OutputType.Error, '目标任务已消失!');
    else if (!dataCache.hasData(handler)) Output.print(OutputType.Error, '掉落物品已消失!');
    else {
      dataCache.userDropItem(general, dropId);
      screen?.showCaught(param as unknown as ItemConfig);
      atr.delEntity(handler);
    }
  }
}
