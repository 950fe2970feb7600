import { CommonUtils } from '../../../core/helpers/CommonUtils';
import { GG } from '../../../core/registry/GG';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../framework/ItemRenderer';

const MainTopPanelItemSkin = skin(
  'MainTopPanelItemSkin',
  { width: 150, height: 42 },
  image({ source: 'ui_input_bg', left: 16, right: 0, top: 3, bottom: 3 }),
  image('iconDisplay', { width: 42, height: 42, left: 0, verticalCenter: 0 }),
  label('labelDisplay', { look: 'number', left: 50, verticalCenter: 0 }),
  image('imgAdd', { source: 'ui_btn_add', width: 30, height: 30, right: 2, verticalCenter: 0 }),
  image('redPoint', { source: 'ui_redpoint', right: -4, top: -4, visible: false }),
);

/** One entry of a currency bar: what the player has of a currency or an item. */
export class TopShowItem extends skinned(ItemRenderer, MainTopPanelItemSkin) {
  protected override dataChanged(): void {
    const { type, id } = this.data as { type: number; id: number };
    const item = GG.GetItem(id);
    this.iconDisplay.source = item ? String(item.icon) : '';
    const count = type === 0 ? GG.actorModel.GetNum(id) : GG.UserBag.GetCount(id);
    this.labelDisplay.text = CommonUtils.overLength(count);
  }
}
