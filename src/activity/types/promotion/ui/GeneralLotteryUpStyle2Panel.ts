/*
 * Lays up to three looping effects in a centred row over the picture of a promotion page. The
 * first config row names them, and each update shows or hides the slots to match.
 */
import { row } from '../../../../engine/ui/Group';
import { skinned } from '../../../../engine/ui/skin';
import { loopingEffect } from '../../../../ui/widgets/small/LoopingEffect';
import { PromotionPage } from './GeneralLotteryUpPanel';
import { promotionSkin } from './promotionSkin';

const slot = { width: 76, height: 76 } as const;

const GeneralLotteryUpStyle2Skin = promotionSkin(
  'GeneralLotteryUpStyle2Skin',
  row(
    'gpEffects',
    { gap: 110, horizontalCenter: 0, verticalCenter: 20, touchEnabled: false },
    loopingEffect('effect1', slot),
    loopingEffect('effect2', slot),
    loopingEffect('effect3', slot),
  ),
);

/** With some effects over its picture. */
export class GeneralLotteryUpStyle2Panel extends skinned(PromotionPage, GeneralLotteryUpStyle2Skin) {
  override UpdateContent(): void {
    super.UpdateContent();
    if (!this.activity.isOpenActivity()) return;
    const names = this.activity.GetConfig()[0]?.effIds ?? [];
    this.gpEffects.visible = names.length > 0;
    for (const [at, effect] of [this.effect1, this.effect2, this.effect3].entries()) {
      effect.show(names[at]);
      // A slot without a name also leaves the layout, so with two names the row centres just those
      // two instead of keeping a gap for the third.
      effect.visible = effect.includeInLayout = Boolean(names[at]);
    }
  }
}
