/*
 * Shows the material exchange as a list of trade rows with the player's remaining material written
 * above it. The shared exchange row and page supply the row behaviour and fill the list; the panel
 * then adds the line with the material's name and amount.
 */
import { skinned } from '../../../../engine/ui/skin';
import { activityRowSkin } from '../../../../shared/activities/activitySkins';
import type { ActivityType10Data, TradeRow } from '../ActivityType10Data';
import { ExchangeItem } from './ExchangeItem';
import { ExchangePage, exchangeSkin } from './ExchangePage';

export class ActivityType10Item extends skinned(ExchangeItem<TradeRow>, activityRowSkin('ActivityType10ItemSkin')) {}

const ActivityType10Skin = exchangeSkin('ActivityType10Skin', ActivityType10Item);

/** Trades a material for other things. */
export class ActivityType10Panel extends skinned(ExchangePage<ActivityType10Data>, ActivityType10Skin) {
  static override ICON = 'ui_kfhd_icon5';

  override UpdateContent(): void {
    super.UpdateContent();
    this.lbMaterial.text = `剩余${this.activity.GetMaterialName()}数量：${this.activity.count}个`;
  }
}
