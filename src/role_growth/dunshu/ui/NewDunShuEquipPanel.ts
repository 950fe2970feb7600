import { rowsOf } from '../../../config/tables';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection';
import { Button } from '../../../engine/ui/Button';
import type { ListItemEvent } from '../../../engine/ui/events';
import { row } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { bookSlots } from '../bookRules';
import { sortBooks } from '../sortBooks';
import { NewDunShuSelecItem, type SelectedBook } from './NewDunShuSelecItem';
import { newDunShuWearItem } from './NewDunShuWearItem';

const NewDunShuEquipSkin = popupSkin(
  'NewDunShuEquipSkin',
  { title: '遁书装备', width: 640, gap: 16 },
  row({ gap: 2 }, newDunShuWearItem('slot1'), newDunShuWearItem('slot2'), newDunShuWearItem('slot3')),
  scroller({ width: 540, height: 620 }, list('list', { itemRenderer: NewDunShuSelecItem, gap: 6 })),
);

/** The player chooses the books that go into battle, in the order in which they are used. */
export class NewDunShuEquipPanel extends skinned(PopupView, NewDunShuEquipSkin) {
  /** What is chosen, by book, with a number that rises with each choice. */
  static readonly mAddEquipList = new Map<number, { id: number; mark: number }>();
  static recordNum = 0;

  override OnOpen(): void {
    super.OnOpen();
    this._begin();
    [this.slot1, this.slot2, this.slot3].forEach((slot, index) => {
      this.AddClick(slot, () => {
        const id = this._chosen[index];
        if (id === undefined) GG.UserTips.InfoTip('请选择遁书');
        else this._toggle(id);
      });
    });
    this.AddItemClick(this.list, ({ item, touched }: ListItemEvent<SelectedBook>) => {
      if (!(touched instanceof Button)) this._tap(item.id);
    });
    this.follow(this._show);
  }

  override OnClose(): void {
    GG.NewDunShuModel.SendWearEquip(this._chosen);
    NewDunShuEquipPanel.mAddEquipList.clear();
  }

  /** By slot. */
  private get _chosen(): number[] {
    const marks = [...NewDunShuEquipPanel.mAddEquipList.values()];
    return marks.sort((one, other) => one.mark - other.mark).map(({ id }) => id);
  }

  private _begin(): void {
    NewDunShuEquipPanel.mAddEquipList.clear();
    NewDunShuEquipPanel.recordNum = 0;
    for (const { id = 0 } of GG.NewDunShuModel.mEquiplist) this._choose(id);
  }

  private _choose(id: number): void {
    NewDunShuEquipPanel.mAddEquipList.set(id, { id, mark: ++NewDunShuEquipPanel.recordNum });
  }

  private _tap(id: number): void {
    const { mAddEquipList: chosen } = NewDunShuEquipPanel;
    if (!GG.NewDunShuModel.GetNewDSInfo(id)) GG.UserTips.InfoTip('遁书未激活!');
    else if (!chosen.has(id) && chosen.size >= bookSlots) GG.UserTips.InfoTip('选择已满');
    else this._toggle(id);
  }

  private _toggle(id: number): void {
    if (!NewDunShuEquipPanel.mAddEquipList.delete(id)) this._choose(id);
    GG.MessageCenter.dispatch(MessageDef.NEWDUNSHU_EQUIP);
    this.follow(this._show);
  }

  private _show(): void {
    const chosen = this._chosen;
    [this.slot1, this.slot2, this.slot3].forEach((slot, index) => {
      slot.SetItemInfo(chosen[index] ?? 0, index + 1);
    });
    const books = sortBooks(rowsOf(GG.Config.newdunshuListConfig));
    this.list.dataProvider = new ArrayCollection<SelectedBook>(
      books.map(({ id }) => ({ id, isChosen: chosen.includes(id) })),
    );
  }
}
