import { GG } from '../../../core/registry/GG';
import type { ListItemEvent } from '../../../engine/ui/events';
import { row } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { GeneralSkillIconItem } from '../../../shared/general/GeneralSkillIconItem';
import { Component } from '../../../ui/framework/Component';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { NewGeneralInfo } from '../../NewGeneralInfo';
import { type SkillEntry, skillEntries } from '../../skillEntries';

const GeneralAbilitiesSkin = skin(
  'GeneralAbilitiesSkin',
  { width: 696, height: 300 },
  panel(
    { left: 0, right: 0, top: 0, height: 100 },
    label({ text: '武将属性', look: 'heading', x: 24, y: 12 }),
    row('gpAttrs', { gap: 28, horizontalCenter: 0, y: 48 }),
  ),
  panel(
    { left: 0, right: 0, bottom: 0, height: 188 },
    label({ text: '武将技能', look: 'heading', x: 24, y: 12 }),
    rowList('skills', { itemRenderer: GeneralSkillIconItem, gap: 10, horizontalCenter: 0, y: 52 }),
  ),
);

/** The attributes of a general, and his skills, which a tap describes. */
export class GeneralAbilities extends skinned(Component, GeneralAbilitiesSkin) {
  show(general: NewGeneralInfo): void {
    UIHelper.SetGroupAttrs(this.gpAttrs, general.GetBasicsAttrs());
    this.skills.dataProvider = skillEntries(general);
  }

  protected override addEvents(): void {
    this.AddItemClick(this.skills, this._describe);
  }

  private _describe({ item, itemIndex }: ListItemEvent<SkillEntry>): void {
    const { generalDbid, isUnLock, skillId, generalId } = item;
    GG.ViewManager.open('StageSkillTipsPanel', generalDbid, isUnLock, skillId, itemIndex, generalId);
  }
}

export const generalAbilities = part(GeneralAbilities);
