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
  private _chapters: readonly Chapter[] = [];
  private _at = 0;

  override OnOpen(chapter: Chapter | undefined = chapterNow()): void {
    super.OnOpen();
    this.commonDialog.showReturnBtn(false);
    const county = countyOf(currentChapter());
    this.commonDialog.title = `${GG.Config.WorldmapConfig?.[county]?.countyname}敌将`;
    this._chapters = chaptersOf(regionOf(county));
    this._at = Math.max(
      0,
      this._chapters.findLastIndex(({ countyid }) => countyid === chapter?.countyid),
    );
    this.AddClick(this.btnLeft, () => this._turn(-1));
    this.AddClick(this.btnRight, () => this._turn(1));
    if (chapter) this._show(chapter);
  }

  private _turn(step: number): void {
    const next = this._chapters[this._at + step];
    if (!next) return;
    this._at += step;
    this._show(next);
  }

  private _show(chapter: Chapter): void {
    const { named, level, skillname, skilldescription, modelid } = chapter;
    this.btnLeft.visible = this._at > 0;
    this.btnRight.visible = this._at < this._chapters.length - 1;
    this.lbName.text = named;
    this.lbLevel.text = `等级：${level}`;
    this.lbDesc.text = skilldescription;
    this.lbSkill.textFlow = TextFlowMaker.generateTextFlow(`技能：${StringUtils.addColor(skillname, skillColor)}`);
    this.imgHead.source = headOfBoss(chapter);
    this.figure.SetUpdateAvatarId(modelid);
  }
}
