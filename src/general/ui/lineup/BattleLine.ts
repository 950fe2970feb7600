import { GG } from '../../../core/registry/GG';
import { group } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { generalShowPanel } from '../../../shared/general/GeneralShowPanel';
import { Component } from '../../../ui/framework/Component';
import { GeneralConst } from '../../constants/GeneralConst';

/** Where the five stand: the first in the middle of the front, the last two behind the others. */
const spots = [
  { x: 360, y: 300 },
  { x: 222, y: 282 },
  { x: 498, y: 282 },
  { x: 84, y: 264 },
  { x: 636, y: 264 },
] as const;

const spot = (place: number) =>
  group(
    { ...spots[place]!, width: 1, height: 1 },
    generalShowPanel(`figure${place}` as 'figure0', { touchEnabled: false, scaleX: 0.9, scaleY: 0.9 }),
    label(`labName${place}` as 'labName0', { look: 'outlined', horizontalCenter: 0, y: 8, wordWrap: false }),
  );

// Those in front are drawn last.
const BattleLineSkin = skin(
  'BattleLineSkin',
  { width: 720, height: 330, touchEnabled: false, touchChildren: false },
  ...[3, 4, 1, 2, 0].map(spot),
);

/** The generals of the battle line, as they will stand in the field. */
export class BattleLine extends skinned(Component, BattleLineSkin) {
  show(dbids: readonly number[]): void {
    spots.forEach((_, place) => {
      this._showPlace(place, dbids[place] ?? 0);
    });
  }

  private _showPlace(place: number, dbid: number): void {
    const general = GG.GeneralModel.GetActPetInfo(dbid);
    const figure = this[`figure${place}` as 'figure0'];
    const name = this[`labName${place}` as 'labName0'];
    name.text = general?.mName ?? '';
    name.textColor = GeneralConst.GetTxtNameColorByQaulity(GeneralConst.GetQualityByStarLv(general?.mstar ?? 0));
    if (general) figure.ShowMyGeneral(general);
    else figure.CleanAvatar();
  }
}

export const battleLine = part(BattleLine);
