/*
 * Draws one row of the chapter list: the chapter's number, the head of its boss and a mark for its
 * state. The state comes from comparing the row's place with `openIndex`, which the boss page also
 * uses to decide which rows may be chosen. Places count from 0 and chapters from 1, and a
 * `CurBoss` of 0 still gives place 0.
 */
import { MonsterDataManager } from '../../../battle/records/MonsterDataManager';
import { monsterHead } from '../../../battle/records/monsterHead';
import { GG } from '../../../core/registry/GG';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { Color } from '../../../ui/widgets/Color';
import { actorHeadIcon } from '../../../ui/widgets/heads/ActorHeadIcon';

export const chapterWidth = 140;
const headSize = 84;

/** The place of the chapter that the guild fights for. Those before it are won, those after it are locked. */
export const openIndex = (): number => Math.max(0, GG.GangModel.CurBoss - 1);

const GangBossItemSkin = skin(
  'GangBossItemSkin',
  { width: chapterWidth, height: 136 },
  image('imgChosen', { source: pictures.rowChosen, ...whole, visible: false }),
  actorHeadIcon('head', { width: headSize, height: headSize, horizontalCenter: 0, y: 10, isCircle: true }),
  image('Pass', { source: 'ui_vipsl_bqyijibai', width: 92, height: 40, horizontalCenter: 0, y: 34 }),
  label('lbChapter', { look: 'number', horizontalCenter: 0, bottom: 10, wordWrap: false }),
).withStates({ selected: { imgChosen: { visible: true } } });

/** A chapter, with the head of its boss. */
export class GangBossItemPanel extends skinned(ItemRenderer<{ bossid: number }>, GangBossItemSkin) {
  protected override dataChanged(): void {
    this.lbChapter.text = `第${this.itemIndex + 1}章`;
    this.head.source = monsterHead(MonsterDataManager.ins().GetMonInfo(this.data.bossid));
    // With `CurBoss` 3 the open place is 2: rows 0 and 1 carry the mark, row 2 is plain, and rows
    // from 3 on are grey.
    this.Pass.visible = this.itemIndex < openIndex();
    this.filters = this.itemIndex > openIndex() ? Color.grayFilters : null;
  }
}
