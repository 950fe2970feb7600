import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { skin, skinned } from '../../../engine/ui/skin';
import { backdrop } from '../../../ui/framework/Backdrop';
import { commonWindowBg } from '../../../ui/framework/CommonWindowBg';
import { FullView } from '../../../ui/framework/FullView';
import { CreateTabViewData, tabsOf } from '../../../ui/framework/TabViewData';
import { GeneralCombSkillMainPanel } from '../comb/GeneralCombSkillMainPanel';
import { GeneralZhenRongPanel } from './GeneralZhenRongPanel';

const GeneralZhenRongMainSkin = skin(
  'GeneralZhenRongMainSkin',
  {},
  backdrop('imgBg'),
  commonWindowBg('commonWindowBg'),
);

/** The places of the formation with what is worn on them, the skills that generals use together, and their stars. */
export class GeneralZhenRongMainWin extends skinned(FullView, GeneralZhenRongMainSkin) {
  static GET_TAB_DATAS = (mContext?: unknown) => [
    CreateTabViewData(GeneralZhenRongPanel, { mContext }),
    ...tabsOf(GeneralCombSkillMainPanel, 'JxPanel'),
  ];

  /** Without any general in the formation, opens the window for that instead. */
  static override CHECK_IS_CLOSE(): boolean {
    const { GeneralModel: model, UserTips, ViewManager } = GG;
    if (!model.CheckHaveGeneral()) UserTips.InfoTip('请先激活武将');
    else if (!model.CheckHaveBattle()) ViewManager.open('GeneralFormationPanel');
    else return false;
    return true;
  }

  override OnOpen(tab?: number): void {
    super.OnOpen(tab);
    for (const event of [MessageDef.PET_BATTLE, MessageDef.PET_ASSISTBATTLE_CHANGE]) {
      this.observe(event, () => GG.GeneralModel.CheckHaveBattle() || this.CloseSelf());
    }
  }

  /** Shows a landscape instead of the window's background; an empty name brings that back. */
  showLandscape(picture: string): void {
    this.imgBg.source = picture;
    this.commonWindowBg.setBgImgVisible(!picture);
  }
}
