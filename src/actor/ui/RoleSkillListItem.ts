/*
 * Draws one skill as a tile with icon, level badge and name, and with a lock while the skill is
 * closed. New data runs through dataChanged into SetRole, which compares the opening level with
 * the player's level at that moment, so the lock changes only when SetRole runs again. The
 * selected state of the skin shows the gold frame, and showUpSkillMovie adds an effect to the icon
 * on request.
 */
import { ResDataPath } from '../../assets/ResDataPath';
import { SkillsConfig } from '../../battle/skills/SkillsConfig';
import { GG } from '../../core/registry/GG';
import { group } from '../../engine/ui/Group';
import { image, label } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import { ItemRenderer } from '../../ui/framework/ItemRenderer';
import { whole } from '../../ui/framework/skinParts';
import { createClip } from '../../ui/widgets/clips';
import { UIHelper } from '../../ui/widgets/UIHelper';
import type { SkillEntry } from '../skillEntries';

const NewRoleSkillItemSkin = skin(
  'NewRoleSkillItemSkin',
  { width: 124, height: 148 },
  image('imgSelect', { source: 'ui_row_gold_bg', left: 2, right: 2, top: 0, bottom: 0, visible: false }),
  group(
    'iconGroup',
    { width: 92, height: 92, horizontalCenter: 0, top: 10 },
    image('img_icon', whole),
    group(
      { right: -6, bottom: -4, width: 40, height: 28 },
      image({ source: 'ui_zjm_djdi', ...whole }),
      label('lb_level', { look: 'number', horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
    ),
    group(
      'LockG',
      { ...whole, visible: false },
      image({ source: 'ui_tyzy_suo', horizontalCenter: 0, top: 10 }),
      label('LockDes', { look: 'number', horizontalCenter: 0, bottom: 6, wordWrap: false }),
    ),
  ),
  label('SkillName', { look: 'body', size: 20, horizontalCenter: 0, bottom: 8, wordWrap: false }),
).withStates({ selected: { imgSelect: { visible: true } } });

/** One skill in the list of the role's skills. */
export class RoleSkillListItem extends skinned(ItemRenderer<SkillEntry>, NewRoleSkillItemSkin) {
  SetRole({ attack, skillId = 0, skillLv, skillIcon, openlevel = 0 }: SkillEntry): void {
    // The opening level itself is enough: with openlevel 30 a player of level 29 sees the lock and
    // one of level 30 does not.
    const isLocked = GG.actorModel.level < openlevel;
    this.lb_level.text = skillLv;
    // The parent is the unnamed group that also holds the badge picture, so both vanish together
    // and the lock takes their place.
    this.lb_level.parent!.visible = !isLocked;
    this.img_icon.source = ResDataPath.GetSkillImgPath(skillIcon);
    UIHelper.setGray(this.img_icon, !isLocked);
    this.LockG.visible = isLocked;
    this.LockDes.text = `${openlevel}级解锁`;
    // The plain attack has a fixed name; its skillId is not looked up.
    this.SkillName.text = attack ? '普通攻击' : SkillsConfig.GetSkillName(skillId);
  }

  showUpSkillMovie(): void {
    const clip = this.iconGroup.addChild(createClip());
    // A point near the middle of the icon group, which measures 92 by 92.
    clip.x = 42;
    clip.y = 40;
    clip.loadUIEft('eff_ui_shengjijineng');
  }

  protected override dataChanged(): void {
    // An entry without an icon is skipped, and the tile keeps what it showed before.
    if (this.data?.skillIcon) this.SetRole(this.data);
  }
}
