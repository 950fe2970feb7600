import { Component } from '../../../engine/ui/Component';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { whole } from '../../framework/skinParts';

const medals = 3;

const RankBadgeSkin = skin(
  'RankBadgeSkin',
  { width: 44, height: 44, touchEnabled: false },
  image('imgMedal', whole),
  label('lbPlace', { look: 'heading', horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
);

/** A place in a ranking: a medal for the first three, a number for the others. */
export class RankBadge extends skinned(Component, RankBadgeSkin) {
  set rank(place: number) {
    const hasMedal = place > 0 && place <= medals;
    this.imgMedal.source = hasMedal ? `ui_jj_pmicon_${place}` : '';
    this.lbPlace.text = hasMedal ? '' : place;
  }
}

export const rankBadge = part(RankBadge);
