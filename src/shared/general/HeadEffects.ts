import type { Component } from '../../engine/ui/Component';
import { GeneralConst } from '../../general/constants/GeneralConst';
import type { NewGeneralInfo } from '../../general/NewGeneralInfo';
import { EffectSlot } from '../../ui/widgets/item/EffectSlot';

/** By display quality: around the frame, and over the stars. */
const effects: Readonly<Record<number, readonly [frame: string, star: string]>> = {
  6: ['eff_ui_frame6', 'eff_ui_star5'],
  7: ['eff_ui_frame5', 'eff_ui_star5'],
  8: ['eff_ui_frame5', 'eff_ui_star5'],
};

export const frameEffect = (quality: number): string => effects[quality]?.[0] ?? '';
export const starEffect = (quality: number): string => effects[quality]?.[1] ?? '';

/** What shines on the head of a good general: his frame, his stars, and his magic crystal. */
export class HeadEffects {
  private readonly _slots: readonly EffectSlot[];

  /** `frame` is given where the frame is higher than the head. */
  constructor(head: Component, frame = head) {
    this._slots = [frame, head, head, head].map((place) => new EffectSlot(place));
  }

  show(general: NewGeneralInfo | undefined): void {
    const quality = GeneralConst.GetQualityByStarLv(general?.mstar ?? 0);
    const crystal = general?.IsActMagicCrystal() ? ['eff_mojing01_1', 'eff_mojing01_2'] : [];
    const shown = [frameEffect(quality), starEffect(quality), ...crystal];
    this._slots.forEach((slot, index) => {
      slot.show(shown[index]);
    });
  }

  cameBack(): void {
    for (const slot of this._slots) slot.cameBack();
  }

  wentAway(): void {
    for (const slot of this._slots) slot.wentAway();
  }
}
