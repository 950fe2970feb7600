import { basic, isShown, special } from '../../../actor/attributeGroups';
import { RoleAttrsShowItemSkin } from '../../../actor/ui/attributeRows';
import { RoleAttrsShowSkin } from '../../../actor/ui/RoleAttrsShowWin';
import type { Attribute } from '../../../core/attr/AttributeData';
import { GG } from '../../../core/registry/GG';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection';
import { skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { PopupView } from '../../../ui/framework/PopupView';
import { UIHelper } from '../../../ui/widgets/UIHelper';

/** Two attributes in a row. */
export class JxAttrsRender extends skinned(ItemRenderer<readonly Attribute[]>, RoleAttrsShowItemSkin) {
  protected override dataChanged(): void {
    const [first, second] = this.data;
    this.imgBg.visible = this.itemIndex % 2 === 0;
    if (first) this.norItem.SetShowAttr(first.type, first.value);
    this.speItem.visible = second !== undefined;
    if (second) this.speItem.SetShowAttr(second.type, second.value);
  }
}

/** All that the stars of a place give, and what they could. */
export class JxAttrsShowWin extends skinned(PopupView, RoleAttrsShowSkin) {
  override OnOpen(attributes: readonly Attribute[] = []): void {
    super.OnOpen();
    UIHelper.SetVisible(this.gpOthers, false);
    const amounts = new Map(attributes.map(({ type, value }) => [type, value]));
    const pairsOf = (from: number, to: number) => {
      const types = Object.entries(GG.Config.AttrPowerConfig).flatMap(([type, row]) => {
        const isThere = row && isShown(row) && row.group! > from && row.group! <= to;
        return isThere ? Number(type) : [];
      });
      const entries = types.map((type) => ({ type, value: amounts.get(type) ?? 0 }));
      return new ArrayCollection(inPairs(entries));
    };
    this.attrList.itemRenderer = this.speAttrList.itemRenderer = JxAttrsRender;
    this.attrList.dataProvider = pairsOf(0, basic);
    this.speAttrList.dataProvider = pairsOf(basic, special);
  }
}

const inPairs = (entries: readonly Attribute[]): (readonly Attribute[])[] =>
  Array.from({ length: Math.ceil(entries.length / 2) }, (_, row) => entries.slice(2 * row, 2 * row + 2));
