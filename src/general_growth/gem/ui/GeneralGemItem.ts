import { GG } from '../../../core/registry/GG';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { redPoint } from '../../../ui/framework/skinParts';
import type { GeneralGemItemData } from '../GeneralGemItemData';
import { generalGemShowItem } from './GeneralGemShowItem';

const GeneralGemItemSkin = skin(
  'GeneralGemItemSkin',
  { width: 200, height: 140 },
  generalGemShowItem('showItem', { horizontalCenter: 0, top: 4, touchEnabled: false }),
  image('imgState', { width: 44, height: 44, horizontalCenter: 0, top: 27, visible: false }),
  label('descLabel', { look: 'note', horizontalCenter: 0, top: 104, wordWrap: false, visible: false }),
  redPoint({ horizontalCenter: 44, top: 0 }),
).withStates({
  lcok: { imgState: { visible: true, source: 'ui_tyzy_suo' }, descLabel: { visible: true } },
  add: { imgState: { visible: true, source: 'ui_tyzy_jiahao' } },
  has: {},
});

/** A general's slot for a gem. A tap describes the gem, or offers others for the empty slot. */
export class GeneralGemItem extends skinned(ItemRenderer<GeneralGemItemData | undefined>, GeneralGemItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this, this._tapped);
  }

  protected override dataChanged(): void {
    const { data: slot } = this;
    this.showItem.data = slot;
    if (!slot) return;
    this.descLabel.text = this._lockText;
    this.currentState = !slot.isUnlock ? 'lcok' : slot.gemData.gemId ? 'has' : 'add';
  }

  private get _lockText(): string {
    return `武将${this.data?.needStar}星开启`;
  }

  private _tapped(): void {
    const { data: slot } = this;
    if (!slot) return;
    if (!slot.isUnlock) GG.UserTips.InfoTip(this._lockText);
    else if (slot.gemData.gemId) GG.ViewManager.open('GeneralGemTips', slot, true, true);
    else GG.ViewManager.open('GeneralGemDressPanel', slot);
  }
}

export const generalGemItem = part(GeneralGemItem);
