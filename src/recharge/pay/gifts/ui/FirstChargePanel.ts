/*
 * Shows the rewards for all that was recharged, with one tab for each sum, and claims them or
 * leads to a payment. The selected tab is the state that everything hangs on: its index picks the
 * row that `UpdateContent` draws and `_act` works on. `OnOpen` must therefore fill and select the
 * tabs before the first drawing. What was recharged and taken is read from `RechargeModel`.
 */
import { rowsOf } from '../../../../config/tables';
import { LocationProperty } from '../../../../core/host/LocationProperty';
import { openRecharge } from '../../../../core/registry/dialogs';
import { GG } from '../../../../core/registry/GG';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { column, group } from '../../../../engine/ui/Group';
import { rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { skin, skinned } from '../../../../engine/ui/skin';
import { tabBar } from '../../../../engine/ui/TabBar';
import { ingotsFor } from '../../../../shared/trade/payList';
import { commonWindowBg } from '../../../../ui/framework/CommonWindowBg';
import { FullView } from '../../../../ui/framework/FullView';
import { ItemBase } from '../../../../ui/widgets/item/ItemBase';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../../ui/widgets/small/panel';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import type { TotalRechargeRow } from '../tables';
import { BtnTabItem } from './BtnTabItem';
import { showcase } from './Showcase';

const text = { wordWrap: false } as const;

const FirstChargePanelSkin = skin(
  'FirstChargePanelSkin',
  {},
  commonWindowBg('commonWindowBg', { title: '充值' }),
  group(
    { width: 720, top: 92, bottom: 118, horizontalCenter: 0 },
    scroller({ x: 12, y: 10, width: 696, height: 84 }, tabBar('tabs', { itemRenderer: BtnTabItem, gap: 6 })),
    column(
      { left: 12, right: 12, verticalCenter: 47, gap: 12, align: 'center' },
      image('imgTitle', { height: 60 }),
      showcase('best'),
      label('lbPower', { look: 'heading', size: 28, ...text }),
      label('lbValue', { look: 'outlined', size: 24, ...text }),
      group(
        { width: 696, height: 170 },
        panel({ x: 0, y: 0, width: 696, height: 170 }),
        rowList('rewards', { itemRenderer: ItemBase, gap: 24, horizontalCenter: 0, y: 18 }),
      ),
      label('lbProgress', { look: 'note', size: 22, ...text }),
      group(
        { width: 240, height: 70 },
        dottedButton('btnAct', { width: 220, height: 66, horizontalCenter: 0 }),
        image('imgTaken', { source: 'tyzy_syicon_ylq', width: 116, height: 60, horizontalCenter: 0 }),
      ),
    ),
  ),
);

/** Rewards for all that was recharged, one sum at a time. */
export class FirstChargePanel extends skinned(FullView, FirstChargePanelSkin) {
  static override CHECK_IS_CLOSE = LocationProperty.UnRecharge;

  /**
   * The tabs are filled from this list and `_row` indexes it, so its order must be the same in
   * both places.
   */
  private get _rows(): TotalRechargeRow[] {
    return rowsOf(GG.Config.FirstRechargeConfig);
  }

  /**
   * Undefined when no tab is selected or the table has no such row; drawing and tapping then do
   * nothing.
   */
  private get _row(): TotalRechargeRow | undefined {
    return this._rows[this.tabs.selectedIndex];
  }

  override OnOpen(tab = 0): void {
    super.OnOpen();
    this.tabs.dataProvider = this._rows;
    this.tabs.selectedIndex = tab;
    // Lays out the new tabs at once, so that the scrolling that follows can go by their positions.
    this.tabs.validateNow();
    // Passes one less than the chosen tab, so that the tab before it stays in sight: for tab 3 it
    // is 2.
    UIHelper.SetScrollHIndex(this.tabs, tab - 1);
    // Another tab means another row, so the content has to be drawn again.
    this.AddItemClick(this.tabs, () => this.follow(this.UpdateContent));
    this.AddClick(this.btnAct, this._act);
    this.follow(this.UpdateContent);
  }

  override OnClose(): void {
    this.best.clean();
  }

  UpdateContent(): void {
    const { _row: row } = this;
    if (!row) return;
    const { hlczRecharge: recharged, rewardState } = GG.RechargeModel;
    const isTaken = rewardState.has(row.id);
    const canTake = GG.RechargeModel.CheckFirstChargeRedPoint(row.id);
    // Fields that a row lacks become empty here and below, or the picture and texts of the tab
    // shown before would remain.
    this.imgTitle.source = row.titleicon ?? '';
    this.best.show(row);
    this.lbPower.text = row.powertitle ?? '';
    this.lbValue.textFlow = TextFlowMaker.generateTextFlow(row.valuetitle ?? '');
    this.rewards.dataProvider = row.item;
    this.lbProgress.text = `已充值${recharged}元`;
    // The mark needs both the id among the taken ones and a reached sum: for a sum of 30, a total
    // of 30 is enough and 29 is not. The button shows whenever the mark does not.
    this.imgTaken.visible = isTaken && recharged >= row.recharge;
    this.btnAct.visible = !this.imgTaken.visible;
    this.btnAct.label = canTake ? '领 取' : '立即充值';
    UIHelper.ShowRedPoint(this.btnAct, canTake);
  }

  private _act(): void {
    const { _row: row } = this;
    if (!row) return;
    // Asks the model again at the tap, with the same check that labelled the button, and claims by
    // the row's id.
    if (GG.RechargeModel.CheckFirstChargeRedPoint(row.id)) GG.RechargeModel.sendRechargeFirstReward(row.id);
    else this._recharge(row);
  }

  /** Buys what is missing to the sum. The first payment has gifts of its own. */
  private _recharge({ recharge }: TotalRechargeRow): void {
    // Without `choicerechare` the general payment page takes over and this one closes; the return
    // keeps the direct purchase below from being sent as well.
    if (!GG.RechargeModel.choicerechare) {
      openRecharge();
      this.CloseSelf();
      return;
    }
    // With a sum of 98 and 30 recharged so far, it looks for an item for 68. If there is none,
    // nothing is sent.
    const item = ingotsFor(recharge - GG.RechargeModel.hlczRecharge);
    if (item) GG.RechargeModel.sendRecharge(item.id);
  }
}
