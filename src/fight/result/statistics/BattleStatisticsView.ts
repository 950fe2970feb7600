/*
 * Draws a narrow panel of generals with their damage or healing, updated while the battle runs.
 * Clicks set the mode and the open flag and then redraw at once, while a loop timer redraws the
 * open panel from the current statistics of the fight model. Both paths end in one method that
 * reads the chosen side, sorts it if asked, adds up a total and hands the list fresh rows. SetInfo
 * has to come before OnOpen, because opening binds the clicks to the buttons chosen there.
 */
import { CommonUtils } from '../../../core/helpers/CommonUtils';
import { GG } from '../../../core/registry/GG';
import { serverClock } from '../../../core/time/serverClock';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection';
import { type Button, button } from '../../../engine/ui/Button';
import { column, group } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { BaseView } from '../../../ui/framework/BaseView';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import type { BattleStatisticsInfo, GeneralStatistics } from '../BattleStatisticsAssist';

const REFRESH_EVERY = 150;
const SORT_EVERY = 3000;

/**
 * The total is the same number in all rows of one redraw, so the bars can be compared: with 300
 * and 100 both rows get 400, and the bars stand at 300 of 400 and 100 of 400.
 */
interface Row {
  isAtk: boolean;
  info: BattleStatisticsInfo;
  total: number;
}

const amountOf = (info: BattleStatisticsInfo, isAtk: boolean): number => (isAtk ? info.Atk : info.Heal);

const ItemSkin = skin(
  'BattleStatisticsItemSkin',
  { width: 200, height: 46 },
  image({ source: 'ui_tyzy_hd', ...whole, alpha: 0.45 }),
  image('img', { source: 'ui_xian_hui', left: 4, right: 4, top: 0, height: 1 }),
  label('labName', { look: 'number', left: 6, top: 4 }),
  label('labNum', { look: 'number', right: 6, top: 4 }),
  progressBar('bar', { left: 6, right: 6, bottom: 4, height: 12, labelFunction: () => '' }),
);

/** One general in the panel beside the battle. */
export class BattleStatisticsItem extends skinned(ItemRenderer<Row>, ItemSkin) {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { isAtk, info, total } = this.data;
    const value = amountOf(info, isAtk);
    // The thin line separates a row from the one above, so the first row goes without.
    this.img.visible = this.itemIndex > 0;
    this.labName.text = GG.Config.petBiographyConfig[info.Id]?.name ?? '';
    this.labNum.text = CommonUtils.overLength(value);
    // The maximum is the sum of the side, not the best value, so a bar shows a share of the whole.
    this.bar.maximum = total;
    this.bar.value = value;
  }
}

const ArrowSkin = skin(
  'BattleStatisticsArrowSkin',
  { width: 44, height: 40 },
  image({ source: 'ui_row_gold_bg', left: 2, right: 2, top: 2, bottom: 2 }),
  label('labelDisplay', { look: 'body', horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
);
const small = { skinName: ArrowSkin.name } as const;

const BattleStatisticsSkin = skin(
  'BattleStatisticsSkin',
  { width: 200 },
  button('leftOpenBtn', { ...small, label: '▶', left: 0, top: 0 }),
  button('rightOpenBtn', { ...small, label: '◀', right: 0, top: 0 }),
  column(
    'listGp',
    { left: 0, right: 0, top: 0, gap: 2 },
    group(
      'btnGp',
      { width: 200, height: 44 },
      image({ source: 'ui_panel_bg', ...whole, alpha: 0.85 }),
      button('leftBtn', { ...small, label: '◀', left: 2, top: 2 }),
      label('labTitle', { look: 'heading', size: 20, horizontalCenter: 0, verticalCenter: 0 }),
      button('rightBtn', { ...small, label: '▶', right: 2, top: 2 }),
    ),
    list('list', { itemRenderer: BattleStatisticsItem }),
  ),
);

/** What the generals of one side have dealt or healed so far, beside the running battle. */
export class BattleStatisticsView extends skinned(BaseView, BattleStatisticsSkin) {
  /** Whose generals are shown. */
  isSelf = true;
  /**
   * Mode and open flag form three steps in a row: closed, damage, healing. Closing also puts the
   * mode back to damage, so the panel unfolds with damage.
   */
  private m_IsAtk = true;
  private m_OpenFlag = true;
  private m_LastSortTime = 0;
  private _expandBtn!: Button;
  private _modeBtn!: Button;
  private _collapseBtn!: Button;

  /** Before it opens: the panel unfolds away from its edge of the screen. */
  SetInfo(isRight: boolean): void {
    // Both outer arrows are hidden first, since only the one on the chosen edge is handled from
    // here on; _refresh shows that one again when the panel is closed.
    this.leftOpenBtn.visible = this.rightOpenBtn.visible = false;
    this._expandBtn = isRight ? this.rightOpenBtn : this.leftOpenBtn;
    this._modeBtn = isRight ? this.leftBtn : this.rightBtn;
    this._collapseBtn = isRight ? this.rightBtn : this.leftBtn;
    this._collapseBtn.visible = true;
  }

  override OnOpen(): void {
    // Without an earlier SetInfo the buttons would be undefined here, so the right edge is the
    // default.
    if (!this._expandBtn) this.SetInfo(true);
    this.AddClick(this._modeBtn, () => this._change(!this.m_IsAtk, true));
    // One step back, depending on the mode: from healing this gives damage with the panel still
    // open, from damage it gives a closed panel. The new open flag is therefore the negated old
    // mode.
    this.AddClick(this._collapseBtn, () => this._change(true, !this.m_IsAtk));
    this.AddClick(this._expandBtn, () => this._change(this.m_IsAtk, true));
    // _refresh sorts right below, so the waiting time for the next sorting starts now.
    this.m_LastSortTime = serverClock.milliseconds;
    this._refresh();
    this.AddLoopTimer(REFRESH_EVERY, this._update);
  }

  private _change(isAtk: boolean, isOpen: boolean): void {
    this.m_IsAtk = isAtk;
    this.m_OpenFlag = isOpen;
    this._refresh();
  }

  private _refresh(): void {
    this._expandBtn.visible = !this.m_OpenFlag;
    this.btnGp.visible = this.list.visible = this.m_OpenFlag;
    this.labTitle.text = this.m_IsAtk ? '伤害' : '治疗';
    // Healing is the last step, so there the button leading onward disappears and just the one
    // leading back remains.
    this._modeBtn.visible = this.m_IsAtk;
    this._show(true);
  }

  /** The rows keep their order for a while, so that they do not jump with every hit. */
  private _update(): void {
    // Checked every 150 ms, so sorting happens at the first tick that is 3000 ms or more after the
    // last stamp. The stamp moves on even while the panel is closed, where nothing is drawn.
    const isDue = serverClock.milliseconds - this.m_LastSortTime >= SORT_EVERY;
    if (isDue) this.m_LastSortTime = serverClock.milliseconds;
    if (this.m_OpenFlag) this._show(isDue);
  }

  private _show(isSorted: boolean): void {
    const statistics = GG.getFightModel()?.GetBattleStatisticsAssist();
    const generals = (this.isSelf ? statistics?.GetSelfDataList() : statistics?.GetOtherDataList()) ?? [];
    const isAtk = this.m_IsAtk;
    const value = ({ info }: GeneralStatistics) => amountOf(info, isAtk);
    // Sorts the array of the statistics itself, not a copy. That is what keeps the order between
    // two sortings: redraws in between find the same array as it was left, with new amounts. A
    // copy would fall back to the old order at the next tick.
    if (isSorted) generals.sort((a, b) => value(b) - value(a));
    const total = generals.reduce((sum, general) => sum + value(general), 0);
    this.list.dataProvider = new ArrayCollection<Row>(generals.map(({ info }) => ({ isAtk, info, total })));
  }
}

export const battleStatisticsView = part(BattleStatisticsView);
