/*
 * Shows the head frames in a grid, describes the selected one above it, and asks the server to put
 * it on if the player owns it. Opening sorts the rows and selects the frame in use; from then on
 * each tap on another row goes through `_choose`, which keeps the index, the list's selection and
 * the texts in step. What is owned is read from `headKuangInfo` in `PlayerInfoModel`.
 */
import { rowsOf } from '../../../config/tables';
import { GG } from '../../../core/registry/GG';
import type { ListItemEvent } from '../../../engine/ui/events';
import { column, group } from '../../../engine/ui/Group';
import { gridList } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { panel } from '../../../ui/widgets/small/panel';
import type { HeadFrameRow } from '../tables';
import { HeadBgItem } from './HeadBgItem';

/**
 * The texts are 48 narrower, which leaves 24 on either side: 556 - 48 = 508.
 */
const width = 556;
const [nameColor, textColor] = [0xe8dfd5, 0xe5ab47];

const ChangeHeadBgSkin = popupSkin(
  'ChangeHeadBgSkin',
  { title: '更换头像框' },
  panel(
    { width, height: 176 },
    column(
      { left: 24, right: 24, verticalCenter: 0, gap: 12 },
      label('kuangName', { look: 'heading', textColor: nameColor, wordWrap: false }),
      label('dayLimit', { textColor, width: width - 48 }),
      label('unlockTxt', { look: 'note', width: width - 48 }),
    ),
  ),
  group(
    { width, height: 330 },
    scroller(
      { left: 0, right: 0, top: 0, bottom: 0 },
      gridList('list', { itemRenderer: HeadBgItem, columns: 4, horizontalGap: 14, verticalGap: 10 }),
    ),
  ),
);

/** Here the player chooses the frame of his head among those that he has won. */
export class ChangeHeadBg extends skinned(PopupView, ChangeHeadBgSkin) {
  private _chosen = 0;

  override OnOpen(): void {
    super.OnOpen();
    this.AddItemClick(this.list, this._tap);
    const { headKuangInfo, curHeadKuangId } = GG.PlayerInfoModel;
    // Owned gives 0 and locked gives 1, so the difference puts owned frames in front. With 1 and 3
    // owned, rows 1, 2, 3 become 1, 3, 2; rows of the same kind keep their order.
    const isLocked = ({ id }: HeadFrameRow) => Number(!(id in headKuangInfo));
    // What the player has comes first.
    const frames = rowsOf(GG.Config.ChangeAvatarConfig).sort((one, other) => isLocked(one) - isLocked(other));
    this.list.dataProvider = frames;
    // If no row has the current id, `findIndex` gives -1 and the first row is selected instead.
    this._choose(
      Math.max(
        0,
        frames.findIndex(({ id }) => id === curHeadKuangId),
      ),
    );
  }

  private _tap({ item, itemIndex }: ListItemEvent<HeadFrameRow>): void {
    // A second tap on the selected row sends no second request.
    if (itemIndex === this._chosen) return;
    this._choose(itemIndex);
    // A locked frame can still be selected to read how it is won, but no request is sent for it.
    // The selection does not wait for the server's reply.
    if (item.id in GG.PlayerInfoModel.headKuangInfo) GG.PlayerInfoModel.sendChangeHead(item.id);
  }

  private _choose(index: number): void {
    this._chosen = index;
    // The selection must be set before `selectedItem` is read below, or the texts would belong to
    // the previous row.
    this.list.selectedIndex = index;
    // An empty list has no selected item; the defaults then leave the two lower texts blank.
    const {
      name = '',
      describe = '',
      unlockcondition = '',
    } = (this.list.selectedItem as HeadFrameRow | undefined) ?? {};
    this.kuangName.text = `${name}头像框`;
    this.dayLimit.text = describe;
    this.unlockTxt.text = unlockcondition;
  }
}
