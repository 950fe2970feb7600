/*
 * A popup that fills its list once, on opening, with what previewByQuality gives for its key;
 * VLMLMainPanel passes its camp number as that key.
 */
import { list } from '../../../engine/ui/List';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { previewByQuality } from '../../recruitPreview';
import { VLMLGenerShowItem } from './VLMLGenerShowItem';

const VLMLRecruitShowSkin = popupSkin(
  'VLMLRecruitShowSkin',
  { width: 680 },
  scroller({ width: 612, height: 800 }, list('groups', { itemRenderer: VLMLGenerShowItem, virtual: false, gap: 16 })),
);

/** Whom recruiting can bring, by their quality. */
export class VLMLRecruitShowPanel extends skinned(PopupView, VLMLRecruitShowSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Main_2;

  /**
   * The skin has no title, so it is set here. Defaults replace omitted or undefined arguments
   * only; a key of 0 stays 0.
   */
  override OnOpen(key = 1, title = '奖励预览'): void {
    super.OnOpen();
    this.commonDialog.SetTitle(title);
    this.groups.dataProvider = previewByQuality(key);
  }
}
