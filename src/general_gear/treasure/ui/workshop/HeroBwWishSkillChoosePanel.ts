/*
 * Lets the player tick the skills to wish for and hands the finished choice to the treasure model.
 * The ticks live in one static list that the panel shares with its grid items: opening fills it
 * from the model, and a tick goes through `toggle`, which replaces the list and dispatches
 * BAOWU_SKILL_CHOOSE. The panel redraws its upper row on that message. Nothing goes back to the
 * model until the button is tapped.
 */
import { rowsOf } from '../../../../config/tables';
import { MessageDef } from '../../../../core/events/MessageDef';
import { GG } from '../../../../core/registry/GG';
import { button } from '../../../../engine/ui/Button';
import { checkBox } from '../../../../engine/ui/CheckBox';
import type { ListItemEvent } from '../../../../engine/ui/events';
import { group } from '../../../../engine/ui/Group';
import { gridList, rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { skin, skinned } from '../../../../engine/ui/skin';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { whole } from '../../../../ui/framework/skinParts';
import { panel } from '../../../../ui/widgets/small/panel';
import type { TreasureSkillRow } from '../../tables';
import { wishes } from '../../treasureRules';
import { HeroBwSkillIconItem, heroBwSkillIconItem } from '../HeroBwSkillIconItem';

const HeroBwWishSkillChooseListItemSkin = skin(
  'HeroBwWishSkillChooseListItemSkin',
  { width: 126, height: 188 },
  heroBwSkillIconItem('skill', { horizontalCenter: 0, top: 4 }),
  image('imgGood', { source: 'ui_tyzy_tuijian', left: 6, top: 0, width: 52, height: 26 }),
  checkBox('box', { horizontalCenter: 0, bottom: 0, width: 60 }),
);

/** One of the finest skills, and whether the player wishes for it. */
class HeroBwWishSkillChooseListItem extends skinned(ItemRenderer<TreasureSkillRow>, HeroBwWishSkillChooseListItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this.skill, () => GG.ViewManager.open('RecoinSkillTips', this.data.skill));
    this.AddChange(this.box, this._tick);
  }

  protected override dataChanged(): void {
    this.skill.data = this.data.skill;
    this.imgGood.visible = this.data.tuijian === 1;
    this._mark();
  }

  private _mark(): void {
    // Read from the shared list rather than kept in the item, so an item that is given another
    // skill shows the right tick.
    this.box.selected = HeroBwWishSkillChoosePanel.skillList.includes(this.data.skill);
  }

  private _tick(): void {
    HeroBwWishSkillChoosePanel.toggle(this.data.skill);
    // Matters when `toggle` refuses: the shared list is then unchanged, and this takes back the
    // tick that the box has just shown.
    this._mark();
  }
}

const HeroBwWishSkillChooseSkin = popupSkin(
  'HeroBwWishSkillChooseSkin',
  { title: '心愿技能', gap: 16 },
  label({ text: '幸运重铸时，必出以下心愿技能之一', look: 'note' }),
  panel(
    { width: 556, height: 146 },
    rowList('wishList', { itemRenderer: HeroBwSkillIconItem, gap: 10, horizontalCenter: 0, verticalCenter: 0 }),
  ),
  group(
    { width: 556, height: 400 },
    scroller(
      whole,
      gridList('skillsList', {
        itemRenderer: HeroBwWishSkillChooseListItem,
        columns: 4,
        horizontalGap: 14,
        verticalGap: 10,
      }),
    ),
  ),
  button('btnSure', { label: '确定', width: 220, height: 70 }),
);

const finest = 3;

/** The skills of which a lucky recast brings one. */
export class HeroBwWishSkillChoosePanel extends skinned(PopupView, HeroBwWishSkillChooseSkin) {
  /** What is ticked; it counts once it is confirmed. */
  static skillList: readonly number[] = [];

  static toggle(skill: number): void {
    const { skillList } = HeroBwWishSkillChoosePanel;
    const isChosen = skillList.includes(skill);
    // Unticking passes even when the list is full; only an addition is held to the limit.
    if (!isChosen && skillList.length >= wishes) {
      GG.UserTips.InfoTip('最多选择5个心愿技能');
      return;
    }
    const others = skillList.filter((other) => other !== skill);
    // A new array replaces the old one, which stays untouched. With [11, 12], toggling 11 leaves
    // [12], and toggling 13 gives [11, 12, 13].
    HeroBwWishSkillChoosePanel.skillList = isChosen ? others : [...others, skill];
    GG.MessageCenter.dispatch(MessageDef.BAOWU_SKILL_CHOOSE);
  }

  override OnOpen(): void {
    super.OnOpen();
    // Copied afresh at each opening, so ticks that were never confirmed are dropped.
    HeroBwWishSkillChoosePanel.skillList = [...GG.HeroTreasureModel.wishSkills];
    const skills = rowsOf(GG.Config.baowuSkillConfig).filter(({ level }) => level === finest);
    // Highest id first. Sorting in place cannot disturb the table, because `filter` has made a new
    // array.
    this.skillsList.dataProvider = skills.sort((one, other) => other.id - one.id);
    // Opening dispatches no message, so the first filling is done directly.
    this._showWishes();
    this.observe(MessageDef.BAOWU_SKILL_CHOOSE, this._showWishes);
    this.AddItemClick(this.wishList, ({ item }: ListItemEvent<number>) => GG.ViewManager.open('RecoinSkillTips', item));
    this.AddClick(this.btnSure, this._confirm);
  }

  private _showWishes(): void {
    this.wishList.dataProvider = HeroBwWishSkillChoosePanel.skillList;
  }

  private _confirm(): void {
    const { skillList } = HeroBwWishSkillChoosePanel;
    // Too few ticks send nothing and stay as they are, so the player can go on choosing.
    if (skillList.length < wishes) {
      GG.UserTips.InfoTip('请选择5个心愿技能');
      return;
    }
    GG.HeroTreasureModel.SendWishSkill(skillList);
    GG.UserTips.InfoTip('设置成功');
  }
}
