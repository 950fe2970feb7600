import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { toggleSwitch } from '../../../engine/ui/CheckBox';
import { list } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { panel } from '../../../ui/widgets/small/panel';
import { GangConst } from '../../GangConst';
import { PageWindow, pageTop, pageWindowSkin } from '../PageWindow';
import { answerApplicant, GangApplyItem } from './GangApplyItem';

const setting = { verticalCenter: 0, wordWrap: false } as const;
const all = { y: 986, width: 200 } as const;

const GangApplyListSkin = pageWindowSkin(
  'GangApplyListSkin',
  '入盟申请',
  panel(
    'setting',
    { x: 12, y: pageTop, width: 696, height: 80 },
    label({ text: '自动接受', look: 'heading', x: 24, ...setting }),
    toggleSwitch('autoJoin', { x: 136, verticalCenter: 0, touchEnabled: false }),
    label({ text: '最低战力', look: 'heading', x: 264, ...setting }),
    label('lbPower', { x: 376, ...setting }),
    button('btnSetting', { label: '设置', skinName: 'BlueButtonSkin', right: 16, verticalCenter: 0, width: 120 }),
  ),
  panel({ x: 12, y: pageTop + 90, width: 696, height: 804 }),
  scroller(
    { x: 24, y: pageTop + 102, width: 672, height: 780 },
    list('list', { itemRenderer: GangApplyItem, gap: 6, whenEmpty: '暂无玩家申请加入' }),
  ),
  button('btnRefuseAll', { label: '全部拒绝', skinName: 'RedButtonSkin', x: 130, ...all }),
  button('btnAcceptAll', { label: '全部同意', x: 390, ...all }),
).withStates({
  Have: {},
  None: {
    btnRefuseAll: { enabled: false },
    btnAcceptAll: { enabled: false },
  },
});

/** Who wants to join the player's guild. Officers decide. */
export class GangApplyListWin extends skinned(PageWindow, GangApplyListSkin) {
  static override NAME = '申请';
  static override TAG = TagType.GangApply;

  override OnOpen(): void {
    super.OnOpen();
    this.observe(MessageDef.GANG_EXIT_NOTICE, this.CloseSelf);
    this.AddClick(this.btnSetting, () => this._asOfficer(() => GG.ViewManager.open('GangTipView')));
    this.AddClick(this.btnAcceptAll, () => this._asOfficer(() => this._answerAll(true)));
    this.AddClick(this.btnRefuseAll, () => this._asOfficer(() => this._answerAll(false)));
    for (const show of [this._showSetting, this._show]) this.follow(show);
    GG.GangModel.SendGetApplicantList();
  }

  private _showSetting(): void {
    const { mOffice, mAutoJoin, mNeedPower } = GG.GangModel.myGangInfo;
    this.setting.visible = GangConst.GetAuditingRight(mOffice);
    this.autoJoin.selected = mAutoJoin === 1;
    this.lbPower.text = String(mNeedPower);
  }

  private _show(): void {
    const { applicantList } = GG.GangModel;
    this.currentState = applicantList?.length ? 'Have' : 'None';
    this.list.dataProvider = applicantList ?? [];
  }

  private _asOfficer(action: () => void): void {
    if (GG.GangModel.myGangInfo.mOffice === GangConst.MEMBER_OFFICE) GG.UserTips.showTips('你没有这个权限');
    else action();
  }

  private _answerAll(isAccepted: boolean): void {
    for (const applicant of [...(GG.GangModel.applicantList ?? [])]) answerApplicant(applicant, isAccepted);
  }
}
