/*
 * Draws one entry of the list of rankings: its name, a background that changes while it is
 * selected, and a red point. Whenever the entry gets new data, it sets the name and asks `hasNews`
 * whether the point is shown.
 */
import { GG } from '../../../core/registry/GG';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { redPoint, whole } from '../../../ui/framework/skinParts';
import type { RankKey } from '../RankingModel';

const RankingKeyItemSkin = skin(
  'RankingKeyItemSkin',
  { width: 140, height: 68 },
  image('background', { source: pictures.tab, ...whole }),
  label('lbName', { look: 'button', horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
  redPoint({ right: 0, top: 0 }),
).withStates({ selected: { background: { source: pictures.tabChosen } } });

/** A ranking that can be chosen. */
export class KeyItem extends skinned(ItemRenderer<RankKey>, RankingKeyItemSkin) {
  protected override dataChanged(): void {
    this.lbName.text = this.data.name;
    this.redPoint.visible = this.hasNews();
  }

  protected hasNews(): boolean {
    // Entries with `notRank` ask the gift model about their own type. Real rankings ask without a
    // type, so their points all depend on the same answer.
    const { notRank, type } = this.data;
    return notRank ? GG.AdvancedGiftModel.DoRedPoint(type) : GG.RankingModel.isRedPoint();
  }
}
