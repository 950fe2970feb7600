/*
 * Shows the stages of one chapter as a row of heads, with the figure, rewards and drops of the
 * present stage and the room for a team. UpdateContent loads the stages, and UpdateInfo, which
 * also answers three messages, picks one. That pick and an accepted tap both go through
 * _SetRewardInfo, which moves the selection, the scroll position and the room, and then has
 * _showStage fill in the rest. The chapter comes from the static selectCharId, while the player's
 * own choice is kept in the model's mTempGuanQiaId until the page closes.
 */
import { MonsterDataManager } from '../../../../battle/records/MonsterDataManager';
import { MessageDef } from '../../../../core/events/MessageDef';
import { GG } from '../../../../core/registry/GG';
import { button } from '../../../../engine/ui/Button';
import type { ListItemEvent } from '../../../../engine/ui/events';
import { row } from '../../../../engine/ui/Group';
import { rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { skinned } from '../../../../engine/ui/skin';
import { teamBaseMemberView } from '../../../../pvp/ui/team/TeamBaseMemberView';
import { generalShowPanel } from '../../../../shared/general/GeneralShowPanel';
import { BaseView } from '../../../../ui/framework/BaseView';
import { inMiddle } from '../../../../ui/framework/growing';
import { pageSkin } from '../../../../ui/framework/pageSkin';
import { WindowBgType } from '../../../../ui/framework/WindowBgType';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { ListLRBtnCtrl } from '../../../../ui/widgets/lists/ListLRBtnCtrl';
import { entryButton } from '../../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../../ui/widgets/small/panel';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { TaoFaMJModel } from '../../TaoFaMJModel';
import type { TeamStage } from '../../tables';
import { TaoFaMJChallenHeadItem } from './TaoFaMJChallenHeadItem';

/**
 * The same as the width of the skin of TaoFaMJChallenHeadItem, so the two must change together.
 */
const headWidth = 96;
/** So many stages are seen at once. */
const stagesOfView = 5;
const rewardList = { itemRenderer: ItemBaseNotName, gap: 12, y: 56 } as const;

const TaoFaMJChallengeSkin = pageSkin(
  'TaoFaMJChallengeSkin',
  ...inMiddle(
    120,
    520,
    image({ source: 'ui_js_zhandi', x: 130, y: 120, width: 460, height: 400 }),
    generalShowPanel('figure', { x: 360, y: 488, scaleX: 1.08, scaleY: 1.08 }),
    panel({ x: 10, y: 8, width: 700, height: 124 }),
    button('btnLeft', { skinName: 'LeftButtonSkin', x: 20, y: 40 }),
    scroller(
      { x: 90, y: 16, width: 540, height: 108 },
      rowList('stageList', { itemRenderer: TaoFaMJChallenHeadItem, gap: 12, paddingLeft: 6, paddingTop: 6 }),
    ),
    button('btnRight', { skinName: 'RightButtonSkin', x: 642, y: 40 }),
    entryButton('btnFirst', { icon: 'ui_tfmj_qfst', label: '全服首通', x: 24, y: 150 }),
    label('lbName', { look: 'title', x: 124, y: 160, wordWrap: false }),
    button('btnSweep', { label: '一键扫荡', right: 24, y: 156, width: 160 }),
    label('lbHelp', { look: 'outlined', right: 24, y: 488, wordWrap: false }),
    panel(
      { x: 12, y: 522, width: 696, height: 174 },
      image('imgCaption', { x: 40, y: 6, width: 220, height: 44 }),
      rowList('rewards', { ...rewardList, x: 24 }),
      row(
        { gap: 10, x: 370, y: 16 },
        label('lbBoss', { look: 'heading', wordWrap: false }),
        label({ text: '概率掉落', look: 'heading', wordWrap: false }),
      ),
      rowList('drops', { ...rewardList, x: 370 }),
    ),
    teamBaseMemberView('room', { x: 20, y: 710 }),
  ),
);

/** The stages of a chapter: their bosses and rewards, and the team of players for one of them. */
export class TaoFaMJChallengePanel extends skinned(BaseView, TaoFaMJChallengeSkin) {
  static override TITLE = '讨伐魔将';
  static override NAME = '讨伐魔将';
  static override ICON = 'ui_fy1_tfmj';
  static override BG = WindowBgType.GENERAL_ZHENRONG;

  /**
   * This initializer reads parts of the skin, so they must exist by the time the base constructor
   * has returned.
   */
  private readonly _pages = new ListLRBtnCtrl(this.stageList, this.btnLeft, this.btnRight, headWidth);
  private mCharterId = 0;
  private mArrayList: readonly TeamStage[] = [];
  private mGuanQiaIndex = 0;
  private mGuanQiaId = 0;

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { aotuteam, fubenaotu } = GG.Config.GuildFubenBaseConfig ?? {};
    this.room.mModel = GG.TaoFaMJModel;
    // The room gets its times only if both are set and not 0; otherwise it keeps its own.
    if (aotuteam && fubenaotu) this.room.SetTime(aotuteam, fubenaotu);
  }

  override OnOpen(): void {
    const { UPDATE_TEAM_MYINFO, TAOFAMJ_INIT, TAOFAMJ_INFO } = MessageDef;
    // Each of these messages may leave the stage as it was; UpdateInfo then does nothing.
    for (const event of [UPDATE_TEAM_MYINFO, TAOFAMJ_INIT, TAOFAMJ_INFO]) this.observe(event, this.UpdateInfo);
    this.AddItemClick(this.stageList, this._choose);
    // The id is read at the tap, so the popup opens for the stage shown at that moment.
    this.AddClick(this.btnFirst, () => GG.ViewManager.open('TaoFaFirstPassPanel', this.mGuanQiaId));
    this.AddClick(this.btnSweep, () => GG.TaoFaMJModel.SendKeySaoDang());
    this.room.DoOpen();
  }

  /** Whenever the page is shown. */
  UpdateContent(): void {
    // The window may be opened without a chosen chapter.
    this.mCharterId = TaoFaMJModel.selectCharId ||= GG.TaoFaMJModel.nextChapter;
    this.mArrayList = GG.TaoFaMJModel.GetCharterCfgs(this.mCharterId);
    this.stageList.dataProvider = this.mArrayList;
    // With 0 here UpdateInfo takes even the same stage for a new one. Otherwise a page shown again
    // would skip _SetRewardInfo, though the list has just been given new data.
    this.mGuanQiaId = 0;
    this.UpdateInfo();
  }

  override OnClose(): void {
    // The choice lives in the model and would outlast the page. Once it is cleared, the next
    // opening starts from the team's stage or the next one.
    GG.TaoFaMJModel.mTempGuanQiaId = 0;
    this.room.DoClose();
  }

  /** To the stage of the player's team, or else the next one, until he chooses another. */
  private UpdateInfo(): void {
    const { TaoFaMJModel: model } = GG;
    const { mArrayList: stages } = this;
    // A 0 passes the decision on. With no team level, no choice and 12 stages cleared, stage 13 is
    // wanted.
    const wanted = model.mTeamInfo.level || model.mTempGuanQiaId || model.clear + 1;
    // The wanted stage may lie in another chapter. Then the index shown last is kept if this
    // chapter has it, or else the first stage is taken. An empty chapter yields none, and nothing
    // changes.
    const stage = stages.find(({ id }) => id === wanted) ?? stages[this.mGuanQiaIndex] ?? stages[0];
    // Without this comparison every message would scroll the list back and set up the room again.
    if (stage && stage.id !== this.mGuanQiaId) this._SetRewardInfo(stage);
  }

  private _SetRewardInfo({ id, sectionid }: TeamStage): void {
    this.mGuanQiaId = id;
    // sectionid counts from 1 within the chapter, so section 3 selects index 2. _showStage reads
    // mArrayList at that index, so the stages must be in the order of their sections.
    this.stageList.selectedIndex = this.mGuanQiaIndex = sectionid - 1;
    // The list is laid out now, so that the scroll position below is set on a finished layout.
    this.stageList.validateNow();
    // Section 5 still scrolls to index 0, while section 6 and those after it scroll to 5.
    UIHelper.SetScrollHIndex(this.stageList, sectionid > stagesOfView ? stagesOfView : 0);
    // This comes after the scrolling, so the arrows are refreshed for the new position.
    this._pages.OnRefresh();
    this.room.UpdateKey(id);
    this.room.SetDoubleShow(false);
    this.follow(this._showStage);
  }

  private _showStage(): void {
    const { TaoFaMJModel: model } = GG;
    // The assertion holds because the index was set from a stage of this list in _SetRewardInfo.
    // The stage's remaining fields, such as its rewards, stay in the object named stage.
    const { id, chapterid, monsterid, monsterid2, ...stage } = this.mArrayList[this.mGuanQiaIndex]!;
    this.lbHelp.text = `每人协助次数${model.helpCount}/${GG.Config.tfmjBaseConfig.assisttimes}`;
    // Ids are compared by size, so they must rise in the order of play. With clear at 12, stage 12
    // shows the daily reward and stage 13 the one for a first pass.
    const isPassed = model.clear >= id;
    this.rewards.dataProvider = isPassed ? stage.perdayreward : stage.firstreward;
    this.imgCaption.source = isPassed ? 'ui_tfmj_zi_sdjl' : 'ui_tfmj_zi_stjl';
    this.drops.dataProvider = stage.showdrop;
    // The figure is made from monsterid2, but the name below is that of monsterid.
    this.figure.SetUpdateGeneralId(monsterid2);
    this.btnSweep.visible = isPassed && model.IsKeySaoDang(chapterid);
    this.btnFirst.redPoint.visible = model.fristReward.includes(id);
    this.lbName.text = this.lbBoss.text = MonsterDataManager.ins().GetMonInfo(monsterid)?.name ?? '';
  }

  /** The list has already selected the tapped stage, so the selection is set back if that is locked. */
  private _choose({ item, itemIndex }: ListItemEvent<TeamStage>): void {
    const { TaoFaMJModel: model } = GG;
    // A tap on the present stage must not count as a choice, or it would be stored in
    // mTempGuanQiaId.
    if (itemIndex === this.mGuanQiaIndex) return;
    const isFree = model.canTurnTo(item.id);
    // The choice is stored before the stage is shown, so that a later message finds it in
    // UpdateInfo and does not jump back to the next stage.
    if (isFree && model.isReachable(item.id)) {
      model.mTempGuanQiaId = item.id;
      this._SetRewardInfo(item);
      return;
    }
    // When canTurnTo refuses, no tip is given here; this one is only for a stage that is not
    // reachable yet.
    if (isFree) GG.UserTips.InfoTip('请先通过上一关卡!');
    this.stageList.selectedIndex = this.mGuanQiaIndex;
  }
}
