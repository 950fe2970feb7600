import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import type { Sproto } from '../../../net/schema';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';

const column = { verticalCenter: 0, wordWrap: false } as const;
export const columnsOfRank = { name: { x: 130 }, power: { x: 400 }, score: { x: 580 } } as const;
const medals = 3;

const vlwsRankItemSkin = skin(
  'vlwsRankItemSkin',
  { width: 680, height: 70 },
  image('Bg', whole),
  image('Icon', { x: 28, width: 52, height: 52, verticalCenter: 0 }),
  label('Rank', { look: 'heading', x: 14, width: 80, textAlign: 'center', ...column }),
  label('Name', { ...columnsOfRank.name, maxWidth: 260, ...column }),
  label('Power', { look: 'outlined', ...columnsOfRank.power, ...column }),
  label('Score', { look: 'heading', ...columnsOfRank.score, ...column }),
);

/** Somebody with his points before the knockout. */
export class vlwsRankItem extends skinned(ItemRenderer<Sproto['warriors_rank']>, vlwsRankItemSkin) {
  protected override dataChanged(): void {
    const { name = '', power = 0, score = 0 } = this.data;
    const place = this.itemIndex + 1;
    this.Bg.source = place % 2 ? 'ui_vlws_paihangdi01' : 'ui_vlws_paihangdi02';
    this.Icon.source = place <= medals ? `ui_jj_pmicon_${place}` : '';
    this.Rank.text = place <= medals ? '' : `${place}名`;
    this.Name.text = name;
    this.Power.text = String(power);
    this.Score.text = String(score);
  }
}
