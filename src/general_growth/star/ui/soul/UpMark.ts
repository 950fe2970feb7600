/*
 * Blinks an arrow by looping its alpha between 1 and 0. The mark's own visibility holds the wanted
 * state, and the tween runs from it only while the mark is in use.
 */
import type { DisplayObject } from '../../../../engine/display/DisplayObject';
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

/** Starts an endless animation; stop it when the object leaves the screen. */
export function pulse(target: DisplayObject, isOn: boolean): void {
  // Asking again for a blink that already runs must not restart it, or the arrow would jump back
  // to full alpha.
  if (isOn === Tween.isMoving(target)) return;
  Tween.removeTweens(target);
  target.alpha = 1;
  if (isOn) Tween.get(target, { loop: true }).to({ alpha: 0 }, half).to({ alpha: 1 }, half);
}

/** An arrow that pulses while something can rise. */
export class UpMark extends skinned(Component, UpMarkSkin) {
  set isOn(isOn: boolean) {
    this.visible = isOn;
    // Off the stage only the visibility is kept; `addEvents` reads it back to start the tween.
    pulse(this.arrow, isOn && this.stage !== null);
  }

  protected override addEvents(): void {
    pulse(this.arrow, this.visible);
  }

  protected override delEvents(): void {
    pulse(this.arrow, false);
  }
}

export const upMark = part(UpMark);
