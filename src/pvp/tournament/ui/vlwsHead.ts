/*
 * Draws a seat of the knockout with head and name, and exports the function that places it in a
 * skin.
 */
import { ResDataPath } from '../../../assets/ResDataPath';
import { Component } from '../../../engine/ui/Component';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import type { Sproto } from '../../../net/schema';
import { whole } from '../../../ui/framework/skinParts';

const vlwsPlayer = skin(
  'vlwsPlayer',
  { width: 190, height: 76 },
  image({ source: pictures.row, ...whole }),
  image('icon', { x: 6, width: 60, height: 60, verticalCenter: 0 }),
  label('nameLabel', { look: 'outlined', x: 70, width: 114, verticalCenter: 0 }),
);

/** A seat of the knockout, free until somebody has reached it. */
export class vlwsHead extends skinned(Component, vlwsPlayer) {
  /**
   * The name decides whether the seat is taken. Without one the head is cleared too, since the
   * same seat is filled again for other groups; calling with undefined therefore empties it.
   */
  show({ name = '', sex = 0 }: Sproto['warriors_seat'] = {}): void {
    this.icon.source = name ? ResDataPath.GetRoundHeadImgName(sex) : '';
    this.nameLabel.text = name;
  }
}

export const seatView = part(vlwsHead);
