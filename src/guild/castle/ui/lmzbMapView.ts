/*
 * Wraps the battle map as the single tab of a guild window, which opens under the same OPENID as
 * its panel.
 */
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { GuildWindow } from '../../ui/GuildWindow';
import { lmzbMapPanel } from './lmzbMapPanel';

/** The castle battle of the guilds. */
export class lmzbMapView extends GuildWindow {
  static override OPENID = DeblockingType.TYPE_1042;
  static GET_TAB_DATAS = () => tabsOf(lmzbMapPanel);
}
