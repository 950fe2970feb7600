import { ResLoadManager } from '../../assets/ResLoadManager';
import type { FigureStore } from '../../fight/contracts';
import type { ThingInfo } from '../../fight/things/ThingInfo';
import { DragonBoneFactory } from '../DragonBoneFactory';

/** What each thing holds: its own list may change until it lets go. */
const locks = new Map<ThingInfo, readonly string[]>();

function hold(names: readonly string[], isHeld: boolean): void {
  for (const name of names) ResLoadManager.instance.getDragonbones(name)?.updateLock(isHeld);
}

/** The skeletal animations of all maps. */
export const figureStore: FigureStore = {
  findSkeleton: (res, armature) => DragonBoneFactory.ins().has(res)?.findSkeleton(armature),
  has: (res) => DragonBoneFactory.ins().has(res) !== undefined,
  load: (names, onReady) => ResLoadManager.instance.loadDragonbonesList(names, onReady),
  addLock(thing) {
    figureStore.delLock(thing);
    const names = thing.getResList();
    locks.set(thing, names);
    hold(names, true);
  },
  delLock(thing) {
    hold(locks.get(thing) ?? [], false);
    locks.delete(thing);
  },
  addLockRes(thing, res) {
    locks.set(thing, [...(locks.get(thing) ?? []), res]);
    hold([res], true);
  },
};
