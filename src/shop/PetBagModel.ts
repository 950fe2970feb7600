import type { Table } from '../config/tables';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';

declare module '../config/tables' {
  interface ConfigTables {
    /** By quality: the packs by type, counted from 1, each a list of parts. */
    AssistancePackConfig: Table<readonly (readonly { id: number }[])[]>;
  }
}

/** A pack of gifts, whose parts are sold one by one. */
export interface PetBag {
  quality: number;
  type: number;
  /** By part, counted from 0: 1 when it was bought, and when its reward was taken. */
  rewardupflag: readonly number[];
  getrewardflag: readonly number[];
}

/** A pack that comes when a general gains stars. */
export interface PetUpLvBag {
  id: number;
  /** The part that was bought; 0 for none. */
  buyindex?: number;
  /** 0 until its reward was taken. */
  rewardstatus?: number;
}

/** Packs of gifts for generals. */
export class PetBagModel extends BaseSystem {
  /** By quality, then by type. */
  readonly info = new Map<number, Map<number, PetBag>>();
  readonly info2 = new Map<number, PetUpLvBag>();

  /** Whether a part of the pack was bought and not taken. */
  hasRewardByType(quality: number, type: number): boolean {
    const bag = this.info.get(quality)?.get(type);
    const parts = GG.Config.AssistancePackConfig?.[quality]?.[type - 1] ?? [];
    return (
      bag !== undefined && parts.some(({ id }) => bag.rewardupflag[id - 1] === 1 && bag.getrewardflag[id - 1] !== 1)
    );
  }

  hasUpLvBagGetRward(id: number): boolean {
    const bag = this.info2.get(id);
    return bag !== undefined && !bag.rewardstatus;
  }
}
