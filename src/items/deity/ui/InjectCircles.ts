/*
 * Lays ten lights in a circle and turns on as many as the stage given to `show`. The stage of the
 * last call is remembered, which lets the next call tell newly reached lights from old ones;
 * `clear` turns all of them off and forgets it.
 */
import type { Container } from '../../../engine/display/Container';
import { Component } from '../../../engine/ui/Component';
import { group } from '../../../engine/ui/Group';
import { image } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { whole } from '../../../ui/framework/skinParts';
import { UIHelper } from '../../../ui/widgets/UIHelper';

const [count, radius, size] = [10, 178, 56];
const [lit, lighting] = ['eff_ui_zhuling02', 'eff_ui_zhuling01'];

const place = (index: number) => {
  // Index 0 lies at the top (x 178, y 0) and the rest follow clockwise; index 5 is at the bottom
  // (x 178, y 356).
  const angle = (index / count) * 2 * Math.PI;
  return { x: radius * (1 + Math.sin(angle)), y: radius * (1 - Math.cos(angle)), width: size, height: size };
};

const InjectCirclesSkin = skin(
  'InjectCirclesSkin',
  { width: 2 * radius + size, height: 2 * radius + size, touchEnabled: false, touchChildren: false },
  group(
    'circles',
    whole,
    ...Array.from({ length: count }, (_, index) => group(place(index), image({ source: 'ui_sz_zhuling', ...whole }))),
  ),
);

/** A ring of lights, one for each stage of infusion. */
export class InjectCircles extends skinned(Component, InjectCirclesSkin) {
  private _stage = 0;

  /** A stage that was just reached lights up before it shines. */
  show(stage: number, isNew = false): void {
    this._each((circle, index) => {
      // Going from stage 3 to 4 plays this on index 3 alone. A repeated call with `isNew` still
      // set plays nothing, because `_stage` has caught up by then.
      if (isNew && index >= this._stage && index < stage) UIHelper.PlayEff(circle, lighting, 0.7);
      UIHelper.SetBtnEffe(circle, lit, index < stage, 0.45, 0.45, size / 2, size / 2);
    });
    this._stage = stage;
  }

  clear(): void {
    this._each((circle) => UIHelper.SetBtnEffe(circle, lit, false));
    this._stage = 0;
  }

  private _each(act: (circle: Container, index: number) => void): void {
    (this.circles.children as readonly Container[]).forEach(act);
  }
}

export const injectCircles = part(InjectCircles);
