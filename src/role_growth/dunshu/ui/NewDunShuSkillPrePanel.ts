import { SkillsConfig } from '../../../battle/skills/SkillsConfig';
import { rowsOf } from '../../../config/tables';
import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { column } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { whole } from '../../../ui/framework/skinParts';
import { generalStarLevel } from '../../../ui/widgets/heads/GeneralStarLevel';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import type { BookRefineRow } from '../tables';

const NewDunShuSkillPreItemSkin = skin(
  'NewDunShuSkillPreItemSkin',
  { width: 560 },
  image({ source: pictures.row, ...whole }),
  generalStarLevel('star', { right: 18, top: 8 }),
  column(
    { left: 18, right: 18, top: 12, bottom: 12, gap: 8 },
    label('labName', { look: 'heading' }),
    label('labDes', { width: 524, lineSpacing: 4 }),
  ),
);

/** A book's skill with so many stars. */
class NewSkillPreItem extends skinned(ItemRenderer<BookRefineRow>, NewDunShuSkillPreItemSkin) {
  protected override dataChanged(): void {
    const { level, skill = 0 } = this.data;
    this.star.StarLv = level;
    this.labName.text = SkillsConfig.GetSkillName(skill);
    ItemBase.SetColor(this.labName, SkillsConfig.GetSkillQuality(skill));
    this.labDes.textFlow = TextFlowMaker.generateTextFlow(SkillsConfig.GetSkillDesc(skill));
  }
}

const NewDunShuSkillPreSkin = popupSkin(
  'NewDunShuSkillPreSkin',
  { title: '技能预览', width: 640 },
  scroller({ width: 568, maxHeight: 620 }, list('list', { itemRenderer: NewSkillPreItem, gap: 8, padding: 4 })),
);

/** How a book's skill grows with its stars. */
export class NewDunShuSkillPrePanel extends skinned(PopupView, NewDunShuSkillPreSkin) {
  override OnOpen(book = 0): void {
    super.OnOpen();
    this.list.dataProvider = rowsOf(GG.Config.newdunshuLvproConfig?.[book]);
  }
}
