import type { Table } from '../config/tables';
import { LocationProperty } from '../core/host/LocationProperty';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { GameServer } from '../core/time/GameServer';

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
  /** 1 while it is on offer, until a time in server seconds. */
  isopen: number;
  endtime: number;
  /** By part, counted from 0: 1 when it was bought, and when its reward was taken. */
  rewardupflag: readonly number[];
  getrewardflag: readonly number[];
}

/** A pack that comes when a general gains stars. */
export interface PetUpLvBag {
  id: number;
  /** Server seconds. */
  endtime: number;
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
  /** The quality of a new pack that waits for the main screen. */
  showPetBagPanel: number | undefined;

  /** Whether a part of the pack was bought and not taken. */
  hasRewardByType(quality: number, type: number): boolean {
    const bag = this.info.get(quality)?.get(type);
    const parts = GG.Config.AssistancePackConfig?.[quality]?.[type - 1] ?? [];
    return (
      bag !== undefined && parts.some(({ id }) => bag.rewardupflag[id - 1] === 1 && bag.getrewardflag[id - 1] !== 1)
    );
  }

  /** Whether the pack is offered: its first part stands for all others, which are sold one by one. */
  isShow(quality: number, type: number): boolean {
    const bag = this.info.get(quality)?.get(type);
    if (bag?.isopen !== 1 || bag.endtime <= GameServer.serverTime || bag.getrewardflag[0] === 1) return false;
    const parts = GG.Config.AssistancePackConfig?.[quality]?.[type - 1] ?? [];
    return parts.filter(({ id }) => bag.getrewardflag[id - 1] === 1).length < parts.length - 1;
  }

  /** Every pack that is offered. */
  getShownBags(): PetBag[] {
    const bags = [...this.info.values()].flatMap((types) => [...types.values()]);
    return bags.filter(({ quality, type }) => this.isShow(quality, type));
  }

  isAct(): boolean {
    return this.getShownBags().length > 0;
  }

  /** Whether a reward of the packs for stars can still be had. */
  isUpLvBagAct(): boolean {
    return [...this.info2.values()].some(({ id, endtime }) => {
      return this.hasUpLvBagGetRward(id) && endtime > GameServer.serverTime;
    });
  }

  showPetBag(quality?: number): void {
    if (LocationProperty.UnRecharge()) return;
    if (this.isAct()) GG.ViewManager.open('PetBagPanel', quality);
    else GG.UserTips.showTips('活动已过期');
  }

  showPetUpLvBag(id?: number): void {
    if (LocationProperty.UnRecharge()) return;
    if (this.isUpLvBagAct()) GG.ViewManager.open('PetUpLvBagPanel', id);
    else GG.UserTips.showTips('活动已过期');
  }

  hasUpLvBagGetRward(id: number): boolean {
    const bag = this.info2.get(id);
    return bag !== undefined && !bag.rewardstatus;
  }
}
