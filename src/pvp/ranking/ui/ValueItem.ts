/*
 * Draws one row of a ranking: place, name, VIP level, how far the player is, and his number. The
 * place decides the look: the first three get a badge, a ground and a colour of their own, later
 * ones a plain ground and their place as text.
 */
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { Color } from '../../../ui/widgets/Color';
import { type RankEntry, rankNumber, reachedBy } from '../rankKinds';

const line = { verticalCenter: 0, wordWrap: false } as const;

const RankingValueItemSkin = skin(
  'RankingValueItemSkin',
  { width: 552, height: 54 },
  image('imgBg', whole),
  image('imgPlace', { x: 14, width: 46, height: 46, verticalCenter: 0 }),
  label('lbPlace', { x: 10, width: 54, textAlign: 'center', ...line }),
  label('lbName', { x: 76, maxWidth: 180, ...line }),
  label('lbVip', { x: 264, ...line }),
  label('lbLevel', { x: 316, width: 100, textAlign: 'center', ...line }),
  label('lbPower', { right: 16, ...line }),
);

const podium = [
  { ground: 'ui_pm_huang', color: Color.RankFirstColor },
  { ground: 'ui_pm_zi', color: Color.RankSecondColor },
  { ground: 'ui_pm_lan', color: Color.RankThirdColor },
];

/** Somebody in a ranking, with the type of that. */
export interface RankRow {
  entry: RankEntry;
  type: number;
}

export class ValueItem extends skinned(ItemRenderer<RankRow>, RankingValueItemSkin) {
  protected override dataChanged(): void {
    const { entry, type } = this.data;
    const { pos = 0, name = '', vip = 0, power = 0 } = entry;
    // Places count from 1 and the array from 0: place 1 reads index 0. Place 4, or 0 when `pos` is
    // absent, finds nothing and gets the grey look.
    const { ground, color } = podium[pos - 1] ?? { ground: 'tyzy_kuang3', color: Color.Gray };
    const hasBadge = pos > 0 && pos <= podium.length;
    this.imgBg.source = ground;
    // Badge and number exclude each other, and both are set every time, so a row that is given
    // other data keeps nothing of the former place.
    this.imgPlace.source = hasBadge ? `ui_jj_pmicon_${pos}` : '';
    this.lbPlace.text = hasBadge ? '' : String(pos);
    this.lbName.text = name;
    this.lbVip.text = `V${vip}`;
    this.lbLevel.text = reachedBy(entry, type);
    this.lbPower.text = rankNumber(power);
    // Includes the grey case, so a row that showed the first place does not keep its colour.
    for (const text of [this.lbPlace, this.lbName, this.lbVip, this.lbLevel, this.lbPower]) text.textColor = color;
  }
}
