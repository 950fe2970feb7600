import { FightType } from '../../battle/constants/FightType';
import { rowsOf } from '../../config/tables';
import { MessageDef } from '../../core/events/MessageDef';
import { CommonUtils } from '../../core/helpers/CommonUtils';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { TeamBaseModel } from '../../pvp/team/TeamBaseModel';
import type { TeamStage } from './tables';

type Info = Sproto['sc_fuben_eightyOneHard_info_request'];
type Clearer = Sproto['eightyOneHard_player_info'];

/** The campaign against the demon generals: stages in chapters, which players fight in teams. */
export class TaoFaMJModel extends TeamBaseModel {
  /** The chapter that is shown. */
  static selectCharId = 0;

  /** The highest stage that was passed. Stages count on from chapter to chapter. */
  clear = 0;
  /** How often the player has helped others. */
  helpCount = 0;
  /** By chapter: a number with a bit for each stage that was done today. */
  readonly todayData = new Map<number, number>();
  /** Who passed the stage that was asked for last before everybody else. */
  firstData: Sproto['eightyOneHard_clear_data'] | undefined;
  /** Stages whose reward for that waits for the player. */
  fristReward: readonly number[] = [];
  /** The stage with which the next page begins, 0 for none. */
  mTempGuanQiaId = 0;
  override isShowIcon = true;

  constructor() {
    super(FightType.TaoFaMJ);
    this.regNetMsg(S2cProtocol.sc_fuben_eightyOneHard_info, this._DoInitInfo);
    this.regNetMsg(S2cProtocol.sc_fuben_eightyOneHard_info_update, this._DoUpdateInfo);
    this.regNetMsg(S2cProtocol.sc_fuben_eightyOneHard_Frist_update, ({ fristReward = [] }) => {
      this.fristReward = fristReward;
      GG.MessageCenter.dispatch(MessageDef.TAOFAMJ_INFO);
    });
  }

  // Chapters and stages

  GetCharterCfgs(chapter: number): TeamStage[] {
    return rowsOf(GG.Config.tfmjConfig).filter(({ chapterid }) => chapterid === chapter);
  }

  GetMaxCharterNum(chapter: number): number {
    return this.GetCharterCfgs(chapter).length;
  }

  /** How many of its stages are passed. */
  GetGuanQiaNum(chapter: number): number {
    return this.GetCharterCfgs(chapter).filter(({ id }) => id <= this.clear).length;
  }

  IsCurCharterPass(chapter: number): boolean {
    return this.GetGuanQiaNum(chapter) >= this.GetMaxCharterNum(chapter);
  }

  /** Whether the stage at this place of its chapter was done today. */
  IsQuanQia(chapter: number, section: number): boolean {
    return CommonUtils.IsOneInBinary(this.todayData.get(chapter) ?? 0, section);
  }

  /** Whether the chapter has a stage to be swept. */
  IsKeySaoDang(chapter: number): boolean {
    return this.GetCharterCfgs(chapter).some(
      ({ id, sectionid }) => id <= this.clear && !this.IsQuanQia(chapter, sectionid),
    );
  }

  /** The chapter of the stage that comes next, or else the last one. */
  get nextChapter(): number {
    const { tfmjConfig } = GG.Config;
    return (tfmjConfig[this.clear + 1] ?? tfmjConfig[this.clear])?.chapterid ?? 0;
  }

  IsChapterRed(chapter: number): boolean {
    return this.GetCharterCfgs(chapter).some(({ id }) => this.fristReward.includes(id));
  }

  /** Stages are passed one after the other. */
  isReachable(stage: number): boolean {
    return stage <= this.clear + 1;
  }

  /** Selects the stage of an invitation. Answers whether the player can enter it; if not, he must not join the team. */
  selectCalled(stage: number): boolean {
    const row = GG.Config.tfmjConfig[stage];
    if (!row) return false;
    if (!this.isReachable(stage)) {
      GG.UserTips.InfoTip('前面还有未通关关卡,无法加入');
      return false;
    }
    TaoFaMJModel.selectCharId = row.chapterid;
    this.mTempGuanQiaId = stage;
    return true;
  }

  /** The player's own entry, if he was among the first to pass that stage. */
  GetFirstRoleInfo(): Clearer | undefined {
    return this.firstData?.player_info?.find(({ playerid }) => playerid === GG.actorModel.actorID);
  }

  override CheckEnter(_stage: number): boolean {
    return true;
  }

  // Requests

  /** Sweeps all stages that were passed. */
  SendKeySaoDang(): void {
    this.Rpc(C2sProtocol.cs_eightyOneHard_sweep_all);
  }

  SendFirstInfo(id: number): void {
    this.Rpc(C2sProtocol.cs_eightyOneHard_record, { id }, ({ first }) => {
      this.firstData = first;
      GG.MessageCenter.dispatch(MessageDef.TAOFAMJ_INFO);
    });
  }

  /** Takes the reward for having been among the first. */
  SendGet(id: number): void {
    this.Rpc(C2sProtocol.sc_fuben_eightyOneHard_get_first, { id }, ({ ret }) => {
      const own = this.GetFirstRoleInfo();
      if (!ret || !own) return;
      own.getreward = true;
      GG.MessageCenter.dispatch(MessageDef.TAOFAMJ_FIRSTREWARD);
    });
  }

  private _DoInitInfo({ clear = 0, helpReward = 0, todayClearlist }: Info): void {
    this.todayData.clear();
    Object.assign(this, { clear, helpCount: helpReward });
    this._takeToday(todayClearlist);
    GG.MessageCenter.dispatch(MessageDef.TAOFAMJ_INIT);
  }

  /** Handles a push, which holds only what has changed. */
  private _DoUpdateInfo({ clear, helpReward, todayClearlist }: Info): void {
    this.clear = clear || this.clear;
    this.helpCount = helpReward || this.helpCount;
    this._takeToday(todayClearlist);
    GG.MessageCenter.dispatch(MessageDef.TAOFAMJ_INFO);
  }

  private _takeToday(list: Info['todayClearlist'] = []): void {
    for (const { key1 = 0, key2 = 0 } of list) this.todayData.set(key1, key2);
  }
}
