/*
 * Shows a row of treasures, six in view, with arrows to turn it and a hint in its place when there
 * are none. The owner passes the treasures and a handle to `show`, which sorts them and sets the
 * selection; `chosen` and `reveal` both read that selection, so they are meaningful only
 * afterwards. A tap is passed on through `onChoose`, and it is up to the owner to call `show`
 * again.
 */
import { GG } from '../../../../core/registry/GG';
import { button } from '../../../../engine/ui/Button';
import type { ListItemEvent } from '../../../../engine/ui/events';
import { row } from '../../../../engine/ui/Group';
import { rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { part, skin, skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import { Component } from '../../../../ui/framework/Component';
import { whole } from '../../../../ui/framework/skinParts';
import { ViewIndexDef } from '../../../../ui/navigation/constants/ViewIndexDef';
import { ListLRBtnCtrl } from '../../../../ui/widgets/lists/ListLRBtnCtrl';
import { getwayLabel } from '../../../../ui/widgets/price/GetwayLabel';
import type { HeroTreasureInfo } from '../../HeroTreasureInfo';
import { HeroTreasureListItem } from '../HeroTreasureListItem';

const cell = { width: 100, gap: 4, inView: 6 } as const;
/**
 * 6 * (100 + 4) = 624, which leaves (696 - 624) / 2 = 36 on either side for the arrows.
 */
const viewWidth = cell.inView * (cell.width + cell.gap);
const arrow = { width: 44, height: 96, verticalCenter: 0 } as const;

const TreasureStripSkin = skin(
  'TreasureStripSkin',
  { width: 696, height: 124 },
  image({ source: pictures.panel, ...whole }),
  scroller(
    { x: (696 - viewWidth) / 2, y: 9, width: viewWidth, height: 104 },
    rowList('list', { itemRenderer: HeroTreasureListItem, gap: cell.gap }),
  ),
  button('leftBtn', { skinName: 'LeftButtonSkin', left: -6, ...arrow }),
  button('rightBtn', { skinName: 'RightButtonSkin', right: -6, ...arrow }),
  row(
    'gpEmpty',
    { gap: 16, align: 'center', horizontalCenter: 0, verticalCenter: 0 },
    label({ text: '暂无宝物', look: 'note', wordWrap: false }),
    getwayLabel('way', { text: '获取途径', touchEnabled: true }),
  ),
);

/** The treasures with which a page of the workshop works; where to get some when there are none. */
export class TreasureStrip extends skinned(Component, TreasureStripSkin) {
  onChoose: ((treasure: HeroTreasureInfo) => void) | undefined;
  private _pages: ListLRBtnCtrl | undefined;

  get chosen(): HeroTreasureInfo | undefined {
    return this.list.selectedItem;
  }

  /** The least qualities come first. The one with this handle is chosen, or else the first. */
  show(treasures: readonly HeroTreasureInfo[], handle: number): void {
    // Sorts a copy, since the array belongs to the caller. Treasures of equal quality keep the
    // order in which they came.
    const sorted = [...treasures].sort((one, other) => one.quality - other.quality);
    this.gpEmpty.visible = !treasures.length;
    this.list.dataProvider = sorted;
    // `findIndex` gives -1 for a handle that is not there, which becomes 0, the first one. The
    // index counts in the sorted order, not in the caller's.
    this.list.selectedIndex = Math.max(
      0,
      sorted.findIndex((treasure) => treasure.handle === handle),
    );
  }

  /** Turns to the chosen one. */
  reveal(): void {
    // Pages count from 0: index 7 gives floor(7 / 6) = 1, the second page. With nothing selected,
    // -1 is raised to 0. Before the children are created there is no controller, and the call does
    // nothing.
    this._pages?.SetPage(Math.floor(Math.max(0, this.list.selectedIndex) / cell.inView));
  }

  chooseNone(): void {
    this.list.selectedIndex = -1;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this._pages = new ListLRBtnCtrl(this.list, this.leftBtn, this.rightBtn, cell.width);
  }

  protected override addEvents(): void {
    // `onChoose` is looked up at the time of the tap, so the owner may set or replace it later.
    this.AddItemClick(this.list, ({ item }: ListItemEvent<HeroTreasureInfo>) => this.onChoose?.(item));
    this.AddClick(this.way, () => GG.ViewManager.Guide(ViewIndexDef.TYPE_1034));
  }
}

export const treasureStrip = part(TreasureStrip);
