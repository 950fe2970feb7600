/*
 * Lists the deity equipment in the bag and shows, for the chosen piece, what decomposing it gives.
 * A tap on a row and a refresh both end in _choose, which remembers the piece and fills the detail
 * block. The button sends that remembered piece to the server and changes nothing on the page
 * itself. UpdateContent, handed to follow on opening, rebuilds the list from the bag and restores
 * the choice.
 */
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import type { ListItemEvent } from '../../../engine/ui/events';
import { group } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { remainsOf } from '../../../shared/items/decomposing';
import type { ItemData } from '../../../shared/items/ItemData';
import { BaseView } from '../../../ui/framework/BaseView';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { whole } from '../../../ui/framework/skinParts';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';
import { ItemCostType } from '../../constants/itemKinds';

/**
 * The icon takes no touches of its own, so a tap on it counts as a tap on the row.
 */
const EquipResolveItemSkin = skin(
  'EquipResolveItemSkin',
  { height: 110 },
  image('imgBg', { source: pictures.row, ...whole }),
  itemBaseNotName('icon', { x: 10, verticalCenter: 0, touchEnabled: false, touchChildren: false }),
  label('lbName', { look: 'heading', x: 112, verticalCenter: 0, wordWrap: false }),
).withStates({ selected: { imgBg: { source: pictures.rowChosen } } });

export class EquipResolveItem extends skinned(ItemRenderer<ItemData>, EquipResolveItemSkin) {
  /**
   * Sets the icon, name and colour together, so a row that is given another piece keeps nothing of
   * the old one.
   */
  protected override dataChanged(): void {
    const { name, quality } = this.data.itemConfig;
    this.icon.data = this.data;
    this.lbName.text = name;
    ItemBase.SetColor(this.lbName, quality);
  }
}

const DeityEquipResolveSkin = pageSkin(
  'DeityEquipResolveSkin',
  priceIcon('owned', { right: 30, y: 16, type: ItemCostType.DEITYEQUIP_PIECE }),
  scroller({ x: 20, y: 76, width: 330, height: 960 }, list('pieces', { itemRenderer: EquipResolveItem, gap: 8 })),
  group(
    'detail',
    { x: 370, y: 76, width: 330, height: 520 },
    image({ source: pictures.panel, ...whole }),
    itemBaseNotName('picture', { horizontalCenter: 0, y: 40 }),
    label('lbName', { look: 'heading', width: 330, y: 146, textAlign: 'center' }),
    label('lbLevel', { width: 330, y: 190, textAlign: 'center' }),
    label({ text: '分解可获得', look: 'heading', width: 330, y: 260, textAlign: 'center' }),
    priceIcon('gain', { horizontalCenter: 0, y: 306 }),
    button('btnResolve', { label: '分解', width: 200, horizontalCenter: 0, y: 410 }),
  ),
);

/** Decomposes deity equipment piece by piece: a page for a window of such pages. */
export class DeityEquipResolve extends skinned(BaseView, DeityEquipResolveSkin) {
  static override NAME = '分解';

  /**
   * Undefined as long as there is nothing to choose. Written only by _choose, which keeps it in
   * step with the detail block.
   */
  private _chosen: ItemData | undefined;

  override OnOpen(): void {
    this.AddItemClick(this.pieces, ({ item }: ListItemEvent<ItemData>) => this._choose(item));
    // Reads the choice at the moment of the press, not when the page opens. Without a choice the
    // detail block is hidden, and the button with it.
    this.AddClick(this.btnResolve, () => GG.UserEquip.sendSmeltEquip([this._chosen]));
    this.follow(this.UpdateContent);
  }

  UpdateContent(): void {
    // A copy, so the list on the page does not share its array with the bag.
    const pieces = [...GG.UserBag.GetAllDeityEquip()];
    // Keeps the chosen piece if it is still there, compared by identity. One that is gone gives
    // -1, which becomes 0, so the first piece is chosen next.
    const index = Math.max(0, pieces.indexOf(this._chosen!));
    this.pieces.dataProvider = pieces;
    // Comes after the new data, since the index refers to that array.
    this.pieces.selectedIndex = index;
    this.owned.price = GG.UserBag.GetCount(ItemCostType.DEITYEQUIP_PIECE);
    // Called directly, because no tap happens here. With an empty bag pieces[0] is undefined,
    // which hides the details.
    this._choose(pieces[index]);
  }

  private _choose(piece: ItemData | undefined): void {
    this._chosen = piece;
    this.detail.visible = piece !== undefined;
    // Comes after the two assignments above, so that an empty choice still clears the memory and
    // hides the block.
    if (!piece) return;
    const { name, level, quality } = piece.itemConfig;
    this.picture.data = piece;
    this.lbName.text = name;
    ItemBase.SetColor(this.lbName, quality);
    this.lbLevel.text = `Lv.${level}`;
    // Only the last of the remains is shown; an empty list gives undefined, and the price is then
    // hidden.
    const gain = remainsOf(piece.configID).at(-1);
    this.gain.visible = gain !== undefined;
    if (gain) Object.assign(this.gain, { type: gain.id, price: gain.count });
  }
}
