import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';

/** What `sendGetZhengBaOP` asks for. */
export const LadderRequest = { BuyMatches: 1, Records: 2, OwnRank: 3, Ranking: 4, LastRanking: 5 } as const;

type LadderInfo = Sproto['sc_arenaking_info_request'];
type RankedPlayers = readonly Sproto['arenaking_rank_data'][];

/** The ladder of a season, on which players of all servers are matched. */
export class SeasonLadder extends BaseSystem {
  /** The player's stage, score and matches; absent until the server has told. */
  zhanBaBaseInfo: LadderInfo | undefined;
  wszbIsOpen = false;
  /** The player's places by score, now and last week; 0 for none. */
  zhanBaRankInfo = 0;
  zhanBaLastRankInfo = 0;
  zhanBaRankLisk: RankedPlayers | undefined;
  zhanBaHistoryRankList: RankedPlayers | undefined;
  zhengBaRecordList: readonly Sproto['arenaking_record'][] = [];
  /** Both sides of the match that was found last. */
  myMatchData: Sproto['kfarena_match_info'] | undefined;
  enemyMatchData: Sproto['kfarena_match_info'] | undefined;
  /** Free matches a day, and the highest stage. */
  wszbDailyTime = 0;
  lastStage = 0;
  /** The highest stage that was seen, and whether the last news was a higher one. */
  recordStage = 1;
  isShowPromote = false;
  /** What the ladder's shop takes, while there is no record that could hold it. */
  private _earlyGong: number | undefined;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_arenaking_info, this._takeInfo);
    this.regNetMsg(S2cProtocol.sc_arenaking_rank_info, this._takePlaces);
    this.regNetMsg(S2cProtocol.sc_arenaking_rank_list, this._takeRanking);
    this.regNetMsg(S2cProtocol.sc_arenaking_update_gong, ({ gong = 0 }) => {
      this.setGong(gong);
      GG.MessageCenter.dispatch(MessageDef.ZHENG_BA_ZHANGONG);
    });
    this.regNetMsg(S2cProtocol.sc_arenaking_match_back, this._takeMatch);
    this.regNetMsg(S2cProtocol.sc_arenaking_record, ({ record = [] }) => {
      this.zhengBaRecordList = record;
      GG.MessageCenter.dispatch(MessageDef.ZHENG_BA_RECORD);
    });
  }

  protected override Init(): void {
    this.wszbDailyTime = GG.Config.OverlordBaseConfig?.quantity ?? 0;
    this.lastStage = Math.max(0, ...Object.keys(GG.Config.OverlordSegmentconfig ?? {}).map(Number));
  }

  /** Of a place that is lost nothing is told. */
  protected override OnSignIn(): void {
    this.zhanBaRankInfo = this.zhanBaLastRankInfo = 0;
  }

  sendGetZhengBa(): void {
    this.Rpc(C2sProtocol.cs_arenaking_info);
  }

  /** One of `LadderRequest`. */
  sendGetZhengBaOP(type: number): void {
    this.Rpc(C2sProtocol.cs_arenaking_op, { type });
  }

  /** Looks for an opponent. */
  sendGetZhengBaMate(): void {
    if (GG.GeneralModel.CheckHaveMainBattle()) this.Rpc(C2sProtocol.cs_arenaking_match);
    else GG.UserTips.InfoTip('请先激活武将');
  }

  /** Fights the one who was found. */
  sendGetZhengBaChalleng(): void {
    this.Rpc(C2sProtocol.cs_arenaking_fight);
  }

  CheckWSZBOpen(): boolean {
    return this.wszbIsOpen;
  }

  /** Matches left today. */
  getWSZBSurpCount(): number {
    if (!this.wszbIsOpen || !this.zhanBaBaseInfo) return 0;
    const { matchnum = 0, buynum = 0 } = this.zhanBaBaseInfo;
    return this.wszbDailyTime - matchnum + buynum;
  }

  /** The score of the highest stage, from which on players are ranked. */
  get kingScore(): number {
    return GG.Config.OverlordPromotionconfig?.[this.lastStage]?.VictoryIntegral ?? Infinity;
  }

  /** The player's place among those who have reached the highest stage, or 0. */
  IsWSZBKingGrade(): number {
    return (this.zhanBaBaseInfo?.score ?? 0) < this.kingScore ? 0 : this.zhanBaRankInfo;
  }

  getGong(): number {
    return this.zhanBaBaseInfo?.gong ?? this._earlyGong ?? 0;
  }

  setGong(amount: number): void {
    if (this.zhanBaBaseInfo) this.zhanBaBaseInfo.gong = amount;
    else this._earlyGong = amount;
  }

  private _takeInfo(info: LadderInfo): void {
    const { stage = 0 } = info;
    this.isShowPromote = stage > this.recordStage;
    if (this.isShowPromote) this.recordStage = stage;
    this.zhanBaBaseInfo = { ...info, gong: info.gong ?? this._earlyGong };
    this._earlyGong = undefined;
    GG.MessageCenter.dispatch(MessageDef.ZHENG_BA_BASE_INFO);
  }

  /** Closed or without a place, the known ones stay. */
  private _takePlaces({ rank, open = false, lastrank = 0 }: Sproto['sc_arenaking_rank_info_request']): void {
    this.wszbIsOpen = open;
    if (open && rank) {
      this.zhanBaRankInfo = rank;
      this.zhanBaLastRankInfo = lastrank;
    }
    GG.MessageCenter.dispatch(MessageDef.ZHENG_BA_RANK_INFO);
  }

  private _takeRanking({ type = 0, list }: Sproto['sc_arenaking_rank_list_request']): void {
    if (type) this.zhanBaHistoryRankList = list;
    else this.zhanBaRankLisk = list;
    GG.MessageCenter.dispatch(MessageDef.ZHENG_BA_RANK);
  }

  private _takeMatch({ success, owner, enemy }: Sproto['sc_arenaking_match_back_request']): void {
    if (!success) {
      GG.UserTips.InfoTip('匹配失败');
      return;
    }
    this.myMatchData = owner;
    this.enemyMatchData = enemy;
    GG.MessageCenter.dispatch(MessageDef.ZHENG_BA_MATE);
  }
}
