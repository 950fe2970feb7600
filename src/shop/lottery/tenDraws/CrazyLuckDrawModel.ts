import { MessageDef } from '../../../core/events/MessageDef';
import type { RewardEntry } from '../../../core/helpers/Util';
import { toRewards } from '../../../core/money/toRewards';
import { BaseSystem } from '../../../core/registry/BaseSystem';
import { GG } from '../../../core/registry/GG';
import { C2sProtocol } from '../../../net/ids/c2s';
import { S2cProtocol } from '../../../net/ids/s2c';
import type { Sproto } from '../../../net/schema';
import { drawSets } from './drawSets';
import './schema';
import './tables';

/** How far the player is with a set. */
export enum DrawSetState {
  /** Its ten cards are still to be drawn. */
  Open,
  /** Drawn, and to be had at a higher level. */
  Waiting,
  Claimable,
  Claimed,
}

/** The event of ten draws: each gear gives three of them, and what they bring at a certain level. */
export class CrazyLuckDrawModel extends BaseSystem {
  protected _curGear = 1;
  /** What was drawn, by set; absent until the server has told. */
  protected _rewardsMap: ReadonlyMap<number, readonly RewardEntry[]> | undefined;
  /** The set whose cards are to be turned over when they come; 0 for none. */
  private _curShowRewardId = 0;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_crazyTenCompanies_init, this._DoInitInfo);
  }

  SendDraw(id: number): void {
    if (this.Rpc(C2sProtocol.cs_crazyTenCompanies_draw, { id })) this._curShowRewardId = id;
  }

  SendGotReward(id: number): void {
    this.Rpc(C2sProtocol.cs_crazyTenCompanies_reward, { id });
  }

  GetGotRewardsById(id: number): readonly RewardEntry[] {
    return this._rewardsMap?.get(id) ?? [];
  }

  /** The card with most stars; of equal ones the first. */
  GetMostBetterRewardById(id: number): RewardEntry | undefined {
    const [first, ...others] = this.GetGotRewardsById(id);
    let best = first;
    for (const other of others) {
      const [star, otherStar] = [best, other].map((card) => GG.GetItem(card?.id ?? 0)?.star);
      if (star === undefined || otherStar === undefined) return undefined;
      if (otherStar > star) best = other;
    }
    return best;
  }

  GetSetState(id: number): DrawSetState {
    const drawn = this._rewardsMap?.get(id);
    if (!drawn) return DrawSetState.Open;
    if (!drawn.length) return DrawSetState.Claimed;
    return this.CheckIsFinishGrade() ? DrawSetState.Claimable : DrawSetState.Waiting;
  }

  /** What can be drawn now; nothing once all gears are through. */
  GetCurGearCfg() {
    return GG.Config.insaneDrawCardConfig?.[this._curGear];
  }

  GetCurGearDesc(): string {
    return this.GetCurGearCfg()?.desc ?? '';
  }

  /** What the gear asks for, as rich text. */
  GetCurGearDesc1(): string {
    return this.GetCurGearCfg()?.desc1 ?? '';
  }

  /** Whether the player has the level at which he gets what was drawn. */
  CheckIsFinishGrade(): boolean {
    const needed = this.GetCurGearCfg()?.level;
    return Boolean(needed) && GG.actorModel.level >= needed!;
  }

  /** Whether something can be drawn or taken. */
  hasWork(): boolean {
    const { _rewardsMap: drawn } = this;
    if (!drawn || !this.GetCurGearCfg()) return false;
    return this.CheckIsFinishGrade() || drawSets.some((set) => !drawn.get(set)?.length);
  }

  private _DoInitInfo({ gear, rewards = [] }: Sproto['sc_crazyTenCompanies_init_request']): void {
    const oldGear = this._curGear;
    this._curGear = gear || 1;
    this._rewardsMap = new Map(rewards.map(({ id = 0, reward }) => [id, toRewards(reward)]));
    const drawn = this._rewardsMap.get(this._curShowRewardId);
    if (drawn) {
      this._curShowRewardId = 0;
      GG.MessageCenter.dispatch(MessageDef.CRAZY_TENLUCKDRAW_REWARDS_UPDATE, drawn);
    }
    if (gear !== oldGear) GG.MessageCenter.dispatch(MessageDef.CRAZY_TENLUCKDRAW_GEAR_UPDATE);
    GG.MessageCenter.dispatch(MessageDef.CRAZY_TENLUCKDRAW_UPDATE);
  }
}
