/*
 * Shows the three best players on stands and, below them, one of two panels: how the player stands
 * in the arena or in a league. One number holds which view is shown. Choosing a view sets it,
 * repaints tabs and background, asks the models for data and passes the methods that depend on it
 * to follow again. The drawing methods read what the models in GG hold at that moment and keep no
 * copy. Opening resets the number before it chooses the arena, and a timer renews the time left
 * until the league begins.
 */
import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { DateFormats } from '../../../core/time/DateFormats';
import { GameServer } from '../../../core/time/GameServer';
import { button } from '../../../engine/ui/Button';
import { column, group, row } from '../../../engine/ui/Group';
import type { Label } from '../../../engine/ui/Label';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { BaseView } from '../../../ui/framework/BaseView';
import { inMiddle } from '../../../ui/framework/growing';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { whole } from '../../../ui/framework/skinParts';
import { ViewIndexDef } from '../../../ui/navigation/constants/ViewIndexDef';
import { Color } from '../../../ui/widgets/Color';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { panel } from '../../../ui/widgets/small/panel';
import { DurationLabel, durationLabel } from '../../../ui/widgets/timing/DurationLabel';
import { League } from '../vlwsModel';
import { rankShowItem } from './RankShowtem';

/**
 * Both share the range of _view with the members of League, so neither may equal one of those.
 */
const [noView, arenaView] = [-1, 0];
/** Of tabs and leagues, chosen or not. */
const [chosenTab, otherTab, chosenLeague, otherLeague] = [0xffffff, 0xf3d7b7, 0xfffbe2, 0x9c9c9c];
const unplaced = '未上榜';

const line = { wordWrap: false } as const;
const touched = { touchEnabled: true, ...whole } as const;
const caption = { look: 'button', horizontalCenter: 0, verticalCenter: 0, ...line } as const;
/**
 * Both panels take the same place, since _choose makes one visible and hides the other.
 */
const info = { x: 12, y: 610, width: 696, height: 330 } as const;
const chosen = { source: 'ui_dfpm_xuanzhong', ...whole } as const;
const leagueTab = { width: 160, height: 56 } as const;

/**
 * The stands are 224 wide and begin at 12, 248 and 484, which leaves 12 between them. The first
 * place is in the middle and highest, at y 160.
 */
const DFRankSkin = pageSkin(
  'DFRankSkin',
  ...inMiddle(
    100,
    950,
    // Drawn with what lies beyond its edges on larger screens.
    image('bgImg', { width: 960, height: 1390, horizontalCenter: 0, verticalCenter: 0 }),
    row(
      { horizontalCenter: 0, y: 14, gap: 12 },
      group({ width: 250, height: 66 }, image('img1', touched), label('title1', { text: '竞技场', ...caption })),
      group({ width: 250, height: 66 }, image('img2', touched), label('title2', { text: '巅峰联赛', ...caption })),
    ),
    rankShowItem('second', { x: 12, y: 206 }),
    rankShowItem('first', { x: 248, y: 160 }),
    rankShowItem('thrid', { x: 484, y: 226 }),
    panel(
      'arenaGp',
      info,
      label('sysTips', { look: 'note', horizontalCenter: 0, y: 20, ...line }),
      column(
        { x: 28, y: 66, gap: 16 },
        label('myRank', { look: 'heading', ...line }),
        label('joinTxt', { look: 'heading', ...line }),
        row({ gap: 20, align: 'center' }, label('countTxt', { look: 'heading', ...line }), durationLabel('timeTxt')),
      ),
      label('lbReward', { look: 'note', x: 28, y: 246, ...line }),
      rowList('rewardList', { itemRenderer: ItemBaseNotName, gap: 10, x: 130, y: 210 }),
    ),
    panel(
      'vlwsGp',
      info,
      row(
        { horizontalCenter: 0, y: 14, gap: 16 },
        group(
          'bfG',
          { touchEnabled: true, ...leagueTab },
          image('bfimg', chosen),
          label('bfL', { text: '单服联赛', ...caption }),
        ),
        group(
          'kfG',
          { touchEnabled: true, ...leagueTab },
          image('kfimg', chosen),
          label('kfL', { text: '跨服联赛', ...caption }),
        ),
      ),
      label('sysTips2', { look: 'note', horizontalCenter: 0, y: 84, ...line }),
      column(
        { x: 28, y: 122, gap: 16 },
        label('curMatch', { look: 'heading', ...line }),
        row(
          { gap: 60 },
          label('curRank', { look: 'heading', ...line }),
          label('highestRank', { look: 'heading', ...line }),
        ),
        label('singleTime', { look: 'heading', ...line }),
        label('surpTime1', { look: 'outlined', ...line }),
      ),
    ),
    button('btnEnter', { label: '进入', horizontalCenter: 0, y: 964, width: 260, height: 76 }),
  ),
);

/**
 * Months count from 0 in Date, hence the 1: a date of May 9th, 20:45, gives 5月9日20点. Minutes are
 * dropped, and the hour is that of the device's time zone.
 */
const moment = (date: Date): string => `${date.getMonth() + 1}月${date.getDate()}日${date.getHours()}点`;

/**
 * Replaces the whole text; only the value is colored. A 0 is written as 0, so callers that want
 * other words for it swap them beforehand, as _showLeague does.
 */
function say(text: Label, words: string, value: string | number, color: number = Color.GodColor): void {
  text.textFlow = [{ text: words }, { text: String(value), style: { color } }];
}

/** The best players of the arena, and those of the last tournament of each league, with how the player stands there. */
export class DFRankPanle extends skinned(BaseView, DFRankSkin) {
  static override TITLE = '竞技';
  static override NAME = '巅峰排名';
  static override ICON = 'jj_dfpm';
  static override SCREEN_FULL = true;

  /** What is shown: the arena, or a `League`. */
  private _view = noView;

  /**
   * False for the arena too, where code that asks this gets the player's own league.
   */
  private get _isCross(): boolean {
    return this._view === League.AllServers;
  }

  override OnOpen(): void {
    this.AddClick(this.img1, () => this._choose(arenaView));
    // The upper tab leads to the own league even when the league of all servers is shown.
    for (const control of [this.img2, this.bfG]) this.AddClick(control, () => this._choose(League.Own));
    this.AddClick(this.kfG, () => this._choose(League.AllServers));
    this.AddClick(this.btnEnter, () => {
      GG.ViewManager.Guide(this._view === arenaView ? ViewIndexDef.TYPE_1033 : ViewIndexDef.TYPE_1042);
    });
    this.timeTxt.SetTextFormat('{0}后挑战次数恢复一次');
    // If the view were still the arena from an earlier opening, _choose would return at once and
    // neither ask for data nor follow it.
    this._view = noView;
    this._choose(arenaView);
    this.follow(this._showArena);
    this.AddTimer(1000, 0, this._showWait);
  }

  /**
   * Choosing the present view again does nothing, which spares the questions and the repainting.
   * The view must be set before the rest, because _ask, _showBest and _showLeague read it.
   */
  private _choose(view: number): void {
    if (view === this._view) return;
    this._view = view;
    const isArena = view === arenaView;
    // The model knows leagues only, so the arena is entered there as the own league.
    GG.vlwsModel.vlwsType = isArena ? League.Own : view;
    this.bgImg.source = isArena ? 'ui_dfpm_bg01' : 'ui_dfpm_bg02';
    this.arenaGp.visible = isArena;
    this.vlwsGp.visible = !isArena;
    this.img1.source = isArena ? 'ui_dfpm_fenye01' : 'ui_dfpm_fenye02';
    this.img2.source = isArena ? 'ui_dfpm_fenye02' : 'ui_dfpm_fenye01';
    this.title1.textColor = isArena ? chosenTab : otherTab;
    this.title2.textColor = isArena ? otherTab : chosenTab;
    // _ask looks up the view when it runs, so a later question fits what is shown by then.
    this.askEveryMinute(() => this._ask());
    for (const show of [this._showBest, this._showLeague]) this.follow(show);
  }

  private _ask(): void {
    if (this._view !== arenaView) {
      GG.vlwsModel.GetHistory(this._isCross);
      return;
    }
    GG.Arena.sendArenaData();
    GG.Arena.sendArenaRecord();
    GG.Arena.sendArenaRank();
  }

  /** Only of what is shown: answers to earlier questions may come late. */
  private _showBest(): void {
    const { Arena, vlwsModel } = GG;
    const ofLeague = this._isCross ? vlwsModel.kfRankList : vlwsModel.curRankList;
    // The arena's list is searched by rank, not by position: with ranks 1 and 3 alone, the middle
    // entry is undefined and the second stand shows its vacancy. The lists of the leagues are
    // taken in the order they have.
    const best =
      this._view === arenaView
        ? [1, 2, 3].map((place) => Arena.arenaRankList.find(({ rank }) => rank === place))
        : ofLeague;
    // This order is that of the places, not that of the stands from left to right. A list that is
    // still undefined leaves all three vacant.
    for (const [at, item] of [this.first, this.second, this.thrid].entries()) item.show(best?.[at]);
  }

  // The arena

  private _showArena(): void {
    const { Arena, vlwsModel } = GG;
    const { surpPKCount, myRank, recoverTime } = Arena;
    const most = Arena.getPKCount();
    const { YellowWishColor: gold, GreenColor1: green } = Color;
    this.sysTips.textFlow = [
      { text: '系统提示：' },
      { text: '每天', style: { color: gold } },
      { text: '21:00', style: { color: green } },
      { text: '通过邮件发放排名奖励', style: { color: gold } },
    ];
    say(this.myRank, '我的排名：', myRank);
    say(this.joinTxt, '巅峰联赛参赛资格：', vlwsModel.CheckIsCanJoinMatch() ? '有' : '无');
    say(this.countTxt, '剩余挑战次数：', `${surpPKCount}/${most}`, gold);
    // A rank without rewards gives an empty list, which also clears what an earlier rank had put
    // there.
    const rewards = Arena.getRankRewards(myRank) ?? [];
    this.lbReward.text = rewards.length ? '排名奖励' : '排名奖励：无';
    this.rewardList.dataProvider = rewards;
    // The clock runs only while attempts are missing and the next one is still ahead: at 5/5 it is
    // hidden whatever recoverTime says. Both times here are in the unit of serverTime, unlike the
    // milliseconds used for the leagues.
    this.timeTxt.visible = surpPKCount < most && recoverTime > GameServer.serverTime;
    if (this.timeTxt.visible) this.timeTxt.SetEndTime(recoverTime, DurationLabel.TIMETEXT_TYPE_CLOCK);
    else this.timeTxt.Stop();
  }

  // The tournament

  private _showLeague(): void {
    const { vlwsModel } = GG;
    const isCross = this._isCross;
    this.bfimg.visible = !isCross;
    this.kfimg.visible = isCross;
    this.bfL.textColor = isCross ? otherLeague : chosenLeague;
    this.kfL.textColor = isCross ? chosenLeague : otherLeague;
    this.sysTips2.textFlow = TextFlowMaker.generateTextFlow(GG.Config.XianDuMatchBaseConfig.dianfengtips);
    const last = isCross ? vlwsModel.crossLastRank : vlwsModel.LastRank;
    const best = isCross ? vlwsModel.crossMaxRank : vlwsModel.MaxRank;
    say(this.curMatch, '当前赛程：', this._stage);
    // A rank of 0 counts as none, just like a missing one.
    say(this.curRank, '当前排名：', last || unplaced);
    say(this.highestRank, '最高排名：', best || unplaced);
    const words = isCross ? '跨服联赛时间：' : '单服联赛时间：';
    say(this.singleTime, words, moment(new Date(vlwsModel.MatchType(isCross))), Color.YellowWishColor);
    // Fills in the time left at once, rather than at the timer's next turn.
    this._showWait();
  }

  /** The round of the league that is shown. */
  private get _stage(): string {
    // The model holds the round of one league at a time. If that is not the league shown, or Round
    // is 0, the league is said not to be open.
    const { Round, GuessType, Cross } = GG.vlwsModel;
    return Round && Cross === this._isCross ? GG.vlwsModel.GetRoundName(GuessType, Round) : '暂未开启';
  }

  private _showWait(): void {
    // In milliseconds. With the start 90000 ahead, the time left is written out; at 0 or below, as
    // for the arena, the text is emptied.
    const wait = this._view === arenaView ? 0 : GG.vlwsModel.MatchType(this._isCross) - GameServer.serverTimeMilli;
    this.surpTime1.text = wait > 0 ? `（剩余时间：${DateFormats.format_17(wait)}）` : '';
  }
}
