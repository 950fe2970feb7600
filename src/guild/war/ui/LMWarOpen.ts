/*
 * Main page of a running war, with both guilds' stars, the leading players, the strongholds of one
 * side and buttons to the other windows. OnOpen connects the buttons, hands two drawing methods to
 * follow, starts the countdown and then tells the model that the page is open. _showWar draws the
 * state of the war and _showStrongholds the chosen side, so switching sides leaves the rest alone.
 * The countdown works from the clock and closes the page at the end.
 */
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { GG } from '../../../core/registry/GG';
import { DateFormats } from '../../../core/time/DateFormats';
import { GameServer } from '../../../core/time/GameServer';
import type { Component } from '../../../engine/ui/Component';
import { column, group, row } from '../../../engine/ui/Group';
import { gridList, rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { pageGround } from '../../../shared/dungeons/pageGround';
import { BaseView } from '../../../ui/framework/BaseView';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { away } from '../../../ui/framework/skinParts';
import type { WindowName } from '../../../ui/framework/windows';
import { entryButton } from '../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { GuildWarState } from '../GuildWarModel';
import { LMBuildItem, lmBuildItem, type Stronghold } from './LMBuildItem';
import { lmWarInofItem } from './LMWarInofItem';
import { LMWarScoreItem } from './LMWarScoreItem';
import { fightsLeft } from './warTexts';

const line = { wordWrap: false } as const;
const note = { look: 'note', ...line } as const;

const LMWarOpenSkin = pageSkin(
  'LMWarOpenSkin',
  pageGround('ui_lmz_bg'),
  lmWarInofItem('myGuild', { x: 12, y: 12 }),
  lmWarInofItem('enemyGuild', { x: 444, y: 12 }),
  column(
    { horizontalCenter: 0, y: 18, gap: 8, align: 'center' },
    label('openTips', { text: '距战斗结束', look: 'number', ...line }),
    label('endTips', { text: '距宝箱关闭', look: 'number', ...line, ...away }),
    label('actTime', { look: 'title', size: 26, ...line }),
  ),
  panel(
    { x: 12, y: 120, width: 696, height: 112 },
    row(
      { x: 20, y: 14, gap: 8 },
      label({ text: '剩余挑战：', ...line }),
      label('surpCount', { look: 'heading', size: 22, ...line }),
    ),
    row(
      { x: 276, y: 14, gap: 8 },
      label({ text: '攻坚加成：', ...line }),
      label('buffLv', { look: 'heading', size: 22, ...line }),
    ),
    label('checkRank', { right: 20, y: 4, height: 44, verticalAlign: 'middle', ...line }),
    rowList('scoreList', { itemRenderer: LMWarScoreItem, gap: 20, x: 20, y: 54 }),
    label('noLeaders', { text: '尚无人获得战绩', ...note, horizontalCenter: 0, y: 64 }),
  ),
  group(
    'btnChange',
    { x: 12, y: 244, width: 200, height: 64 },
    image('changeImg', { width: 200, height: 64, touchEnabled: true }),
  ),
  lmBuildItem('firstPlayer', { x: 248, y: 252 }),
  scroller(
    { x: 12, y: 434, width: 696, height: 514 },
    gridList('playerList', { itemRenderer: LMBuildItem, columns: 3, horizontalGap: 12, verticalGap: 2 }),
  ),
  row(
    { horizontalCenter: 0, y: 956, gap: 36 },
    entryButton('btnBattleList', { icon: 'ui_lmz_duizhen', label: '对阵列表' }),
    entryButton('btnView', { icon: 'ui_lmz_jingong', label: '进攻一览' }),
    entryButton('btnRecord', { icon: 'ui_lmz_rizhi', label: '战场日志' }),
    entryButton('btnReward', { icon: 'ui_lmz_zhanji', label: '战绩奖励' }),
    entryButton('btnBox', { icon: 'ui_lmz_baoxiang', label: '联盟宝箱' }),
  ),
);

/** The battlefield of a running war. It shows nothing of it until the server has answered. */
export class LMWarOpen extends skinned(BaseView, LMWarOpenSkin) {
  static override NAME = '联盟战';
  static override TITLE = '联盟';
  static override ICON = 'lm_lmz';
  static override OPENID = DeblockingType.TYPE_2016;
  static override SCREEN_FULL = true;

  /** Whose strongholds are listed. */
  private isEnemyCast = true;
  /**
   * Taken once when the page is created; _countDown compares the server's time with these same
   * hours on every run.
   */
  private readonly _hours = GG.GuildWarModel.hours;

  protected override childrenCreated(): void {
    super.childrenCreated();
    UIHelper.SetLinkStyleLabel(this.checkRank, '查看排行');
  }

  override OnOpen(): void {
    this._leadTo(this.checkRank, 'LMWarRank');
    this._leadTo(this.btnBattleList, 'LMWarBattleList');
    this._leadTo(this.btnView, 'LMWarAttackView');
    this._leadTo(this.btnRecord, 'LMWarRecordMain');
    this._leadTo(this.btnReward, 'LMWarRewardRank');
    this._leadTo(this.btnBox, 'LMWarBoxReward');
    this.AddClick(this.btnChange, this._changeSide);
    // Chosen before _showStrongholds is handed over below, so a page opened again starts with the
    // opposing guild whatever side was seen last.
    this.isEnemyCast = true;
    for (const show of [this._showWar, this._showStrongholds]) this.follow(show);
    this.AddLoopTimer(1000, this._countDown);
    // Comes last, when the handlers are in place to draw what the model receives.
    GG.GuildWarModel.GuildWarOpen();
  }

  override OnClose(): void {
    // Counterpart of GuildWarOpen in OnOpen; the two have to stay paired.
    GG.GuildWarModel.GuildWarClose();
  }

  /**
   * Takes a WindowName and not a plain string, so a misspelt window is caught by the type check.
   */
  private _leadTo(control: Component, window: WindowName): void {
    this.AddClick(control, () => GG.ViewManager.open(window));
  }

  private _showWar(): void {
    const { leaders, myGuildInfo, enemyGuildInfo, maxBuffLv, warStatus } = GG.GuildWarModel;
    // Without the own guild's data nothing below is drawn. The opposing guild may still be
    // undefined further down, which its plate accepts.
    if (!myGuildInfo) return;
    // The battles count as over from GetBox on, also in any later status. The plates use this to
    // decide whether to show the winner's badge.
    const isOver = warStatus >= GuildWarState.GetBox;
    this.surpCount.text = fightsLeft();
    this.buffLv.text = `${myGuildInfo.buffcnt ?? 0}/${maxBuffLv}级`;
    this.scoreList.dataProvider = leaders;
    // The note stands in the place of the list, so exactly one of them has something to show.
    this.noLeaders.visible = !leaders.length;
    this.myGuild.show(myGuildInfo, isOver);
    this.enemyGuild.show(enemyGuildInfo, isOver);
    UIHelper.ShowRedPoint(this.btnView, GG.GuildWarModel.LMWarRedPoint());
    UIHelper.ShowRedPoint(this.btnBox, GG.GuildWarModel.LMWarBoxRedPoint());
  }

  private _changeSide(): void {
    this.isEnemyCast = !this.isEnemyCast;
    // Only the strongholds depend on the side, so the plates, the leaders and the red points
    // aren't drawn again here.
    this.follow(this._showStrongholds);
  }

  private _showStrongholds(): void {
    // The picture on the switch changes together with the list, since both depend on isEnemyCast.
    this.changeImg.source = this.isEnemyCast ? 'ui_lmz_zjm_gxyqdfzy' : 'ui_lmz_zjm_gxyqwfzy';
    const isMyGuild = !this.isEnemyCast;
    const members = GG.GuildWarModel.GetWarMemList(this.isEnemyCast);
    // The rank is the place in the model's list, counted from 1 before the first member is split
    // off. With four members, the first gets rank 1 in the single place on top and the others keep
    // ranks 2 to 4 in the grid. With an empty list first is undefined, which hides that place.
    const [first, ...others] = members.map((member, at): Stronghold => ({ member, rank: at + 1, isMyGuild }));
    this.firstPlayer.data = first;
    this.playerList.dataProvider = others;
  }

  /** First to the end of the battles, then to that of the boxes. */
  private _countDown(): void {
    const { fightEnd, boxEnd } = this._hours;
    const now = GameServer.serverTimeMilli;
    // With fightEnd 10000 and boxEnd 25000, a now of 4000 counts down 6000 to the end of the
    // battles. A now of 12000 counts down 13000 to the end of the boxes.
    const isFighting = now < fightEnd;
    UIHelper.SetVisible(this.openTips, isFighting);
    // At boxEnd neither caption is visible, since the fight is over and the second test fails too.
    UIHelper.SetVisible(this.endTips, !isFighting && now < boxEnd);
    // The lower limit of 0 matters on a late run of the timer, when now has already passed boxEnd
    // and the difference is negative.
    this.actTime.text = DateFormats.format_1(Math.max(0, (isFighting ? fightEnd : boxEnd) - now));
    // Uses the clock and not the war's status, so the page closes even when no new status has come
    // from the model.
    if (now >= boxEnd) this.closeParentView();
  }
}
