import { AUTO_CLEAN_TIME } from '../../assets/DragonbonesInfo';
import type { SkeletonFactory } from '../../assets/DragonbonesLoader';
import { ResLoadManager } from '../../assets/ResLoadManager';
import { BaseClass } from '../../core/registry/BaseClass';
import { TimerManager } from '../../core/timer/TimerManager';
import type { Armature, ArmatureDisplay } from '../../engine/armature/Armature';
import { reportError } from '../../engine/base/report';
import { clock } from '../../engine/time/clock';
import { DragonBoneFactoryItem } from './DragonBoneFactoryItem';

/** Milliseconds of cleaning at a time. */
const BUDGET = 20;

/** Parses every loaded skeletal animation once and hands out figures, until nobody needed it for a while. */
export class DragonBoneFactory extends BaseClass implements SkeletonFactory {
  private readonly caches = new Map<string, DragonBoneFactoryItem>();
  /** What is being parsed. */
  private readonly caches_tmp = new Set<string>();
  /** Who made the figures that are out. */
  private readonly _makers = new Map<Armature, DragonBoneFactoryItem>();

  constructor() {
    super();
    ResLoadManager.instance.factory = this;
  }

  has(key: string): DragonBoneFactoryItem | undefined {
    return this.caches.get(key);
  }

  /** Calls back within the call when the animation is parsed already; while it is being parsed, nobody else is told. */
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

  /** Answers false for what did not come from here. */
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

  /** For tests that look for leftovers. */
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
