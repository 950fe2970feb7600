import { TextFlowMaker } from '../../core/text/TextFlowMaker';
import { Component } from '../../engine/ui/Component';
import { group, row } from '../../engine/ui/Group';
import { image, label } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import { away } from '../framework/skinParts';

/** Wide enough for a sentence, narrow enough for every screen. */
const maxTextWidth = 540;

export const TipsSkin = skin(
  'TipsSkin',
  { horizontalCenter: 0, minHeight: 54 },
  group(
    'group',
    { horizontalCenter: 0 },
    image('bg', { source: 'ui_zd_bm_tishibg', left: 0, right: 0, top: 2, bottom: 2, slice: [60, 8, 60, 8] }),
    row(
      { gap: 8, left: 40, right: 40, top: 12, bottom: 12, align: 'center' },
      image('icon', { width: 36, height: 36, ...away }),
      label('lab', { look: 'outlined', textColor: 0xfff5e0, maxWidth: maxTextWidth, textAlign: 'center' }),
    ),
  ),
);

const backgrounds: Readonly<Record<number, string>> = { 4: 'ui_tyzy_zbts', 5: 'ui_tyzy_zbts2', 6: 'ui_tyzy_zbts3' };

/** The line pops up, stays to be read, and fades. */
const durations = [500, 500, 200] as const;

/** One line of a toast. */
export class TipsItem extends skinned(Component, TipsSkin) {
  /** Where the line is going, and how fast in pixels a millisecond; both are the layer's. */
  endPos = 0;
  speed = 0;
  step = 0;
  time = 0;
  markup = '';

  /** Rich text. The line starts anew. */
  set text(markup: string) {
    this.markup = markup;
    this.lab.textFlow = TextFlowMaker.generateTextFlow(markup);
    this.step = 0;
    this.time = 0;
    this.group.y = 0;
    this.alpha = 1;
  }

  set iconName(picture: string) {
    this.icon.source = picture;
    this.icon.visible = this.icon.includeInLayout = picture !== '';
  }

  set quality(quality: number) {
    this.bg.source = backgrounds[quality] ?? 'ui_zd_bm_tishibg';
  }

  /** Answers whether the line is still to be seen. */
  advance(milliseconds: number): boolean {
    const duration = durations[this.step];
    if (duration === undefined) return false;
    this.time += milliseconds;
    const part = Math.min(1, this.time / duration);
    if (this.step === 0) this.group.y = -this.height * part;
    else if (this.step === 2) this.alpha = 1 - part;
    if (part < 1) return true;
    this.time = 0;
    this.step++;
    return this.step < durations.length;
  }
}
