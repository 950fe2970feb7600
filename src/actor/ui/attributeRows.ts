/*
 * Provides the rows for lists of role attributes and the tap that explains an attribute. The
 * paired row gets two type numbers, fetches both amounts from the role through amountOf and shows
 * them with the result of derive; its subclass replaces that one step. The last row shows a single
 * attribute, whose amount may come with the data. Amounts are read when dataChanged runs, so a row
 * needs its data set again to show new ones.
 */
import { AttributeData } from '../../core/attr/AttributeData';
import { GG } from '../../core/registry/GG';
import { image, label } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import { ItemRenderer } from '../../ui/framework/ItemRenderer';
import { whole } from '../../ui/framework/skinParts';
import { generalAttribute } from '../../ui/widgets/attr/GeneralAttribute';

/** Explains an attribute, where the table has words for it. */
export function ShowAttrTips(type: number): void {
  const text = GG.Config.AttrPowerConfig[type]?.txt;
  if (text) GG.ViewManager.open('BaGuaPTipsPanel', text);
}

/**
 * Gives 0 without role data, so that the rows can calculate without checks of their own.
 */
const amountOf = (type: number) => GG.SubRoles.GetRoleData()?.getAtt(type) ?? 0;
const stripe = { source: 'ui_row_bg', ...whole } as const;

export const RoleAttrsShowItemSkin = skin(
  'RoleAttrsShowItemSkin',
  { width: 580, height: 46 },
  image('imgBg', stripe),
  generalAttribute('norItem', { left: 16, width: 236, verticalCenter: 0, touchEnabled: true }),
  generalAttribute('speItem', { left: 256, width: 320, verticalCenter: 0, touchEnabled: true }),
);

/** Two attributes of one kind; the second raises the first by its share. */
export class RoleAttrsShowItem extends skinned(ItemRenderer<number[]>, RoleAttrsShowItemSkin) {
  static readonly ShowAttrTips = ShowAttrTips;

  protected override addEvents(): void {
    // The type is read at the tap, not when the handler is added, so a row that has been given
    // other data explains the new attribute.
    this.AddClick(this.norItem, () => ShowAttrTips(this.data[0]!));
    // The second type may be missing; dataChanged hides speItem in that case, and the non-null
    // mark relies on it.
    this.AddClick(this.speItem, () => ShowAttrTips(this.data[1]!));
  }

  protected override dataChanged(): void {
    const [first = 0, second] = this.data;
    // Rows 0, 2, 4 and so on carry the stripe.
    this.imgBg.visible = this.itemIndex % 2 === 0;
    this.norItem.SetShowAttr(first, amountOf(first));
    this.speItem.visible = second !== undefined;
    if (second !== undefined) this.speItem.SetShowAttr(second, amountOf(second), this.derive(first, second), first);
  }

  /** What the second adds to the first. */
  protected derive(first: number, second: number): number {
    // The second amount counts in ten-thousandths: 2500 on a first amount of 1999 is 499.75, which
    // is cut to 499.
    return Math.floor((amountOf(second) * amountOf(first)) / 10000);
  }
}

/** Two attributes that have nothing to do with each other. */
export class RoleAttrsShowItem2 extends RoleAttrsShowItem {
  protected override derive(): number {
    return 0;
  }
}

const GeneralAdditionSkin = skin(
  'RoleAttrsShowItem2Skin',
  { width: 580, height: 46 },
  image('imgBg', stripe),
  image('icon', { width: 32, height: 32, left: 16, verticalCenter: 0 }),
  label('labType', { look: 'body', textColor: 0xe5ab47, left: 56, verticalCenter: 0, wordWrap: false }),
  label('labValue', { look: 'body', textColor: 0xe8dfd5, left: 256, verticalCenter: 0, wordWrap: false }),
);

/** What the generals gain of one attribute. */
export class GeneralAdditionAttrsShowItem extends skinned(
  ItemRenderer<{ type: number; value?: number }>,
  GeneralAdditionSkin,
) {
  protected override addEvents(): void {
    this.AddClick(this, () => ShowAttrTips(this.data.type));
  }

  protected override dataChanged(): void {
    // An amount in the data wins, even 0; only a missing one is replaced by the role's own.
    const { type, value = amountOf(type) } = this.data;
    const row = GG.Config.AttrPowerConfig[type];
    this.imgBg.visible = this.itemIndex % 2 === 0;
    // An attribute without a picture borrows that of type 0.
    this.icon.source = AttributeData.getAttImg(type) || AttributeData.getAttImg(0);
    this.labType.text = row?.fullName || row?.name;
    this.labValue.text = AttributeData.toAttValue(type, value, 1);
  }
}
