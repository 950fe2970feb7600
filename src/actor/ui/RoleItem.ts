/*
 * Draws one equipment slot of a role and opens the details of the worn piece on a tap. The owner
 * calls showSlot, which stores the item as the renderer's data; dataChanged passes it on to the
 * inner item widget, and an empty slot gets a grey picture instead. The tap handler reads the same
 * data, plus the model that the owner may have set. The helpers at the end lay out ten such slots
 * in a skin and collect them again by slot number.
 */
import { ResDataPath } from '../../assets/ResDataPath';
import { GG } from '../../core/registry/GG';
import { Touch } from '../../engine/input/touch';
import { image } from '../../engine/ui/parts';
import { part, skin, skinned } from '../../engine/ui/skin';
import type { ItemData } from '../../shared/items/ItemData';
import { ItemRenderer } from '../../ui/framework/ItemRenderer';
import { itemBase } from '../../ui/widgets/item/ItemBase';
import type { Role } from '../Role';

const RoleItemSkin = skin(
  'RoleItemSkin',
  { width: 90, height: 90 },
  itemBase('itemBase'),
  image('imgUp', { source: 'ui_jiantoulv', width: 28, height: 28, left: 4, top: 4, visible: false }),
);

/** One equipment slot of the role. */
export class RoleItem extends skinned(ItemRenderer<ItemData>, RoleItemSkin) {
  /**
   * Passed on to the details window as it is, so undefined reaches that window if nobody has set
   * it.
   */
  model: Role | undefined;

  get nameTxt(): string {
    return this.itemBase.nameTxt.text;
  }
  set nameTxt(text: string) {
    this.itemBase.nameTxt.text = text;
  }
  get count(): string {
    return this.itemBase.count.text;
  }
  /**
   * Writing goes through setCountName while reading takes the label's text, so a reader gets
   * whatever that method has left in the label.
   */
  set count(text: string) {
    this.itemBase.setCountName(text);
  }

  /** Shows what is worn, or the grey picture of the slot. */
  showSlot(slot: number, item: ItemData): void {
    // The data goes first: for an item without configID dataChanged hands the inner widget
    // undefined, and the grey picture is then set on that same widget.
    this.data = item;
    if (!item.configID) this.setItemImg(ResDataPath.GetEquipDefaultGreyIcon(slot));
  }

  setItemImg(picture: string): void {
    this.itemBase.setItemImg(picture);
  }
  setItemBg(picture: string): void {
    this.itemBase.setItemBg(picture);
  }
  setTextColor(color?: number): void {
    this.itemBase.setTextColor(color);
  }
  IsShowRedPoint(isShown: boolean): void {
    this.itemBase.IsShowRedPoint(isShown);
  }
  /** Shows an arrow if something better can be had. */
  IsUp(isUp: boolean): void {
    // Arrow and red point switch together here, but a later call of IsShowRedPoint changes the
    // point alone.
    this.imgUp.visible = isUp;
    this.IsShowRedPoint(isUp);
  }
  clear(): void {
    this.itemBase.clear();
  }

  /** A tap describes the worn piece, without help of the owner. */
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.itemBase.destruct();
    this.itemBase.isShowName(false);
  }

  protected override addEvents(): void {
    this.AddEvent(Touch.TAP, this._showDetails, this, this);
  }

  protected override dataChanged(): void {
    // The data must be set by now, since nothing replaces a missing item here as it does in
    // _showDetails.
    const { itemConfig, configID } = this.data;
    // A configID of 0 marks an empty slot, so the widget gets undefined and not the empty item.
    // The level is read only for a real piece: level 80 gives the count "Lv.80".
    this.itemBase.data = configID ? this.data : undefined;
    if (configID) this.count = `Lv.${itemConfig.level}`;
  }

  private _showDetails(): void {
    // The empty object covers a tap before any data has come. It has no configID, just like an
    // empty slot, so nothing opens in either case.
    const { handle, configID, itemConfig } = this.data ?? {};
    if (itemConfig && configID) GG.ViewManager.open('EquipUserDetailedWin', handle, configID, this.data, this.model);
  }
}

export const roleItem = part(RoleItem);

/** The ten pieces of equipment as parts of a skin, each at its place. */
export const wornItems = (at: (slot: number) => { x: number; y: number }) =>
  [
    roleItem('item0', at(0)),
    roleItem('item1', at(1)),
    roleItem('item2', at(2)),
    roleItem('item3', at(3)),
    roleItem('item4', at(4)),
    roleItem('item5', at(5)),
    roleItem('item6', at(6)),
    roleItem('item7', at(7)),
    roleItem('item8', at(8)),
    roleItem('item9', at(9)),
  ] as const;

/**
 * Spelled out so that the key type below yields exactly item0 to item9; a view that lacks one of
 * them does not compile.
 */
type Slot = 0 | 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9;

/** What `wornItems` has put into a view, by slot. */
export const itemsWornIn = (view: Readonly<Record<`item${Slot}`, RoleItem>>): RoleItem[] =>
  ([0, 1, 2, 3, 4, 5, 6, 7, 8, 9] as const).map((slot) => view[`item${slot}`]);
