import { SkillsConfig } from '../../../battle/skills/SkillsConfig';
import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { Component } from '../../../ui/framework/Component';
import { generalStarLevel } from '../../../ui/widgets/heads/GeneralStarLevel';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import { CommonSkillPathType, commonSkill } from '../../../ui/widgets/small/CommonSkill';

const BookSkillSkin = skin(
  'BookSkillSkin',
  { width: 210, height: 90, touchEnabled: true, touchChildren: false },
  commonSkill('skill', {}),
  label('labName', { look: 'heading', x: 106, y: 10, wordWrap: false }),
  generalStarLevel('star', { x: 102, y: 44 }),
  label('labDesc', { look: 'note', left: 252, right: 0, verticalCenter: 0, lineSpacing: 4 }),
);

/** The skill of a book with its stars. A tap shows how it grows. */
export class BookSkill extends skinned(Component, BookSkillSkin) {
  private _book = 0;

  /** Its words need room beside it. */
  show(book: number, skill: number, star: number, isDescribed = false): void {
    this._book = book;
    this.skill.setSkillIcon(CommonSkillPathType.SkillID, skill);
    this.labName.text = SkillsConfig.GetSkillName(skill);
    ItemBase.SetColor(this.labName, SkillsConfig.GetSkillQuality(skill));
    this.star.StarLv = star;
    this.labDesc.visible = isDescribed;
    this.labDesc.textFlow = TextFlowMaker.generateTextFlow(isDescribed ? SkillsConfig.GetSkillDesc(skill) : '');
  }

  protected override addEvents(): void {
    this.AddClick(this, () => GG.ViewManager.open('NewDunShuSkillPrePanel', this._book));
  }
}

export const bookSkill = part(BookSkill);
