/*
 * Shows the talents of a soul, raised by its growth, with the skill text, and lets the player pay
 * to have them reset. `fill` only draws; `_reset` checks the cost, then sends at once or leaves
 * the sending to a dialog.
 */
import { AttributeData } from '../../../../core/attr/AttributeData';
import { Checker } from '../../../../core/checks/Checker';
import { GG } from '../../../../core/registry/GG';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { column } from '../../../../engine/ui/Group';
import { label } from '../../../../engine/ui/parts';
import { part, skin, skinned } from '../../../../engine/ui/skin';
import { stepBox } from '../../../../shared/growth/StepBox';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { type StarSoul, StarSoulUtil } from '../../starSouls';
import { soulText } from '../../starTexts';
import { SoulPage, width } from './soulPage';

const SoulTalentSkin = skin(
  'SoulTalentSkin',
  { width },
  column(
    { gap: 18, align: 'center' },
    label({ text: '天赋', look: 'heading' }),
    label('labLevel', { look: 'note' }),
    column('gpCurrent', { gap: 6 }),
    label('labText', { width: width - 40, textAlign: 'center', lineSpacing: 6 }),
    stepBox('step', { width, text: '重置天赋' }),
  ),
);

/** The talents of a soul, which can become others. */
export class SoulTalentPage extends skinned(SoulPage, SoulTalentSkin) {
  protected fill({ growlv, skill, talentattr }: StarSoul): void {
    // The table gives ten-thousandths: 2500 becomes a factor of 1.25. A level without a row counts
    // as 0 and gives the factor 1.
    const gain = 1 + (GG.Config.NewStarLvGrowConfig[growlv]?.attr ?? 0) / 10_000;
    const { name = '', text1 } = StarSoulUtil.getTypeConfig(0, skill.id) ?? {};
    this.labLevel.text = `成长等级：${growlv}`;
    UIHelper.SetGroupAttrs(this.gpCurrent, AttributeData.AttrXCoefficient(talentattr, gain));
    // The level shown for the skill is the growth level of the soul.
    this.labText.textFlow = TextFlowMaker.generateTextFlow(`${name}LV${growlv}：${soulText(text1)}`);
    this.step.show([GG.Config.NewStarBaseConfig.reset]);
  }

  protected override addEvents(): void {
    this.AddClick(this.step.btnUp, this._reset);
  }

  private _reset(): void {
    // Checked first, so that a player who cannot pay does not get the dialog.
    if (!Checker.Data(GG.Config.NewStarBaseConfig.reset)) return;
    // A function, because it either runs right away or is handed to the dialog to be run from
    // there.
    const send = () => GG.JiangXingModel.sendResetTalent(this.zhenPos);
    if (GG.JiangXingModel.resetTip) send();
    else GG.ViewManager.open('JXResloveTipPanel', send, undefined, 2);
  }
}

export const soulTalentPage = part(SoulTalentPage);
