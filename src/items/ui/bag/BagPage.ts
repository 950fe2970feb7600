import { GG } from '../../../core/registry/GG';
import type { ItemRendererClass } from '../../../engine/ui/ItemRenderer';
import { gridList, type List } from '../../../engine/ui/List';
import { type Scroller, scroller } from '../../../engine/ui/Scroller';
import { type PartsOf, type Skin, type SkinNode, skin } from '../../../engine/ui/skin';
import { ItemData } from '../../../shared/items/ItemData';
import { BaseView } from '../../../ui/framework/BaseView';
import { WindowBgType } from '../../../ui/framework/WindowBgType';
import { ChangedCells } from '../../../ui/widgets/lists/ChangedCells';
import { canIdentify } from './BagItemBase';

/** Cells beyond the room, so that the grid never ends with what the player has. */
export const beyondRoom = 5;
/** Milliseconds in which changes of the bag are collected before the page updates. */
const gather = 300;

/** The skin of a page: it is as high as the window lets it be. */
export function bagSkin<C extends SkinNode[]>(name: string, ...content: C): Skin<PartsOf<C>> {
  return skin(name, { width: 720, touchEnabled: false, touchThrough: true }, ...content);
}

/** The grid of a page, with so much room above and below. */
export const bagGrid = (top: number, bottom: number, itemRenderer: ItemRendererClass) =>
  scroller(
    'scroller',
    { x: 22, width: 676, top, bottom },
    gridList('list', { itemRenderer, columns: 5, horizontalGap: 12, verticalGap: 8, padding: 4, paddingTop: 8 }),
  );

/** A page of the bag. Its skin has a `bagGrid`. */
export class BagPage extends BaseView {
  static override BG = WindowBgType.BG2;

  declare readonly scroller: Scroller;
  declare readonly list: List;
  private readonly _cells = new ChangedCells((cell: unknown) => this.marksOf(cell));

  override OnOpen(): void {
    this.list.dataProvider = this._cells;
    this.follow(this.fill, gather);
  }

  override OnClose(): void {
    this.scroller.stopAnimation();
  }

  /** Hook: what the page shows. Empty cells fill up the bag's room behind it. */
  protected listItems(): unknown[] {
    return [];
  }

  protected marksOf(cell: unknown): readonly unknown[] {
    if (!(cell instanceof ItemData)) return [cell];
    const { count, attrs, otherdatas, configID, itemConfig } = cell;
    const isLocked = itemConfig.level > GG.actorModel.level;
    const held = GG.UserBag.GetCount(configID);
    return [cell, count, attrs, otherdatas, held, cell.getCanbeUsed(), canIdentify(cell), isLocked];
  }

  protected fill(): void {
    const items = this.listItems();
    const empty = GG.UserBag.getMaxBagRoom() + beyondRoom - items.length;
    this._cells.show([...items, ...Array.from({ length: Math.max(0, empty) })]);
  }
}
