import { Checker } from '../../../core/checks/Checker';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { group, row } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { popupSkin } from '../../../ui/framework/PopupView';
import { whole } from '../../../ui/framework/skinParts';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';
import { durationLabel } from '../../../ui/widgets/timing/DurationLabel';
import { GuildPopup } from '../../ui/GuildPopup';
import { GangMapExchangeItem, width } from './GangMapExchangeItem';

const green = 0x58bc58;
const note = { look: 'note', wordWrap: false } as const;

const GangMapExchangeSkin = popupSkin(
  'GangMapExchangeSkin',
  { title: '联盟兑换', width: 680, gap: 14 },
  row({ gap: 8, align: 'center' }, label({ text: '自动刷新：', ...note }), durationLabel('durationLab')),
  group({ width, height: 680 }, scroller(whole, list('list', { itemRenderer: GangMapExchangeItem, gap: 6 }))),
  row(
    { gap: 10, align: 'center' },
    label({ text: '剩余刷新：', ...note }),
    label('labCount', { look: 'heading', size: 22, wordWrap: false }),
    priceIcon('priceicon'),
    button('btnRefresh', { label: '刷新', width: 180 }),
  ),
);

/** Changes what was found on the guild's map for other things. */
export class GangMapExchangeWin extends skinned(GuildPopup, GangMapExchangeSkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.commonDialog.showReturnBtn(false);
    const { buycost } = GG.Config.GuildConfig;
    if (buycost) this.priceicon.setCost(buycost);
    this.durationLab.SetColor(green);
    this.AddClick(this.btnRefresh, this._redraw);
    this.follow(this._update);
    GG.GangMapModel.SendGetExchange();
  }

  private get _redrawsLeft(): number {
    return (GG.Config.GuildConfig.number ?? 0) - (GG.GangMapModel.gangMapExchangeInfo?.mRefreshCount ?? 0);
  }

  private _update(): void {
    const { mRefreshTime = 0, mExchangeList = [] } = GG.GangMapModel.gangMapExchangeInfo ?? {};
    this.durationLab.SetEndTime(mRefreshTime);
    this.labCount.text = String(this._redrawsLeft);
    this.list.dataProvider = mExchangeList;
  }

  private _redraw(): void {
    const { id = 0, count = 0 } = GG.Config.GuildConfig.buycost ?? {};
    if (this._redrawsLeft <= 0) GG.UserTips.InfoTip('次数不足');
    else if (Checker.Money(id, count, false)) GG.GangMapModel.SendRefreshExchange();
    else Checker.YunbaoTip(undefined, this.CloseSelf, this);
  }
}
