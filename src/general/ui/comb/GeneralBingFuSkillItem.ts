/*
 * Shows one star effect as an icon with a name, and passes the same data on to the tips window on
 * a tap. The panel that fills the list decides isMask; the item only displays it.
 */
import { GG } from '../../../core/registry/GG';
import { label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { CommonSkillPathType, commonSkill } from '../../../ui/widgets/small/CommonSkill';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { StarEffect } from '../../GeneralCombSkillModel';

const GeneralBingFuSkillItemSkin = skin(
  'GeneralBingFuSkillItemSkin',
  { width: 120, height: 122, touchChildren: false },
  commonSkill('skill', { horizontalCenter: 0, top: 0 }),
  label('labName', { look: 'number', horizontalCenter: 0, bottom: 0, maxWidth: 120, wordWrap: false }),
);

export interface ShownStarEffect {
  data: StarEffect;
  /** The generals have too few stars for it. */
  isMask: boolean;
}

/** What a skill gains by the stars of its generals; a tap explains it. */
export class GeneralBingFuSkillItem extends skinned(ItemRenderer<ShownStarEffect>, GeneralBingFuSkillItemSkin) {
  protected override dataChanged(): void {
    const { data, isMask } = this.data;
    this.skill.setSkillIcon(CommonSkillPathType.SkillIcon, data.icon);
    this.labName.text = data.name;
    // Called for false as well, so that an item given other data loses its earlier grey.
    UIHelper.SetGrayFilter(this, isMask);
  }

  protected override addEvents(): void {
    // Reads this.data at the tap, so the tip belongs to the effect shown at that moment.
    this.AddClick(this, () => GG.ViewManager.open('GeneralBingFuSkillItemTipsWin', this.data));
  }
}
