/*
 * Shows one chapter's boss as a figure with his level, skill and description, and lets the player
 * leaf through the region with two arrows. OnOpen and both arrows go through _choose, which stores
 * the chapter and then has _show draw it. The drawing reads the chapter through _chapter, so an
 * unset choice turns into the present chapter.
 */
import { GG } from '../../../../core/registry/GG';
import { StringUtils } from '../../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { button } from '../../../../engine/ui/Button';
import { group } from '../../../../engine/ui/Group';
import { image, label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { generalShowPanel } from '../../../../shared/general/GeneralShowPanel';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import '../../../../ui/widgets/lists/arrowButtons';
import { panel } from '../../../../ui/widgets/small/panel';
import { chapterNow, chaptersOf, countyOf, currentChapter, headOfBoss, regionOf } from '../../chapters';
import type { Chapter } from '../../tables';

const skillColor = 0xc04e16;
const width = 556;

const EnemyDetailtSkin = popupSkin(
  'EnemyDetailtSkin',
  { width: 620 },
  group(
    { width, height: 420 },
    image({ source: 'ui_js_zhandi', width: 420, height: 420, horizontalCenter: 0 }),
    generalShowPanel('figure', { x: width / 2, y: 380 }),
    button('btnLeft', { skinName: 'LeftButtonSkin', left: 0, verticalCenter: 0 }),
    button('btnRight', { skinName: 'RightButtonSkin', right: 0, verticalCenter: 0 }),
  ),
  panel(
    { width, height: 190 },
    image('imgHead', { x: 20, y: 20, width: 90, height: 90 }),
    label('lbName', { look: 'heading', x: 130, y: 26, wordWrap: false }),
    label('lbLevel', { x: 130, y: 68, wordWrap: false }),
    label('lbSkill', { right: 20, y: 30, wordWrap: false }),
    label('lbDesc', { look: 'note', left: 20, right: 20, y: 126 }),
  ),
);

/** The boss of a chapter, and his neighbours in the region. */
export class CustomDetailtPanle extends skinned(PopupView, EnemyDetailtSkin) {
  /**
   * Undefined stands for the present chapter, looked up again at each read, so a window opened
   * without an argument moves on when that chapter changes and _show runs again.
   */
  private _chosen: Chapter | undefined;

  /** Without a chapter it is the present one. */
  override OnOpen(chapter?: Chapter): void {
    super.OnOpen();
    this.commonDialog.showReturnBtn(false);
    // The neighbour is looked up at the tap, not at opening, so repeated taps go on from the
    // chapter shown last.
    this.AddClick(this.btnLeft, () => this._choose(this._neighbour(-1)));
    this.AddClick(this.btnRight, () => this._choose(this._neighbour(1)));
    this._choose(chapter);
  }

  /**
   * The choice has to be stored before follow is called, since _show takes no argument and reads
   * it from the field.
   */
  private _choose(chapter: Chapter | undefined): void {
    this._chosen = chapter;
    this.follow(this._show);
  }

  private get _chapter(): Chapter | undefined {
    return this._chosen ?? chapterNow();
  }

  /** In the region that is fought for. */
  private _neighbour(step: number): Chapter | undefined {
    // Stepping outside the array gives undefined: in a region of three, index 0 with step -1 reads
    // index -1, and index 2 with step 1 reads index 3. _show uses this to tell that there is no
    // neighbour.
    const chapters = chaptersOf(regionOf(countyOf(currentChapter())));
    return chapters[chapters.findLastIndex(({ countyid }) => countyid === this._chapter?.countyid) + step];
  }

  private _show(): void {
    const { _chapter: chapter } = this;
    this.commonDialog.title = `${GG.Config.WorldmapConfig?.[countyOf(currentChapter())]?.countyname}敌将`;
    // The title is set before this test and so appears even when there is no chapter to show.
    if (!chapter) return;
    const { named, level, skillname, skilldescription, modelid } = chapter;
    // Hiding an arrow at the end of the region also keeps _choose from getting undefined there,
    // which would jump to the present chapter.
    this.btnLeft.visible = this._neighbour(-1) !== undefined;
    this.btnRight.visible = this._neighbour(1) !== undefined;
    this.lbName.text = named;
    this.lbLevel.text = `等级：${level}`;
    this.lbDesc.text = skilldescription;
    // Only the skill's name is coloured, so this label takes a text flow where the others take
    // plain text.
    this.lbSkill.textFlow = TextFlowMaker.generateTextFlow(`技能：${StringUtils.addColor(skillname, skillColor)}`);
    this.imgHead.source = headOfBoss(chapter);
    this.figure.SetUpdateAvatarId(modelid);
  }
}
