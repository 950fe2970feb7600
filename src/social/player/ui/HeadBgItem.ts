import { GG } from '../../../core/registry/GG';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import type { HeadFrameRow } from '../tables';

const HeadBgItemSkin = skin(
  'HeadBgItemSkin',
  { width: 128, height: 152 },
  image('background', { source: pictures.row, ...whole }),
  image('headBg', { horizontalCenter: 0, y: 10, width: 104, height: 104 }),
  image('lockImg', { source: 'ui_txk_suo', horizontalCenter: 0, y: 40 }),
  label('usingTxt', { text: '使用中', look: 'outlined', size: 20, horizontalCenter: 0, bottom: 8, wordWrap: false }),
).withStates({ selected: { background: { source: pictures.rowChosen } } });

/** A frame to choose; locked until the player has won it. */
export class HeadBgItem extends skinned(ItemRenderer<HeadFrameRow>, HeadBgItemSkin) {
  protected override dataChanged(): void {
    const { id, icon } = this.data;
    const { headKuangInfo, curHeadKuangId } = GG.PlayerInfoModel;
    const isOwned = id in headKuangInfo;
    this.headBg.source = icon;
    this.lockImg.visible = !isOwned;
    this.usingTxt.visible = isOwned && id === curHeadKuangId;
  }
}
