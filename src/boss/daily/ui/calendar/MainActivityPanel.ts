import { list } from '../../../../engine/ui/List';
import { scroller } from '../../../../engine/ui/Scroller';
import { skinned } from '../../../../engine/ui/skin';
import { TagType } from '../../../../redpoint/constants/TagType';
import { BaseView } from '../../../../ui/framework/BaseView';
import { pageSkin } from '../../../../ui/framework/pageSkin';
import { todaysActivities } from '../../openings';
import { TimeActItem } from './TimeActItem';

const MainActivityPanelSkin = pageSkin(
  'MainActivityPanelSkin',
  scroller({ x: 14, y: 10, width: 692, height: 1050 }, list('actList', { itemRenderer: TimeActItem, gap: 8 })),
);

/** What opens at certain times today. */
export class MainActivityPanel extends skinned(BaseView, MainActivityPanelSkin) {
  static override NAME = '限时活动';
  static override ICON = 'rc_xshd';
  static override TITLE = '日常';
  static override TAG = TagType.Active;

  override OnOpen(): void {
    this.follow(this._showList);
  }

  private _showList(): void {
    this.actList.dataProvider = todaysActivities();
  }
}
