/*
 * Draws one skill as a list item: its icon, a level badge over it and its name below. A new `data`
 * record passes through `dataChanged`, which hands each value to the setters. The same setters are
 * public, so an owner can also fill the item by hand. What it sets lasts until the next record
 * writes over it, save the name's visibility, which `dataChanged` leaves alone.
 */
import { SkillsConfig } from '../../battle/skills/SkillsConfig';
import { group } from '../../engine/ui/Group';
import { image, label } from '../../engine/ui/parts';
import { part, skin, skinned } from '../../engine/ui/skin';
import { ItemRenderer } from '../../ui/framework/ItemRenderer';
import { whole } from '../../ui/framework/skinParts';
import { CommonSkillPathType, commonSkill } from '../../ui/widgets/small/CommonSkill';
import { UIHelper } from '../../ui/widgets/UIHelper';

const GeneralSkillIconItemSkin = skin(
  'GeneralSkillIconItemSkin',
  { width: 120, height: 122 },
  commonSkill('skill', { horizontalCenter: 0, top: 0 }),
  group(
    'gpLevel',
    { right: 20, top: 58, width: 34, height: 26 },
    image({ source: 'ui_tyzy_hd', alpha: 0.7, ...whole }),
    label('labLv', { look: 'number', horizontalCenter: 0, verticalCenter: 0 }),
  ),
  label('labName', { look: 'number', horizontalCenter: 0, bottom: 0, maxWidth: 120, wordWrap: false }),
);

export interface SkillIcon {
  skillId: number;
  skillLv?: number;
  isUnLock: boolean;
}

/** A skill with its level and its name. */
export class GeneralSkillIconItem extends skinned(ItemRenderer<SkillIcon>, GeneralSkillIconItemSkin) {
  /**
   * Switches the whole group, so the dark backdrop goes together with the number.
   */
  SetLabLvVisible(isVisible: boolean): void {
    this.gpLevel.visible = isVisible;
  }

  SetLabLvTxt(text: string | number): void {
    this.labLv.text = text;
  }

  SetLabNameVisible(isVisible: boolean): void {
    this.labName.visible = isVisible;
  }
  SetSkillNameVis(isVisible: boolean): void {
    this.SetLabNameVisible(isVisible);
  }

  SetLabNameTxt(text: string): void {
    this.labName.text = text;
  }

  SetImgSkill(picture: string): void {
    this.skill.setSkillIcon(CommonSkillPathType.SkillIcon, picture);
  }

  SetImgSkillBySkillId(skillId: number): void {
    this.skill.setSkillIcon(CommonSkillPathType.SkillID, skillId);
  }

  /**
   * Only the icon turns gray; badge and name keep their colours.
   */
  SetImgSkillGray(isGray: boolean): void {
    UIHelper.SetGrayFilter(this.skill, isGray);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    // A record without `skillLv` counts as level 0, so an unlocked skill then shows a badge with
    // 0.
    const { skillId, skillLv = 0, isUnLock } = this.data;
    this.SetImgSkillBySkillId(skillId);
    this.SetImgSkillGray(!isUnLock);
    // A locked skill has no badge. Its level is still written below, but stays unseen.
    this.SetLabLvVisible(isUnLock);
    this.SetLabLvTxt(skillLv);
    this.SetLabNameTxt(SkillsConfig.GetSkillName(skillId));
  }
}

export const generalSkillIconItem = part(GeneralSkillIconItem);
