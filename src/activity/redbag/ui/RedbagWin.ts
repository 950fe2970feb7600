/*
 * Shows two pages in one popup, the daily red packets and the two packs, with a label and a main
 * button that both pages share. `curType` and `curGiftType` hold the choice; `_turnTo` changes
 * them and has `_show` set the common parts before `_showPackets` or `_showGift` fills the rest.
 * The activities are looked up anew on each use, so a page whose activity has ended loses its
 * button. The main button leads to `_payOut` or `_buyOrClaim`, depending on the page.
 */
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { button } from '../../../engine/ui/Button';
import { group, row } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { sideButton } from '../../../ui/widgets/small/sideButton';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { ActivityType5Data } from '../../types/redPackets/ActivityType5Data';
import { ActivityType6Data } from '../../types/redPackets/ActivityType6Data';
import { refusalOf } from '../payout';
import { packetSize, packets, RedbagItem } from './RedbagItem';

const width = 596;
const gap = 9;
/**
 * Four packets of 142 with three gaps of 9 take 595, which just fits the width of 596; seven
 * packets need the two rows that `content` allows for.
 */
const inRow = 4;
const content = { width, height: 2 * packetSize.height + gap } as const;
const side = { width: 220 } as const;
const dark = 0x4a2f1c;
const bright = '0xB32121';

const RedbagSkin = popupSkin(
  'RedbagSkin',
  { title: '现金红包', width: 660, gap: 18 },
  row(
    { gap: 16 },
    sideButton('btnLogin', { label: '登录红包', ...side }),
    sideButton('btnCharge', { label: '超值礼包', ...side }),
  ),
  group(
    content,
    group('groupRedbag', content),
    group(
      'groupGift',
      content,
      row({ gap: 16, horizontalCenter: 0 }, sideButton('btnGift1', side), sideButton('btnGift2', side)),
      image('imgTitle', { horizontalCenter: 0, y: 86 }),
      rowList('itemList', { itemRenderer: ItemBaseNotName, gap: 12, horizontalCenter: 0, y: 170 }),
    ),
  ),
  group(
    { width, height: 56 },
    image('imgGround', { source: 'ui_dlhb_di', left: 0, right: 0, top: 0, bottom: 0 }),
    label('labLogin', { look: 'body', textColor: dark, x: 24, verticalCenter: 0, wordWrap: false }),
    label('labNum', { look: 'body', textColor: dark, right: 24, verticalCenter: 0, wordWrap: false }),
  ),
  button('btnGain', { width: 220 }),
  label('labRule', { text: '每天登录开启红包，带有标记的日子可以提现', look: 'note' }),
);

const [login, charge] = [1, 2];

/**
 * Only the value gets the bright colour; the caption keeps that of its label.
 */
const withValue = (caption: string, value: string | number) =>
  TextFlowMaker.generateTextFlow(`${caption}${StringUtils.addColor(value, bright)}`);

/** Red packets for signing in, whose cash is paid out on certain days, and two packs for money. */
export class RedbagWin extends skinned(PopupView, RedbagSkin) {
  /** The page, and on the second one the pack: both from 1. */
  curType = login;
  curGiftType = 1;

  /**
   * Packet 5, for instance, goes to column 1 of row 1, at x 151 and y 169. Packets are created
   * once, in day order, and stay hidden until `_showPackets` has given them data.
   */
  protected override childrenCreated(): void {
    super.childrenCreated();
    for (let at = 0; at < packets; at++) {
      const item = new RedbagItem();
      item.x = (at % inRow) * (packetSize.width + gap);
      item.y = Math.floor(at / inRow) * (packetSize.height + gap);
      item.visible = false;
      this.groupRedbag.addChild(item);
    }
    UIHelper.SetLinkStyleLabel(this.labRule);
  }

  override OnOpen(): void {
    super.OnOpen();
    // The activity of the red packets may end before that of the packs.
    this.curType = this._packets || !this._gifts ? login : charge;
    this.curGiftType = 1;
    this.AddClick(this.btnLogin, () => this._turnTo(login));
    this.AddClick(this.btnCharge, () => this._turnTo(charge));
    this.AddClick(this.btnGift1, () => this._turnTo(charge, 1));
    this.AddClick(this.btnGift2, () => this._turnTo(charge, 2));
    this.AddClick(this.btnGain, () => (this.curType === login ? this._payOut() : this._buyOrClaim()));
    this.follow(this._show);
  }

  /** Whoever signs in gets packets of this activity, while it is open. */
  private get _packets(): ActivityType5Data | undefined {
    // The class check narrows the type and also turns a missing activity into undefined, so
    // callers need a single test.
    const data = GG.NewActivityModel.GetActivityDataByType(5);
    return data instanceof ActivityType5Data && data.isOpenActivity() ? data : undefined;
  }

  private get _gifts(): ActivityType6Data | undefined {
    const data = GG.NewActivityModel.GetActivityDataByType(6);
    return data instanceof ActivityType6Data && data.isOpenActivity() ? data : undefined;
  }

  /**
   * Without a `gift` the pack chosen last is kept. The shared label is cleared on a change of page
   * because `_showPackets` and `_showGift` return early when their activity is off, and the old
   * page's text would then stay, along with its background.
   */
  private _turnTo(type: number, gift = this.curGiftType): void {
    // Both pages use this label.
    if (type !== this.curType) this.labNum.text = '';
    this.curType = type;
    this.curGiftType = gift;
    this.follow(this._show);
  }

  private _show(): void {
    const { curType: type, curGiftType: gift } = this;
    this.btnLogin.enabled = type !== login;
    this.btnCharge.enabled = type !== charge;
    this.btnGift1.enabled = gift !== 1;
    this.btnGift2.enabled = gift !== 2;
    this.groupRedbag.visible = this.labLogin.visible = type === login;
    this.groupGift.visible = type === charge;
    // This must come before the page is filled, since `_showGift` may still disable the button for
    // a claimed pack.
    this.btnGain.enabled = (type === login ? this._packets : this._gifts) !== undefined;
    if (type === login) this._showPackets();
    else this._showGift();
    // No text for a page whose activity is not on.
    this.imgGround.visible = this.labNum.text !== '';
  }

  private _showPackets(): void {
    const activity = this._packets;
    this.btnGain.label = '提现';
    if (!activity) return;
    this.labLogin.textFlow = withValue('当前累计登录：', `${activity.loginNum}天`);
    // `cash` is in hundredths of a 元: 1250 shows as 12.5元.
    this.labNum.textFlow = withValue('账户余额：', `${activity.cash / 100}元`);
    // The position among the children serves as the day's index, so nothing may be put into this
    // group ahead of the packets.
    this.groupRedbag.children.forEach((item, index) => {
      if (item instanceof RedbagItem) item.data = { index, activity };
      item.visible = true;
    });
  }

  private _showGift(): void {
    const activity = this._gifts;
    if (!activity) return;
    const { count = 0, rewardcnt = 0 } = activity.recordList[this.curGiftType - 1] ?? {};
    const [first = '', second = ''] = activity.GetBtnLabelTexts();
    // Count 1 with `rewardcnt` 0 is bought but unclaimed and reads 领取; 0 and 0 offers the
    // purchase. At 1 and 1 the caption is that of the purchase again, but the button is disabled.
    this.btnGain.label = count > rewardcnt ? '领取' : '抢购礼包';
    this.btnGain.enabled = rewardcnt < 1;
    this.imgTitle.source = this.curGiftType === 1 ? 'ui_dlhb_zi_fl1y' : 'ui_dlhb_zi_thlb';
    this.labNum.textFlow = withValue('限购：', `${count}/${activity.GetMaxBuyNum(this.curGiftType)}`);
    this.btnGift1.label = first;
    this.btnGift2.label = second;
    const rewards = activity.GetConfig()[this.curGiftType - 1]?.subtype ?? [];
    this.itemList.dataProvider = rewards;
  }

  private _payOut(): void {
    const activity = this._packets;
    if (!activity) return;
    const refusal = refusalOf(activity);
    // The fallback covers a day without a record, which `refusalOf` turns down anyway, so that 0
    // is not sent for it.
    const index = activity.recordList[activity.GetRunday() - 1]?.index ?? 0;
    if (refusal) GG.UserTips.InfoTip(refusal);
    else GG.NewActivityModel.SendPay(activity.id, index);
  }

  private _buyOrClaim(): void {
    const activity = this._gifts;
    const pack = activity?.GetConfig()[this.curGiftType - 1];
    if (!activity || !pack) return;
    // Any purchase on record leads to a claim instead of a new payment; a claimed pack is held
    // back by the disabled button, not here.
    if (activity.recordList[this.curGiftType - 1]?.count) GG.NewActivityModel.SendReward(pack.id, pack.index);
    else GG.RechargeModel.sendRecharge(pack.oncepay);
  }
}
