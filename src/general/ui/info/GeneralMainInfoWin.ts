/*
 * Window that holds the tabs about one owned general and decides who he is. `Info` remembers the
 * chosen record, but the `general` getter takes only its id and fetches the present record. Pages
 * read and write `general` through `mContext`, and writing it also follows the gem dot and the
 * group tab. When a message comes and the getter finds nobody, the window closes.
 */
import { MessageDef } from '../../../core/events/MessageDef';
import { MoneyConst } from '../../../core/money/MoneyConst';
import { GG } from '../../../core/registry/GG';
import { skin, skinned } from '../../../engine/ui/skin';
import { backdrop } from '../../../ui/framework/Backdrop';
import { commonWindowBg } from '../../../ui/framework/CommonWindowBg';
import { FullView } from '../../../ui/framework/FullView';
import { CreateTabViewData } from '../../../ui/framework/TabViewData';
import type { NewGeneralInfo } from '../../NewGeneralInfo';
import { GeneralMainPotentialPanel } from '../extra/GeneralMainPotentialPanel';
import { GeneralYokeInfoPanel } from '../extra/GeneralYokeInfoPanel';
import { GeneralMainInfoPanel } from './GeneralMainInfoPanel';
import { GeneralMainTalentPanel } from './GeneralMainTalentPanel';

export const GeneralaMainInfoWinSkin = skin(
  'GeneralaMainInfoWinSkin',
  {},
  backdrop('imgBg'),
  commonWindowBg('commonWindowBg'),
);

/** All about one of the player's generals. */
export class GeneralMainInfoWin extends skinned(FullView, GeneralaMainInfoWinSkin) {
  /** Who is shown; the arrows of the pages change him. */
  static Info: NewGeneralInfo | undefined;
  /**
   * Each tab is handed the same `mContext`, through which its page reaches the general and the
   * background.
   */
  static GET_TAB_DATAS = (mContext?: unknown) => [
    CreateTabViewData(GeneralMainInfoPanel, { mContext }),
    CreateTabViewData(GeneralMainTalentPanel, { mContext }),
    CreateTabViewData('GeneralGemPanel', { mContext }),
    CreateTabViewData(GeneralYokeInfoPanel, { mContext }),
    CreateTabViewData(GeneralMainPotentialPanel, { mContext }),
  ];

  override topItems = [
    { type: 0, id: MoneyConst.gold },
    { type: 0, id: MoneyConst.SoldierExp },
  ];

  /**
   * Returning true means that the window may not open; the player is told why.
   */
  static override CHECK_IS_CLOSE(): boolean {
    if (GG.GeneralModel.CheckHaveGeneral()) return false;
    GG.UserTips.InfoTip('请先激活武将');
    return true;
  }

  /** As he is now; nothing once he is gone. A break replaces all records. */
  get general(): NewGeneralInfo | undefined {
    return GG.GeneralModel.GetActPetInfo(GeneralMainInfoWin.Info?.mPetDbid ?? 0);
  }
  set general(value: NewGeneralInfo | undefined) {
    GeneralMainInfoWin.Info = value;
    // Both depend on who is shown, so a change of general has to bring them up to date.
    for (const show of [this._showGemDot, this._showYokeTab]) this.follow(show);
  }

  override OnOpen(tab?: number, general = GG.GeneralModel.GetHasGeneralInfo()): void {
    // Set before the pages are shown, so that they already find a general through the getter. The
    // setter runs after `showPages`, because it works on the tabs.
    GeneralMainInfoWin.Info = general;
    this.showPages(tab, general);
    this.general = general;
    // He may have been dismissed meanwhile.
    for (const event of [MessageDef.PET_INIT_INFO, MessageDef.GENERAL_COM_INFO]) {
      // The getter asks the model again here, so a dismissed general gives `undefined` and the
      // window closes; otherwise nothing happens.
      this.observe(event, () => this.general || this.CloseSelf());
    }
  }

  SetImgBgSource(picture: string): void {
    this.imgBg.source = picture;
  }

  setBaseImgBgVisible(isVisible: boolean): void {
    this.commonWindowBg.setBgImgVisible(isVisible);
  }

  private _showGemDot(): void {
    const dot = this.commonWindowBg.GetTagRed('GeneralGemPanel');
    // There may be no dot for this tab, in which case nothing is set.
    if (dot) dot.visible = this.general !== undefined && GG.genGemModel.isGeneralGemRedPoint(this.general);
  }

  /** Hides the tab for generals without a group. */
  private _showYokeTab(): void {
    const yokeId = GG.GeneralModel.generalExtraInfo.GetYokeIdByGeneralId(this.general?.mPetId ?? 0);
    // True hides the tab: a group id of 0 or none gives true, an id of 7 gives false.
    this.commonWindowBg.updateTabShowStateByName(GeneralYokeInfoPanel, !yokeId);
  }
}
