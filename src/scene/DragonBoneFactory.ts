import type { SkeletonFactory } from '../assets/DragonbonesLoader';
import { ResLoadManager } from '../assets/ResLoadManager';
import { BaseClass } from '../core/registry/BaseClass';
import { ArmatureFactory } from '../engine/armature/ArmatureFactory';
import { reportError } from '../engine/base/report';

/** Parses every loaded skeletal animation once; figures are built from what it keeps. */
export class DragonBoneFactory extends BaseClass implements SkeletonFactory {
  private readonly caches = new Map<string, ArmatureFactory>();
  /** What is being parsed. */
  private readonly caches_tmp = new Set<string>();

  constructor() {
    super();
    ResLoadManager.instance.factory = this;
  }

  has(key: string): ArmatureFactory | undefined {
    return this.caches.get(key);
  }

  /** Calls back within the call when the animation is parsed already; while it is being parsed, nobody else is told. */
  registerResKey(key: string, onReady: () => void): void {
    if (this.caches.has(key)) onReady();
    else if (!this.caches_tmp.has(key)) {
      this.caches_tmp.add(key);
      this._parse(key, onReady).catch((error) => reportError(error, key));
    }
  }

  private async _parse(key: string, onReady: () => void): Promise<void> {
    const { ske, tex, png } = ResLoadManager.instance.getDragonbones(key)!;
    const factory = new ArmatureFactory();
    try {
      await factory.parseSkeleton(ske!);
      factory.parseAtlas(tex!, png!);
    } finally {
      this.caches_tmp.delete(key);
    }
    this.caches.set(key, factory);
    onReady();
  }
}
