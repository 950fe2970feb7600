/*
 * Shows how far a weapon has come within its current star and sends the request for the next step
 * or breakthrough. UpdateContent reads the weapon from the model and passes it on to the display,
 * the eight step items, the skill view and the step box. A tap on the button ends in _rise, which
 * checks the cost and sends, but changes nothing on the page itself. Redrawing is left to the
 * function given to follow.
 */
import { ItemConfig } from '../../../config/ItemConfig';
import { Checker } from '../../../core/checks/Checker';
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { GG } from '../../../core/registry/GG';
import { group } from '../../../engine/ui/Group';
import { skinned } from '../../../engine/ui/skin';
import { TitleEffectType, titleEffect } from '../../../shared/growth/growthContents';
import { stepBox } from '../../../shared/growth/StepBox';
import { BaseView } from '../../../ui/framework/BaseView';
import { inMiddle } from '../../../ui/framework/growing';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { WindowBgType } from '../../../ui/framework/WindowBgType';
import type { GeneralMagicWeaponInfo } from '../GeneralMagicWeaponInfo';
import { type MagicWeaponUpStarMainItem, magicWeaponUpStarMainItem } from './MagicWeaponUpStarMainItem';
import { weaponDisplay } from './WeaponDisplay';
import { weaponSkillView } from './WeaponSkillView';

/** They rise on the left of the general, and come down on his right. */
const steps = [
  [20, 510],
  [10, 365],
  [40, 220],
  [90, 75],
  [480, 75],
  [530, 220],
  [560, 365],
  [550, 510],
] as const;

/**
 * The items are created in the order of the steps table, and UpdateContent relies on it: the index
 * of a child in gpSteps is the number of its step. Another child in that group would shift the
 * count.
 */
const MagicWeaponUpStarMainSkin = pageSkin(
  'MagicWeaponUpStarMainSkin',
  ...inMiddle(
    0,
    715,
    weaponDisplay('display', { x: 0, y: 0 }),
    group(
      'gpSteps',
      { width: 720, height: 660, touchEnabled: false, touchChildren: false },
      ...steps.map(([x, y]) => magicWeaponUpStarMainItem({ x, y })),
    ),
    weaponSkillView('skill', { x: 12, y: 722 }),
    stepBox('step', { x: 12, y: 924, text: '升星' }),
  ),
);

/** Lights the steps of a star one by one, and breaks through to the next one. */
export class MagicWeaponUpStarMainPanel extends skinned(BaseView, MagicWeaponUpStarMainSkin) {
  static override NAME = '升星';
  static override TITLE = '升星';
  static override ICON = 'ui_fy1_sx';
  static override OPENID = DeblockingType.TYPE_2135;
  static override BG = WindowBgType.MAGIC_WEAPON_BG;

  /** The kind of general. */
  declare readonly mId: number;

  override OnOpen(): void {
    this.AddClick(this.step.btnUp, this._rise);
    for (const icon of this.skill.icons) {
      // The general is read at the tap and not when the handler is added.
      this.AddClick(icon, () => GG.ViewManager.open('MagicWeaponSkillPreWin', this.mId));
    }
    this.follow(this.UpdateContent);
  }

  /**
   * The step box gets undefined at the end of the last star, but an empty list where a further
   * step simply has no cost, so the two cases stay distinct.
   */
  UpdateContent(): void {
    const weapon = this._weapon;
    if (!weapon) return;
    const { level, exp } = weapon.SX;
    // The power shown here is that of the star attributes alone, not of the whole weapon.
    this.display.show(weapon, ItemConfig.CalcAttrScoreValue(weapon.GetSxAttrs()));
    (this.gpSteps.children as MagicWeaponUpStarMainItem[]).forEach((item, index) => {
      // With exp 3 the items 0 to 2 are lit, item 3 is grey but tells its gain, and 4 to 7 are
      // grey without text. With exp 8 all are lit and none has a text.
      item.show(index < exp, index === exp ? weapon.GetSxAttr1(level, exp) : undefined);
    });
    this.skill.show(weapon);
    // A breakthrough may be free.
    this.step.show(weapon.IsMaxSx() ? undefined : (weapon.GetSXCost() ?? []));
    this.step.btnUp.redPoint.visible = weapon.canGainStar();
  }

  private get _weapon(): GeneralMagicWeaponInfo | undefined {
    return GG.MagicWeaponModel.GetInfos(this.mId);
  }

  private _rise(): void {
    const weapon = this._weapon;
    if (!weapon) return;
    const cost = weapon.GetSXCost();
    // A missing cost alone does not make the step free; the steps of the star must also be
    // complete. Otherwise the undefined cost goes to the checker, which decides.
    const isFree = !cost && weapon.IsMaxSxExp();
    if (!isFree && !Checker.Datas(cost, true, true)) return;
    // The effect belongs to the free breakthrough and starts with the request, without waiting for
    // an answer.
    if (isFree) this.display.play(titleEffect(TitleEffectType.UpStar));
    GG.MagicWeaponModel.SendUpStar(this.mId);
  }
}
