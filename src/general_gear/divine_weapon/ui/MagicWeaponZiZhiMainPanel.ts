/*
 * Lets the player pay for a new draw of a weapon's aptitudes and then decide whether to keep it.
 * _search sends the paid request and _save the one that makes the result count, so saving is
 * possible only while the weapon reports CanSave. Neither touches the page; _show, given to
 * follow, rebuilds the rows, buttons and price from the weapon. The general is stored in mId on
 * opening, and the other methods find the weapon through it.
 */
import { Checker } from '../../../core/checks/Checker';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection';
import { button } from '../../../engine/ui/Button';
import { column, group, row } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { MagicWeaponConst } from '../../../shared/general/MagicWeaponConst';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { consumeTwoLabel } from '../../../ui/widgets/price/ConsumeTwoLabel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { GeneralMagicWeaponInfo } from '../GeneralMagicWeaponInfo';
import { type AptitudeChange, MagicWeaponZZItem } from './MagicWeaponZZItem';

const MagicWeaponZiZhiMainSkin = popupSkin(
  'MagicWeaponZiZhiMainSkin',
  { title: '神兵资质' },
  group(
    { width: 548, height: 56 },
    label('labStage', { look: 'heading', left: 0, verticalCenter: 0, wordWrap: false }),
    label({ text: '天资过人', look: 'heading', horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
    label('labLink', {
      right: 0,
      width: 110,
      height: 56,
      textAlign: 'right',
      verticalAlign: 'middle',
      touchEnabled: true,
      wordWrap: false,
    }),
  ),
  list('listBar', { itemRenderer: MagicWeaponZZItem, gap: 4 }),
  row(
    { gap: 40, align: 'end' },
    column(
      'gpChange',
      { gap: 8, align: 'center' },
      consumeTwoLabel('cost'),
      button('btnChange', { label: '领悟', width: 220, height: 70 }),
    ),
    button('btnSave', { label: '保存', skinName: 'BlueButtonSkin', width: 220, height: 70 }),
  ),
);

/** Finds other aptitudes for the divine weapon of a general; they count once they are saved. */
export class MagicWeaponZiZhiMainPanel extends skinned(PopupView, MagicWeaponZiZhiMainSkin) {
  /** The kind of general. */
  mId = 0;

  override OnOpen(generalId = 0): void {
    super.OnOpen();
    // Has to come before follow, since _show looks the weapon up by this id.
    this.mId = generalId;
    UIHelper.SetLinkStyleLabel(this.labLink, '属性加成');
    this.AddClick(this.btnChange, this._search);
    this.AddClick(this.btnSave, this._save);
    // Works because the skin makes this label touchable and gives it a height of 56, more than its
    // text needs.
    this.AddClick(this.labLink, () => GG.ViewManager.open('MagicWeaponZZAttrsTipsWin', this.mId));
    this.follow(this._show);
  }

  private get _weapon(): GeneralMagicWeaponInfo | undefined {
    return GG.MagicWeaponModel.GetInfos(this.mId);
  }

  private _show(): void {
    const weapon = this._weapon;
    if (!weapon) return;
    this.labStage.text = `${StringUtils.numberToChinese(weapon.XL.level)}阶`;
    // Entries of type 0 stand for no attribute and are dropped. The remaining order of this table
    // is the order of the rows.
    const types = MagicWeaponConst.GetGrowMin().filter(({ type }) => type);
    // Each row joins three lookups by the same type: the saved value, the difference that the last
    // draw would make, and the limit.
    const aptitudes = types.map(({ type }) => ({
      now: weapon.GetZZGrowAttr(type),
      change: weapon.GetZZDiffGrowAttr(type),
      most: weapon.GetZZMaxAttrValue(type),
    }));
    this.listBar.dataProvider = new ArrayCollection<AptitudeChange>(aptitudes);
    // Once all aptitudes are full, both the search with its price and the saving disappear.
    const canGrow = !weapon.IsZZAllMax();
    UIHelper.SetVisible(this.gpChange, canGrow);
    UIHelper.SetVisible(this.btnSave, canGrow);
    const cost = weapon.GetZZCost();
    // Hides the price alone. The button beneath it shares gpChange and stays as long as the weapon
    // can grow.
    this.cost.visible = cost !== undefined;
    this.cost.Set2(cost);
  }

  private _search(): void {
    const weapon = this._weapon;
    if (!weapon) return;
    // Fullness is tested before the cost, so that a full weapon gets this tip and not a complaint
    // about missing material.
    if (weapon.IsZZAllMax()) GG.UserTips.InfoTip('领悟资质已满');
    else if (Checker.Datas(weapon.GetZZCost(), true, true)) GG.MagicWeaponModel.SendGrowZiZhi(this.mId);
  }

  private _save(): void {
    // A missing weapon takes the other branch too and gets the tip to search first.
    if (this._weapon?.CanSave) GG.MagicWeaponModel.SendSaveGrowZiZhi(this.mId);
    else GG.UserTips.InfoTip('请先进行领悟');
  }
}
