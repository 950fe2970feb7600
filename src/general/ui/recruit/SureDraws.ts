/*
 * Tells in one line how many more draws make a five-star general certain. The owner calls show
 * with the kind of draw, and drawsToTheBest supplies the number or undefined.
 */
import { Component } from '../../../engine/ui/Component';
import { row } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { drawsToTheBest } from '../../recruitCost';

const SureDrawsSkin = skin(
  'SureDrawsSkin',
  { touchEnabled: false },
  row(
    { gap: 6, align: 'center' },
    label({ text: '再招募', look: 'outlined' }),
    label('labCount', { look: 'outlined', textColor: 0xffd84a, size: 30 }),
    label({ text: '次，必得五星武将', look: 'outlined' }),
  ),
);

/** Number of draws after which a good general is certain; hidden where none is. */
export class SureDraws extends skinned(Component, SureDrawsSkin) {
  show(type: number): void {
    const count = drawsToTheBest(type);
    // Compared with undefined on purpose: a plain truth test would hide the line for a count of 0
    // too. Hiding the component takes the fixed words along with the number.
    UIHelper.SetVisible(this, count !== undefined);
    this.labCount.text = count ?? '';
  }
}

export const sureDraws = part(SureDraws);
