import type { RewardEntry } from '../../core/helpers/Util';
import { GG } from '../../core/registry/GG';
import { button } from '../../engine/ui/Button';
import { Component } from '../../engine/ui/Component';
import type { ItemRendererClass } from '../../engine/ui/ItemRenderer';
import { rowList } from '../../engine/ui/List';
import { scroller } from '../../engine/ui/Scroller';
import { part, skin, skinned } from '../../engine/ui/skin';
import { ItemBaseNotName } from '../../ui/widgets/item/itemVariants';
import { ListLRBtnCtrl } from '../../ui/widgets/lists/ListLRBtnCtrl';
import { UIHelper } from '../../ui/widgets/UIHelper';

/** Closes the description of the pack to describe an item inside. */
class PackedItem extends ItemBaseNotName {
  override showDetail(isFromBag?: number): void {
    GG.ViewManager.close('ItemDetailedPanel');
    GG.ViewManager.close('ItemDetailedPanel3');
    super.showDetail(isFromBag);
  }
}

const arrow = { skinName: 'LeftButtonSkin', width: 48, height: 60, y: 18 } as const;
const gap = 12;
const PackContentsSkin = skin(
  'PackContentsSkin',
  { width: 500, height: 106 },
  scroller(
    'scroller',
    { horizontalCenter: 0, maxWidth: 396, height: 106 },
    rowList('list', { itemRenderer: PackedItem, gap, paddingTop: 8 }),
  ),
  button('btnLeft', { ...arrow, left: 0 }),
  button('btnRight', { ...arrow, skinName: 'RightButtonSkin', right: 0 }),
);

/** What is inside an item, or what can be chosen of it, in one line with a way to turn over. */
export class PackContents extends skinned(Component, PackContentsSkin) {
  private readonly _pages = new ListLRBtnCtrl(this.list, this.btnLeft, this.btnRight, 90);

  /** Takes no room when there is nothing to show. */
  show(entries: readonly RewardEntry[] | undefined, itemRenderer?: ItemRendererClass): void {
    if (itemRenderer) this.list.itemRenderer = itemRenderer;
    UIHelper.SetVisible(this, Boolean(entries?.length));
    this.list.dataProvider = entries ?? [];
    this._pages.OnRefresh();
  }
}

export const packContents = part(PackContents);
