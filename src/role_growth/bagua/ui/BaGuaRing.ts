import { Touch, type TouchEvent } from '../../../engine/input/touch';
import { group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { Component } from '../../../ui/framework/Component';
import { redPoint, whole } from '../../../ui/framework/skinParts';
import { parts } from '../baguaRules';
import { placeAt, pointOf, ringSize } from '../ringPlaces';

const size = 78;

const BaGuaSlotSkin = skin(
  'BaGuaSlotSkin',
  { width: size, height: size, anchorOffsetX: size / 2, anchorOffsetY: size / 2, touchEnabled: false },
  image('imgPart', whole),
  image('imgSelect', { source: 'ui_tyzy_xuanzhong', left: -5, right: -5, top: -5, bottom: -5 }),
  label('labLevel', { look: 'number', right: 2, bottom: 0 }),
  redPoint({ right: 0, top: 0 }),
);

class BaGuaSlot extends skinned(Component, BaGuaSlotSkin) {}

export interface RingPart {
  picture: string;
  /** Without it only the picture is shown. */
  level?: number;
  isRed?: boolean;
  isChosen?: boolean;
}

const BaGuaRingSkin = skin(
  'BaGuaRingSkin',
  { width: ringSize, height: ringSize, touchEnabled: true, touchChildren: false },
  image('imgRing', { source: 'ui_bagua_ring', ...whole }),
  group('gpSlots', whole),
);

/** Eight things around a centre: the parts of a card, its runes or its gates. */
export class BaGuaRing extends skinned(Component, BaGuaRingSkin) {
  /** Called with the place that the player taps. */
  onChoose: ((place: number) => void) | undefined;
  private readonly _slots = Array.from({ length: parts }, (_, place) =>
    this.gpSlots.addChild(Object.assign(new BaGuaSlot(), pointOf(place))),
  );

  /** One for each place; where there is nothing the place stays empty. */
  show(shown: readonly (RingPart | undefined)[]): void {
    this._slots.forEach((slot, place) => {
      const one = shown[place];
      slot.visible = one !== undefined;
      if (!one) return;
      const { picture, level, isRed = false, isChosen = false } = one;
      slot.imgPart.source = picture;
      slot.labLevel.text = level === undefined ? '' : `+${level}`;
      slot.redPoint.visible = isRed;
      slot.imgSelect.visible = isChosen;
    });
  }

  protected override addEvents(): void {
    this.AddEvent(Touch.TAP, this._tap, this, this);
  }

  private _tap({ stageX, stageY }: TouchEvent): void {
    const { x, y } = this.globalToLocal(stageX, stageY);
    const place = placeAt(x, y);
    if (place !== undefined) this.onChoose?.(place);
  }
}

export const baGuaRing = part(BaGuaRing);
