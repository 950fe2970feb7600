/*
 * Fills a grid of three columns with the offers that RechargeModel gives, and turns a tap on one
 * into an order. The page keeps no offers of its own: each update asks the model again, which
 * decides on choice and order.
 */
import { GG } from '../../../core/registry/GG';
import type { ListItemEvent } from '../../../engine/ui/events';
import { gridList } from '../../../engine/ui/List';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { BaseView } from '../../../ui/framework/BaseView';
import { WindowBgType } from '../../../ui/framework/WindowBgType';
import { GameRechargeUtil } from '../../GameRechargeUtil';
import type { PayItemRow } from '../../tables';
import { returnToEvent } from '../returnToEvent';
import { RechargeListItem } from './RechargeListItem';

const RechargeWinSkin = skin(
  'RechargeWinSkin',
  {},
  scroller(
    { width: 698, horizontalCenter: 0, top: 14, bottom: 10 },
    gridList('list', { itemRenderer: RechargeListItem, columns: 3, gap: 10 }),
  ),
);

/** Ingots and cards for money. */
export class RechargeWin extends skinned(BaseView, RechargeWinSkin) {
  static override NAME = '充值';
  static override TITLE = '充值';
  static override ICON = 'zzdt_cz';
  static override BG = WindowBgType.BG1;
  static override SCREEN_FULL = true;

  /** The way here from any button. */
  static Open = GameRechargeUtil.Open;
  static OpenMonthCard = GameRechargeUtil.GotoMain;

  override OnOpen(): void {
    // The cast holds because UpdateContent fills the list from the model's offers. Only the id is
    // passed on; price and name are looked up from it later.
    this.AddItemClick(this.list, ({ item }: ListItemEvent) => GG.RechargeModel.sendRecharge((item as PayItemRow).id));
    // This brings the first content too, as nothing else in OnOpen fills the list.
    this.follow(this.UpdateContent);
  }

  override OnClose(): void {
    // Runs at every closing, whether or not something was bought.
    returnToEvent();
  }

  UpdateContent(): void {
    this.list.dataProvider = GG.RechargeModel.getListItemData();
  }
}
