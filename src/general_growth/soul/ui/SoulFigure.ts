import { SkillsConfig } from '../../../battle/skills/SkillsConfig';
import { GG } from '../../../core/registry/GG';
import { group } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { generalShowPanel } from '../../../shared/general/GeneralShowPanel';
import { generalSkillIconItem } from '../../../shared/general/GeneralSkillIconItem';
import { Component } from '../../../ui/framework/Component';
import { powerLabel } from '../../../ui/widgets/attr/PowerLabel';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import { commonStarLevelItem } from '../../../ui/widgets/small/pictureRows';
import { GeneralSoulConst } from '../GeneralSoulConst';
import type { GeneralSoulRow } from '../tables';

const SoulFigureSkin = skin(
  'SoulFigureSkin',
  { width: 720, height: 440, touchEnabled: false, touchThrough: true },
  generalShowPanel('showPanel', { x: 360, y: 372, width: 1, height: 1, scaleX: 1.05, scaleY: 1.05 }),
  label('nameLabel', { look: 'title', horizontalCenter: 0, y: 0, wordWrap: false }),
  commonStarLevelItem('starLevel', { horizontalCenter: 0, y: 44 }),
  powerLabel('powerLabel', { horizontalCenter: 0, y: 386 }),
  group(
    'skillGroup',
    { right: 16, y: 40, width: 120, height: 122, touchEnabled: true, touchChildren: false },
    generalSkillIconItem('skill'),
  ),
);

/** Who a soul was, with its stars and its skill, which a tap describes. */
export class SoulFigure extends skinned(Component, SoulFigureSkin) {
  private _skill = 0;

  constructor() {
    super();
    this.starLevel.SetImgS(GeneralSoulConst.mImgSource);
    this.skill.SetLabLvVisible(false);
  }

  /** Without stars it is not activated. */
  show({ id = 0, actionid, quality = 0 }: GeneralSoulRow, name: string, power: number, stars?: number): void {
    this.showPanel.SetUpdateAvatarId(actionid);
    this.nameLabel.text = name;
    ItemBase.SetColor(this.nameLabel, quality);
    this.powerLabel.text = power;
    this.starLevel.visible = stars !== undefined;
    this.starLevel.level = stars ?? 0;
    this._skill = GG.GeneralSoulModel.GetSkills(id, stars ?? 0);
    this.skillGroup.visible = this._skill > 0;
    if (!this._skill) return;
    this.skill.SetImgSkillBySkillId(this._skill);
    this.skill.SetLabNameTxt(SkillsConfig.GetSkillName(this._skill));
  }

  protected override addEvents(): void {
    this.AddClick(this.skillGroup, () => GG.ViewManager.open('GeneralSoulSkillTipsPanel', '将魂技能', this._skill));
  }

  protected override delEvents(): void {
    this.showPanel.CleanAvatar();
  }
}

export const soulFigure = part(SoulFigure);
