/*
 * Shows the state of the player's guild and leads to the windows around it. OnOpen binds the
 * buttons, lets _fill draw what the model holds and then requests newer data. Actions tied to an
 * office go through methods that read the player's office at the moment of the click and either
 * act or show a refusal. Figures such as the member limit and the capital for the next level are
 * looked up in GangConst by guild level.
 */
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { column, group } from '../../../engine/ui/Group';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { TagType } from '../../../redpoint/constants/TagType';
import { generalShowPanel } from '../../../shared/general/GeneralShowPanel';
import { showPlayer } from '../../../shared/player/showPlayer';
import { BaseView } from '../../../ui/framework/BaseView';
import { inMiddle } from '../../../ui/framework/growing';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { WindowBgType } from '../../../ui/framework/WindowBgType';
import { ViewIndexDef } from '../../../ui/navigation/constants/ViewIndexDef';
import { Color } from '../../../ui/widgets/Color';
import { dottedButton, entryButton } from '../../../ui/widgets/small/dottedButtons';
import { loopingEffect } from '../../../ui/widgets/small/LoopingEffect';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { GangConst } from '../../GangConst';
import { askMember } from '../GuildPopup';

const line = { wordWrap: false } as const;
/**
 * Plain labels take no touches by these settings, so a link adds them, with a height of 52 that
 * gives the finger more room than the text alone.
 */
const link = { ...line, touchEnabled: true, height: 52, verticalAlign: 'middle' } as const;

/**
 * The name given to a part becomes a typed member of the panel, as with barFunds or lkExit, so a
 * part renamed here must be renamed in the methods below too. Parts without a name are fixed
 * decoration that the code never touches.
 */
const GangInfoSkin = pageSkin(
  'GangInfoSkin',
  ...inMiddle(
    290,
    825,
    panel(
      { x: 12, y: 84, width: 696, height: 196 },
      image({ source: 'ui_lmdt_qi', x: 22, y: 16, width: 124, height: 164 }),
      label('lbBadge', { look: 'title', size: 56, x: 22, y: 56, width: 124, textAlign: 'center', wordWrap: false }),
      label('lbName', { ...line, look: 'title', x: 166, y: 20 }),
      button('btnRename', { skinName: 'BlueButtonSkin', label: '改名', right: 18, y: 10, width: 110, height: 56 }),
      label('lbLevel', { ...line, look: 'heading', size: 22, x: 166, y: 72 }),
      label('lbMaster', { ...line, x: 250, y: 72 }),
      label('lbMembers', { ...line, x: 520, y: 72 }),
      label({ ...line, text: '联盟资金', look: 'note', x: 166, y: 116 }),
      progressBar('barFunds', { x: 260, y: 114, width: 414 }),
      label('lbNeeded', { ...line, look: 'note', x: 260, y: 152 }),
    ),
    loopingEffect('fire', { x: 190, y: 650 }),
    generalShowPanel('figure', { x: 360, y: 690 }),
    column(
      { x: 20, y: 312, gap: 18 },
      entryButton('btnMembers', { icon: 'ui_lmdt_chengyuan', label: '成员' }),
      entryButton('btnApplicants', { icon: 'ui_lmdt_shenqing', label: '申请' }),
      entryButton('btnList', { icon: 'ui_lmdt_liebiao', label: '列表' }),
    ),
    column(
      { x: 612, y: 312, gap: 18 },
      entryButton('btnDonate', { icon: 'ui_lmdt_juanxian', label: '捐献' }),
      entryButton('btnRecruit', { icon: 'ui_lmdt_zhaoshou', label: '招收' }),
    ),
    dottedButton('btnMap', { label: '进入联盟地图', horizontalCenter: 0, y: 734, width: 280, height: 76 }),
    group(
      { x: 12, y: 830, width: 696, height: 172 },
      image({ source: pictures.panel, left: 0, right: 0, top: 0, bottom: 0 }),
      label({ ...line, text: '联盟公告', look: 'heading', x: 24, y: 14 }),
      label('lkNotice', { ...link, right: 24, y: 2 }),
      scroller({ x: 24, y: 56, width: 648, height: 104 }, group(label('lbNotice', { width: 640, lineSpacing: 8 }))),
    ),
    panel(
      { x: 12, y: 1008, width: 696, height: 54 },
      label('lkRecords', { ...link, x: 24 }),
      label('lkExit', { ...link, right: 24 }),
    ),
  ),
);

/** The hall of the player's guild: how it stands, and the way to all that concerns it. */
export class GangInfoPanel extends skinned(BaseView, GangInfoSkin) {
  static override TITLE = '联盟';
  static override NAME = '信息';
  static override BG = WindowBgType.GANGINFO;
  static override TAG = TagType.GangInfo;

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The texts of the links never change, so they are set once here and not in _fill. The
    // parent's childrenCreated comes first, before the labels are touched.
    UIHelper.SetLinkStyleLabel(this.lkRecords, '联盟记录', Color.GreenColor);
    UIHelper.SetLinkStyleLabel(this.lkExit, '退出联盟', Color.GreenColor);
    UIHelper.SetLinkStyleLabel(this.lkNotice, '修改公告', Color.GreenColor);
  }

  override OnOpen(): void {
    const { GangModel, ViewManager } = GG;
    // The map button's dot follows the same tag that the panel carries as its own TAG, while the
    // applicants' dot has a separate one.
    this.registerTag(TagType.GangInfo, this.btnMap.redPoint);
    this.registerTag(TagType.GangApply, this.btnApplicants.redPoint);
    this.AddClick(this.btnRename, this._rename);
    this.AddClick(this.btnRecruit, this._recruit);
    this.AddClick(this.btnMap, this._enterMap);
    // Members, donations, the guild list and the records open for any office. Renaming,
    // recruiting, applicants and the notice go through methods that check the office first.
    this.AddClick(this.btnMembers, () => ViewManager.open('GangMemberListWin'));
    this.AddClick(this.btnDonate, () => ViewManager.open('GangJuanXianListWin'));
    this.AddClick(this.btnList, () => ViewManager.open('GangListWin'));
    this.AddClick(this.btnApplicants, this._openApplicants);
    this.AddClick(this.lkRecords, () => ViewManager.open('GangRecordListWin'));
    this.AddClick(this.lkNotice, this._changeNotice);
    // Passes leave as a callback along with the question; the click does not call it directly.
    this.AddClick(this.lkExit, () => askMember('确定离开联盟？', leave));
    this.fire.show('eff_ui_gouhuo');
    showPlayer(this.figure);
    // Registered before the requests go out, so the panel starts with what the model already holds
    // and does not wait for the replies.
    this.follow(this._fill);
    GangModel.SendGetGangBaseInfo();
    GangModel.SendGetPlayerInfo();
    GangModel.SendGetApplicantList();
    GangModel.SendCropsInfo();
    GangModel.SendGetPanTaoHuiInfo();
  }

  override OnClose(): void {
    // The counterpart of showPlayer in OnOpen: the figure is set up at each opening and cleared at
    // each closing.
    this.figure.CleanAvatar();
  }

  /**
   * Read from the model each time and not stored, so a promotion or demotion while the panel is
   * open counts at the next click.
   */
  private get _office(): number {
    return GG.GangModel.myGangInfo.mOffice;
  }

  private _fill(): void {
    const { mGangName, mGangMasterName, mLevel, mMemberCount, mCapital, mNotice } = GG.GangModel.myGangInfo;
    // The capital at which the guild rises. A result of 0 or nothing is taken to mean the highest
    // level, and each use of next below has a branch for that.
    const next = GangConst.GetMaxCapital(mLevel);
    // Spreading splits the name by code points, so a first character made of two UTF-16 units is
    // not cut in half. An empty name gives an empty badge.
    this.lbBadge.text = [...mGangName][0] ?? '';
    this.lbName.text = mGangName;
    this.lbMaster.text = `盟主：${mGangMasterName}`;
    this.lbLevel.text = `${mLevel}级`;
    this.lbMembers.text = `成员：${mMemberCount}/${GangConst.GetMaxMemberCount(mLevel)}`;
    // With 300 of 1000 collected, the bar stands at 300/1000 and the note below says 700 are still
    // needed. At the highest level maximum and value are both 1, which draws a full bar.
    this.barFunds.maximum = next || 1;
    // The function holds the capital and limit of this run, so it has to be replaced on each fill
    // or the bar would go on showing old numbers.
    this.barFunds.labelFunction = () => (next ? `${mCapital}/${next}` : '已满级');
    this.barFunds.value = next ? mCapital : 1;
    this.lbNeeded.text = next ? `距离升级还需：${next - mCapital}` : '已满级';
    this.lbNotice.text = mNotice;
  }

  /**
   * Only the master's office passes; the other offices get the tip and the popup is not opened.
   */
  private _rename(): void {
    if (this._office === GangConst.MASTER_OFFICE) GG.ViewManager.open('GangChangeNameView');
    else GG.UserTips.showTips('你没有这个权限');
  }

  /**
   * The test is the reverse of the one for renaming: ordinary members alone are refused, and any
   * other office may send the recruitment.
   */
  private _recruit(): void {
    if (this._office === GangConst.MEMBER_OFFICE) GG.UserTips.showTips('你没有招收权限');
    else GG.GangModel.SendRecruitMember();
  }

  /**
   * The right is asked of GangConst by office and not compared with one fixed office here, so a
   * change to who may audit belongs there.
   */
  private _openApplicants(): void {
    if (GangConst.GetAuditingRight(this._office)) GG.ViewManager.open('GangApplyListWin');
    else GG.UserTips.showTips('你没有审核权限');
  }

  private _changeNotice(): void {
    if (GangConst.GetModifyNoticeRight(this._office)) GG.ViewManager.open('GangModifyNoticeView');
    else GG.UserTips.showTips('你没有修改公告权限');
  }

  /**
   * Goes through Guide with the same index that _goToMap in GangJuanXianListWin uses, so both ways
   * lead to one destination.
   */
  private _enterMap(): void {
    GG.ViewManager.Guide(ViewIndexDef.TYPE_1060);
  }
}

/**
 * Handed to askMember by the exit link. It closes the guild window straight after sending and does
 * not wait for a reply. It needs nothing from the panel, so it can stand outside the class.
 */
function leave(): void {
  GG.GangModel.SendExit();
  GG.ViewManager.close('GangMainWin');
}
