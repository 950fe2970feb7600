import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import './tables';

export type Stronghold = Sproto['stronghold'];

export const lastFloor = 4;
/** Progress in a lane at which its strongholds are passed and the chest of the floor is reached. */
const laneOfChest = 4;

/** The battle of the red cliff: floors with three lanes of strongholds, and a chest behind them. */
export class RedCliffModel extends BaseSystem {
  floor = 0;
  /** Number of challenges and restarts that were used. */
  challengeTimes = 0;
  resetTimes = 0;
  /** Chests of this floor that can be taken for free, and how many were bought. */
  freeRewardTimes = 0;
  payRewardTimes = 0;
  /** Souls of the best attempt ever, and of the present one. */
  historyMaxMonsterSoul = 0;
  currentMonsterSoul = 0;
  /** How far the player is, lane by lane. */
  currentStronghold: readonly Sproto['stronghold_progress'][] = [];
  readonly mStrongholdList = new Map<number, Stronghold[]>();
  /** Sweeps stop before somebody stronger than the player, and after a defeat. */
  hightAuto = true;
  failAuto = true;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_chibibattle_init, this._takeAll);
    this.regNetMsg(S2cProtocol.sc_chibibattle_updateStronghold, this._takeChanges);
  }

  get challengesLeft(): number {
    return (GG.Config.HundredBattleConfig?.challengetime ?? 0) - this.challengeTimes;
  }

  get resetsLeft(): number {
    return (GG.Config.HundredBattleConfig?.freeresettime ?? 0) - this.resetTimes;
  }

  /** What the next chest costs, in ingots; nothing once all were bought. */
  get chestPrice(): number | undefined {
    return GG.Config.HundredBattleConfig?.chestbuyprice[this.payRewardTimes];
  }

  get isChestWaiting(): boolean {
    return this.freeRewardTimes > 0;
  }

  /** The player has come to the end of the floor and taken what waited there. */
  get isFloorDone(): boolean {
    return this.IsOpen() && !this.isChestWaiting;
  }

  /** Whether the way to the chest of this floor is open. */
  IsOpen(): boolean {
    return this.currentStronghold.some(({ y = 0 }) => y >= laneOfChest);
  }

  /** How far the player is in a lane. They count from 1. */
  progressOf(lane: number): number {
    return this.currentStronghold[lane - 1]?.y ?? 0;
  }

  SendGetInfo(): void {
    this.Rpc(C2sProtocol.cs_chibibattle_getinfo);
  }

  SendChallenge(x: number, y: number): void {
    this.Rpc(C2sProtocol.cs_chibibattle_challenge, { x, y });
  }

  SendSweep(x: number, y: number): void {
    this.Rpc(C2sProtocol.cs_chibibattle_sweep, { x, y });
  }

  /** Goes on from there until something stops it. */
  SendAutoSweep(x: number, y: number): void {
    const choice = { stopByHighPower: this.hightAuto, stopByDefeated: this.failAuto };
    this.Rpc(C2sProtocol.cs_chibibattle_autoSweep, { x, y, ...choice }, ({ points = [] }) => {
      if (points.length) GG.ViewManager.open('RedCliffSweepResultPanel', points);
      GG.MessageCenter.dispatch(MessageDef.REDCLIFF_UPDATE);
    });
  }

  SendNextFloor(): void {
    this.Rpc(C2sProtocol.cs_chibibattle_enterNextStage);
  }

  SendReset(): void {
    this.Rpc(C2sProtocol.cs_chibibattle_reset);
  }

  SendGetReward(): void {
    this.Rpc(C2sProtocol.cs_chibibattle_getReward, { level: this.floor });
  }

  private _takeAll(info: Sproto['sc_chibibattle_init_request']): void {
    this.floor = info.level ?? 0;
    this.currentStronghold = info.currentstronghold ?? [];
    this.challengeTimes = info.challengetimes ?? 0;
    this.resetTimes = info.resetcount ?? 0;
    this.freeRewardTimes = info.freeRewardTimes ?? 0;
    this.payRewardTimes = info.payrewardtimes ?? 0;
    this.historyMaxMonsterSoul = info.maxmonstersoul ?? 0;
    this.currentMonsterSoul = info.currentmonstersoul ?? 0;
    this.mStrongholdList.clear();
    for (const stronghold of info.stronghold ?? []) {
      const { x = 0 } = stronghold;
      this.mStrongholdList.set(x, [...(this.mStrongholdList.get(x) ?? []), stronghold]);
    }
    GG.MessageCenter.dispatch(MessageDef.REDCLIFF_UPDATE);
  }

  /** A 0 means "unchanged", except for the free chests. */
  private _takeChanges(news: Sproto['sc_chibibattle_updateStronghold_request']): void {
    this.floor = news.level || this.floor;
    this.challengeTimes = news.challengetimes || this.challengeTimes;
    this.resetTimes = news.resettimes || this.resetTimes;
    this.payRewardTimes = news.payrewardtimes || this.payRewardTimes;
    this.freeRewardTimes = news.freeerewardtimes ?? this.freeRewardTimes;
    this.currentStronghold = news.currentstronghold ?? this.currentStronghold;
    if (news.strongholdnode) this._replace(news.strongholdnode);
    GG.MessageCenter.dispatch(MessageDef.REDCLIFF_UPDATE);
  }

  private _replace(stronghold: Stronghold): void {
    const lane = this.mStrongholdList.get(stronghold.x ?? 0) ?? [];
    const at = lane.findIndex(({ y }) => y === stronghold.y);
    if (at >= 0) lane[at] = stronghold;
  }
}
