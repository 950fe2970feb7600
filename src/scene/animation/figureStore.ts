/*
 * Lets code that knows only the `FigureStore` contract reach the skeleton factory, the loader and
 * the resource locks, asking for the shared instances at each call and not on import.
 */
import { ResLoadManager } from '../../assets/ResLoadManager';
import type { FigureStore } from '../../battle/contracts';
import { DragonBoneFactory } from './DragonBoneFactory';
import { DragonBoneResLock } from './DragonBoneResLock';

/** The skeletal animations of all maps. */
export const figureStore: FigureStore = {
  findSkeleton: (res, armature) => DragonBoneFactory.ins().has(res)?.findSkeleton(armature),
  has: (res) => DragonBoneFactory.ins().has(res) !== undefined,
  // No owner is passed, so `onReady` must not rely on `this`.
  load: (names, onReady, onLate) => {
    ResLoadManager.instance.loadDragonbonesList(names, onReady, undefined, [], undefined, onLate);
  },
  addLock: (thing) => DragonBoneResLock.addLock(thing),
  delLock: (thing) => DragonBoneResLock.delLock(thing),
  addLockRes: (thing, res) => DragonBoneResLock.addLockRes(thing, res),
};
