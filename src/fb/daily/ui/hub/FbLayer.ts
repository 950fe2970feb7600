import { DeblockingType } from '../../../../core/deblocking/DeblockingType';
import { skinned } from '../../../../engine/ui/skin';
import { FubenSkin } from '../../../../ui/framework/FubenSkin';
import { FullView } from '../../../../ui/framework/FullView';
import { tabsOf } from '../../../../ui/framework/TabViewData';
import { classNamed } from '../../../../ui/framework/windowClasses';
import { MainFbPanel } from './MainFbPanel';

/** The dungeons: those of the player alone, and those of teams. */
export class FbLayer extends skinned(FullView, FubenSkin) {
  static override OPENID = DeblockingType.TYPE_35;
  static GET_TAB_DATAS = () => tabsOf(MainFbPanel, 'CrossTeamPanel');

  /** A number is for the page that opens. */
  override OnOpen(data?: number): void {
    this.showPages(0, data);
  }

  override OnClose(): void {
    classNamed('MainBottomPanel').CloseNav(this);
  }
}
