import { CommonUtils } from '../../../core/helpers/CommonUtils';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { Color } from '../../../ui/widgets/Color';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { GangConst } from '../../GangConst';
import type { GangInfo } from '../../GangInfo';

const line = { wordWrap: false } as const;
const medals = 3;

const GangItemSkin = skin(
  'GangItemSkin',
  { width: 672, height: 104 },
  image({ source: pictures.row, ...whole }),
  image('imgBg', whole),
  group(
    { width: 80, height: 104 },
    image('imgMedal', { width: 58, height: 58, horizontalCenter: 0, verticalCenter: 0 }),
    label('lbPlace', { ...line, look: 'heading', horizontalCenter: 0, verticalCenter: 0 }),
  ),
  label('lbName', { ...line, look: 'heading', size: 24, x: 92, y: 16 }),
  label('lbLevel', { ...line, look: 'outlined', size: 20, x: 92, y: 60 }),
  label('lbMaster', { ...line, size: 20, x: 170, y: 60 }),
  label('lbMembers', { ...line, size: 20, x: 398, y: 18 }),
  label('lbPower', { ...line, size: 20, x: 398, y: 60 }),
  button('btnApply', { label: '申请', right: 12, verticalCenter: 0, minWidth: 126, height: 60 }),
);

/** What the next tap requests: to join, or to take the application back. */
enum Ask {
  Join = 0,
  Withdraw = 1,
}

/** A guild in the list of all. Who has none can ask it to take him. */
export class GangItem extends skinned(ItemRenderer<GangInfo>, GangItemSkin) {
  private _next = Ask.Join;

  protected override addEvents(): void {
    this.AddClick(this.btnApply, this._apply);
  }

  protected override dataChanged(): void {
    const { mGangId, mGangName, mGangMasterName, mLevel, mMemberCount, mNeedPower } = this.data;
    const place = this.itemIndex + 1;
    const hasMedal = place <= medals;
    this.imgMedal.source = hasMedal ? `ui_jj_pmicon_${place}` : '';
    this.imgBg.source = hasMedal ? `ui_lmhd_dibu${place + 1}` : '';
    this.lbPlace.text = hasMedal ? '' : String(place);
    this.lbName.text = mGangName;
    this.lbLevel.text = `Lv.${mLevel}`;
    this.lbMaster.text = `盟主：${mGangMasterName}`;
    this.lbMembers.text = `人数：${mMemberCount}/${GangConst.GetMaxMemberCount(mLevel)}`;
    this.lbPower.text = `战力≥${CommonUtils.overLength(mNeedPower)}`;
    this.lbPower.textColor = this._isTooWeak ? Color.RedColor : Color.White1Color;
    UIHelper.SetGrayFilter(this.btnApply, this._isTooWeak);
    this.btnApply.visible = this.lbPower.visible = !GG.GangModel.HasGang();
    this._next = GG.GangModel.IsApplied(mGangId) ? Ask.Withdraw : Ask.Join;
    this.btnApply.label = this._next === Ask.Withdraw ? '已申请' : '申请';
  }

  private get _isTooWeak(): boolean {
    return GG.actorModel.power < this.data.mNeedPower;
  }

  private _apply(): void {
    const refusal = this._refusal();
    if (refusal) GG.UserTips.showTips(refusal);
    else GG.GangModel.SendJoinGang(this.data.mGangId, this._next);
  }

  private _refusal(): string | undefined {
    const { mLevel, mMemberCount } = this.data;
    const most = GG.Config.GuildConfig.applycount ?? 0;
    if (mMemberCount >= GangConst.GetMaxMemberCount(mLevel)) return '该联盟人数已满，不可申请';
    if (GG.GangModel.mAppliedCount >= most && this._next === Ask.Join) return `最多可同时向${most}个联盟申请`;
    if (this._isTooWeak) return '战力不足，无法申请该联盟';
    return GG.actorModel.HasGuild() ? '已加入联盟' : undefined;
  }
}
