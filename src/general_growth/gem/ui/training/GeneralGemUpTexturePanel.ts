import { GG } from '../../../../core/registry/GG';
import { row } from '../../../../engine/ui/Group';
import { image, label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { panel } from '../../../../ui/widgets/small/panel';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { TEXTURE_STEPS } from '../../GeneralGemData';
import type { GeneralGemItemData } from '../../GeneralGemItemData';
import { gainOf, ownGain } from '../gains';
import { attributesAt, GemPage, gemPageSkin } from './GemPage';

const pip = () => image({ source: 'ui_wjbs_shenwen', width: 72, height: 72 });

const GeneralGemUpTextureSkin = gemPageSkin(
  'GeneralGemUpTextureSkin',
  '刻画',
  panel(
    { x: 12, y: 574, width: 696, height: 160 },
    label('levelLabel', { look: 'heading', x: 24, y: 14 }),
    label('descLabel', { right: 24, y: 16, wordWrap: false }),
    row('pips', { gap: 36, horizontalCenter: 0, y: 68 }, pip(), pip(), pip(), pip(), pip()),
  ),
  attributesAt('texAttr', '神纹属性', 746),
);

/** Textures of a gem, five to a layer. */
export class GeneralGemUpTexturePanel extends skinned(GemPage, GeneralGemUpTextureSkin) {
  static override NAME = '神纹';

  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.step.btnUp, () => this.gem && GG.genGemModel.sendGemUpTex(this.gem));
  }

  protected override showGem({ gemData }: GeneralGemItemData): void {
    const { gemTex, upTexCost } = gemData;
    this.levelLabel.text = `神纹${Math.floor(gemTex / TEXTURE_STEPS)}重`;
    this.descLabel.textFlow = gainOf(ownGain, gemData.gemTexCharValue);
    const lit = upTexCost ? gemTex % TEXTURE_STEPS : TEXTURE_STEPS;
    this.pips.children.forEach((one, index) => {
      UIHelper.SetGrayFilter(one, index >= lit);
    });
    UIHelper.SetGroupAttrs(this.texAttr, gemData.gemTexAttrs);
    this.step.show(upTexCost?.slice(0, 1));
  }
}
