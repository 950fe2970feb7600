/*
 * Draws the tab of one offer: an icon for the kind of condition and a red point if its next gift
 * can be had. Both come from the offer and the model each time the data changes.
 */
import { GG } from '../../../../core/registry/GG';
import { image } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { RewardState } from '../../../../general_growth/shared/constants/RewardState';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { redPoint, whole } from '../../../../ui/framework/skinParts';
import type { GodPieOffer } from '../GodPieOffer';

const GodPieItemSkin = skin(
  'GodPieItemSkin',
  { width: 80, height: 92 },
  image('ground', { source: 'ui_tab_select', ...whole, visible: false }),
  image('icon', { width: 72, height: 72, horizontalCenter: 0, verticalCenter: 0 }),
  redPoint({ right: 0, top: 0 }),
).withStates({ selected: { ground: { visible: true } } });

/** By what the offer asks for, and where it asks for nothing. */
const icons = ['ui_tjhl_yq4', 'ui_tjhl_yq2', 'ui_tjhl_yq3', 'ui_tjhl_yq1'];

/** The tab of an offer. */
export class GodPieItem extends skinned(ItemRenderer<GodPieOffer>, GodPieItemSkin) {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { GodPieModel: model } = GG;
    const { condType, gifts } = this.data;
    // The first gift speaks for the whole offer. Without a target the icon is the first one, and
    // so it is for a condition that has no picture, such as 4.
    this.icon.source = icons[gifts[0]?.target ? condType : 0] ?? icons[0]!;
    // Looks at the first gift not used up, not at later ones. An offer without gifts gives place
    // -1, which counts as taken and shows no point.
    const next = model.GetInfoStateByIndex(this.data, model.GetInfoIndex(this.data));
    this.redPoint.visible = next === RewardState.CanGet;
  }
}
