import { GG } from '../../../core/registry/GG';
import { group, row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { PayItemType } from '../../constants/PayItemType';
import type { PayItemRow } from '../../tables';

const RechargeItemSkin = skin(
  'RechargeItemSkin',
  { width: 226, height: 254, touchEnabled: true, touchThrough: false, touchChildren: false },
  image({ source: pictures.row, ...whole }),
  label('nameTxt', { look: 'heading', horizontalCenter: 0, top: 14, maxWidth: 206, wordWrap: false }),
  image('icon', { width: 124, height: 110, horizontalCenter: 0, top: 50 }),
  label('times', { look: 'note', horizontalCenter: 0, top: 162, wordWrap: false }),
  group(
    'bonus',
    { left: 4, right: 4, top: 162, height: 26 },
    label('award', { look: 'number', horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
  ),
  image({ source: pictures.buttonYellow, width: 190, height: 50, horizontalCenter: 0, bottom: 10 }),
  row(
    { gap: 2, align: 'center', horizontalCenter: 0, bottom: 18 },
    label('priceTxt', { look: 'button', size: 26, wordWrap: false }),
    label({ text: '元', look: 'button', wordWrap: false }),
  ),
  image('badge', { left: -2, top: 46 }),
);

const badges = { rebate: 'font_zzdt_wxdb', firstTime: 'font_zzdt_scfbei', privileges: 'font_zzdt_sxtquan' };

/** Something that the list of recharges offers, with the bonus that its first purchase brings. */
export class RechargeListItem extends skinned(ItemRenderer<PayItemRow>, RechargeItemSkin) {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { itemName, cash, icon } = this.data;
    this.times.text = '';
    this.nameTxt.text = itemName;
    this.priceTxt.text = `${cash}`;
    this.icon.source = icon;
    this._showBonus();
  }

  private _showBonus(): void {
    const { id, type, award, isFanli } = this.data;
    const hasBonus = !GG.RechargeModel.reward.has(id);
    const isLifelong = type === PayItemType.LifelongCard;
    this.bonus.visible = hasBonus;
    this.award.text = award;
    this.badge.visible = type !== PayItemType.MonthCard && (hasBonus || isLifelong);
    if (isLifelong) this.badge.source = badges.privileges;
    else this.badge.source = isFanli === 1 ? badges.rebate : badges.firstTime;
  }
}
