import { AUTO_CLEAN_TIME } from '../../assets/DragonbonesInfo';
import { ResLoadManager } from '../../assets/ResLoadManager';
import { DisplayObjectUtil } from '../../core/display/DisplayObjectUtil';
import type { Armature, ArmatureDisplay } from '../../engine/armature/Armature';
import { ArmatureFactory } from '../../engine/armature/ArmatureFactory';
import type { Skeleton } from '../../engine/armature/Skeleton';
import { clock } from '../../engine/time/clock';
import { DragonBoneResLock } from './DragonBoneResLock';
import { clearWeaponSlots } from './slots';

/** One parsed skeletal animation with a pool of its figures. */
export class DragonBoneFactoryItem {
  /** Number of figures in use. */
  private num = 0;
  /** When a figure was handed out last; at first, when it was made. */
  private curTime = clock.now;
  private readonly fac = new ArmatureFactory();
  private readonly armList: Armature[] = [];

  constructor(readonly res: string) {}

  async init(): Promise<void> {
    const { ske, tex, png } = ResLoadManager.instance.getDragonbones(this.res)!;
    await this.fac.parseSkeleton(ske!);
    this.fac.parseAtlas(tex!, png!);
  }

  /** How a figure moves; nothing when there is none of that name. */
  findSkeleton(name: string): Skeleton | undefined {
    return this.fac.findSkeleton(name);
  }

  /** A figure for someone who poses it or puts it on a clock of his own. */
  build(name: string): Armature | undefined {
    this.curTime = clock.now;
    const at = this.armList.findLastIndex((armature) => armature.name === name);
    const [pooled] = at < 0 ? [] : this.armList.splice(at, 1);
    const armature = pooled ?? this.fac.buildArmature(name) ?? undefined;
    if (pooled) DisplayObjectUtil.reset(pooled.display);
    if (armature) this.num++;
    return armature;
  }

  /** A figure that moves by itself. */
  buildArmatureDisplay(name: string): ArmatureDisplay | undefined {
    const armature = this.build(name);
    if (armature) this.fac.clock.add(armature);
    return armature?.display;
  }

  release(armature: Armature): void {
    clearWeaponSlots(armature);
    // The next user may pose it by hand, from its first frame on.
    if (armature.animation.name) armature.animation.reset();
    armature.clock?.remove(armature);
    armature.display.removeFromParent();
    armature.removeListeners();
    this.armList.push(armature);
    this.num--;
  }

  isWaitClean(): boolean {
    if (this.num > 0 || DragonBoneResLock.hasLock(this.res)) return false;
    if (ResLoadManager.instance.getDragonbones(this.res)?.isLock()) return false;
    return clock.now - this.curTime > AUTO_CLEAN_TIME;
  }

  destory(): void {
    ResLoadManager.instance.destoryDragonbones(this.res);
    for (const armature of this.armList.splice(0)) armature.dispose();
    this.fac.clear();
  }
}
