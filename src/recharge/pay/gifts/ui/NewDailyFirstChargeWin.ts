import { rowsOf } from '../../../../config/tables';
import { GG } from '../../../../core/registry/GG';
import { column } from '../../../../engine/ui/Group';
import { list, rowList } from '../../../../engine/ui/List';
import { label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { BaseView } from '../../../../ui/framework/BaseView';
import { ItemBase } from '../../../../ui/widgets/item/ItemBase';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { GameRechargeUtil } from '../../../GameRechargeUtil';
import type { DailyTierRow } from '../tables';
import { FirstItem } from './FirstItem';
import { showcase } from './Showcase';

const NewDailyFirstChargeSkin = skin(
  'NewDailyFirstChargeSkin',
  { width: 720, height: 1070 },
  column(
    { left: 12, right: 12, top: 8, gap: 12, align: 'center' },
    showcase('best'),
    label('lbText', { look: 'heading', size: 26, wordWrap: false }),
    list('tiers', { itemRenderer: FirstItem, gap: 6 }),
    rowList('rewards', { itemRenderer: ItemBase, gap: 24 }),
    dottedButton('btnJoin', { label: '立即参加', width: 220, height: 66 }),
  ),
);

/** What the sums of the day bring, one beside the other. */
export class NewDailyFirstChargeWin extends skinned(BaseView, NewDailyFirstChargeSkin) {
  static override NAME = '每日首充';
  static override ICON = 'ui_ttcz_dj1';

  override OnOpen(): void {
    const tiers = rowsOf(GG.Config.DayRechargeConfig);
    const [first] = tiers;
    this.best.show(first ?? {});
    this.lbText.text = first?.dec ?? '';
    this.tiers.dataProvider = tiers;
    this.tiers.selectedIndex = 0;
    this.AddItemClick(this.tiers, this._showRewards);
    this.AddClick(this.btnJoin, this._join);
    this._showRewards();
  }

  private _showRewards(): void {
    const { reward = [] }: Partial<DailyTierRow> = this.tiers.selectedItem ?? {};
    this.rewards.dataProvider = reward;
  }

  private _join(): void {
    GG.ViewManager.close('ZhuzaiMainWin');
    GameRechargeUtil.GotoMain();
  }
}
