/*
 * Puts two stages of a general side by side, stage - 1 on the left and stage on the right, with
 * level cap, attributes, power and the skill that the stage brings. Callers go through show, which
 * fills both columns with showAttributes and leaves the skill part to _showSkill. The component
 * keeps no general or stage of its own, so a change in either needs another call of show.
 */
import type { Attribute } from '../../../core/attr/AttributeData';
import { Component } from '../../../engine/ui/Component';
import { column, type Group, row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { generalSkillIconItem } from '../../../shared/general/GeneralSkillIconItem';
import { GeneralAttribute } from '../../../ui/widgets/attr/GeneralAttribute';
import { powerLabel } from '../../../ui/widgets/attr/PowerLabel';
import { reuseLines } from '../../../ui/widgets/attr/reuseLines';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { NewGeneralInfo } from '../../NewGeneralInfo';
import { attributesAt, skillGainAt } from '../../stagePreview';

const arrow = () => image({ source: 'ui_tyzy_jiantou', width: 40, height: 40 });
const side = { gap: 2, width: 210 } as const;

const StageComparisonSkin = skin(
  'StageComparisonSkin',
  {},
  column(
    { gap: 12, align: 'center' },
    label('labSkill', { look: 'heading' }),
    row(
      { gap: 16, align: 'center' },
      generalSkillIconItem('skillBefore'),
      image('imgRise', { source: 'ui_tyzy_jiantou', width: 40, height: 40 }),
      generalSkillIconItem('skillAfter'),
    ),
    row(
      { gap: 16, align: 'center' },
      column(side, label('labCapBefore'), column('gpBefore', { gap: 0 })),
      arrow(),
      column(side, label('labCapAfter'), column('gpAfter', { gap: 0 })),
    ),
    powerLabel('power'),
  ),
);

const risen = 0x58bc58;

/** What a stage of a general gives beyond the one before it. */
export class StageComparison extends skinned(Component, StageComparisonSkin) {
  show(general: NewGeneralInfo, stage: number): void {
    const [before, after] = [attributesAt(general, stage - 1), attributesAt(general, stage)];
    // A missing config counts as cap 0 here, while a missing one for the later stage falls back to
    // capBefore, so the cap then reads as unchanged instead of dropping to 0.
    const capBefore = general.GetJinJieConfigBuLevel(stage - 1)?.levelmax ?? 0;
    this.labCapBefore.text = `等级上限 ${capBefore}`;
    this.labCapAfter.text = `等级上限 ${general.GetJinJieConfigBuLevel(stage)?.levelmax ?? capBefore}`;
    this.labCapAfter.textColor = risen;
    showAttributes(this.gpBefore, before);
    showAttributes(this.gpAfter, after, risen);
    // Taken at the stage the general has now, which need not be either of the two shown. Both
    // powers get it as the same second argument, so they differ through the first alone.
    const own = attributesAt(general, general.mSteps);
    this.power.setUpLabel(general.GetPowerWith(before, own), general.GetPowerWith(after, own));
    this._showSkill(general, stage);
  }

  private _showSkill(general: NewGeneralInfo, stage: number): void {
    const gain = skillGainAt(general, stage);
    // Three cases: without a gain both icons and the arrow are hidden; a new skill shows
    // skillAfter alone, as there is no lower level to compare; a rise shows both. A rise to level
    // 3 gives 2 on the left and 3 on the right.
    const isRising = gain !== undefined && !gain.isNew;
    UIHelper.SetVisible(this.skillBefore, isRising);
    UIHelper.SetVisible(this.imgRise, isRising);
    UIHelper.SetVisible(this.skillAfter, gain !== undefined);
    this.labSkill.text = gain ? (gain.isNew ? '解锁技能' : '技能升级') : '';
    if (!gain) return;
    const { skillId, level } = gain;
    this.skillBefore.data = { skillId, skillLv: level - 1, isUnLock: true };
    this.skillAfter.data = { skillId, skillLv: level, isUnLock: true };
  }
}

function showAttributes(group: Group, attributes: readonly Attribute[], color?: number): void {
  // Asks for as many lines as there are attributes, which is what lets the index below be used
  // without a check.
  reuseLines(group, attributes.length, GeneralAttribute).forEach((line, index) => {
    line.data = attributes[index]!;
    if (color) line.setValueColor(color, true);
  });
}

export const stageComparison = part(StageComparison);
