import type { PointLike } from '../../engine/display/geometry';
import { EntityAction } from '../constants/battle';
import type { FightCtrlInfo } from '../engine/FightCtrlInfo';
import type { ThingInfo } from '../records/ThingInfo';
import type { ThingViewBase } from '../things/ThingViewBase';

/** For so long whoever moved elsewhere is believed to move on. */
export const TRUST = 350;

export interface Word extends PointLike {
  time: number;
}

/** Where fighters were, as it was told last. By record: the thing may be someone else the next time. */
const words = new WeakMap<ThingInfo, Word>();

/** The thing is there elsewhere, and now here too. Answers what was told before. */
export function hearSite(thing: ThingViewBase, { x, y }: PointLike): Word | undefined {
  const { ctl, data } = thing;
  const last = data && words.get(data);
  if (data) words.set(data, { x, y, time: ctl.now });
  placeThing(thing, x, y);
  return last;
}

/** Whoever is thrown about goes on from there, as high as he is. */
function placeThing(thing: ThingViewBase, x: number, y: number): void {
  const { ctl } = thing;
  const dx = x - thing.x;
  const dy = y - thing.mapLine;
  if (!dx && !dy) return;
  ctl.eft.shift(thing, dx, dy);
  thing.updateGround(x, y);
  ctl.screen?.thingCorrected(thing, dx, dy);
}

/**
 * Whoever is pushed or thrown tells the others where he is, as if he walked. Those whom another client leads are thrown
 * here too, but only as far as they are there: `since` is when that began.
 */
export function followThrow(ctl: FightCtrlInfo, thing: ThingViewBase, since: number, isOver: boolean): void {
  const { data } = thing;
  if (!ctl.isBattle || !data || data.isLeave) return;
  if (data.isSelf || ctl.dataCache.checkAI(data.handler)) {
    ctl.ptl.actionChange(thing, undefined, EntityAction.Wait, false);
    return;
  }
  const word = words.get(data);
  if (word && (isOver || ctl.now - Math.max(word.time, since) > TRUST)) placeThing(thing, word.x, word.y);
}
