import type { RewardEntry } from '../../../../core/helpers/Util';
import { GG } from '../../../../core/registry/GG';
import { progressBar } from '../../../../engine/ui/ProgressBar';
import { skinned } from '../../../../engine/ui/skin';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import type { GeneralGemItemData } from '../../GeneralGemItemData';
import { attributesAt, GemPage, gemPageSkin } from './GemPage';

const GeneralGemUpLayerSkin = gemPageSkin(
  'GeneralGemUpLayerSkin',
  '自动进阶',
  attributesAt('charAttr', '特性属性', 574),
  attributesAt('layerAttr', '进阶属性', 694),
  progressBar('bar', { width: 560, height: 32, horizontalCenter: 0, y: 850 }),
);

/** Layers of a gem, each of which takes several advances. They go on by themselves until the layer is complete. */
export class GeneralGemUpLayerPanel extends skinned(GemPage, GeneralGemUpLayerSkin) {
  static override NAME = '进阶';

  private _layer = 0;

  override OnOpen(): void {
    this.autoBtns = [this.step.btnUp];
    this.CreateAuto('自动进阶');
    super.OnOpen();
  }

  override GetCost(): readonly RewardEntry[] {
    return this.gem?.gemData.upLayCost ?? [];
  }

  override SendAutoAdvance(): void {
    if (this.gem) GG.genGemModel.sendGemUpLay(this.gem);
  }

  override StopAuto(): boolean {
    return !this.GetCost().length || this.gem?.gemData.gemLay !== this._layer;
  }

  protected override showGem({ gemData }: GeneralGemItemData): void {
    this._layer = gemData.gemLay;
    UIHelper.SetGroupAttrs(this.charAttr, gemData.gemCharAttrs);
    UIHelper.SetGroupAttrs(this.layerAttr, gemData.gemUpLayAttrs);
    this.bar.maximum = gemData.gemUpLayerExp;
    this.bar.value = gemData.gemLayExp;
    this.step.show(gemData.upLayCost?.slice(0, 1));
  }
}
