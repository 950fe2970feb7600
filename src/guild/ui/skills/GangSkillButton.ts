/*
 * A tappable icon of one guild skill with its name, its level and a selection frame. The owner
 * calls show with the skill's position and level, and switches the frame img_select itself.
 * playLearnt puts an effect over the icon and leaves the texts alone, so a new level needs another
 * call of show.
 */
import { GG } from '../../../core/registry/GG';
import { Component } from '../../../engine/ui/Component';
import { group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { createClip } from '../../../ui/widgets/clips';
import { GangConst } from '../../GangConst';

const GangSkillButtonSkin = skin(
  'GangSkillButtonSkin',
  { width: 124, height: 140, touchEnabled: true, touchChildren: false },
  image('img_select', { source: 'ui_lmjn_xuanzhong', x: 12, y: -2, width: 100, height: 100, visible: false }),
  image('img_icon', { x: 20, y: 6, width: 84, height: 84 }),
  label('lb_level', { look: 'number', horizontalCenter: 0, y: 68, wordWrap: false }),
  label('SkillName', { size: 20, horizontalCenter: 0, y: 104, wordWrap: false }),
  group('iconGroup', { x: 20, y: 6, width: 84, height: 84, touchEnabled: false }),
);

/** One of the skills that the guild teaches. */
export class GangSkillButton extends skinned(Component, GangSkillButtonSkin) {
  show(position: number, level: number): void {
    this.img_icon.source = GangConst.GetSkillIcon(position) ?? '';
    // The name is read from the row of level 1, so that a skill at level 0 has one too.
    this.SkillName.text = GG.Config.GuildCommonSkillConfig?.[1]?.[position]?.skillname ?? '';
    this.lb_level.text = `${level}级`;
  }

  playLearnt(): void {
    const clip = this.iconGroup.addChild(createClip());
    // iconGroup is 84 wide and covers the icon, so 42 is its middle.
    clip.x = 42;
    clip.y = 40;
    clip.loadUIEft('eff_ui_shengjijineng');
  }
}

export const gangSkillButton = part(GangSkillButton);
