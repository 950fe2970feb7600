/*
 * Lists the skills that a general's divine weapon has at its various stars, one row for a star.
 * The window turns the general into a quality, takes the star table of that quality and hands the
 * first step of each star to the list. The renderer then draws the star count, the name and the
 * description from that one row. Nothing here depends on how far the player's own weapon has come.
 */
import { SkillsConfig } from '../../../battle/skills/SkillsConfig';
import { rowsOf } from '../../../config/tables';
import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { group } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { GeneralKind } from '../../../shared/general/GeneralKind';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { whole } from '../../../ui/framework/skinParts';
import { commonStarLevelItem } from '../../../ui/widgets/small/pictureRows';
import type { StarRow } from '../tables';

const MagicWeaponSkillPreItemSkin = skin(
  'MagicWeaponSkillPreItemSkin',
  { width: 548, minHeight: 120 },
  image({ source: pictures.row, ...whole }),
  label('labName', { look: 'heading', x: 20, y: 18, wordWrap: false }),
  commonStarLevelItem('stars', { right: 20, y: 16 }),
  label('labDesc', { left: 20, right: 20, top: 60, bottom: 18, lineSpacing: 6 }),
);

/** The skill that a divine weapon has with so many stars. */
export class MagicWeaponSkillPreItem extends skinned(ItemRenderer<StarRow | undefined>, MagicWeaponSkillPreItemSkin) {
  protected override dataChanged(): void {
    // The data may be undefined, since a star can lack its first step; star and skill then count
    // as 0 instead of the destructuring failing.
    const { star = 0, skill = 0 } = this.data ?? {};
    this.stars.level = star;
    this.labName.textFlow = TextFlowMaker.generateTextFlow(SkillsConfig.GetOtherSkillName(skill));
    this.labDesc.textFlow = TextFlowMaker.generateTextFlow(SkillsConfig.GetOtherSkillDec(skill));
  }
}

const MagicWeaponSkillPreSkin = popupSkin(
  'MagicWeaponSkillPreSkin',
  { title: '技能预览' },
  group({ width: 548, height: 640 }, scroller(whole, list('list', { itemRenderer: MagicWeaponSkillPreItem, gap: 8 }))),
);

/** The skills of a general's divine weapon, star by star. */
export class MagicWeaponSkillPreWin extends skinned(PopupView, MagicWeaponSkillPreSkin) {
  override OnOpen(generalId = 0): void {
    super.OnOpen();
    // The table is nested by quality, star and step. Without one for this quality, rowsOf is given
    // undefined.
    const stars = rowsOf(GG.Config.weaponStarConfig?.[GeneralKind.GetQuality(generalId)]);
    // One step is enough to stand for its star: with three stars of eight steps each, the list
    // gets three rows and not 24.
    this.list.dataProvider = stars.map((steps) => steps[0]);
  }
}
