import { Deblocking } from '../../core/deblocking/Deblocking';
import { DeblockingType } from '../../core/deblocking/DeblockingType';
import { MessageDef } from '../../core/events/MessageDef';
import { Claims } from '../../core/helpers/Claims';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import type { DisplayObject } from '../../engine/display/DisplayObject';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { ActivityKaiFuJiJieType as Race } from '../constants/ActivityKaiFuJiJieType';
import { ActivityAdvancedInfo } from './ActivityAdvancedInfo';
import { raceRankings, raceValues } from './raceValues';
import { openDay, rowsOfDay, rowsOfToday } from './today';
import './schema';

/** A second id for the race of the mounts. */
const mounts = 100;

/** For each race: the go-to id of where the player can make progress, and the function that this needs. */
const ways: Readonly<Partial<Record<number, readonly [goTo: number, unlock: number]>>> = {
  [Race.ride]: [210006, DeblockingType.TYPE_9],
  [Race.Gem]: [1056, DeblockingType.TYPE_7],
  [Race.GuangKa]: [30010, DeblockingType.None],
  [Race.ZhaoMu]: [1052, DeblockingType.None],
  [Race.GuangZhi]: [20200, DeblockingType.None],
};

/** The race of a server's first days. It is about something else each day. */
export abstract class RaceModel extends BaseSystem {
  /** True until the page with today's ranks has been opened. */
  fristTip = true;
  readonly advancedInfo = this.perSignIn(new ActivityAdvancedInfo());
  advancedRank: readonly Sproto['rank_data_list'][] = [];
  /** The player's own place in it. */
  advancedRankMySelfe = 0;

  private readonly _claims = new Claims();

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_advanced_info, (state) => {
      this.advancedInfo.prase(state);
      this._tellState();
    });
    this.regNetMsg(S2cProtocol.sc_advanced_update, (state) => {
      this.advancedInfo.change(state);
      this._tellState();
    });
    this.regNetMsg(S2cProtocol.sc_kaifuRevelry_targetData, (targets) => {
      this.advancedInfo.phy(targets);
      this._tellState();
    });
    this.regNetMsg(S2cProtocol.sc_advanced_rank, ({ datas = [], selfRank = 0 }) => {
      this.advancedRank = datas;
      this.advancedRankMySelfe = selfRank;
      GG.MessageCenter.dispatch(MessageDef.ACTIVITY_ADVANCED_RANK);
    });
    for (const event of [MessageDef.GAME_SERVER_UPDATE_DAY, MessageDef.LEVEL_CHANGE]) {
      GG.MessageCenter.addListener(event, this._forgetRanks, this);
    }
    for (const event of [MessageDef.GAME_SERVER_UPDATE_DAY, MessageDef.JIANG_XING_INFO_UPDATE]) {
      GG.MessageCenter.addListener(event, this.askValue, this);
    }
  }

  /** The server says 0 for what has not changed, so it cannot tell that nothing was spent yet. */
  override OnDayTimer(): void {
    this.advancedInfo.dayConsumeYb = 0;
  }

  // Requests. The server answers with the player's new state.

  Send_Crazy(type: number, index: number): void {
    const { reward = [] } =
      rowsOfToday(GG.Config.ProgressCrazyRewardeConfig).find((row) => row.type === type && row.index === index) ?? {};
    this._claims.send(
      `target${type}.${index}`,
      () => this.Rpc(C2sProtocol.cs_kaifuRevelry_getTargetReward, { type, id: index }),
      () => (this.advancedInfo.GetCrazyReward(type, index) ? reward : []),
    );
  }

  Send_advanced_charger_reward(id: number): void {
    const { reward = [] } = rowsOfToday(GG.Config.ProgressCrazyRechargeConfig).find((row) => row.id === id) ?? {};
    this._claims.send(
      `recharge${id}`,
      () => this.Rpc(C2sProtocol.cs_advanced_charger_reward, { id }),
      () => (this.advancedInfo.GetChargeReward(id) ? reward : []),
    );
  }

  Send_advanced_consume_reward(id: number): void {
    this.Rpc(C2sProtocol.cs_advanced_consume_reward, { id });
  }

  Send_advanced_buy(id: number, num: number, typ: number): void {
    this.Rpc(C2sProtocol.cs_advanced_buy, { id, num, typ });
  }

  Send_advanced_lv_reward(typ: number, id: number): void {
    this.Rpc(C2sProtocol.cs_advanced_lv_reward, { typ, id });
  }

  Send_advanced_rank(): void {
    this.Rpc(C2sProtocol.cs_advanced_rank);
  }

  // How far the player is

  /** Asks how far he is today, if only a ranking tells. */
  askValue(): void {
    const [target] = rowsOfToday(GG.Config.ProgressCrazyRewardeConfig);
    const ranking = raceRankings[target?.type ?? 0];
    if (ranking) GG.RankingModel.sendRank(ranking);
  }

  /** The player's progress in a race; 0 for an unknown one. */
  GetMyAdvancedLevel(race: number): number {
    const values: Readonly<Partial<Record<number, () => number>>> = raceValues;
    return values[race === mounts ? Race.ride : race]?.() ?? 0;
  }

  /** Opens the window in which he can make progress. */
  OpenAdvancedPanel(race: number): 0 {
    const way = ways[race];
    if (race === Race.Power) GG.ViewManager.openUI('RoleWin', 'RoleInfoPanel');
    else if (way && Deblocking.Check(way[1])) GG.ViewManager.Guide(way[0]);
    return 0;
  }

  /** What today's races are about. */
  GetAdvancedTypeArr(): readonly number[] {
    const { initialorder = [], progressorder = [] } = GG.Config.ProgressCrazyBaseConfig ?? {};
    const first = initialorder[openDay() - 1];
    return first === undefined ? (progressorder[turnOfToday()] ?? []) : [first];
  }

  GetAdvancedReChargeType(): number | undefined {
    const { initialorder = [], rechargeorder = [] } = GG.Config.ProgressCrazyBaseConfig ?? {};
    return initialorder[openDay() - 1] ?? rechargeorder[turnOfToday()];
  }

  /** Whether a target of the day is reached and its reward not taken. */
  ShowRed(): boolean {
    return this.RedPointAdvancedUpLevelByType(openDay());
  }

  RedPointAdvancedUpLevelByType(day: number): boolean {
    return rowsOfDay(GG.Config.ProgressCrazyRewardeConfig, day).some(
      ({ type, value, index }) =>
        this.GetMyAdvancedLevel(type) >= value && !this.advancedInfo.GetCrazyReward(type, index),
    );
  }

  /** The levels of all races are compared with that of the mount, as the server does. */
  RedPointAdvancedUpLevelByType1(race: number): boolean {
    const level = this.GetMyAdvancedLevel(mounts);
    const rows = GG.Config.ProgressCrazyRewardConfig?.[race] ?? [];
    return rows.some(({ index, value }) => level >= value && !this.advancedInfo.GetAdvancedReward(race, index));
  }

  /** Marks a control while one of the races is on today. */
  static ShowJiJieKuangHuanIcon(control: { jjkh_img?: DisplayObject }, races: readonly number[]): void {
    if (!control.jjkh_img || !Deblocking.IsDeblocking(DeblockingType.TYPE_109)) return;
    const today = GG.ActivityKaiFuModel.GetAdvancedTypeArr();
    control.jjkh_img.visible = races.some((race) => today.includes(race));
  }

  private _tellState(): void {
    this._claims.check();
    GG.MessageCenter.dispatch(MessageDef.ACTIVITY_ADVANCED_INFO);
    GG.MessageCenter.dispatch(MessageDef.ACTIVITY_ADVANCED_ICON_SHOW);
  }

  private _forgetRanks(): void {
    this.advancedRank = [];
    GG.MessageCenter.dispatch(MessageDef.ACTIVITY_ADVANCED_ICON_SHOW);
  }
}

/** After the first days, the races repeat in a fixed order. */
function turnOfToday(): number {
  const { initialorder = [], progressorder = [] } = GG.Config.ProgressCrazyBaseConfig ?? {};
  return (openDay() - initialorder.length - 1) % progressorder.length;
}
