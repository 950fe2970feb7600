/*
 * Puts the screen together from parts that run themselves, and rules when they open and close. The
 * icons must be handed out in initUI before OnOpen, because gLeft and gRight place theirs when
 * they are opened. OnOpen wires the taps, opens the parts, then hands the rules for tips and
 * offers to follow and announces itself. OnClose closes the same parts, so a new part with an
 * opening of its own belongs in _parts, or must be opened and closed by hand like enterWorldMap.
 */
import { Deblocking } from '../../../core/deblocking/Deblocking';
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { MessageDef } from '../../../core/events/MessageDef';
import { LocationProperty } from '../../../core/host/LocationProperty';
import { GG } from '../../../core/registry/GG';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { column, group, row } from '../../../engine/ui/Group';
import { gridList } from '../../../engine/ui/List';
import { skin, skinned } from '../../../engine/ui/skin';
import { vipTargetView } from '../../../recharge/vip/ui/VipTargetView';
import { onlineAwardIcon } from '../../../recharge/welfare/daily/ui/OnlineAwardIcon';
import { TagType } from '../../../redpoint/constants/TagType';
import { dunShuTargetView } from '../../../role_growth/holy_sword/ui/DunShuTargetView';
import { fubenBossWinView } from '../../../shared/screen/FubenBossWinView';
import { showWaitingPoster } from '../../../shared/screen/levelPosters';
import { noticeBand } from '../../../shared/screen/noticeBand';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { sideButton } from '../../city/ui/sideButtons';
import { iconHost } from '../../icons/iconHost';
import { returnToGuild } from '../../returnToGuild';
import { fateItemView } from '../../ui/FateItemView';
import { leftIcons, rightIcons, topIcons } from '../fieldIcons';
import { idleIncomeView } from './IdleIncomeView';
import { MainChapterInfoView, mainChapterInfoView } from './MainChapterInfoView';
import { PlayFunTipBtn, waitingTips } from './PlayFunTipBtn';
import { playTimeNote } from './PlayTimeNote';
import { powerUpRankView } from './PowerUpRankView';
import { sideIcons } from './SideIcons';
import { stageBossView } from './StageBossView';

/**
 * The names given here become the fields the class works with, so a renamed part must be renamed
 * there too. The effect group has no size: centred, its origin lies on the middle line of the
 * screen, and an effect drawn around that origin is centred as well.
 */
const MainPlayFunViewSkin = skin(
  'MainPlayFunViewSkin',
  {},
  column(
    { left: 8, top: noticeBand.bottom, gap: 8 },
    fateItemView('fateInfo', { touchEnabled: true }),
    powerUpRankView('powerUpRank'),
    sideIcons('gLeft'),
  ),
  mainChapterInfoView('enterWorldMap', { right: 8, top: 66 }),
  column(
    'gpRight',
    { right: 8, top: noticeBand.bottom, gap: 8, align: 'end' },
    row('gTop', { gap: 4 }),
    // Over the heads of those who fight.
    vipTargetView('vipTarget'),
    dunShuTargetView('dunShuTarget'),
    playTimeNote('gpFCM'),
    sideIcons('gRight', { most: 2 }),
  ),
  group('effGroup', { horizontalCenter: 0, top: 116, width: 0, height: 0 }),
  // No wider than the room beside the quest.
  gridList('tipIconList', { itemRenderer: PlayFunTipBtn, columns: 4, justify: 'end', right: 84, bottom: 322 }),
  idleIncomeView('income', { left: 8, bottom: 160 }),
  column(
    { left: 336, bottom: 164, gap: 4 },
    // Lower than others: its name is part of the picture, and the row above needs the room.
    sideButton('crazyDraw', { icon: 'ui_zjm_tb_fksl', height: 64 }),
    sideButton('btnChat', { icon: 'ui_zc_liaotian', label: '聊天' }),
  ),
  // Above the box, whose light reaches up to it.
  fubenBossWinView('taskCom', { left: 12, bottom: 326 }),
  stageBossView('stageBoss', { right: 8, bottom: 160 }),
  // In the place of the goal, which comes after it.
  onlineAwardIcon('onlineAwradIcon', { right: 20, bottom: 266 }),
);

/** What lies over the idle field: the boss of the stage, what is earned there, and the ways to what waits elsewhere. */
export class PlayFunView extends iconHost(skinned(BaseEuiView, MainPlayFunViewSkin)) {
  static override LAYER_LEVEL = LayerManager.UI_USER_INFO;

  /**
   * As the first child of the column, enterWorldMap is laid out above the top icons and pushes the
   * rest down, instead of keeping its own place at the edge.
   */
  protected override initUI(): void {
    // In small hosts the money takes the place of the stage's name.
    if (LocationProperty.SmallSys()) this.gpRight.addChildAt(this.enterWorldMap, 0);
    this._addRuleToGroup(this.gTop, topIcons);
    // The buttons are created inside the icons group, and take tells the part which ones it may
    // move between its open and folded groups. Without it the part would know of no buttons and
    // fold nothing.
    this.gRight.take(this._addRuleToGroup(this.gRight.icons, rightIcons));
    this.gLeft.take(this._addRuleToGroup(this.gLeft.icons, leftIcons()));
  }

  override OnOpen(): void {
    this.AddClick(this.fateInfo, () => GG.ViewManager.open('FuncOpenPreview'));
    this.AddClick(this.btnChat, () => GG.ViewManager.open('ChatPanel'));
    this.AddClick(this.crazyDraw, () => GG.ViewManager.open('CrazyLuckDrawPanel'));
    showWaitingPoster();
    this.registerTag(TagType.CrazyDraw, this.crazyDraw.redPoint);
    this.observe(MessageDef.LEVEL_CHANGE, () => UIHelper.PlayEff(this.effGroup, 'eff_ui_shengji'));
    returnToGuild();
    // Being in the skin does not start a part. Its taps, timers and observers are set up in its
    // own OnOpen.
    for (const part of this._parts) part.DoOpen();
    // Opened apart from the others because it needs a type. The arguments travel as an array.
    this.enterWorldMap.DoOpen([MainChapterInfoView.FIGHT_TYPE]);
    this.openIcons();
    // The method reads the models itself, so it needs no arguments and can be run again whenever
    // they have changed.
    this.follow(this._showTips);
    this.follow(this._showOffers);
    // Comes last, so that whoever listens finds the parts open and the icons in place.
    GG.MessageCenter.dispatch(MessageDef.PLAYFUN_OPEN);
  }

  override OnClose(): void {
    // The copy adds the one part that _parts leaves out. Otherwise its observers would outlast the
    // screen.
    for (const part of [...this._parts, this.enterWorldMap]) part.DoClose();
    // This panel was placed at a tip button of this view, so it must not stay behind when the view
    // goes.
    GG.ViewManager.close('BecomeStrongPanel');
  }

  /** Kept for the next opening. */
  override destoryView(): void {}

  /**
   * The controls lie inside the parts, so renaming a field in one of them breaks the way to it
   * here. The object is made anew at each call.
   */
  GetGuideTarget(): Record<number, DisplayObject | undefined> {
    return {
      1: this.taskCom.gp,
      2: this.enterWorldMap.chapterInfo,
      3: this.stageBoss.boss.btnChallenge,
      4: this.vipTarget.rewardGroup,
      5: this.income.profitBox,
    };
  }

  /**
   * Holds the parts that open without arguments. OnOpen and OnClose both walk this list, which
   * keeps the two in step.
   */
  private get _parts() {
    return [
      this.gLeft,
      this.gRight,
      this.fateInfo,
      this.powerUpRank,
      this.vipTarget,
      this.dunShuTarget,
      this.gpFCM,
      this.taskCom,
      this.onlineAwradIcon,
      this.income,
      this.stageBoss,
    ];
  }

  private _showOffers(): void {
    UIHelper.SetVisible(this.dunShuTarget, GG.DunshuModel.IsShowDunShuIcon());
    // The draw needs both the unlocked feature and a current entry in its model. The result may be
    // that entry, false or nothing, hence the conversion to a plain boolean below.
    const canDraw = Deblocking.IsDeblocking(DeblockingType.TYPE_2127) && GG.CrazyLuckDrawModel.GetCurGearCfg();
    UIHelper.SetVisible(this.crazyDraw, Boolean(canDraw));
  }

  /** What waits elsewhere. */
  private _showTips(): void {
    // Passing this view makes it the parent in whose coordinates a tip's panel is placed.
    this.tipIconList.dataProvider = waitingTips(this);
  }
}
