/*
 * Draws one chapter in the list of TaoFaMJMainPanel, with its picture, its title and a bar of
 * stages. It compares its own number with openChapter to decide on the mask and the lock, and asks
 * the model for the bar and the red dot.
 */
import { GG } from '../../../../core/registry/GG';
import { ProgressBar } from '../../../../engine/ui/ProgressBar';
import { image } from '../../../../engine/ui/parts';
import { part, skin, skinned } from '../../../../engine/ui/skin';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { redPoint, whole } from '../../../../ui/framework/skinParts';
import { openChapter } from './openChapter';

const TaoFaMJMainItemSkin = skin(
  'TaoFaMJMainItemSkin',
  { width: 696, height: 180 },
  image('imgChapter', whole),
  image('imgTitle', { x: 24, y: 26 }),
  part(ProgressBar)('bar', { x: 28, bottom: 24, width: 300 }),
  image('imgMask', { ...whole, source: 'ui_tyzy_hd', alpha: 0.6 }),
  image('imgLock', { source: 'ui_wj_zr_suotou1', width: 64, height: 64, horizontalCenter: 0, verticalCenter: 0 }),
  redPoint({ right: 2, top: 2 }),
);

/** A chapter with the stages that are passed; the next closed one has a lock. */
export class TaoFaMJMainItem extends skinned(ItemRenderer<{ chapterid: number }>, TaoFaMJMainItemSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.bar.slides = false;
  }

  protected override dataChanged(): void {
    const { chapterid: chapter } = this.data;
    const { TaoFaMJModel: model } = GG;
    const open = openChapter();
    // The pictures are found by number: chapter 2 uses ui_tfmj_tp_2 and ui_tfmj_zi_d_2.
    this.imgChapter.source = `ui_tfmj_tp_${chapter}`;
    this.imgTitle.source = `ui_tfmj_zi_d_${chapter}`;
    this.bar.maximum = model.GetMaxCharterNum(chapter);
    this.bar.value = model.GetGuanQiaNum(chapter);
    // If chapter 3 is open, 4 and those after it are masked, and only 4 has the lock. Once all are
    // passed open is Infinity, so neither is shown.
    this.imgMask.visible = chapter > open;
    this.imgLock.visible = chapter === open + 1;
    this.redPoint.visible = model.IsChapterRed(chapter);
  }
}
