import { tabsOf } from '../../../ui/framework/TabViewData';
import { GuildWindow } from '../../ui/GuildWindow';
import { CropsPanel } from './CropsPanel';

/** The window of the event in which guilds rob each other's grain. */
export class CropsMainPanel extends GuildWindow {
  static GET_TAB_DATAS = () => tabsOf(CropsPanel);
}
