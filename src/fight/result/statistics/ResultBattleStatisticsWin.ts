/*
 * Shows the final statistics of a battle in a popup, one side at a time. Opening stores the maps
 * of both sides and the kind of battle; the side buttons just change the flag and build the
 * sections anew from these stored maps. An arrow at the bottom tells whether there is more to
 * scroll to, and is checked after each rebuild and while scrolling.
 */
import type { FightType } from '../../../battle/constants/FightType';
import { Deblocking } from '../../../core/deblocking/Deblocking';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { UIEvent } from '../../../engine/ui/events';
import { group } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { image } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { whole } from '../../../ui/framework/skinParts';
import {
  BattleStatisticsAssist,
  bothSides,
  ResultBattleStatisticsType,
  type StatisticsMap,
} from '../BattleStatisticsAssist';
import { ResultBattleStatisticsMainItem, type StatisticsSection } from './ResultBattleStatisticsMainItem';

const { GeneralSkill, DunShuSkill, CombSKill } = ResultBattleStatisticsType;

const ResultBattleStatisticsSkin = popupSkin(
  'ResultBattleStatisticsSkin',
  { title: '战斗统计', width: 680, height: 980, gap: 14 },
  group(
    { width: 600, height: 64 },
    button('leftBtn', {
      label: '我方',
      skinName: 'BlueButtonSkin',
      left: 0,
      verticalCenter: 0,
      width: 110,
      height: 50,
    }),
    image('imgTitle', { horizontalCenter: 0, verticalCenter: 0 }),
    button('rightBtn', {
      label: '敌方',
      skinName: 'RedButtonSkin',
      right: 0,
      verticalCenter: 0,
      width: 110,
      height: 50,
    }),
  ),
  group(
    { width: 616, height: 770 },
    scroller('scroll', whole, list('list', { itemRenderer: ResultBattleStatisticsMainItem, gap: 14 })),
    image('bottomImg', { source: 'ui_jiantou_xia', horizontalCenter: 0, bottom: 0 }),
  ),
);

/** All sums of a battle, one side at a time. */
export class ResultBattleStatisticsWin extends skinned(PopupView, ResultBattleStatisticsSkin) {
  private m_IsSelf = true;
  private m_fbType = 0;
  private _own: StatisticsMap = {};
  private _other: StatisticsMap = {};

  override OnOpen(own: StatisticsMap = {}, other: StatisticsMap = {}, kind: FightType = 0): void {
    super.OnOpen();
    this._own = own;
    this._other = other;
    this.m_fbType = kind;
    // Set anew on opening, so that the window starts with the own side even if the enemy was shown
    // last.
    this.m_IsSelf = true;
    this.AddClick(this.leftBtn, () => this._turn(true));
    this.AddClick(this.rightBtn, () => this._turn(false));
    this.scroll.addEventListener(UIEvent.CHANGE, this._checkEnd, this);
    this._show();
  }

  override OnClose(): void {
    // Takes the same function and the same context as in OnOpen, so that this very listener is
    // found and a further opening does not add a second one.
    this.scroll.removeEventListener(UIEvent.CHANGE, this._checkEnd, this);
  }

  private _turn(isSelf: boolean): void {
    this.m_IsSelf = isSelf;
    this._show();
  }

  private _show(): void {
    const isSelf = this.m_IsSelf;
    const hasBoth = BattleStatisticsAssist.IsShowTypeByFBType(this.m_fbType) === bothSides;
    // Just the button leading to the other side is visible. In battles that do not show both sides
    // neither appears, and the window stays with the own side.
    this.rightBtn.visible = hasBoth && isSelf;
    this.leftBtn.visible = hasBoth && !isSelf;
    this.imgTitle.source = isSelf ? 'ui_zdjs__zj_wfzj' : 'ui_zdjs__zj_dfzj';
    const map = isSelf ? this._own : this._other;
    // The best value is taken from these sums: the fight model may already count the next battle.
    const best = Math.max(0, ...Object.values(map[GeneralSkill] ?? {}).map((info) => info.GetMvpNum()));
    // The section of books is left out entirely while the feature is locked.
    const hasBooks = Deblocking.IsDeblocking(GG.Config.newdunshuBaseConfig?.openId ?? 0);
    const kinds = hasBooks ? [GeneralSkill, DunShuSkill, CombSKill] : [GeneralSkill, CombSKill];
    // Object.values lists integer keys in ascending order, so the rows follow the ids and not the
    // amounts. A kind missing from the map becomes a section without rows.
    const sections = kinds.map((kind): StatisticsSection => ({ kind, entries: Object.values(map[kind] ?? {}), best }));
    this.list.dataProvider = sections;
    // Runs once after 100 ms, which gives the list time to lay out the new rows before its content
    // height is read.
    this.AddTimer(100, 1, this._checkEnd);
  }

  /** Shows the arrow as long as the list can be scrolled down. */
  private _checkEnd(): void {
    const { scrollV, contentHeight } = this.list;
    // One unit of tolerance keeps rounding from leaving the arrow on at the end. In a view 770
    // high, scrolled by 500, content of 1271 hides the arrow and content of 1272 shows it.
    this.bottomImg.visible = scrollV + this.scroll.height < contentHeight - 1;
  }
}
