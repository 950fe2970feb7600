/*
 * Opens a window with a tab for each kind of treasure hunt and marks the tabs where a draw is free
 * or paid for by tokens. OnOpen stores the kinds, builds the tabs from them, and only then follows
 * _showDots. The dots are found by position, so mTypes has to stay in the order of the tabs.
 */
import { GG } from '../../../../core/registry/GG';
import { skinned } from '../../../../engine/ui/skin';
import { isHuntOpen, openHunts } from '../../../../shared/trade/openHunts';
import { FubenSkin } from '../../../../ui/framework/FubenSkin';
import { FullFrame } from '../../../../ui/framework/FullView';
import { CreateTabViewData, type TabViewData } from '../../../../ui/framework/TabViewData';
import { NewTreasureType } from '../../../constants/NewTreasureType';
import { ComTreasureBase } from './ComTreasureBase';
import { ComTreasureStyle1Panel } from './ComTreasureStyle1Panel';

function tabOf(treasureType: number): TabViewData {
  const page = treasureType === NewTreasureType.DUNSHU_12 ? ComTreasureStyle1Panel : ComTreasureBase;
  // A kind without a row still gets its tab, with an empty name and icon.
  const { name = '', icon = '' } = GG.Config.LuckTypeConfig[treasureType] ?? {};
  return CreateTabViewData(page, { treasureType, name, icon, title: name });
}

/** Treasure hunts, each a page. */
export class ComTreasureBaseMainWin extends skinned(FullFrame, FubenSkin) {
  private mTypes: readonly number[] = [];

  static open = (kinds: readonly number[]): void => {
    GG.ViewManager.open('ComTreasureBaseMainWin', kinds);
  };

  /** One that is locked keeps the window closed, and says what it takes. */
  static openCheck = (kinds: readonly number[] = openHunts()): boolean =>
    kinds.length > 0 && kinds.every((kind) => isHuntOpen(kind, false));

  /**
   * Opened without kinds, it shows those that openHunts gives, beginning with the first tab.
   */
  override OnOpen(kinds: readonly number[] = openHunts(), tab = 0): void {
    this.mTypes = kinds;
    this.commonWindowBg.SetTabView(this.mTypes.map(tabOf));
    this.commonWindowBg.OnAdded(this, tab);
    this.follow(this._showDots);
  }

  private _showDots(): void {
    for (const [at, kind] of this.mTypes.entries()) {
      const dot = this.commonWindowBg.GetTalRedTarget(at);
      // A tab may have no dot to offer, and is then passed over.
      if (dot) dot.visible = GG.TreasureHuntModel.IsShowRp(kind);
    }
  }
}
