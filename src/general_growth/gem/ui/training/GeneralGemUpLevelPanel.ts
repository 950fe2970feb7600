import { GG } from '../../../../core/registry/GG';
import { skinned } from '../../../../engine/ui/skin';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import type { GeneralGemItemData } from '../../GeneralGemItemData';
import { attributesAt, GemPage, gemPageSkin } from './GemPage';

const GeneralGemUpLevelSkin = gemPageSkin(
  'GeneralGemUpLevelSkin',
  '升级',
  attributesAt('charAttr', '特性属性', 574),
  attributesAt('levelAttr', '等级属性', 694),
);

/** Levels of a gem. */
export class GeneralGemUpLevelPanel extends skinned(GemPage, GeneralGemUpLevelSkin) {
  static override NAME = '升级';

  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.step.btnUp, () => this.gem && GG.genGemModel.sendGemUplv(this.gem));
  }

  protected override showGem({ gemData }: GeneralGemItemData): void {
    UIHelper.SetGroupAttrs(this.charAttr, gemData.gemCharAttrs);
    UIHelper.SetGroupAttrs(this.levelAttr, gemData.gemUpLvAttrs);
    this.step.show(gemData.uplvCost?.slice(0, 1));
  }
}
