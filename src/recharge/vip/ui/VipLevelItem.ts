import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { UserVip } from '../../../shared/player/UserVip';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { redPoint, whole } from '../../../ui/framework/skinParts';
import type { VipRow } from '../tables';

const VipLevelItemSkin = skin(
  'VipLevelItemSkin',
  { width: 196, height: 68 },
  image('background', { source: pictures.row, ...whole, bottom: 4 }),
  label('lbLevel', { look: 'heading', horizontalCenter: 0, y: 5, wordWrap: false }),
  label('lbText', { look: 'note', horizontalCenter: 0, y: 34, wordWrap: false }),
  redPoint({ right: 2, top: 0 }),
).withStates({ selected: { background: { source: pictures.rowChosen } } });

/** A VIP level in the list of them. */
export class VipLevelItem extends skinned(ItemRenderer<VipRow>, VipLevelItemSkin) {
  /** True until the player touches the list: gifts that he can buy then have a red dot. */
  static listFristTap = true;

  protected override dataChanged(): void {
    if (!this.data) return;
    const { id, givedes } = this.data;
    this.lbLevel.text = `vip${id}`;
    this.lbText.text = givedes;
    const vip = UserVip.ins();
    this.redPoint.visible = VipLevelItem.listFristTap && vip.lv >= id && !vip.hasGift(id);
  }
}
