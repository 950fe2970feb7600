/*
 * Keeps the state of dungeon teams across servers: rewarded runs left, wins by level, and the
 * levels themselves. `SendGetInfos` asks the server; the message registered in the constructor
 * stores the counts and then tells the windows. Levels come from the config and are keyed by the
 * player level that opens them, so one number serves as key, as requirement and in the texts.
 */
import { FightType } from '../../battle/constants/FightType';
import { rowsOf } from '../../config/tables';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { GameServer } from '../../core/time/GameServer';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import type { CrossDungeon } from '../tables';
import { CrossTeamBaseModel, type TeamLevel } from './CrossTeamBaseModel';
import { isDoubleHour } from './doubleHours';

export interface CrossLevel extends TeamLevel {
  /** The picture of whoever holds it. */
  face: string;
}

/**
 * In this table `bossid` is the name of a picture, so it goes into `face`; the numeric `bossid` of
 * a level is 0, which stands for no figure.
 */
const levelOf = (row: CrossDungeon): CrossLevel => ({
  key: row.level,
  title: row.uititle,
  bossid: 0,
  face: row.bossid,
  firstRewards: row.firstRewards,
  rewards: row.normalRewards,
  drops: row.luckRewards,
  suggest: 0,
});

/** Teams of players of all servers. What they fight for goes by the player's level. */
export class CrossTeamModel extends CrossTeamBaseModel {
  /** Runs that are rewarded each day, and those that are left. */
  sumCount = 0;
  mCount = 0;
  /** How often the player has won, by level. */
  clear: readonly Sproto['cross_team_clear'][] = [];
  private _levels: readonly CrossLevel[] | undefined;

  constructor() {
    super(FightType.CrossTeamFb);
    // Fields left out of the message count as 0 and as no wins. Both are stored before the
    // dispatch, so listeners read the new values.
    this.regNetMsg(S2cProtocol.sc_cross_team_reward_count, ({ count = 0, clear = [] }) => {
      this.mCount = count;
      this.clear = clear;
      GG.MessageCenter.dispatch(MessageDef.TEAM_FUBEN_INFO);
    });
  }

  protected override Init(): void {
    this.sumCount = GG.Config.CrossTeamConfig?.rewardCount ?? 0;
  }

  SendGetInfos(): void {
    this.Rpc(C2sProtocol.cs_cross_team_reward_count);
  }

  override GetConfig(): readonly CrossLevel[] {
    // Converted on the first call and kept, so later calls return the same array.
    this._levels ??= rowsOf(GG.Config.CrossTeamFbConfig).map(levelOf);
    return this._levels;
  }

  override GetCount(): number {
    return this.mCount;
  }

  override IsFirst(level: number): boolean {
    // No record for the level and a record with a count of 0 both mean that it has yet to be won.
    return !this.clear.find((won) => won.level === level)?.count;
  }

  override IsNotEnter(level: number): string {
    return this._isTooHigh(level) ? `等级达到\n${level}级开启` : '';
  }

  override CheckEnter(level: number): boolean {
    // A level without a row has to be refused here, because `_isTooHigh` answers false for it.
    if (!GG.Config.CrossTeamFbConfig?.[level]) {
      console.error('配置不存在 => ', level);
      return false;
    }
    const isTooHigh = this._isTooHigh(level);
    if (isTooHigh) GG.UserTips.InfoTip(`玩家${level}级才能进入`);
    return !isTooHigh;
  }

  /** Rich text. */
  GetDesc(): string {
    return GG.Config.CrossTeamConfig?.des ?? '';
  }

  GetDescForDaily(): string {
    return this.GetDesc();
  }

  IsDoubleReward(): boolean {
    return isDoubleHour(GG.Config.CrossTeamConfig, GameServer.serverTimeMilli);
  }

  private _isTooHigh(level: number): boolean {
    // The level itself is enough: for a row of level 60, a player of 59 is too low and one of 60
    // may enter.
    return GG.Config.CrossTeamFbConfig?.[level] !== undefined && GG.actorModel.level < level;
  }
}
