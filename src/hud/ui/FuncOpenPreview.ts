import { ResDataPath } from '../../assets/ResDataPath';
import { rowsOf } from '../../config/tables';
import type { FuncNoticeRow } from '../../core/funcopen/tables';
import { GG } from '../../core/registry/GG';
import { ArrayCollection } from '../../engine/ui/ArrayCollection';
import { button } from '../../engine/ui/Button';
import type { ListItemEvent } from '../../engine/ui/events';
import { column, group, row } from '../../engine/ui/Group';
import { list } from '../../engine/ui/List';
import { image, label } from '../../engine/ui/parts';
import { scroller } from '../../engine/ui/Scroller';
import { skin, skinned } from '../../engine/ui/skin';
import { pictures } from '../../engine/ui/theme';
import { ItemRenderer } from '../../ui/framework/ItemRenderer';
import { PopupView, popupSkin } from '../../ui/framework/PopupView';
import { whole } from '../../ui/framework/skinParts';
import { itemBase } from '../../ui/widgets/item/ItemBase';

/** In the order in which they are listed. */
enum State {
  Claimable = 1,
  Locked = 2,
  Claimed = 3,
}

interface Entry {
  row: FuncNoticeRow;
  state: State;
  isSelected: boolean;
}

const FuncOpenPreNewItemSkin = skin(
  'FuncOpenPreNewItemSkin',
  { height: 104 },
  image({ source: pictures.row, ...whole }),
  image('imgSelect', { source: pictures.rowChosen, ...whole }),
  image('imgIcon', { width: 80, height: 80, left: 14, verticalCenter: 0 }),
  label('labName', { look: 'heading', left: 110, top: 20 }),
  label('labTips', { look: 'note', left: 110, top: 60 }),
  label('labState', { right: 24, verticalCenter: 0 }),
  image('imgLock', { source: 'tyzy_suo', right: 108, verticalCenter: 0, width: 32, height: 32 }),
  image('imgGet', { source: 'ui_qd_yilingqu', right: 16, verticalCenter: 0 }),
);

class FuncOpenPreNewItem extends skinned(ItemRenderer, FuncOpenPreNewItemSkin) {
  protected override dataChanged(): void {
    const { row: notice, state, isSelected } = this.data as Entry;
    this.labTips.text = notice.tips;
    this.labName.text = notice.des1;
    this.imgIcon.source = ResDataPath.GetBeginsFunstionPath(notice.pid);
    this.imgSelect.visible = isSelected;
    this.imgLock.visible = state === State.Locked;
    this.imgGet.visible = state === State.Claimed;
    this.labState.text = state === State.Claimable ? '可领取' : state === State.Locked ? '未激活' : '';
    this.labState.textColor = state === State.Claimable ? 0x2dee56 : 0xff1f1f;
  }
}

const FuncOpenPreviewSkin = popupSkin(
  'FuncOpenPreviewSkin',
  { title: '功能预告', width: 660 },
  row(
    { gap: 20, align: 'center' },
    itemBase('item'),
    column(
      { gap: 8, width: 280, height: 130 },
      label('labName', { look: 'heading' }),
      label('labTips', { width: 280, maxHeight: 90 }),
    ),
    group({ width: 150, height: 64 }, button('btnGet', { label: '领取' })),
  ),
  scroller({ width: 596, maxHeight: 640 }, list('listFunc', { itemRenderer: FuncOpenPreNewItem, gap: 8 })),
);

/** All announced functions, with a reward for each that the player has reached. */
export class FuncOpenPreview extends skinned(PopupView, FuncOpenPreviewSkin) {
  /** A place in the list: after a claim another function may stand there. */
  private _selected = 0;
  private _entries = new ArrayCollection<Entry>();

  override OnOpen(): void {
    super.OnOpen();
    this.listFunc.dataProvider = this._entries;
    this.AddItemClick(this.listFunc, this._select);
    this.AddClick(this.btnGet, this._claim);
    this.follow(this._show);
  }

  private _select({ itemIndex }: ListItemEvent): void {
    this._selected = itemIndex;
    this.follow(this._show);
  }

  private _claim(): void {
    const entry = this._entries.getItemAt(this._selected);
    if (entry && !GG.FuncOpenModel.isTaken(entry.row)) GG.FuncOpenModel.SendGetFuncOpen(entry.row.index);
  }

  private _show(): void {
    const entries = rowsOf(GG.Config.FuncNoticeConfig).map((notice) => ({ row: notice, state: stateOf(notice) }));
    entries.sort((a, b) => a.state - b.state || a.row.index - b.row.index);
    const { _selected: selected } = this;
    this._entries.replaceAll(entries.map((entry, index) => ({ ...entry, isSelected: index === selected })));
    const entry = entries[selected];
    if (!entry) return;
    this.labTips.text = entry.row.des5;
    this.labName.text = entry.row.des1;
    this.item.data = entry.row.reward[0];
    this.btnGet.visible = entry.state === State.Claimable;
  }
}

function stateOf(notice: FuncNoticeRow): State {
  if (!GG.FuncOpenModel.isOpen(notice)) return State.Locked;
  return GG.FuncOpenModel.isTaken(notice) ? State.Claimed : State.Claimable;
}
