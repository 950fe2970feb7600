import { FightType } from '../../battle/constants/FightType';
import { rowsOf } from '../../config/tables';
import type { Attribute } from '../../core/attr/AttributeData';
import { Deblocking } from '../../core/deblocking/Deblocking';
import { DeblockType } from '../../core/deblocking/DeblockType';
import { MessageDef } from '../../core/events/MessageDef';
import { toRewards } from '../../core/money/toRewards';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { specialOf } from './specialOf';
import type { FbcbtData } from './tables';

/** Numbers of the requests that all dungeons share. */
const [joinDrill, sweepDrill] = [2, 1];

/** The sand-table drill: levels in chapters of five. Cleared ones can be fought again, or swept. */
export class SCYWModel extends BaseSystem {
  /** Whether the next battle starts automatically after a victory. */
  bAutoFight = true;
  /** As the server last told it. */
  shaChangData: Sproto['sc_fuben_treasuremap_info_request'] | undefined;
  tFbCbtData: readonly FbcbtData[] = [];
  /** Levels that end a chapter, with its reward. */
  scywRewards: readonly FbcbtData[] = [];
  /** What became of those rewards. */
  tFbCbtGetReward: readonly Sproto['treasuremap_reward'][] = [];

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_fuben_treasuremap_info, (info) => {
      this.shaChangData = info;
      this.tFbCbtGetReward = info.starReward ?? [];
      Deblocking.Update(DeblockType.ShaChangYanWu);
      GG.MessageCenter.dispatch(MessageDef.FB_CBT_UPDATE);
    });
    this.regNetMsg(S2cProtocol.sc_fuben_treasuremap_star_reward, ({ starReward = [] }) => {
      this.tFbCbtGetReward = starReward;
      GG.MessageCenter.dispatch(MessageDef.FB_CBT_UPDATE_REWARD);
    });
    this.regNetMsg(S2cProtocol.sc_material_challenge_data, ({ data = [] }) => {
      GG.UserTips.showGetRewardTips(toRewards(data));
    });
  }

  /** The last level that was cleared, 0 for none. */
  get lastCleared(): number {
    return this.shaChangData?.data?.at(-1)?.fubenNo ?? 0;
  }

  get sweepsLeft(): number {
    return this.shaChangData?.sweepcnt ?? 0;
  }

  join(level: number): void {
    GG.UserFb.sendfbJoin(joinDrill, level);
  }

  sweep(): void {
    GG.UserFb.sendfbSweep(sweepDrill);
  }

  GetScywData(level: number): Sproto['treasuremap_level'] | undefined {
    return this.shaChangData?.data?.[level - 1];
  }

  isCleared(level: number): boolean {
    return (this.GetScywData(level)?.star ?? 0) > 0;
  }

  /** The first level that was not cleared. */
  get next(): FbcbtData | undefined {
    return this.tFbCbtData.find(({ id }) => !this.isCleared(id));
  }

  /** The levels chapter by chapter. */
  getCbtPageData(): FbcbtData[][] {
    const pages = new Map<number, FbcbtData[]>();
    for (const level of this.tFbCbtData) pages.set(level.page, [...(pages.get(level.page) ?? []), level]);
    return [...pages].sort(([one], [other]) => one - other).map(([, levels]) => levels);
  }

  // Rewards of the chapters

  SendTargetAward(mapNo: number): void {
    this.Rpc(C2sProtocol.cs_fuben_star_reward, { mapNo });
  }

  HasScywGainReward(level: number): boolean {
    return this.tFbCbtGetReward.some(({ no, reward }) => no === level && reward === 1);
  }

  canTakeReward(level: number): boolean {
    return this.isCleared(level) && !this.HasScywGainReward(level);
  }

  /** The first that was not taken. */
  getTreasureNextConfig(): FbcbtData | undefined {
    return this.scywRewards.find(({ id }) => !this.HasScywGainReward(id));
  }

  /** What makes those on the next level special. */
  getSpecAttr(): Attribute[] {
    const next = this.tFbCbtData[this.shaChangData?.data?.length ?? 0] ?? this.tFbCbtData.at(-1);
    return specialOf(FightType.TreasureMap, next?.specattr);
  }

  protected override Init(): void {
    this.tFbCbtData = rowsOf(GG.Config.TreasureMapConfig);
    this.scywRewards = this.tFbCbtData.filter(({ specialaward }) => specialaward);
  }
}
