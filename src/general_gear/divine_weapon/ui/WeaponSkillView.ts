/*
 * Shows the skill of a weapon in one of two layouts: icon with description, or the current star
 * beside the next one when a breakthrough is due. The method show fills both layouts with the same
 * skill and lets visibility decide between them. The page that holds the view takes its icons and
 * attaches the taps itself.
 */
import { SkillsConfig } from '../../../battle/skills/SkillsConfig';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { Component } from '../../../engine/ui/Component';
import { column, group, row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { CommonSkillPathType, commonSkill } from '../../../ui/widgets/small/CommonSkill';
import { panel } from '../../../ui/widgets/small/panel';
import { commonStarLevelItem } from '../../../ui/widgets/small/pictureRows';
import type { GeneralMagicWeaponInfo } from '../GeneralMagicWeaponInfo';

/**
 * Builds one side of the comparison. The name parameter and the const assertions keep the part
 * names literal, so that 'Now' yields starsNow, skillNow and labNameNow as typed members of the
 * view.
 */
const skillOfStar = <Name extends 'Now' | 'Next'>(name: Name) =>
  column(
    { gap: 4, align: 'center' },
    commonStarLevelItem(`stars${name}` as const),
    commonSkill(`skill${name}` as const, { touchChildren: false }),
    label(`labName${name}` as const, { look: 'number', wordWrap: false }),
  );

const WeaponSkillViewSkin = skin(
  'WeaponSkillViewSkin',
  { width: 696, height: 190, touchThrough: true },
  panel(
    { left: 0, right: 0, top: 0, bottom: 0 },
    group(
      'gpOne',
      { left: 0, right: 0, top: 0, bottom: 0 },
      commonSkill('skill', { x: 40, verticalCenter: 0, touchChildren: false }),
      column(
        { gap: 10, x: 160, verticalCenter: 0 },
        label('labName', { look: 'heading', wordWrap: false }),
        label('labDesc', { width: 500, lineSpacing: 6 }),
      ),
    ),
    row(
      'gpTwo',
      { gap: 60, align: 'center', horizontalCenter: 0, verticalCenter: 0 },
      skillOfStar('Now'),
      image({ source: 'ui_jiantou_you' }),
      skillOfStar('Next'),
    ),
  ),
);

/** The skill of a divine weapon; before a breakthrough, between which stars it changes. */
export class WeaponSkillView extends skinned(Component, WeaponSkillViewSkin) {
  /** Each leads to the skills of all stars. */
  get icons() {
    // One icon of the single layout and two of the comparison, so a tap works whichever is
    // visible; show also uses this list to set the pictures.
    return [this.skill, this.skillNow, this.skillNext];
  }

  show(weapon: GeneralMagicWeaponInfo): void {
    const skill = weapon.GetSXSkillId();
    // All steps of the star are taken and another star follows. At the end of the last star this
    // is false, and the single layout returns.
    const isBreakthrough = weapon.IsMaxSxExp() && !weapon.IsMaxSx();
    // The two conditions exclude each other, so the layouts never overlap. They are set before the
    // early return, because a weapon without a skill must hide both.
    this.gpOne.visible = skill > 0 && !isBreakthrough;
    this.gpTwo.visible = skill > 0 && isBreakthrough;
    if (!skill) return;
    const name = SkillsConfig.GetOtherSkillName(skill);
    for (const icon of this.icons) icon.setSkillIcon(CommonSkillPathType.SkillID, skill, true);
    for (const label of [this.labName, this.labNameNow, this.labNameNext]) label.text = name;
    this.labDesc.textFlow = TextFlowMaker.generateTextFlow(SkillsConfig.GetOtherSkillDec(skill));
    this.starsNow.level = weapon.SX.level;
    // With all steps of star 2 taken, the left side shows 2 and the right side 3. Outside a
    // breakthrough the number is set as well, but its layout is hidden.
    this.starsNext.level = weapon.SX.level + 1;
  }
}

export const weaponSkillView = part(WeaponSkillView);
