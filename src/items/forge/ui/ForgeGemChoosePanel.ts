/*
 * Lists the gems for one socket in a popup: the worn one first, if there is one, then those of the
 * bag. Each gem of the bag carries its own action, so its row need not know the slot. Inserting a
 * gem and going to the composing page both close the popup.
 */
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { list } from '../../../engine/ui/List';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { ItemType } from '../../constants/itemKinds';
import { ForgeGemChoosePanelItem, type GemChoice } from './ForgeGemChoosePanelItem';

const ForgeGemChoosePanelSkin = popupSkin(
  'ForgeGemChoosePanelSkin',
  { title: '宝石镶嵌' },
  scroller(
    { width: 556, maxHeight: 620 },
    list('list', { itemRenderer: ForgeGemChoosePanelItem, gap: 8, whenEmpty: '暂无可镶嵌的宝石' }),
  ),
  button('btnCompose', { label: '合成', skinName: 'BlueButtonSkin', minWidth: 200 }),
);

const insert = 1;

/** The gems of the bag that fit a socket. */
export class ForgeGemChoosePanel extends skinned(PopupView, ForgeGemChoosePanelSkin) {
  /** Sockets count from 1, as the kinds of gems do. */
  override OnOpen(position = 0, socket = 1): void {
    super.OnOpen();
    this.AddClick(this.btnCompose, this._compose);
    this.follow(() => this._show(position, socket));
  }

  private _show(position: number, socket: number): void {
    // The socket serves in two ways: socket 2 reads `gem[1]` here, but asks the bag for subtype 2.
    const worn = GG.SubRoles.GetRoleData()?.getEquipByIndex(position)?.gem[socket - 1];
    const held = GG.UserBag.getBagGoodsByTypeAndSubType(ItemType.GEM, socket);
    const choices: GemChoice[] = held.map(({ configID: id, count }) => ({
      id,
      count,
      insert: () => this._insert(id, position),
    }));
    // An empty socket, 0 or undefined, adds no row. The worn gem gets no `insert`, which marks it
    // as worn.
    if (worn) choices.unshift({ id: worn, count: 1 });
    this.list.dataProvider = choices;
  }

  private _insert(gem: number, position: number): void {
    GG.ForgeModel.SendEquipGem(insert, gem, position);
    // Closes at once; nothing here waits for an answer.
    this.CloseSelf();
  }

  private _compose(): void {
    GG.ViewManager.open('ComposeMainPanel');
    this.CloseSelf();
  }
}
