import { SkillsConfig } from '../../../battle/skills/SkillsConfig';
import { ItemConfig } from '../../../config/ItemConfig';
import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { column, grid, row } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { part, skinned } from '../../../engine/ui/skin';
import { HeroBwIdentifySkillItem } from '../../../general_gear/treasure/ui/HeroBwIdentifySkillItem';
import { descriptionOf, itemDescription, showQuality, silent, tipWidth } from '../../../shared/items/itemParts';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { CommonSkillPathType } from '../../../ui/widgets/small/CommonSkill';
import { UIHelper } from '../../../ui/widgets/UIHelper';

/** What a book's skill does. One without a picture will be chosen at random. */
export class NewDunShuSkillTipsItem extends HeroBwIdentifySkillItem {
  protected override dataChanged(): void {
    const id = this.data ?? 0;
    const isKnown = SkillsConfig.GetSkillIcon(id) !== '';
    this.icon.visible = isKnown;
    this.icon.skill.setSkillIcon(CommonSkillPathType.SkillID, id);
    this.icon.imgName.visible = this.icon.labName.visible = false;
    UIHelper.SetVisible(this.labName, isKnown);
    this.labName.text = `【${SkillsConfig.GetSkillName(id)}】`;
    ItemBase.SetColor(this.labName, SkillsConfig.GetSkillQuality(id));
    this.labDesc.textFlow = TextFlowMaker.generateTextFlow(isKnown ? SkillsConfig.GetSkillDesc(id) : '随机技能');
  }
}

const NewDunShuTipsSkin = popupSkin(
  'NewDunShuTipsSkin',
  { width: tipWidth + 64, gap: 20 },
  row(
    { gap: 20, width: tipWidth, align: 'center' },
    itemBaseNotName('icon', silent),
    column({ gap: 8 }, label({ text: '类型：遁书' }), label('lbPower', { look: 'heading' })),
  ),
  itemDescription,
  grid('attributes', { columns: 2, horizontalGap: 50, verticalGap: 10 }),
  column(
    'gpSkill',
    { gap: 10, width: tipWidth },
    part(NewDunShuSkillTipsItem)('skill', { width: tipWidth, height: 100 }),
  ),
);

/** Describes the item that becomes a book. */
export class NewDunShuTipsPanel extends skinned(PopupView, NewDunShuTipsSkin) {
  override OnOpen(itemId = 0): void {
    super.OnOpen();
    const { desc, relationid = 0 } = GG.GetItem(itemId) ?? {};
    const book = GG.Config.newdunshuListConfig?.[relationid];
    this.lbDesc.textFlow = descriptionOf(desc);
    for (const part of [this.icon, this.lbPower, this.attributes]) UIHelper.SetVisible(part, book !== undefined);
    UIHelper.SetVisible(this.gpSkill, Boolean(book?.skill));
    if (!book) return;
    this.commonDialog.title = book.name;
    showQuality(this.commonDialog, book.quality);
    this.icon.setDataByConfig(GG.GetItem(itemId));
    this.lbPower.text = `战力：${ItemConfig.CalcAttrScoreValue(book.atter)}`;
    UIHelper.SetGroupAttrs(this.attributes, book.atter);
    this.skill.data = book.skill;
  }
}
