import { column } from '../../engine/ui/Group';
import { list } from '../../engine/ui/List';
import { label } from '../../engine/ui/parts';
import { scroller } from '../../engine/ui/Scroller';
import { skinned } from '../../engine/ui/skin';
import { PopupView, popupSkin } from '../../ui/framework/PopupView';
import { gainsOfGenerals, groupAttributes } from '../attributeGroups';
import { GeneralAdditionAttrsShowItem, RoleAttrsShowItem, RoleAttrsShowItem2 } from './attributeRows';

const heading = (text: string) => label({ text, look: 'heading' });

export const RoleAttrsShowSkin = popupSkin(
  'RoleAttrsShowSkin',
  { title: '基础属性', width: 660 },
  scroller(
    { width: 588, maxHeight: 860 },
    column(
      { gap: 12 },
      list('attrList', { itemRenderer: RoleAttrsShowItem }),
      heading('特殊属性'),
      list('speAttrList', { itemRenderer: RoleAttrsShowItem2 }),
      column(
        'gpOthers',
        { gap: 12 },
        heading('神兵属性'),
        list('gopWeaponAttr', { itemRenderer: RoleAttrsShowItem2 }),
        heading('武将加成'),
        list('generalAttrList', { itemRenderer: GeneralAdditionAttrsShowItem }),
      ),
    ),
  ),
);

/** Every attribute of the role. */
export class RoleAttrsShowWin extends skinned(PopupView, RoleAttrsShowSkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.follow(this._show);
  }

  private _show(): void {
    const { basic, special, weapon, generals } = groupAttributes(gainsOfGenerals());
    this.attrList.dataProvider = basic;
    this.speAttrList.dataProvider = special;
    this.gopWeaponAttr.dataProvider = weapon;
    this.generalAttrList.dataProvider = generals;
  }
}
