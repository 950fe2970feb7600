import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection';
import { button } from '../../../engine/ui/Button';
import { checkBox } from '../../../engine/ui/CheckBox';
import { row } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import type { ItemData } from '../../../shared/items/ItemData';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { SMELT_COUNT } from '../../constants/smelting';
import { BagMakeExItem, type MarkedPiece } from './BagMakeExItem';

const BagMakeListSkin = popupSkin(
  'BagMakeListSkin',
  { title: '选择装备' },
  scroller({ width: 556, height: 700 }, list('list', { itemRenderer: BagMakeExItem, gap: 8 })),
  row(
    { gap: 60, align: 'center' },
    checkBox('boxAll', { label: '全选', width: 150 }),
    button('btnSure', { label: '确定', minWidth: 200 }),
  ),
);

/** The list is no longer than a player wants to read. */
const longest = 12;

/** Lets the player choose what to melt. */
export class BagMakeExListPanel extends skinned(PopupView, BagMakeListSkin) {
  private readonly _pieces = new ArrayCollection<MarkedPiece>();
  /** What the smelter offers; without it the whole bag. */
  private _offered: readonly ItemData[] | undefined;
  /** Pieces that lie in the smelter already. */
  private _placed = 0;

  override OnOpen(): void {
    super.OnOpen();
    this._offered = undefined;
    this._placed = 0;
    this._pieces.removeAll();
    this.list.dataProvider = this._pieces;
    this.AddChange(this.boxAll, this._markAll);
    this.AddClick(this.list, this._showAll);
    this.AddClick(this.btnSure, this._choose);
    this.observe(MessageDef.BAG_SMALTARRS, this._offer);
    this.observe(MessageDef.BAG_SMALTARRS_LENGTH, (placed) => {
      this._placed = placed;
    });
    this.follow(this._refresh);
  }

  private _offer(items: readonly ItemData[]): void {
    this._offered = items;
    this.follow(this._refresh);
  }

  private _refresh(): void {
    const held = GG.UserBag.getBagSortQualityEquips();
    const items = this._offered ? held.filter((item) => this._offered!.includes(item)) : [...held];
    items.sort((one, other) => one.itemConfig.quality - other.itemConfig.quality);
    const marked = this._marked;
    this._pieces.source = items.slice(0, longest).map((item) => ({ item, select: marked.includes(item) }));
    this._showAll();
  }

  private _showAll(): void {
    this.boxAll.selected = this._pieces.length > 0 && this._marked.length === this._pieces.length;
  }

  private get _marked(): ItemData[] {
    return this._pieces.source.flatMap(({ item, select }) => (select ? item : []));
  }

  private _markAll(): void {
    for (const piece of this._pieces.source) piece.select = this.boxAll.selected;
    this._pieces.refresh();
  }

  private _choose(): void {
    const chosen = this._marked;
    if (!chosen.length) GG.UserTips.InfoTip('请勾选熔炼装备');
    else if (chosen.length + this._placed > SMELT_COUNT) {
      GG.UserTips.InfoTip(`只能熔炼${SMELT_COUNT}个，当前已超出`);
    } else {
      GG.MessageCenter.dispatch(MessageDef.BAG_SMALTARR, chosen);
      this.CloseSelf();
    }
  }
}
