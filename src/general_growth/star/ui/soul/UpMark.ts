import { Tween } from '../../../../engine/time/tween';
import { image } from '../../../../engine/ui/parts';
import { part, skin, skinned } from '../../../../engine/ui/skin';
import { Component } from '../../../../ui/framework/Component';
import { whole } from '../../../../ui/framework/skinParts';

const UpMarkSkin = skin(
  'UpMarkSkin',
  { width: 40, height: 40 },
  image('arrow', { source: 'tyzy_jiantoulv', ...whole }),
);

const half = 400;

/** An arrow that pulses while something can rise. */
export class UpMark extends skinned(Component, UpMarkSkin) {
  set isOn(isOn: boolean) {
    this.visible = isOn;
    this._pulse();
  }

  protected override addEvents(): void {
    this._pulse();
  }

  protected override delEvents(): void {
    Tween.removeTweens(this.arrow);
  }

  private _pulse(): void {
    Tween.removeTweens(this.arrow);
    this.arrow.alpha = 1;
    if (this.visible && this.stage) Tween.get(this.arrow, { loop: true }).to({ alpha: 0 }, half).to({ alpha: 1 }, half);
  }
}

export const upMark = part(UpMark);
