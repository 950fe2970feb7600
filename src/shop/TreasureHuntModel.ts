import { Checker, type Cost } from '../core/checks/Checker';
import { MessageDef } from '../core/events/MessageDef';
import { BitUtil } from '../core/helpers/BitUtil';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { GameServer } from '../core/time/GameServer';
import { TreasureType } from './constants/TreasureType';
import './tables';

/** Where the player stands in one kind of treasure hunt. */
export interface TreasureInfo {
  lucktype: number;
  /** When the next draw costs nothing, in server seconds. */
  freetime: number;
}

/** These can be paid for without tokens. */
const sold: readonly number[] = [TreasureType.high, TreasureType.sxtx];

/** The treasure hunts and what they paid out. */
export class TreasureHuntModel extends BaseSystem {
  /** What unlucky hunts have added up to. */
  luckPoint = 0;
  /** What recruiting has added up to, and a bit for each reward for it that was taken, from bit 1. */
  mLuckScore = 0;
  rewardFlag = 0;
  /** A recruitment shows the generals that it brought. */
  isRecruitReward = false;
  /** By kind; empty until the server has told. */
  protected readonly treasureInfoList = new Map<number, TreasureInfo>();

  GetTreasureInfo(kind: number): TreasureInfo | undefined {
    return this.treasureInfoList.get(kind);
  }

  GetDrawCost(kind: number, draws: number): Cost | undefined {
    const { drawcost, money, tenmoney } = GG.Config.LuckTypeConfig?.[kind] ?? {};
    const tokens = drawcost && { ...drawcost, count: drawcost.count * draws };
    return sold.includes(kind) && !Checker.Data(tokens, false) ? (money ?? tenmoney) : tokens;
  }

  GetIsFree(kind: number): boolean {
    return (this.GetTreasureInfo(kind)?.freetime ?? Infinity) <= GameServer.serverTime;
  }

  /** The same a second later. */
  CheckTreasureRp(kind: number): boolean {
    return (this.GetTreasureInfo(kind)?.freetime ?? Infinity) < GameServer.serverTime;
  }

  /** Whether the next draw is free, or there are tokens for it. */
  IsShowRp(kind: number): boolean {
    const cost = GG.Config.LuckTypeConfig?.[kind]?.drawcost;
    return cost !== undefined && (this.GetIsFree(kind) || Checker.Data(cost, false));
  }

  /** Whether a reward for recruiting waits. */
  CanDraw(): boolean {
    const { luckreward = [], rewardCondition = Infinity } = GG.Config.LuckBaseConfig ?? {};
    if (GG.RechargeModel.getTotalMoney() < rewardCondition) return false;
    return luckreward.some(([score], at) => this.mLuckScore >= score && !BitUtil.Has(this.rewardFlag, at + 1));
  }

  protected override Init(): void {
    const tokens = GG.Config.LuckTypeConfig?.[TreasureType.qxlw]?.drawcost;
    if (tokens) GG.UserBag.AddListenerItem(tokens.id, MessageDef.LOTTERY_ZXMS);
  }
}
