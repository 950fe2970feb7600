import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import './tables';

const leastQuality = 3;

/** What the record says of one kind of general. */
export class MingjiangluInfo {
  lv = 0;
  /** What the player's cards of the general are worth. */
  mjNum = 0;
  /** Activated; the level may still be 0. */
  act = false;

  constructor(readonly id: number) {}

  /** Whether it can be activated, or rise. */
  canUplv(): boolean {
    const { quality = 0 } = GG.Config.petBiographyConfig[this.id] ?? {};
    const levels = GG.Config.PetMjLvproConfig?.[quality];
    const cost = this.act ? levels?.[this.lv]?.cost : GG.Config.PetMjConfig?.[quality]?.cost;
    return levels?.[this.lv + 1] !== undefined && this.mjNum >= (cost ?? Infinity);
  }
}

/** The record of famous generals. */
export class MingjiangluModel extends BaseSystem {
  private readonly _infos = new Map<number, MingjiangluInfo>();

  /** By kind of general. */
  getInfos(): ReadonlyMap<number, MingjiangluInfo> {
    return this._infos;
  }

  protected override Init(): void {
    for (const [id, row] of Object.entries(GG.Config.petBiographyConfig ?? {})) {
      if ((row?.quality ?? 0) >= leastQuality) this._infos.set(Number(id), new MingjiangluInfo(Number(id)));
    }
  }
}
