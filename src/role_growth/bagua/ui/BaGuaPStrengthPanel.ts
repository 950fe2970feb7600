import { Checker } from '../../../core/checks/Checker';
import { GG } from '../../../core/registry/GG';
import { row } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { type BaGuaPInfo, powerOf } from '../BaGuaPInfo';
import { BaGuaPModel } from '../BaGuaPModel';
import { nextStage, previewStages } from '../baguaTexts';
import type { BaguaTypeRow } from '../tables';
import { baguaPageSkin, GrownBaGuaPage, side } from './BaGuaPage';
import { partsOf } from './partsOf';

const BaGuaPStrengthSkin = baguaPageSkin(
  'BaGuaPStrengthSkin',
  '强化',
  [
    label('labCard', { look: 'title', x: side.x, width: side.width, textAlign: 'center', y: 16 }),
    label('labLevel', { ...side, textAlign: 'center', y: 150 }),
    dottedButton('btnTips', { label: '上限说明', x: side.x + 38, y: 220, width: 160, height: 56 }),
    dottedButton('btnPreview', { label: '强化预览', x: side.x + 38, y: 296, width: 160, height: 56 }),
  ],
  panel(
    { x: 12, y: 712, width: 696, height: 96 },
    label({ text: '强化属性', look: 'heading', x: 24, y: 12 }),
    row('gpAttrs', { gap: 28, horizontalCenter: 0, y: 50 }),
  ),
  panel(
    { x: 12, y: 816, width: 696, height: 96 },
    label('labStage', { x: 24, width: 648, textAlign: 'center', verticalCenter: 0 }),
  ),
);

/** Raises the level of a card, as far as its parts let it. */
export class BaGuaPStrengthPanel extends skinned(GrownBaGuaPage, BaGuaPStrengthSkin) {
  static override NAME = '强化';
  static override TAG = TagType.BaGuaPStre;

  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.step.btnUp, this._strengthen);
    this.AddClick(this.btnTips, () => {
      const levels = GG.BaGuaPModel.mBasicfg?.addlevel ?? 0;
      GG.ViewManager.open('BaGuaPTipsPanel', `全部八卦牌每觉醒+1，可以提升强化上线${levels}级`);
    });
    this.AddClick(
      this.btnPreview,
      () => this.card && GG.ViewManager.open('BaGuaPSkillPrePanel', '强化预览', previewStages(this.card)),
    );
  }

  protected override showGrown({ type, name, quality }: BaguaTypeRow, card: BaGuaPInfo): void {
    const { strengthLv } = card;
    this.labCard.text = name;
    ItemBase.SetColor(this.labCard, quality);
    this.labLevel.text = `强化等级${strengthLv}/${GG.BaGuaPModel.GetStreLvLimit(type)}`;
    this.labStage.text = nextStage(card);
    this.powerLabel.text = powerOf(card.GetStrengthAttrs(), card.GetStrengthAddAttrs());
    UIHelper.SetGroupAttrs(this.gpAttrs, card.GetStrengthAttrs());
    this.ring.show(partsOf(type));
    this.step.show(strengthLv < BaGuaPModel.MAX_STRENGTH_LV ? (card.GetStrengthCfg()?.cost ?? []) : undefined);
  }

  private _strengthen(): void {
    const { card } = this;
    if (!card) return;
    if (card.strengthLv >= GG.BaGuaPModel.GetStreLvLimit(card.type)) {
      GG.UserTips.InfoTip('请提升觉醒等级增加上限!');
      return;
    }
    if (Checker.Datas(card.GetStrengthCfg()?.cost, true, true)) GG.BaGuaPModel.SendLevel(card.type, 0);
  }
}
