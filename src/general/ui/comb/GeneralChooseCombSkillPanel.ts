/*
 * Lets the player pair a slot with an awake skill and hands the pair to SendOutbound. Taps only
 * store positions in _slot and _skill; _show then rebuilds both collections from combSlots and the
 * skill model, marks the entries at those positions and sets the button. _isFilled and _use read
 * the collections back, so they depend on _show having run.
 */
import { SkillsConfig } from '../../../battle/skills/SkillsConfig';
import { GG } from '../../../core/registry/GG';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection';
import { button } from '../../../engine/ui/Button';
import type { ListItemEvent } from '../../../engine/ui/events';
import { gridList, rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { generalSkillIconItem } from '../../../shared/general/GeneralSkillIconItem';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { whole } from '../../../ui/framework/skinParts';
import { type CombSlot, combSlots } from '../../combSkills';
import { GeneralCombSkillSkillItem } from './GeneralCombSkillSkillItem';

interface SlotChoice extends CombSlot {
  isChosen: boolean;
}

/** A slot that can be chosen. */
export class GeneralChooseOutboundCombSkillItem extends GeneralCombSkillSkillItem {
  protected override dataChanged(): void {
    super.dataChanged();
    // data has the type of the base item, hence the cast; the panel below fills this list with
    // SlotChoice entries.
    this.imgChoose.visible = (this.data as SlotChoice).isChosen;
  }
}

interface SkillChoice {
  skillId: number;
  /**
   * Taken from the star of the skill in the model.
   */
  level: number;
  isChosen: boolean;
}

const GeneralChooseActCombSkillItemSkin = skin(
  'GeneralChooseActCombSkillItemSkin',
  { width: 136, height: 152, touchChildren: false },
  generalSkillIconItem('icon', { horizontalCenter: 0, top: 13 }),
  image('imgChoose', { source: 'ui_tyzy_xuanzhong', ...whole, visible: false }),
);

/** A skill that can be put into a slot. */
export class GeneralChooseActCombSkillItem extends skinned(
  ItemRenderer<SkillChoice>,
  GeneralChooseActCombSkillItemSkin,
) {
  protected override dataChanged(): void {
    const { skillId, level, isChosen } = this.data;
    this.icon.SetImgSkillBySkillId(skillId);
    this.icon.SetLabLvTxt(level);
    this.icon.SetLabNameTxt(SkillsConfig.GetSkillName(skillId));
    this.imgChoose.visible = isChosen;
  }
}

const GeneralChooseCombSkillSkin = popupSkin(
  'GeneralChooseCombSkillSkin',
  { title: '选择合击', width: 660 },
  rowList('slots', { itemRenderer: GeneralChooseOutboundCombSkillItem, gap: 20 }),
  label({ text: '选择合击技能', look: 'heading' }),
  scroller(
    { maxHeight: 440 },
    gridList('list', {
      itemRenderer: GeneralChooseActCombSkillItem,
      columns: 4,
      gap: 10,
      padding: 4,
      whenEmpty: '暂无已觉醒的合击技能',
    }),
  ),
  button('btnUse', { width: 240, height: 70 }),
);

/** Puts a skill that two generals use together into a slot for battles. */
export class GeneralChooseCombSkillPanel extends skinned(PopupView, GeneralChooseCombSkillSkin) {
  /**
   * Both collections are refilled in place, so the lists need to be bound to them only once, on
   * opening.
   */
  private readonly _slots = new ArrayCollection<SlotChoice>();
  private readonly _skills = new ArrayCollection<SkillChoice>();
  private _slot = 0;
  private _skill = 0;

  override OnOpen(): void {
    super.OnOpen();
    this.AddItemClick(this.slots, ({ item, itemIndex }: ListItemEvent<SlotChoice>) => {
      // A tap on a locked slot leaves the former choice as it was.
      if (!item.isLocked) this._slot = itemIndex;
      // _slot is a plain field, so the tap has to run _show itself to move the mark.
      this.follow(this._show);
    });
    this.AddItemClick(this.list, ({ itemIndex }: ListItemEvent) => {
      this._skill = itemIndex;
      this.follow(this._show);
    });
    this.AddClick(this.btnUse, this._use);
    this.slots.dataProvider = this._slots;
    this.list.dataProvider = this._skills;
    this.follow(this._show);
  }

  private get _isFilled(): boolean {
    // The defaults make a missing entry count as not filled. A trial slot is not filled either,
    // even with a skill in it.
    const { isTrial = true, skillId = 0 } = this._slots.getItemAt(this._slot) ?? {};
    return !isTrial && skillId > 0;
  }

  private _show(): void {
    const awake = [...GG.GeneralModel.mGeneralCombSkillModel.GetActListMap().values()];
    // Has to come before the button is set, since _isFilled and the comparison below read the
    // refilled collections.
    this._slots.replaceAll(combSlots().map((slot, index) => ({ ...slot, isChosen: index === this._slot })));
    this._skills.replaceAll(
      awake.map(({ id = 0, star = 0 }, index) => ({ skillId: id, level: star, isChosen: index === this._skill })),
    );
    this.btnUse.label = this._isFilled ? '替 换' : '上 阵';
    // What is in the slot already cannot take its own place.
    const chosen = this._skills.getItemAt(this._skill)?.skillId;
    // With skill 7 in the slot, choosing 7 disables the button and choosing 8 allows the exchange.
    // Without any awake skill chosen is undefined and the button stays enabled, so that _use can
    // tell the player why nothing happens.
    this.btnUse.enabled = !this._isFilled || chosen !== this._slots.getItemAt(this._slot)?.skillId;
  }

  private _use(): void {
    const skill = this._skills.getItemAt(this._skill);
    // Slots count from 0 here and from 1 in the call: the first one goes out as 1.
    if (skill) GG.GeneralModel.mGeneralCombSkillModel.SendOutbound(skill.skillId, this._slot + 1);
    else GG.UserTips.InfoTip(`暂无可${this._isFilled ? '替换' : '上阵'}技能`);
  }
}
