import type { PointLike } from '../../engine/display/geometry';
import { EntityAction } from '../constants/battle';
import type { FightCtrlInfo } from '../engine/FightCtrlInfo';
import type { ThingInfo } from '../records/ThingInfo';
import type { ThingViewBase } from '../things/ThingViewBase';

/** Milliseconds after a report for which a fighter is assumed to keep moving. */
export const TRUST = 350;

export interface Word extends PointLike {
  time: number;
}

/** The last reported place of each fighter. By record, since things are pooled and reused. */
const words = new WeakMap<ThingInfo, Word>();

/** Moves the thing to a reported place. Answers the report before. */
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
 * Other clients learn the place of a fighter who is pushed or thrown as if he walked. Fighters of other clients are
 * thrown here too, but stop at their reported place: `since` is when the throw began.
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
