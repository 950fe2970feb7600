/*
 * Frames TaoFaMJChallengePanel as the single tab of a full window and keeps the red dot of that
 * tab up to date. The dot depends on the chapter in selectCharId, which TaoFaMJMainPanel sets
 * before it opens this window.
 */
import { DeblockingType } from '../../../../core/deblocking/DeblockingType';
import { GG } from '../../../../core/registry/GG';
import { skinned } from '../../../../engine/ui/skin';
import { FubenSkin } from '../../../../ui/framework/FubenSkin';
import { FullView } from '../../../../ui/framework/FullView';
import { tabsOf } from '../../../../ui/framework/TabViewData';
import { TaoFaMJModel } from '../../TaoFaMJModel';
import { TaoFaMJChallengePanel } from './TaoFaMJChallengePanel';

/** A chapter: its stages, and the teams that fight for them. */
export class TaoFaMJChallengeWin extends skinned(FullView, FubenSkin) {
  static override OPENID = DeblockingType.TYPE_2126;
  static GET_TAB_DATAS = () => tabsOf(TaoFaMJChallengePanel);

  override OnOpen(tab = 0): void {
    super.OnOpen(tab);
    this.follow(this._showDot);
  }

  private _showDot(): void {
    // The tab is found by the name of its panel, so this string must change with the class. If no
    // dot is found, nothing is done.
    const dot = this.commonWindowBg.GetTagRed('TaoFaMJChallengePanel');
    if (dot) dot.visible = GG.TaoFaMJModel.IsChapterRed(TaoFaMJModel.selectCharId);
  }
}
