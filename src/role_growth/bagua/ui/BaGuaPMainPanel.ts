/*
 * Joins the strip of cards with the tabs for awakening, strengthening, runes and gates. The base
 * panel gets the rows, their order and the test for waiting cards through fields, and the choice
 * itself lives in `BaGuaPage`, where the tabs read it too. The arrow buttons move that choice by
 * one, and `mark` brings them in line with the position.
 */
import { rowsOf } from '../../../config/tables';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { inMiddle } from '../../../ui/framework/growing';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { HeadPanel } from '../../../ui/widgets/lists/HeadPanel';
import { headPageSkin } from '../../../ui/widgets/lists/headPageSkin';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { sortCards } from '../sortCards';
import type { BaguaTypeRow } from '../tables';
import { BaGuaFuYinPanel } from './BaGuaFuYinPanel';
import { BaGuaPAwakePanel } from './BaGuaPAwakePanel';
import { BaGuaPage } from './BaGuaPage';
import { BaGuaPHeadItem, isWaiting } from './BaGuaPHeadItem';
import { BaGuaPStrengthPanel } from './BaGuaPStrengthPanel';
import { BaGuaSpecicalPanel } from './BaGuaSpecicalPanel';

/** Beside the ring. */
const turn = { width: 44, height: 80, y: 431 } as const;

const BaGuaPMainSkin = headPageSkin(
  'BaGuaPMainSkin',
  BaGuaPHeadItem,
  ...inMiddle(
    200,
    705,
    button('btnBefore', { skinName: 'LeftButtonSkin', x: 14, ...turn }),
    button('btnNext', { skinName: 'RightButtonSkin', x: 412, ...turn }),
  ),
);

/** The cards in a strip, and the four ways in which the chosen one grows. */
export class BaGuaPMainPanel extends skinned(HeadPanel<BaguaTypeRow>, BaGuaPMainSkin) {
  static override TITLE = '八卦牌';
  static override NAME = '八卦牌';
  static override ICON = 'ui_fy1_bgp';
  static override TAG = TagType.BaGuaP;
  /**
   * The order here is the order of the tabs. It is a function, so the list is built only when
   * asked for.
   */
  static GET_TAB_DATAS = () => tabsOf(BaGuaPAwakePanel, BaGuaPStrengthPanel, BaGuaFuYinPanel, BaGuaSpecicalPanel);

  protected readonly choice = BaGuaPage;
  /**
   * Also a function, so the table is read when the cards are needed and not when the panel is
   * made.
   */
  protected readonly allThings = () => rowsOf(GG.Config.baguapaiTypeConfig);
  /**
   * `sortCards` sorts the array that it is given in place, so it must not be handed one whose
   * order matters elsewhere.
   */
  protected readonly sort = sortCards;
  protected readonly isWaiting = isWaiting;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.SetTabView(BaGuaPMainPanel.GET_TAB_DATAS());
  }

  override OnOpen(): void {
    super.OnOpen();
    // The index is read at each click. No bounds are checked here, so `choose` can be given -1 or
    // the number of cards.
    this.AddClick(this.btnBefore, () => this.choose(BaGuaPage.selectIndex - 1));
    this.AddClick(this.btnNext, () => this.choose(BaGuaPage.selectIndex + 1));
  }

  protected override mark(): void {
    super.mark();
    const { selectIndex: index, mIconList: cards } = BaGuaPage;
    // The flag is true while there is a card on that side. With five cards, index 0 gives false
    // and true, index 4 true and false; a single card gives false for both.
    UIHelper.setGray(this.btnBefore, index > 0);
    UIHelper.setGray(this.btnNext, index < cards.length - 1);
  }
}
