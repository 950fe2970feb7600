import type { Button } from '../../../engine/ui/Button';
import { Component } from '../../../engine/ui/Component';
import { group, row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { away, whole } from '../../framework/skinParts';

const number = { bold: true, stroke: 2, strokeColor: 0x3a1a08, wordWrap: false } as const;

const PowerLabelSkin = skin(
  'PowerLabelSkin',
  { minWidth: 240, height: 52, touchEnabled: false, touchThrough: true },
  image('bg', { source: 'ui_zdl_tishibg', ...whole, slice: [60, 8, 60, 8] }),
  row(
    'gpLabel',
    { gap: 8, align: 'center', horizontalCenter: 0, verticalCenter: 0 },
    label('labName', { text: '战力', textColor: 0xf6ead0, ...number }),
    label('label', { size: 30, textColor: 0xffd84a, ...number }),
  ),
  group('gpNotShow', away, group(label('upLabel', { textColor: 0x66d266, ...number }))),
);

/** The combat power, with what an upgrade would add to it. */
export class PowerLabel extends skinned(Component, PowerLabelSkin) {
  /** Where a skin has it: explains the power. Its taps reach the window as taps on the power. */
  declare readonly checkAttr?: Button;
  private _power: number | string = '';

  get text(): number | string {
    return this._power;
  }
  set text(power: number | string) {
    this._power = power;
    this.label.text = ` ${power}`;
  }

  /** Without a next power there is no upgrade, and nothing is shown of one. */
  setUpLabel(power: number, next?: number): void {
    this.label.text = power;
    const gain = (next ?? 0) - power;
    const up = this.upLabel.parent!;
    if (!next) this.gpNotShow.addChild(up);
    else if (gain > 0) this.gpLabel.addChild(up);
    if (next) this.upLabel.text = `+${Math.max(0, gain)}`;
  }

  /** Says whose power it is, or what counts for it. */
  set caption(text: string) {
    this.labName.text = text;
  }

  /** Any value hides the ground. */
  set hideBg(_value: unknown) {
    this.bg.visible = false;
  }
}

export const powerLabel = part(PowerLabel);
