import { tabsOf } from '../../../ui/framework/TabViewData';
import { GuildWindow } from '../../ui/GuildWindow';
import { GangBossPanel } from './GangBossPanel';

/** The bosses of the guild in a window of their own. */
export class GangBossMainPanel extends GuildWindow {
  static GET_TAB_DATAS = () => tabsOf(GangBossPanel);
}
