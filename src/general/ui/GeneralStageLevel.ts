import { Component } from '../../engine/ui/Component';
import { row } from '../../engine/ui/Group';
import type { Image } from '../../engine/ui/Image';
import { image } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';

const unlit = 'ui_wj_baoshi04';
const pip = () => image({ source: unlit, width: 24, height: 24 });

const GeneralStageGroupSkin = skin(
  'GeneralStageGroupSkin',
  { touchEnabled: false },
  row('grpStage', { gap: 4 }, pip(), pip(), pip(), pip(), pip()),
);

/** A stage's own pip. */
const litOf = (stage: number): string =>
  ['ui_wj_baoshi01', 'ui_wj_baoshi'][Math.ceil(stage / 5) - 1] ?? 'ui_wj_baoshi05';

/** How far a general has advanced. Further stages take the pips again, in another colour. */
export class GeneralStageLevel extends skinned(Component, GeneralStageGroupSkin) {
  set StageLv(stage: number | undefined) {
    if (stage === undefined) return;
    const pips = this.grpStage.children as readonly Image[];
    pips.forEach((image, index) => {
      // The last reached stage that this pip stands for.
      const rounds = Math.floor((stage - index - 1) / pips.length);
      image.source = rounds < 0 ? unlit : litOf(index + 1 + rounds * pips.length);
    });
  }
}
