import { AUTO_CLEAN_TIME } from '../../assets/DragonbonesInfo';
import type { SkeletonFactory } from '../../assets/DragonbonesLoader';
import { ResLoadManager } from '../../assets/ResLoadManager';
import { BaseClass } from '../../core/registry/BaseClass';
import { TimerManager } from '../../core/timer/TimerManager';
import type { Armature, ArmatureDisplay } from '../../engine/armature/Armature';
import { reportError } from '../../engine/base/report';
import { clock } from '../../engine/time/clock';
import { DragonBoneFactoryItem } from './DragonBoneFactoryItem';

/** Milliseconds that one cleaning may take. */
const BUDGET = 20;

/** Cache of parsed skeletal animations. It hands out figures, and drops animations that were unused for a while. */
export class DragonBoneFactory extends BaseClass implements SkeletonFactory {
  private readonly caches = new Map<string, DragonBoneFactoryItem>();
  /** Animations that are being parsed. */
  private readonly caches_tmp = new Set<string>();
  /** The item that each figure in use came from. */
  private readonly _makers = new Map<Armature, DragonBoneFactoryItem>();

  constructor() {
    super();
    ResLoadManager.instance.factory = this;
  }

  has(key: string): DragonBoneFactoryItem | undefined {
    return this.caches.get(key);
  }

  /**
   * Parses an animation. If that is done already it calls back at once; while it is being parsed, further calls are
   * ignored.
   */
  registerResKey(key: string, onReady: () => void, onFail: (error: unknown) => void): void {
    if (this.caches.has(key)) onReady();
    else if (!this.caches_tmp.has(key)) {
      this.caches_tmp.add(key);
      this._parse(key)
        .then(onReady, onFail)
        .catch((error) => reportError(error, key));
    }
  }

  /** A figure that its owner moves. */
  create(key: string, armatureName: string): Armature | undefined {
    const item = this.caches.get(key);
    const armature = item?.build(armatureName);
    if (armature) this._makers.set(armature, item!);
    else if (item) console.error('Res:', key, ' viewName:', armatureName, ' not find!!!');
    return armature;
  }

  /** A figure that moves by itself. */
  createView(key: string, armatureName: string): ArmatureDisplay | undefined {
    const item = this.caches.get(key);
    const display = item?.buildArmatureDisplay(armatureName);
    if (display) this._makers.set(display.armature, item!);
    return display;
  }

  /** Answers false for a figure that did not come from this cache. */
  release(armature: Armature | undefined): boolean {
    const maker = armature && this._makers.get(armature);
    if (!maker) return false;
    this._makers.delete(armature);
    maker.release(armature);
    return true;
  }

  releaseView(display: ArmatureDisplay | undefined): boolean {
    return this.release(display?.armature);
  }

  /** Number of figures in use, for tests that look for leaks. */
  countOut(): number {
    return this._makers.size;
  }

  timeClean(): void {
    const start = clock.now;
    for (const item of [...this.caches.values()]) {
      if (!item.isWaitClean()) continue;
      this.caches.delete(item.res);
      item.destory();
      if (clock.now - start > BUDGET) break;
    }
    if (!this.caches.size) TimerManager.ins().remove(this.timeClean, this);
  }

  private async _parse(key: string): Promise<void> {
    const item = new DragonBoneFactoryItem(key);
    try {
      await item.init();
    } finally {
      this.caches_tmp.delete(key);
    }
    this.caches.set(key, item);
    if (this.caches.size === 1) TimerManager.ins().doTimer(AUTO_CLEAN_TIME, 0, this.timeClean, this);
  }
}
