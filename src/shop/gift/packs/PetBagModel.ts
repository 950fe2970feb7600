import { rowsOf } from '../../../config/tables';
import { whenFree } from '../../../core/display/whenFree';
import { MessageDef } from '../../../core/events/MessageDef';
import { Claims } from '../../../core/helpers/Claims';
import { LocationProperty } from '../../../core/host/LocationProperty';
import { BaseSystem } from '../../../core/registry/BaseSystem';
import { GG } from '../../../core/registry/GG';
import { GameServer } from '../../../core/time/GameServer';
import { C2sProtocol } from '../../../net/ids/c2s';
import { S2cProtocol } from '../../../net/ids/s2c';
import { type AssistancePartRow, bundle } from './tables';
import './schema';

/** A pack that is sold as a whole or part by part. */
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

/** A pack that comes when a general gains stars. One of its parts can be bought. */
export interface PetUpLvBag {
  id: number;
  /** Server seconds. */
  endtime: number;
  /** The part that was bought; 0 for none. */
  buyindex?: number;
  /** 0 until its reward was taken. */
  rewardstatus?: number;
}

const partsOf = (quality: number, type: number): readonly AssistancePartRow[] =>
  GG.Config.AssistancePackConfig?.[quality]?.[type - 1] ?? [];

/** Packs of gifts for generals. */
export class PetBagModel extends BaseSystem {
  /** By quality, then by type. */
  readonly info = this.perSignIn(new Map<number, Map<number, PetBag>>());
  readonly info2 = this.perSignIn(new Map<number, PetUpLvBag>());
  /** The quality of a new pack, whose window waits for a free main screen. */
  showPetBagPanel: number | undefined;
  private readonly _claims = new Claims();

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_helpherogift_update, ({ datas = [], newgift }) => {
      for (const { quality = 0, type = 0, isopen = 0, endtime = 0, rewardupflag = [], getrewardflag = [] } of datas) {
        if (newgift && !this.getDataByQ(quality, type)) this.showPetBagPanel = quality;
        const types = this.info.get(quality) ?? new Map<number, PetBag>();
        this.info.set(quality, types.set(type, { quality, type, isopen, endtime, rewardupflag, getrewardflag }));
      }
      this._claims.check();
      GG.MessageCenter.dispatch(MessageDef.PET_BAG_GIFT_UPDATE);
    });
    this.regNetMsg(S2cProtocol.sc_supergeneral_update, ({ datas = [] }) => {
      for (const { id = 0, buyindex = 0, rewardstatus = 0, endtime = 0 } of datas) {
        this.info2.set(id, { id, buyindex, rewardstatus, endtime });
      }
      this._claims.check();
      GG.MessageCenter.dispatch(MessageDef.PET_UPLV_BAG_GIFT_UPDATE);
      for (const { id, newgift, endtime = 0 } of datas) {
        if (newgift) whenFree(() => endtime > GameServer.serverTime && this.showPetUpLvBag(id));
      }
    });
  }

  // Packs that are sold as a whole or part by part

  getDataByQ(quality: number, type: number): PetBag | undefined {
    return this.info.get(quality)?.get(type);
  }

  isBuyUp(quality: number, type: number, id: number): boolean {
    return this.getDataByQ(quality, type)?.rewardupflag[id - 1] === 1;
  }

  isGetRewardById(quality: number, type: number, id: number): boolean {
    return this.getDataByQ(quality, type)?.getrewardflag[id - 1] === 1;
  }

  /** Whether a part of the pack was bought and not taken. */
  hasRewardByType(quality: number, type: number): boolean {
    return partsOf(quality, type).some(
      ({ id }) => this.isBuyUp(quality, type, id) && !this.isGetRewardById(quality, type, id),
    );
  }

  /** Whether something of the pack is left: its first part stands for all others, which are sold one by one. */
  _hasRewardByType(quality: number, type: number): boolean {
    if (this.isGetRewardById(quality, type, bundle)) return false;
    const parts = partsOf(quality, type);
    return parts.filter(({ id }) => this.isGetRewardById(quality, type, id)).length < parts.length - 1;
  }

  isShow(quality: number, type: number): boolean {
    const bag = this.getDataByQ(quality, type);
    return bag?.isopen === 1 && this._hasRewardByType(quality, type) && bag.endtime > GameServer.serverTime;
  }

  /** Whether the whole pack can still be bought at once. */
  isShowBtn(quality: number, type: number): boolean {
    return !partsOf(quality, type).some(({ id }) => this.isBuyUp(quality, type, id));
  }

  /** Every pack that is offered. */
  getShownBags(): PetBag[] {
    const bags = [...this.info.values()].flatMap((types) => [...types.values()]);
    return bags.filter(({ quality, type }) => this.isShow(quality, type));
  }

  /** The first part of each of them, in the order of the table. */
  getShownPacks(): AssistancePartRow[] {
    const packs = rowsOf(GG.Config.AssistancePackConfig).flat();
    return packs.flatMap(([first]) => (first && this.isShow(first.index, first.type) ? first : []));
  }

  isAct(): boolean {
    return this.getShownBags().length > 0;
  }

  cs_helpherogift_getreward(quality: number, type: number, id: number): void {
    const reward = partsOf(quality, type)[id - 1]?.reward ?? [];
    this._claims.send(
      `${quality}_${type}_${id}`,
      () => this.Rpc(C2sProtocol.cs_helpherogift_getreward, { quality, type, id }),
      () => (this.isGetRewardById(quality, type, id) ? reward : []),
    );
  }

  showPetBag(quality?: number): void {
    if (LocationProperty.UnRecharge()) return;
    if (this.isAct()) GG.ViewManager.open('PetBagPanel', quality);
    else GG.UserTips.showTips('活动已过期');
  }

  // Packs for stars

  /** The part that was bought; 0 for none. */
  getBuyUpLvBag(id: number): number | undefined {
    return this.info2.get(id)?.buyindex;
  }

  hasUpLvBagGetRward(id: number): boolean {
    const bag = this.info2.get(id);
    return bag !== undefined && !bag.rewardstatus;
  }

  showBag(id: number): boolean {
    return this.hasUpLvBagGetRward(id) && this.info2.get(id)!.endtime > GameServer.serverTime;
  }

  /** Those of which something can still be had. */
  getShownUpLvBags(): PetUpLvBag[] {
    return [...this.info2.values()].filter(({ id }) => this.showBag(id));
  }

  isUpLvBagAct(): boolean {
    return this.getShownUpLvBags().length > 0;
  }

  sengGetBagReward(id: number): void {
    const bought = this.getBuyUpLvBag(id);
    const { reward = [] } = GG.Config.StarLevelPackConfig?.[id]?.find(({ index }) => index === bought) ?? {};
    this._claims.send(
      `star${id}`,
      () => this.Rpc(C2sProtocol.cs_supergeneral_getreward, { id }),
      () => (this.hasUpLvBagGetRward(id) ? [] : reward),
    );
  }

  showPetUpLvBag(id?: number): void {
    if (LocationProperty.UnRecharge()) return;
    if (this.isUpLvBagAct()) GG.ViewManager.open('PetUpLvBagPanel', id);
    else GG.UserTips.showTips('活动已过期');
  }
}
