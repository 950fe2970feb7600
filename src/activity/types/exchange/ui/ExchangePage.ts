import type { ItemRendererClass } from '../../../../engine/ui/ItemRenderer';
import type { List } from '../../../../engine/ui/List';
import { label } from '../../../../engine/ui/parts';
import { activityRows, activitySkin, bannerHeight } from '../../../../shared/activities/activitySkins';
import { TradePage } from '../../../ui/TradePage';
import type { ExchangeData } from '../ExchangeData';

/** `lbMaterial` says what the player has to trade. */
export const exchangeSkin = (name: string, item: ItemRendererClass) =>
  activitySkin(
    name,
    label('lbMaterial', { look: 'heading', size: 22, x: 24, y: bannerHeight + 14, wordWrap: false }),
    activityRows(item, bannerHeight + 54),
  );

/** Base of the pages that trade one thing for others. */
export class ExchangePage<Data extends ExchangeData> extends TradePage<Data> {
  declare readonly list: List;

  override UpdateContent(): void {
    this.list.dataProvider = this.activity.GetShowList();
  }
}
