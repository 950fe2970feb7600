import { rowsOf } from '../../../../config/tables';
import { MessageDef } from '../../../../core/events/MessageDef';
import { GG } from '../../../../core/registry/GG';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection';
import type { ListItemEvent } from '../../../../engine/ui/events';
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
  private readonly _tiers = new ArrayCollection<DailyTierRow>();
  private _chosen = 0;

  override OnOpen(): void {
    const [first] = rowsOf(GG.Config.DayRechargeConfig);
    this.best.show(first ?? {});
    this.lbText.text = first?.dec ?? '';
    this.tiers.dataProvider = this._tiers;
    this.AddItemClick(this.tiers, ({ itemIndex }: ListItemEvent) => {
      this._chosen = itemIndex;
      this._show();
    });
    this.AddClick(this.btnJoin, this._join);
    this.observe(MessageDef.RECHARGE_DAILY_UPDATE, this._show);
    this.observe(MessageDef.FULI_GET_GIFT_SUCCEED, this._show);
    this._show();
  }

  private _show(): void {
    const tiers = rowsOf(GG.Config.DayRechargeConfig);
    this._tiers.replaceAll(tiers);
    this.tiers.selectedIndex = this._chosen;
    this.rewards.dataProvider = new ArrayCollection([...(tiers[this._chosen]?.reward ?? [])]);
  }

  private _join(): void {
    GG.ViewManager.close('ZhuzaiMainWin');
    GameRechargeUtil.GotoMain();
  }
}
