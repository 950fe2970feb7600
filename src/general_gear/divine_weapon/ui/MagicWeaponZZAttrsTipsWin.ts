/*
 * Lists which attributes the aptitudes of a weapon raise, by what percentage, and how much power
 * this adds. The window collects the rates and pairs each with the id of the general. The row
 * takes just the type from the rate and asks the weapon for the percentage and the bonus itself.
 * Opening needs a general; without one the popup closes again.
 */
import { ItemConfig } from '../../../config/ItemConfig';
import { type Attribute, AttributeData } from '../../../core/attr/AttributeData';
import { GG } from '../../../core/registry/GG';
import { list } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { whole } from '../../../ui/framework/skinParts';

const MagicWeaponZZAttrsTipsItemSkin = skin(
  'MagicWeaponZZAttrsTipsItemSkin',
  { width: 436, height: 56 },
  image({ source: pictures.row, ...whole }),
  label('labRate', { x: 24, verticalCenter: 0, wordWrap: false }),
  label('labPower', { look: 'heading', right: 24, verticalCenter: 0, wordWrap: false }),
);

interface Bonus {
  rate: Attribute;
  /**
   * The general whose weapon the row looks up. A renderer gets nothing but its data, so the id has
   * to travel with each rate.
   */
  id: number;
}

/** By how much aptitudes raise an attribute of the weapon, and the power that this adds. */
export class MagicWeaponZZAttrsTipsItem extends skinned(ItemRenderer<Bonus>, MagicWeaponZZAttrsTipsItemSkin) {
  protected override dataChanged(): void {
    const { rate, id } = this.data;
    const weapon = GG.MagicWeaponModel.GetInfos(id);
    const bonus = weapon?.GetSigleExtraAttr(rate.type);
    // Without a weapon the row reads 0%, and the bonus below is undefined.
    const percent = weapon?.GetSinglePctAttrRate(rate.type) ?? 0;
    this.labRate.text = `${AttributeData.getAttrStrByType(rate.type)} +${percent}%`;
    this.labPower.text = `（+${ItemConfig.CalcAttrScoreValue(bonus && [bonus])}）`;
  }
}

const MagicWeaponZZAttrsTipsSkin = popupSkin(
  'MagicWeaponZZAttrsTipsSkin',
  { title: '属性加成', width: 500 },
  list('list', { itemRenderer: MagicWeaponZZAttrsTipsItem, gap: 6 }),
);

/** What the aptitudes of a divine weapon add to it. */
export class MagicWeaponZZAttrsTipsWin extends skinned(PopupView, MagicWeaponZZAttrsTipsSkin) {
  override OnOpen(generalId = 0): void {
    super.OnOpen();
    // The return matters as much as the closing: it keeps the list from being set up for the
    // general 0.
    if (!generalId) {
      this.CloseSelf();
      return;
    }
    this.follow(() => {
      // An aptitude may raise nothing.
      const rates = GG.MagicWeaponModel.GetInfos(generalId)?.GetAllPctAttrRate() ?? [];
      // Type 0 marks an aptitude without a factor, as ratesOfAptitudes in weaponRules builds it.
      // It names no attribute, so a row for it would have nothing to show.
      const raised = rates.filter(({ type }) => type > 0);
      this.list.dataProvider = raised.map((rate) => ({ rate, id: generalId }));
    });
  }
}
