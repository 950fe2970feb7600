import { Component } from '../../../engine/ui/Component';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { EffectSlot } from '../item/EffectSlot';

/** Of the icons for which effects are drawn: at this size the effect is as large as it was drawn. */
const side = 79;

const LoopingEffectSkin = skin('LoopingEffectSkin', { width: side, height: side, touchEnabled: false });

/** An effect that plays again and again about the middle of the component, for as long as that can be seen. */
export class LoopingEffect extends skinned(Component, LoopingEffectSkin) {
  private readonly _effect = new EffectSlot(this);

  /** Nothing for none. */
  show(name: string | undefined): void {
    this._effect.show(name);
  }

  protected override onAddedToStage(): void {
    super.onAddedToStage();
    this._effect.cameBack();
  }

  protected override onRemovedFromStage(): void {
    super.onRemovedFromStage();
    this._effect.wentAway();
  }
}

export const loopingEffect = part(LoopingEffect);
