import { GG } from '../../../../core/registry/GG';
import { button } from '../../../../engine/ui/Button';
import { skin, skinned } from '../../../../engine/ui/skin';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import type { Slot, SlotRow } from '../ActivityType14Data';
import { prizeSlot } from './drawParts';

const ActivityType14SelectItemSkin = skin(
  'ActivityType14SelectItemSkin',
  { width: 120, height: 152 },
  prizeSlot('slot', { horizontalCenter: 0, top: 0 }),
  button('btnReplace', {
    label: '更换',
    skinName: 'BlueButtonSkin',
    minWidth: 0,
    width: 96,
    height: 46,
    bottom: 0,
    x: 12,
  }),
);

export const chooseFor = ({ Id, idx, item }: SlotRow) =>
  GG.ViewManager.open('ActivityType14SelectPanel', Id, idx, item);

/** A place of the draw, with the reward that the player has chosen for it. */
export class ActivityType14SelectItem extends skinned(ItemRenderer<Slot>, ActivityType14SelectItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this.btnReplace, () => chooseFor(this.data.cfg));
    this.AddClick(this.slot, this._tapped);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { cfg, index, item } = this.data;
    this.slot.show(item);
    this.btnReplace.visible = index > 0 && cfg.choice === 1;
  }

  private _tapped(): void {
    const { cfg, index, item } = this.data;
    if (!index) chooseFor(cfg);
    else if (item) this.slot.item.showDetail();
  }
}
