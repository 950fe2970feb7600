/*
 * Draws one cell of a chapter grid: the boss's head, the chapter's name and a picture for how far
 * the player has come. The state isn't stored with the chapter but worked out by comparing its
 * countyid with the player's chapterId, so it holds only while ids grow in the order of play.
 */
import { GG } from '../../../../core/registry/GG';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { whole } from '../../../../ui/framework/skinParts';
import { actorHeadIcon } from '../../../../ui/widgets/heads/ActorHeadIcon';
import { headOfBoss } from '../../chapters';
import type { Chapter } from '../../tables';

/**
 * imgNow and imgPassed lie on the same spot over the head, which works because dataChanged makes
 * at most one of them visible.
 */
const ChapterItemSkin = skin(
  'ChapterItemSkin',
  { width: 132, height: 160 },
  image({ source: pictures.row, ...whole }),
  image('imgSelect', { source: pictures.rowChosen, ...whole }),
  actorHeadIcon('head', { horizontalCenter: 0, top: 12, width: 92, height: 92, isCircle: true }),
  label('lbName', { look: 'number', horizontalCenter: 0, bottom: 12, wordWrap: false }),
  image('imgNow', { source: 'ui_gk_zhandou', horizontalCenter: 0, top: 74 }),
  image('imgPassed', { source: 'ui_gk_tongguan', horizontalCenter: 0, top: 74 }),
  image('imgLock', { source: 'ui_wj_zr_suotou1', right: 8, top: 8, width: 36, height: 36 }),
);

/** A chapter and its boss: passed, being played, or still closed. */
export class ChapterItem extends skinned(ItemRenderer<Chapter>, ChapterItemSkin) {
  protected override dataChanged(): void {
    const { countyid, name } = this.data;
    // With chapterId 12, chapter 11 is passed, chapter 12 is chosen and marked as fought, and
    // chapter 13 carries the lock.
    const { chapterId } = GG.UserFb;
    this.imgSelect.visible = this.imgNow.visible = countyid === chapterId;
    this.imgPassed.visible = countyid < chapterId;
    this.imgLock.visible = countyid > chapterId;
    this.head.source = headOfBoss(this.data);
    this.lbName.text = name;
  }
}
