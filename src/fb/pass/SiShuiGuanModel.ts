import { MessageDef } from '../../core/events/MessageDef';
import { toRewards } from '../../core/money/toRewards';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { PassEvent } from './constants/PassEvent';
import type { FindRow } from './tables';

type Counts = readonly Sproto['sishui_count'][];

const countOf = (counts: Counts, wanted: number) => counts.find(({ id }) => id === wanted);

/**
 * The pass of Sishui, chapter by chapter. The generals who set out keep their wounds, and one of them fights at a
 * time.
 */
export class SiShuiGuanModel extends BaseSystem {
  /** Chapters that were passed. */
  chapter = 0;
  /** The generals who are out there, with their life in percent, and who of them fights. */
  outPetInfos: Counts = [];
  outPetId = 0;
  medicineInfos: Counts = [];
  buffInfos: Counts = [];
  /** What the shop has left. */
  shopInfos: Counts = [];
  /** Bosses that were killed without a battle. */
  seckillNum = 0;
  event_type = 0;
  event_ids: readonly number[] = [];
  /** When the pass begins anew, in server seconds. */
  time = 0;
  mRank: readonly Sproto['rankdata'][] = [];

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_sishui_info, this._takeInfo);
    this.regNetMsg(S2cProtocol.sc_sishui_event_result, this._takeResult);
    this.regNetMsg(S2cProtocol.sc_sishui_reward, ({ reward }) => {
      // With an empty close action, since there was no battle to leave.
      if (reward) GG.ViewManager.open('ResultWinNoStarPanel', toRewards(reward), () => {});
    });
  }

  /** Nothing is left to be done once the last chapter was passed. */
  get isCleared(): boolean {
    return !GG.Config.sishuiguanConfig[this.chapter + 1];
  }

  /** The row of something that lies on the way. They count from 1. */
  findOf(kind: PassEvent, id: number): FindRow | undefined {
    return GG.Config.sishuiguanEventConfig[kind]?.[id - 1];
  }

  /** These generals set out. */
  SendSaveGeners(ids: readonly number[]): void {
    this.Rpc(C2sProtocol.cs_sishui_setoutpet, { out_pets: [...ids] }, ({ result }) => {
      if (!result) return;
      const { ViewManager } = GG;
      if (ViewManager.isShow('SiShuiSelectGenrPanel')) ViewManager.close('SiShuiSelectGenrPanel');
      if (ViewManager.isShow('SiShuiGuanWin')) GG.MessageCenter.dispatch(MessageDef.SISHUIGUAN_INFO);
      else ViewManager.open('SiShuiGuanWin');
    });
  }

  /** Does what the present chapter offers: a battle, a chest, a find or the shop. */
  SendEvent(): void {
    this.Rpc(C2sProtocol.cs_sishui_active_event);
  }

  /** Gives a medicine to the general who fights. */
  SendMedicine(medcineid: number): void {
    this.Rpc(C2sProtocol.cs_sishui_medicine, { medcineid });
  }

  SendBuy(itemid: number): void {
    this.Rpc(C2sProtocol.cs_sishui_shop_buy, { itemid });
  }

  SendGetReward(chapterid: number): void {
    this.Rpc(C2sProtocol.cs_sishui_chapter_reward, { chapterid });
  }

  /** Kills the boss without a battle. */
  SendSeckill(): void {
    this.Rpc(C2sProtocol.cs_sishui_seckill);
  }

  /** This general fights from now on. */
  SendOut(id: number): void {
    this.Rpc(C2sProtocol.cs_sishui_set_outbound, { outboundid: id }, ({ result }) => {
      if (!result) return;
      this.outPetId = id;
      GG.MessageCenter.dispatch(MessageDef.SISHUIGUAN_INFO);
    });
  }

  SendRank(): void {
    this.Rpc(C2sProtocol.cs_sishui_rank, undefined, ({ rank = [] }) => {
      this.mRank = rank;
      GG.MessageCenter.dispatch(MessageDef.SISHUIGUAN_INFO);
    });
  }

  GetOutGenrData(id: number): Sproto['sishui_count'] | undefined {
    return countOf(this.outPetInfos, id);
  }

  GetBuffData(id: number): Sproto['sishui_count'] | undefined {
    return countOf(this.buffInfos, id);
  }

  GetYaoShuiData(id: number): Sproto['sishui_count'] | undefined {
    return countOf(this.medicineInfos, id);
  }

  /** Whether none of the goods are left. */
  IsBuy(goods: number): boolean {
    return !countOf(this.shopInfos, goods)?.count;
  }

  private _takeInfo(info: Sproto['sc_sishui_info_request']): void {
    this.chapter = info.chapter ?? 0;
    this.outPetInfos = info.outPetInfo ?? [];
    this.medicineInfos = info.medicineInfo ?? [];
    this.buffInfos = info.buffInfo ?? [];
    this.shopInfos = info.shopInfo ?? [];
    this.seckillNum = info.seckill_use_time ?? 0;
    this.event_type = info.event_type ?? 0;
    this.event_ids = info.eventid ?? [];
    this.time = info.reset_time ?? 0;
    this.outPetId = info.outPetId ?? 0;
    GG.MessageCenter.dispatch(MessageDef.SISHUIGUAN_INFO);
  }

  private _takeResult(result: Sproto['sc_sishui_event_result_request']): void {
    const { event_type, id: ids = [] } = result;
    if (event_type === PassEvent.Shop) GG.ViewManager.open('SiShuiShopPanel', ids);
    if (event_type === PassEvent.Chest) {
      const [goal] = ids;
      if (goal === undefined) return;
      const { awards } = GG.Config.sishuiguanEvent2Config[goal] ?? {};
      if (awards) GG.UserTips.showGetRewardTips(awards);
    }
    GG.MessageCenter.dispatch(MessageDef.SISHUIGUAN_EVENT, result);
  }
}
