/*
 * Draws one skill of a growth system, either as one of the four fixed items of GrowthPage or as a
 * row item in the list of GrowthSkillPanel. Its data only says which skill is meant; level, icon
 * and red dot are read from the growth levels at each drawing, so nothing here can become outdated
 * except the picture itself.
 */
import { ResDataPath } from '../../../assets/ResDataPath';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { redPoint } from '../../../ui/framework/skinParts';
import { Color } from '../../../ui/widgets/Color';
import type { UpLvDanType } from '../../constants/UpLvDanType';
import { growthLevelsOf } from '../growthLevelsOf';

const RideSkillItemSkin = skin(
  'RideSkillItemSkin',
  { width: 120, height: 126 },
  image('imgChoose', {
    source: 'ui_tyzy_xuanzhong',
    width: 104,
    height: 104,
    horizontalCenter: 0,
    y: -5,
    visible: false,
  }),
  image({ source: ResDataPath.DEFAULT_QUALITY, width: 94, height: 94, horizontalCenter: 0, y: 0 }),
  image('imgIcon', { width: 82, height: 82, horizontalCenter: 0, y: 6 }),
  label('nameTxt', { look: 'number', horizontalCenter: 0, bottom: 0, wordWrap: false }),
  redPoint({ right: 8, top: -4 }),
).withStates({ selected: { imgChoose: { visible: true } } });

export interface GrowthSkill {
  system: UpLvDanType;
  slot: number;
}

/** A skill of a growth system: its level, or the stage that opens it. */
export class GrowthSkillItem extends skinned(ItemRenderer<GrowthSkill>, RideSkillItemSkin) {
  /** Shows what has changed. */
  refresh(): void {
    // Draws again with the same data, for when the levels have changed but system and slot have
    // not.
    this.dataChanged();
  }

  protected override dataChanged(): void {
    // Without data there is no system to look up.
    if (!this.data) return;
    const { system, slot } = this.data;
    const levels = growthLevelsOf(system);
    const isOpen = levels.isSkillOpen(slot);
    this.imgIcon.source = ResDataPath.GetSkillImgPath(levels.skillIcon(slot));
    // Null takes the filter off again once a locked skill has opened.
    this.imgIcon.filters = isOpen ? null : Color.GetFilter();
    this.nameTxt.text = isOpen ? levels.skillLevelText(slot) : `${levels.openStageOf(slot)}阶开启`;
    this.nameTxt.textColor = isOpen ? Color.Green : Color.BlackFrameRed;
    this.redPoint.visible = levels.canRaiseSkill(slot);
  }
}

export const growthSkillItem = part(GrowthSkillItem);
