/*
 * Shows the skills of a growth system in a list, with the effect of the chosen one now and at its
 * next level, and raises it for its cost. The chosen slot is the only state kept here: opening the
 * window or tapping the list sets it, and _refresh then draws everything from the current levels.
 * A tap on the button checks the cost and hands the request to the system; the window changes no
 * level itself.
 */
import { Checker, type Cost } from '../../../core/checks/Checker';
import { ownedOf } from '../../../core/money/ownedOf';
import { GG } from '../../../core/registry/GG';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection';
import type { ListItemEvent } from '../../../engine/ui/events';
import { column, row } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import type { GrowthLevels } from '../../../shared/growth/GrowthLevels';
import { slots } from '../../../shared/growth/GrowthLevels';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { away } from '../../../ui/framework/skinParts';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { gainLabel } from '../../../ui/widgets/price/GainLabel';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { GrowthSystem } from '../GrowthSystem';
import { growthLevelsOf } from '../growthLevelsOf';
import { type GrowthSkill, GrowthSkillItem } from './GrowthSkillItem';

/**
 * The columns curAttr and nextAttr start empty and are filled by _refresh, which also switches
 * between upGroup, noneImg and manji.
 */
const ComUpSkillSkin = popupSkin(
  'ComUpSkillSkin',
  { height: 640, gap: 18 },
  rowList('skillList', { gap: 16, itemRenderer: GrowthSkillItem }),
  label('skillName', { look: 'title', wordWrap: false }),
  row(
    { gap: 24, align: 'center', height: 150 },
    column(
      'curAttrGp',
      { gap: 2, align: 'center' },
      label('curLabel', { look: 'heading' }),
      column('curAttr', { gap: 2 }),
    ),
    image('jiantou', { source: 'ui_tyzy_jiantou', width: 44, height: 44 }),
    column(
      'nextAttrGp',
      { gap: 2, align: 'center' },
      label({ text: '下级效果', look: 'heading' }),
      column('nextAttr', { gap: 2 }),
    ),
  ),
  column(
    'upGroup',
    { gap: 12, align: 'center' },
    row(
      { gap: 14, align: 'center' },
      itemBaseNotName('costItem'),
      column({ gap: 0 }, label('itemname', { wordWrap: false }), gainLabel('getWay')),
    ),
    dottedButton('upBtn', { label: '升级', width: 220, height: 66 }),
  ),
  image('noneImg', { source: 'ui_tyzy_weijihuo', ...away }),
  image('manji', { source: 'ui_tyzy_yimanji', ...away }),
);

/**
 * The skills of a growth system, which open with its stages. A system tells who it is:
 *
 *   export class GuardSkillPanel extends GrowthSkillPanel {
 *     protected readonly system = guard;
 *   }
 */
export abstract class GrowthSkillPanel extends skinned(PopupView, ComUpSkillSkin) {
  protected abstract readonly system: GrowthSystem;
  /**
   * Counted from 0, like the positions in the list.
   */
  private _slot = 0;

  override OnOpen(slot = 0): void {
    this.commonDialog.title = `${this.system.name}技能`;
    super.OnOpen();
    // Must be set before _refresh runs, which reads the slot from the field.
    this._slot = slot;
    this.AddItemClick(this.skillList, ({ itemIndex }: ListItemEvent<GrowthSkill>) => {
      this._slot = itemIndex;
      this.follow(this._refresh);
    });
    this.AddClick(this.upBtn, this._raise);
    this.follow(this._refresh);
  }

  private get _levels(): GrowthLevels {
    return growthLevelsOf(this.system.type);
  }

  /** Of the next level; nothing for a skill that is locked or at its last one. */
  private get _cost(): Cost | undefined {
    const { _levels: levels, _slot: slot } = this;
    const level = levels.skills[slot] ?? 0;
    const rows = levels.skillRows(slot);
    // Rows count from 0, so rows[level] is the next level and rows[level - 1] the present one,
    // which holds the price of leaving it. At level 3 the cost is in rows[2], provided that
    // rows[3] exists. Level 0 takes rows[0].
    return levels.isSkillOpen(slot) && rows[level] ? rows[Math.max(0, level - 1)]?.cost?.[0] : undefined;
  }

  private _refresh(): void {
    const { _levels: levels, _slot: slot, _cost: cost } = this;
    this.skillList.dataProvider = new ArrayCollection<GrowthSkill>(
      slots.map((one) => ({ system: this.system.type, slot: one })),
    );
    // Set after the list has got its new data, so that the marked item agrees with _slot, also
    // when the window opens on a later skill.
    this.skillList.selectedIndex = slot;
    this.skillName.text = levels.skillName(slot);
    const rows = levels.skillRows(slot);
    const isOpen = levels.isSkillOpen(slot);
    const level = levels.skills[slot] ?? 0;
    const next = isOpen ? rows[level] : undefined;
    this.curLabel.text = isOpen ? '当前效果' : '激活效果';
    // A locked skill shows its first row, as the effect it will have once open. An open one at
    // level 3 shows rows[2] here and rows[3] as the next.
    UIHelper.SetGroupAttrs(this.curAttr, rows[isOpen ? Math.max(0, level - 1) : 0]?.attrpower);
    UIHelper.SetGroupAttrs(this.nextAttr, next?.attrpower);
    // Exactly one of three cases shows: these parts while a next level exists, noneImg while
    // locked, manji at the last level.
    for (const part of [this.jiantou, this.nextAttrGp, this.upGroup]) UIHelper.SetVisible(part, next !== undefined);
    UIHelper.SetVisible(this.noneImg, !isOpen);
    UIHelper.SetVisible(this.manji, isOpen && !next);
    // Without a next level the former cost stays in the fields, but upGroup, which contains them,
    // is hidden.
    if (cost) this._showCost(cost);
  }

  private _showCost({ type, id, count }: Cost): void {
    const owned = ownedOf(type, id);
    this.costItem.data = id;
    this.itemname.text = `${GG.GetItem(id)?.name ?? ''}:  ${owned}/${count}`;
    this.getWay.SetJustLabel(id);
    this.upBtn.redPoint.visible = owned >= count;
  }

  private _raise(): void {
    // The cost is worked out anew at the tap. The system gets the slot counted from 1, so the
    // first skill goes out as 1.
    if (Checker.Data(this._cost)) this.system.raiseSkill(this._slot + 1);
  }
}
