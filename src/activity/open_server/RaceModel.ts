import { Deblocking } from '../../core/deblocking/Deblocking';
import { DeblockingType } from '../../core/deblocking/DeblockingType';
import { MessageDef } from '../../core/events/MessageDef';
import { Asked } from '../../core/helpers/Asked';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import type { DisplayObject } from '../../engine/display/DisplayObject';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { ActivityKaiFuJiJieType as Race } from '../constants/ActivityKaiFuJiJieType';
import { ActivityAdvancedInfo } from './ActivityAdvancedInfo';
import { raceValues } from './raceValues';
import type { RaceTargetRow } from './tables';
import { openDay, rowsOfDay, rowsOfToday } from './today';
import './schema';

/** Another number for the race of the mounts. */
const mounts = 100;

/** Where the player gets ahead in a race, and the function that it needs. */
const ways: Readonly<Partial<Record<number, readonly [goTo: number, unlock: number]>>> = {
  [Race.ride]: [210006, DeblockingType.TYPE_9],
  [Race.Gem]: [1056, DeblockingType.TYPE_7],
  [Race.GuangKa]: [30010, DeblockingType.None],
  [Race.ZhaoMu]: [1052, DeblockingType.None],
  [Race.GuangZhi]: [20200, DeblockingType.None],
};

const keyOf = ({ type, index }: Pick<RaceTargetRow, 'type' | 'index'>): number => 1000 * type + index;

/** The race of a server's first days. It is about something else each day. */
export abstract class RaceModel extends BaseSystem {
  /** Until the page with today's ranks was first opened. */
  fristTip = true;
  readonly advancedInfo = this.perSignIn(new ActivityAdvancedInfo());
  advancedRank: readonly Sproto['rank_data_list'][] = [];
  /** The player's own place in it. */
  advancedRankMySelfe = 0;

  /** Rewards that are on their way. The player sees them once the server's word proves them. */
  private readonly _targets = new Asked();
  private readonly _recharges = new Asked();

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
    this.RegNetMsgs(S2cProtocol.sc_error_code, () => {
      this._targets.clear();
      this._recharges.clear();
    });
    for (const event of [MessageDef.GAME_SERVER_UPDATE_DAY, MessageDef.LEVEL_CHANGE]) {
      GG.MessageCenter.addListener(event, this._forgetRanks, this);
    }
  }

  // Requests. The server answers with the player's new state.

  Send_Crazy(type: number, index: number): void {
    const request = { type, id: index };
    this._targets.ask(keyOf({ type, index }), () => this.Rpc(C2sProtocol.cs_kaifuRevelry_getTargetReward, request));
  }

  Send_advanced_charger_reward(id: number): void {
    this._recharges.ask(id, () => this.Rpc(C2sProtocol.cs_advanced_charger_reward, { id }));
  }

  Send_advanced_consume_reward(id: number): void {
    this.RpcTap(C2sProtocol.cs_advanced_consume_reward, { id });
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

  /** How far the player has come in a race; 0 for one that nobody runs. */
  GetMyAdvancedLevel(race: number): number {
    const values: Readonly<Partial<Record<number, () => number>>> = raceValues;
    return values[race === mounts ? Race.ride : race]?.() ?? 0;
  }

  /** Leads to where he gets ahead. */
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

  /** Whatever the race, these levels are those of the mount. */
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
    this._showGains();
    GG.MessageCenter.dispatch(MessageDef.ACTIVITY_ADVANCED_INFO);
    GG.MessageCenter.dispatch(MessageDef.ACTIVITY_ADVANCED_ICON_SHOW);
  }

  private _showGains(): void {
    const { advancedInfo: own, _targets: targets, _recharges: recharges } = this;
    const { ProgressCrazyRewardeConfig, ProgressCrazyRechargeConfig } = GG.Config;
    const gained = [
      ...rowsOfToday(ProgressCrazyRewardeConfig).filter(
        (row) => own.GetCrazyReward(row.type, row.index) && targets.confirm(keyOf(row)),
      ),
      ...rowsOfToday(ProgressCrazyRechargeConfig).filter(({ id }) => own.GetChargeReward(id) && recharges.confirm(id)),
    ];
    for (const { reward } of gained) GG.UserTips.showGetRewardTips(reward);
  }

  private _forgetRanks(): void {
    this.advancedRank = [];
    GG.MessageCenter.dispatch(MessageDef.ACTIVITY_ADVANCED_ICON_SHOW);
  }
}

/** After the first days, races take turns for as long as the server runs. */
function turnOfToday(): number {
  const { initialorder = [], progressorder = [] } = GG.Config.ProgressCrazyBaseConfig ?? {};
  return (openDay() - initialorder.length - 1) % progressorder.length;
}
