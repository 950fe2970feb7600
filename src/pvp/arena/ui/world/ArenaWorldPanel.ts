/*
 * Runs the page of the cross-server arena, from showing its state to starting a battle. OnOpen
 * wires the buttons, asks the server for the state and registers the methods that draw from
 * ArenaWorldModel. A match is requested by a tap or by the automatic countdown; the server's
 * answer arrives as ARENAWORLD_MATCH, opens the versus window, and that window's callback asks for
 * the battle. _IsMathSuccess blocks further requests between those two steps. When no matches are
 * left but more can be bought, a tap leads to the purchase instead.
 */
import { FightType } from '../../../../battle/constants/FightType';
import { askToPay } from '../../../../core/checks/askToPay';
import { Checker } from '../../../../core/checks/Checker';
import { DeblockingType } from '../../../../core/deblocking/DeblockingType';
import { MessageDef } from '../../../../core/events/MessageDef';
import { GG } from '../../../../core/registry/GG';
import { StringUtils } from '../../../../core/text/StringUtils';
import { DateFormats } from '../../../../core/time/DateFormats';
import { GameServer } from '../../../../core/time/GameServer';
import { button } from '../../../../engine/ui/Button';
import type { ListItemEvent } from '../../../../engine/ui/events';
import { column, group, row } from '../../../../engine/ui/Group';
import type { Label } from '../../../../engine/ui/Label';
import { list, rowList } from '../../../../engine/ui/List';
import { progressBar } from '../../../../engine/ui/ProgressBar';
import { label } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { skinned } from '../../../../engine/ui/skin';
import { mayFight } from '../../../../fight/mayFight';
import { TagType } from '../../../../redpoint/constants/TagType';
import { ShopType } from '../../../../shop/constants/shopTypes';
import { BaseView } from '../../../../ui/framework/BaseView';
import { inMiddle } from '../../../../ui/framework/growing';
import { pageSkin } from '../../../../ui/framework/pageSkin';
import { classNamed } from '../../../../ui/framework/windowClasses';
import { Color } from '../../../../ui/widgets/Color';
import { entryButton } from '../../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../../ui/widgets/small/panel';
import { autoDoCheckBox } from '../../../../ui/widgets/timing/AutoDoCheckBox';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { boxesOfDay, matchesOfBox } from '../../ArenaWorldModel';
import { type ArenaRoleItem, arenaRoleItem } from '../ArenaRoleItem';
import { arenaGround } from '../arenaGround';
import { ArenaWorldRecordItem } from './ArenaWorldRecordItem';
import { ArenaWorldStageBoxItem } from './ArenaWorldStageBoxItem';

const line = { wordWrap: false } as const;

const ArenaWorldSkin = pageSkin(
  'ArenaWorldSkin',
  ...inMiddle(
    60,
    755,
    arenaGround,
    panel(
      { horizontalCenter: 0, y: 8, width: 400, height: 48 },
      label('lbTime', { horizontalCenter: 0, verticalCenter: 0, ...line }),
    ),
    // The first in the middle, the second on his right hand.
    group(
      'gpFigures',
      { x: 0, y: 64, width: 720, height: 276 },
      arenaRoleItem({ x: 248, y: 0 }),
      arenaRoleItem({ x: 10, y: 30 }),
      arenaRoleItem({ x: 486, y: 30 }),
    ),
    panel(
      { x: 12, y: 350, width: 560, height: 220 },
      scroller(
        { left: 10, right: 10, top: 10, bottom: 10 },
        list('listRecord', { itemRenderer: ArenaWorldRecordItem, gap: 2, whenEmpty: '暂无战报' }),
      ),
    ),
    column(
      { x: 590, y: 352, width: 118, gap: 8, align: 'center' },
      entryButton('btnReward', { icon: 'ui_jjc_paihang', label: '积分奖励' }),
      entryButton('btnShop', { icon: 'ui_jjc_shangdian', label: '武会商店' }),
    ),
    panel(
      { x: 12, y: 580, width: 696, height: 168 },
      progressBar('barStage', { x: 24, y: 126, width: 600, height: 26 }),
      rowList('listBox', { itemRenderer: ArenaWorldStageBoxItem, gap: 6, x: 102, y: 14 }),
    ),
    panel(
      { x: 12, y: 758, width: 696, height: 300 },
      label('lbCount', { look: 'heading', x: 24, y: 28, ...line }),
      button('btnBuy', { label: '购买次数', skinName: 'BlueButtonSkin', right: 24, y: 16, width: 170, height: 60 }),
      row(
        { horizontalCenter: 0, y: 96, gap: 56, align: 'center' },
        label('lbWin', line),
        label('lbScore', line),
        label('lbRank', line),
      ),
      button('btnMatch', { label: '开始匹配', horizontalCenter: 0, y: 146, width: 260, height: 76 }),
      autoDoCheckBox('autoCheck', { horizontalCenter: 0, y: 236 }),
    ),
  ),
);

const autoTexts = ['自动匹配', '%ds后自动匹配'] as const;
const autoSeconds = 3;

const yellow = (value: number | string): string => StringUtils.addColor(value, Color.YellowColor);

/**
 * Caption and value are separate runs, so just the value turns green.
 */
function say(text: Label, caption: string, value: number | string): void {
  text.textFlow = [{ text: caption }, { text: String(value), style: { color: Color.GreenColor } }];
}

/** The arena of all servers: its best players, and the way to the next match while it is open. */
export class ArenaWorldPanel extends skinned(BaseView, ArenaWorldSkin) {
  static override NAME = '天下武会';
  static override TITLE = '天下武会';
  static override ICON = 'ui_bt_txwh';
  static override TAG = TagType.ARENAWORLD;
  static override OPENID = DeblockingType.TYPE_2130;
  static override SCREEN_FULL = true;

  /** An opponent was found, and the battle has not been asked for yet. */
  private _IsMathSuccess = false;

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The bar counts matches, not boxes: 5 boxes of 3 matches each would make a maximum of 15.
    this.barStage.maximum = boxesOfDay * matchesOfBox;
    if (this.barStage.labelDisplay) this.barStage.labelDisplay.visible = false;
  }

  override OnOpen(): void {
    // A flag left over from an earlier opening would make _match return at once.
    this._IsMathSuccess = false;
    this.AddClick(this.btnMatch, this._match);
    this.AddClick(this.btnShop, () => classNamed('ShopLayer').open([ShopType.EN_SHOP_ARENAWORLD]));
    this.AddClick(this.btnReward, () => GG.ViewManager.open('ArenaWorldRankRewardsWin'));
    this.AddClick(this.btnBuy, () => {
      if (GG.ArenaWorldModel.isOpen) this._offerMore();
      else GG.UserTips.InfoTip('活动已结束');
    });
    // The list counts from 0 and _openBox from 1.
    this.AddItemClick(this.listBox, ({ itemIndex }: ListItemEvent) => this._openBox(itemIndex + 1));
    // Both observers are in place before SendGetInfo, so its answer can't arrive unheard.
    this.observe(MessageDef.ARENAWORLD_UPDATE, this._checkAuto);
    this.observe(MessageDef.ARENAWORLD_MATCH, this._showMatch);
    GG.ArenaWorldModel.SendGetInfo();
    // SetInfo comes before _checkAuto, which may start the countdown with these callbacks and
    // texts.
    this.autoCheck.SetInfo(FightType.ArenaWorld, autoSeconds, this._autoMatch, this._countMatches, this, autoTexts);
    this._checkAuto();
    for (const show of [this._show, this._showTime, this._showRecords, this._showBoxes]) this.follow(show);
    // The time left changes with the server's clock even when the model doesn't, so a timer
    // redraws it as well.
    this.AddTimer(1000, 0, this._showTime);
  }

  /**
   * Without this the countdown could go on and request a match after the page is gone.
   */
  override OnClose(): void {
    this.autoCheck.Stop();
  }

  /**
   * True also with no matches left, as long as more can be bought. The button must stay enabled
   * then, since tapping it is a way to the purchase.
   */
  private get _canMatch(): boolean {
    const { ArenaWorldModel: model } = GG;
    return model.isOpen && (model.challenge > 0 || model.IsCanBuyChallengeTimes());
  }

  /**
   * Runs on opening and on each ARENAWORLD_UPDATE, so the countdown stops once the arena closes or
   * the last match is used and none can be bought.
   */
  private _checkAuto(): void {
    if (this._canMatch) this.autoCheck.CheckAuto();
    else this.autoCheck.Stop();
  }

  private _show(): void {
    const { ArenaWorldModel: model } = GG;
    const { challenge, winNum, myScore, myRank } = model;
    this.btnMatch.enabled = this.autoCheck.visible = this._canMatch;
    UIHelper.setGray(this.btnMatch, this._canMatch);
    say(this.lbCount, '今日剩余匹配次数：', Math.max(0, challenge));
    say(this.lbWin, '连胜：', winNum);
    say(this.lbScore, '积分：', myScore);
    // Without a rank the label tells what it takes to get into the ranking.
    if (myRank > 0) say(this.lbRank, '排名：', myRank);
    else say(this.lbRank, '上榜：', '>100积分');
    // The order of children in gpFigures decides who stands where: index 0, the middle figure,
    // gets GetTarget(1), and index 1 gets GetTarget(2).
    for (const [at, figure] of (this.gpFigures.children as ArenaRoleItem[]).entries()) {
      figure.updateData(model.GetTarget(at + 1), at);
    }
  }

  private _showTime(): void {
    const { ArenaWorldModel: model } = GG;
    // GetEndTime is in seconds and the server's clock in milliseconds. An end of 1000 against a
    // clock of 940000 leaves 60000; a past end gives 0.
    const left = Math.max(0, 1000 * model.GetEndTime() - GameServer.serverTimeMilli);
    if (model.isOpen) say(this.lbTime, '活动剩余时间：', DateFormats.format_17(left));
    else this.lbTime.textFlow = [{ text: '活动已结束', style: { color: Color.RedColor } }];
  }

  private _showRecords(): void {
    this.listRecord.dataProvider = GG.ArenaWorldModel.records;
  }

  private _showBoxes(): void {
    const { hasChallenge, stageFlag, earnedBoxes } = GG.ArenaWorldModel;
    this.barStage.value = hasChallenge;
    // Both values are counts of boxes from the first on. With stageFlag 1 and earnedBoxes 3, index
    // 0 is taken, 1 and 2 are earned, and the rest are neither; a box is never both.
    const boxes = Array.from({ length: boxesOfDay }, (_, idx) => {
      const isGet = stageFlag > idx;
      return { idx, isGet, isEarned: !isGet && earnedBoxes > idx };
    });
    this.listBox.dataProvider = boxes;
  }

  /** Boxes count from 1. One that is not earned yet only shows what it holds. */
  private _openBox(box: number): void {
    const { stageFlag, earnedBoxes } = GG.ArenaWorldModel;
    // The same counts as in _showBoxes, but against a number from 1: with stageFlag 1, box 1 is
    // already taken and a tap does nothing.
    if (stageFlag >= box) return;
    if (earnedBoxes >= box) GG.ArenaWorldModel.SendGetStageReward(box);
    else GG.ViewManager.open('RewardBoxTippanel', GG.Config.txwhBaseConfig?.case[matchesOfBox * box] ?? [], false);
  }

  /**
   * The order of checks matters: a found opponent silences the tap, a running dungeon is reported
   * before any purchase is offered, and the request goes out last.
   */
  private _match(): void {
    const { ArenaWorldModel: model } = GG;
    if (this._IsMathSuccess) return;
    if (GG.UserFb.IsFighting()) GG.UserTips.ErrorTip('在副本中');
    else if (model.challenge <= 0 && model.IsCanBuyChallengeTimes()) this._offerMore();
    else model.SendMatch();
  }

  /**
   * Unlike a tap, the countdown never offers a purchase; without a match left it does nothing.
   */
  private _autoMatch(): void {
    const canMatch = !this._IsMathSuccess && mayFight() && GG.ArenaWorldModel.challenge > 0;
    if (canMatch) GG.ArenaWorldModel.SendMatch();
  }

  /**
   * Answers 1 or 0, not how many matches are left. mayFight learns whether the player tapped.
   */
  private _countMatches(isTapped: boolean): number {
    const { isOpen, challenge } = GG.ArenaWorldModel;
    return Number(isOpen && challenge > 0 && mayFight(isTapped));
  }

  private _showMatch(): void {
    const { myMatchInfo, enemyMatchInfo } = GG.ArenaWorldModel;
    // Set before the window opens, so neither a tap nor the countdown can ask for a second
    // opponent while it shows.
    this._IsMathSuccess = true;
    this.autoCheck.Stop();
    GG.ViewManager.open('WSZBStarFight', myMatchInfo, enemyMatchInfo, this._fight, this);
  }

  /**
   * Called back by the versus window. Clearing the flag lets the next match be requested.
   */
  private _fight(): void {
    this._IsMathSuccess = false;
    GG.ArenaWorldModel.SendFight();
  }

  private _offerMore(): void {
    const { ArenaWorldModel: model } = GG;
    // A cost without an id means there is nothing to buy, so no question appears.
    if (!model.GetBuyCost().id) return;
    // The price is passed as a function and comes back to the text and to _buy as an argument, so
    // both work with the amount that askToPay hands them.
    askToPay({
      price: () => model.GetBuyCost().count,
      text: (price) => this._offerText(price),
      onConfirm: (price) => this._buy(price),
      canRefuse: true,
    });
  }

  private _offerText(ingots: number): string {
    const { ArenaWorldModel: model, actorModel } = GG;
    const { mNobilityLv: nobility } = actorModel;
    const levels = Object.keys(GG.Config.txwhBaseConfig.buytime).length;
    const price = `是否花费${yellow(`${ingots}元宝`)}购买${yellow('1次')}匹配次数？`;
    // The hint about a higher nobility level depends on the number of entries in buytime: with 10
    // entries, level 9 sees it and level 10 doesn't.
    const more = nobility < levels ? ', 提升贵族等级可获得更多购买次数' : '';
    const daily = `（贵族${yellow(nobility)}可购买${yellow(`${model.GetTotalBuyTimes(nobility)}次`)}${more}）`;
    const left = `今日剩余购买次数：${yellow(`${model.GetCanBuyChallengeTimes()}次`)}`;
    return `${price}\n${daily}\n\n${left}`;
  }

  private _buy(price: number): void {
    const { ArenaWorldModel: model, actorModel } = GG;
    // Checked again at confirmation, as the state may have changed while the question was open.
    // The limit comes before the money, and a price equal to yb can still be paid.
    if (!model.IsCanBuyChallengeTimes()) GG.UserTips.InfoTip('您的购买次数不足');
    else if (price > actorModel.yb) Checker.YunbaoTip();
    else model.SendBuy();
  }
}
