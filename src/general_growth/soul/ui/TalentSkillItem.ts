import { ResDataPath } from '../../../assets/ResDataPath';
import { Component } from '../../../engine/ui/Component';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { whole } from '../../../ui/framework/skinParts';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { TreeLook } from '../soulLooks';
import type { SoulTalentRow } from '../tables';

const size = 80;

const TalentSkillItemSkin = skin(
  'TalentSkillItemSkin',
  { width: size, height: size, anchorOffsetX: size / 2, anchorOffsetY: size / 2 },
  image('imgIcon', { left: 8, right: 8, top: 8, bottom: 8 }),
  image('imgBottom', whole),
  image('imgChoose', { source: 'ui_wjqn_xuanzhong', left: -6, right: -6, top: -6, bottom: -6, visible: false }),
  label('labLevel', { look: 'number', horizontalCenter: 0, bottom: -4 }),
);

/** A talent in its tree; grey until something leads there. */
export class TalentSkillItem extends skinned(Component, TalentSkillItemSkin) {
  SkillID = 0;

  setSkill({ id, icon = '', dicon }: SoulTalentRow, { frames }: TreeLook): void {
    const [skill, first, second] = frames;
    this.SkillID = id;
    this.imgIcon.source = ResDataPath.GetSkillImgPath(icon);
    this.imgBottom.source = dicon === 1 ? skill : dicon === 2 ? first : second;
  }

  setState(isUnlocked: boolean, level: number): void {
    UIHelper.SetGrayFilter(this.imgIcon, !isUnlocked);
    this.labLevel.text = level || '';
  }

  setChoose(isChosen: boolean): void {
    this.imgChoose.visible = isChosen;
  }
}
