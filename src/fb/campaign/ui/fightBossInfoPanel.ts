/*
 * The page of the current stage: the next reward for passing stages, what the boss demands and
 * drops, and one button that either claims or challenges. UpdateContent redraws it from GG and
 * hands over to _showGoal while a goal is left, or to _showEnd when there is none. It also stores
 * the demanded level, which _tapped reads later. A waiting reward goes before the boss both in
 * what is shown and in what a tap does.
 */
import { MoneyConst } from '../../../core/money/MoneyConst';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { button } from '../../../engine/ui/Button';
import { row } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { ProgressBar } from '../../../engine/ui/ProgressBar';
import { image, label } from '../../../engine/ui/parts';
import { part, skinned } from '../../../engine/ui/skin';
import { bossButton } from '../../../shared/dungeons/BossButton';
import { demandsOfBoss, isGoalReached, stageGoal, wayToGoal } from '../../../shared/dungeons/stageGoal';
import { generalShowPanel } from '../../../shared/general/GeneralShowPanel';
import { BagFullTipsPanel } from '../../../shared/items/BagFullTipsPanel';
import { BaseView } from '../../../ui/framework/BaseView';
import { inMiddle } from '../../../ui/framework/growing';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { WindowBgType } from '../../../ui/framework/WindowBgType';
import { UserWarn } from '../../../ui/tips/UserWarn';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { MilestoneRow } from '../../tables';

/**
 * Taken off its class and called bare, so it has to work without a this.
 */
const { addColor } = StringUtils;
const green = 0x66d266;
/** The general who is shown when there is no other left to win. */
const lastGeneral = 1016;

const fightBossInfoPanelSkin = pageSkin(
  'fightBossInfoPanelSkin',
  ...inMiddle(
    0,
    530,
    image({ source: 'ui_js_zhandi', x: 110, y: 30, width: 500, height: 500 }),
    generalShowPanel('generalShow', { x: 360, y: 470 }),
    label('lbReward', { look: 'title', text: '通关奖励', horizontalCenter: 0, y: 14, wordWrap: false }),
    // Of all stages, while the bar beneath begins at the goal before.
    row(
      'gpCount',
      { gap: 8, horizontalCenter: 0, y: 56 },
      label({ look: 'outlined', text: '已通关' }),
      label('lbCount', { look: 'outlined' }),
    ),
    panel(
      { x: 24, y: 548, width: 672, height: 206 },
      label('lbGoal', { x: 24, y: 18, wordWrap: false }),
      part(ProgressBar)('barGoal', { x: 24, y: 56, width: 624, height: 24 }),
      rowList('goalList', { itemRenderer: ItemBaseNotName, gap: 12, x: 24, y: 96 }),
      button('btnReward', { label: '奖励预览', skinName: 'BlueButtonSkin', right: 24, y: 112 }),
    ),
    panel(
      { x: 24, y: 762, width: 672, height: 156 },
      label('lbTitle', { look: 'heading', x: 24, y: 16, wordWrap: false }),
      label('lbPower', { look: 'outlined', right: 24, y: 18, wordWrap: false }),
      label({ text: '首领掉落', look: 'heading', size: 22, x: 24, y: 84 }),
      rowList('bossList', { itemRenderer: ItemBaseNotName, gap: 12, x: 150, y: 54 }),
    ),
    bossButton('boss', { horizontalCenter: 0, y: 932, width: 260, height: 104 }),
    label('lbNote', { look: 'heading', horizontalCenter: 0, y: 940 }),
    label('lbWay', { horizontalCenter: 0, y: 976, height: 44, verticalAlign: 'middle' }),
  ),
);

/** The boss of the stage: what he asks for, and what waits behind him. */
export class fightBossInfoPanel extends skinned(BaseView, fightBossInfoPanelSkin) {
  static override TITLE = '关卡';
  static override NAME = '关卡';
  static override ICON = 'tzgk_gqia';
  static override BG = WindowBgType.BG2;

  /** The level that the boss asks for. */
  private NeedLv = 0;

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The bar starts at the goal before, so its own numbers would contradict the count of all
    // stages in lbCount.
    this.barGoal.labelDisplay!.visible = false;
    // Styled as a link because a tap on it opens the ways to gain experience, which OnOpen sets
    // up.
    UIHelper.SetLinkStyleLabel(this.lbWay, '获取主角经验');
  }

  override OnOpen(): void {
    this.AddClick(this.boss.btnChallenge, this._tapped);
    this.AddClick(this.btnReward, () => GG.ViewManager.open('FightBossRewardPanel'));
    this.AddClick(this.lbWay, () => UserWarn.handleItemGetWay(MoneyConst.exp));
    this.follow(this.UpdateContent);
    // Wrapped in a function so that Show runs on the button and not on this page.
    this.follow(() => this.boss.Show());
  }

  UpdateContent(): void {
    const { level, power } = demandsOfBoss();
    // Kept for _tapped, which compares it with the player's level at the moment of the tap.
    this.NeedLv = level;
    this.lbTitle.text = `第${GG.UserFb.guanqiaID}关 `;
    this.lbPower.text = `推荐战力：${power}`;
    // The drops come from the common table, so the same ones are listed at every stage.
    this.bossList.dataProvider = GG.Config.ChaptersCommonConfig?.itemshow ?? [];
    // A waiting reward lifts the level bar, since the same button claims it. At level 60 with 65
    // demanded the note says "65级可挑战" and the button is gone; with a reward to claim, the button
    // stays and the note is empty.
    const isTooWeak = GG.actorModel.level < level && !isGoalReached();
    this.lbNote.text = isTooWeak ? `${level}级可挑战` : '';
    UIHelper.SetVisible(this.lbWay, isTooWeak);
    // Undefined means that no goal is left. The boss button, the reward title and the count then
    // disappear together.
    const goal = stageGoal();
    UIHelper.SetVisible(this.boss, goal !== undefined && !isTooWeak);
    this.lbReward.visible = this.gpCount.visible = goal !== undefined;
    if (goal) this._showGoal(goal);
    else this._showEnd();
  }

  GetGuideTarget(): Record<number, DisplayObject> {
    // Both steps of the guide point to one button, as it claims and challenges.
    return { 1: this.boss.btnChallenge, 2: this.boss.btnChallenge };
  }

  private _showGoal(goal: MilestoneRow): void {
    const { reward, condition, showID } = goal;
    const { passed, all } = wayToGoal(goal);
    // A goal without a general leaves the figure as it is.
    if (showID) this.generalShow.SetUpdateGeneralId(showID);
    this.barGoal.maximum = all;
    this.barGoal.value = passed;
    // guanqiaID is the stage being fought, so one fewer has been passed: at stage 44 with a goal
    // of 50 this reads 43/50.
    this.lbCount.text = `${GG.UserFb.guanqiaID - 1}/${condition}`;
    this.goalList.dataProvider = reward;
    // The sentence names the first item alone, while goalList shows the whole reward.
    const name = addColor(GG.GetItem(reward[0]?.id ?? 0)?.name, green);
    // Counted from the bar's own numbers: with 3 of 10 passed, 7 more stages are announced. Once
    // the goal is reached, the text says instead that the reward can be claimed.
    const way = `再通关${addColor(all - passed, green)}关,可获得通关奖励${name}`;
    this.lbGoal.textFlow = TextFlowMaker.generateTextFlow(isGoalReached(goal) ? `可领取通关奖励${name}` : way);
  }

  private _showEnd(): void {
    // There is no goal to name a general here, so a fixed one takes the place.
    this.generalShow.SetUpdateGeneralId(lastGeneral);
    this.lbGoal.text = '已通关全部关卡';
  }

  /** Claims a reward that waits; otherwise challenges the boss, if he is there and the bag has room. */
  private _tapped(): void {
    const { UserFb, UserTips, ViewManager } = GG;
    // The order decides what the player is told. Claiming comes first and isn't held up by a full
    // bag. A full bag closes the surrounding window, then a level that is too low is named, and
    // then missing waves: at level 66 of 65 with 3 of 5 waves beaten, the tip is about the waves.
    // The fight is asked for only when all of these have passed.
    if (isGoalReached()) UserFb.getStageReward(UserFb.stageTargetId);
    else if (!BagFullTipsPanel.Open()) ViewManager.close('fightBossInfoView');
    else if (GG.actorModel.level < this.NeedLv) UserTips.InfoTip(`${this.NeedLv}级可挑战`);
    else if (UserFb.killMonsterCount < UserFb.bossNeedWave) UserTips.InfoTip('击杀敌波数不足');
    else GG.getFightModel()?.sendBoss();
  }
}
