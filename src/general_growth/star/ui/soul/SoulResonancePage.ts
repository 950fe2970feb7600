/*
 * Shows the resonance level of a soul and raises it by using up chosen stars. The choice is not
 * kept here: `fill` and `_resonate` each read it with `needOfResonance` and `chosenFor`. The slot
 * opens the window for choosing; the button checks the number, asks, and sends the handles.
 */
import { ask } from '../../../../core/registry/dialogs';
import { GG } from '../../../../core/registry/GG';
import { StringUtils } from '../../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { column } from '../../../../engine/ui/Group';
import { part, skin, skinned } from '../../../../engine/ui/skin';
import { stepBox } from '../../../../shared/growth/StepBox';
import { Color } from '../../../../ui/widgets/Color';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { chosenFor, needOfResonance } from '../../materials';
import type { StarSoul } from '../../starSouls';
import { materialSlot } from '../MaterialSlot';
import { gainBlock, percent, SoulPage, width } from './soulPage';

/** Stands for any red star. */
const anyRedStar = 2551201;
const note = `仅当前阵位武将所穿戴的${StringUtils.addColor('红色将星', Color.RedColor)}生效`;

const SoulResonanceSkin = skin(
  'SoulResonanceSkin',
  { width },
  column({ gap: 24, align: 'center' }, gainBlock, materialSlot('material'), stepBox('step', { width, text: '共鸣' })),
);

/** By its resonance, which uses up red stars, a soul raises the red stars of its place. */
export class SoulResonancePage extends skinned(SoulPage, SoulResonanceSkin) {
  protected fill({ resonlv }: StarSoul): void {
    const { attr, cost } = GG.Config.NewStarResonanceGrowConfig[resonlv] ?? {};
    const need = needOfResonance(this.zhenPos);
    this.labLevel.text = `共鸣等级：${resonlv}`;
    this.labGain.text = percent(attr);
    this.labNote.textFlow = TextFlowMaker.generateTextFlow(note);
    UIHelper.SetVisible(this.material, Boolean(cost));
    this.material.show(anyRedStar, need);
    // Comes after `show`, because that sets the data of the star, whose drawing writes an item
    // name into this same label.
    this.material.star.labName.text = '红色将星';
    // An empty list is a step without a price of its own, as the stars are shown in the slot
    // above; undefined stands for a level without a cost.
    this.step.show(cost ? [] : undefined);
    // The cost is tested first because with a needed count of 0 the comparison 0 >= 0 would light
    // the mark.
    this.up.isOn = Boolean(cost) && chosenFor(need).length >= need.count;
  }

  protected override addEvents(): void {
    // Opened without a kind, which makes the window offer stars for resonance rather than for a
    // soul star.
    this.AddClick(this.material, () => GG.ViewManager.open('StarSoulResonPanel', this.zhenPos));
    this.AddClick(this.step.btnUp, this._resonate);
  }

  private _resonate(): void {
    const { zhenPos: place } = this;
    const need = needOfResonance(place);
    // Collected before the question, so exactly the stars that were chosen when it was asked are
    // sent.
    const handles = chosenFor(need).map(({ handle }) => handle);
    if (handles.length < need.count) {
      GG.UserTips.InfoTip('将星数量不足');
      return;
    }
    ask({
      text: '提升共鸣等级将消耗选中的将星，并返还对应的升级升星材料，是否提升？',
      onConfirm: () => GG.JiangXingModel.sendReson(place, handles),
      canRefuse: true,
    });
  }
}

export const soulResonancePage = part(SoulResonancePage);
