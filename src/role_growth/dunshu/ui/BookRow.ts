import { ResDataPath } from '../../../assets/ResDataPath';
import { SkillsConfig } from '../../../battle/skills/SkillsConfig';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { generalStarLevel } from '../../../ui/widgets/heads/GeneralStarLevel';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import { itemIcon } from '../../../ui/widgets/item/ItemIcon';

const NewDunShuSelecItemSkin = skin(
  'NewDunShuSelecItemSkin',
  { width: 540, height: 118 },
  image('imgBg', { source: pictures.row, ...whole }),
  itemIcon('frame', { x: 14, verticalCenter: 0, touchEnabled: false }),
  image('imgBook', { width: 74, height: 74, x: 22, verticalCenter: 0 }),
  label('lbName', { look: 'heading', x: 120, y: 14, wordWrap: false }),
  generalStarLevel('star', { x: 118, y: 44 }),
  label('lbSkill', { x: 120, y: 80, size: 20, maxWidth: 240, wordWrap: false }),
  button('btnSkill', { label: '技能', skinName: 'BlueButtonSkin', right: 18, verticalCenter: 0, width: 120 }),
  image('imgWorn', { source: 'ui_ds_tiyanzhong', right: 178, verticalCenter: 0, width: 84, height: 44 }),
);

/** A book with its stars and its skill. */
export class BookRow extends skinned(ItemRenderer, NewDunShuSelecItemSkin) {
  protected showBook(id: number, star: number, skill: number | undefined): void {
    const { name = '', quality = 0, icon } = GG.Config.newdunshuListConfig[id] ?? {};
    this.frame.SetQuality(quality);
    this.imgBook.source = icon && ResDataPath.GetItemFullPath(icon);
    this.lbName.text = name;
    ItemBase.SetColor(this.lbName, quality);
    this.star.StarLv = star;
    this.lbSkill.text = skill ? SkillsConfig.GetSkillName(skill) : '';
  }
}
