/*
 * Draws one player in a list of friends, fans, blacklisted players or suggestions, and turns taps
 * into requests to GG.FriendModel or windows to open. The shared curState, read once when a row is
 * made, picks the skin state and what the buttons do, so it has to be set before rows are created.
 * Data comes in through dataChanged, which unwraps the player and refreshes texts, coin and
 * buttons. A tap counts only if the finger went down on the player whom the row still shows.
 */
import { CommonUtils } from '../../../core/helpers/CommonUtils';
import { GG } from '../../../core/registry/GG';
import { DateUtils } from '../../../core/time/DateUtils';
import { GameServer } from '../../../core/time/GameServer';
import { Touch } from '../../../engine/input/touch';
import { button } from '../../../engine/ui/Button';
import { group, row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { playerHeadItem } from '../../../shared/player/PlayerHeadItem';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { away, whole } from '../../../ui/framework/skinParts';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { Fan, Follow, Person } from '../FriendData';

/**
 * FriendListPage sizes its pages from these numbers too, so a change here moves the page buttons
 * and the footer.
 */
export const friendRow = { width: 672, height: 124 } as const;

const line = { wordWrap: false } as const;
/**
 * Both coin pictures lie on the same spot and start hidden; _showCoin lets at most one of them
 * appear.
 */
const coin = { x: 398, width: 46, height: 46, verticalCenter: 0, visible: false } as const;
const side = { verticalCenter: 0, minWidth: 104, width: 104, height: 58, skinName: 'BlueButtonSkin' } as const;
/** Leaves room for a button in the corner. */
const lower = { verticalCenter: 24 } as const;

const FriendItemSkin = skin(
  'FriendItemSkin',
  friendRow,
  image({ source: pictures.row, ...whole }),
  playerHeadItem('playerHead', { x: 10, verticalCenter: 0, touchEnabled: true }),
  row(
    { x: 118, y: 16, gap: 10, align: 'center' },
    label('nameTxt', { ...line, look: 'heading', size: 24, maxWidth: 210 }),
    group('vipGroup', away, label('vipLv', { ...line, look: 'number', size: 20 })),
  ),
  row(
    { x: 118, y: 54, gap: 8, align: 'center' },
    label('lvTxt', { ...line, look: 'outlined', size: 20 }),
    label('onLineTxt', { ...line, size: 20 }),
  ),
  row(
    { x: 118, y: 87, gap: 12, align: 'center' },
    label('powerText', { ...line, size: 20 }),
    label('gangNameTxt', { ...line, look: 'note', size: 20, maxWidth: 140 }),
  ),
  image('sendGift', { source: 'ui_hy_songbi', touchEnabled: true, ...coin }),
  image('giveIm', coin),
  button('btn0', { right: 118, ...side }),
  button('btn1', { right: 8, ...side }),
  button('btnDel', { skinName: 'CloseButtonSkin', right: 4, top: 3, scaleX: 0.7, scaleY: 0.7, visible: false }),
).withStates({
  friend: { giveIm: { source: 'ui_hy_yisong' }, btn0: { label: '赠送' }, btn1: { label: '取关' } },
  fans: {
    sendGift: lower,
    giveIm: { source: 'ui_hy_yishou', ...lower },
    btn0: { label: '接收', ...lower },
    btn1: { label: '关注', ...lower },
    btnDel: { visible: true },
  },
  blacklist: { btn0: { visible: false }, btn1: { label: '移除' } },
  referrer: { btn0: { label: '关注', right: 8 }, btn1: { visible: false } },
});

/**
 * Friends wrap the player in friendInfo and fans in funsInfo; a bare Person, or a wrapper whose
 * field is empty, is returned as it stands.
 */
const personOf = (entry: Follow | Fan | Person): Person =>
  ('friendInfo' in entry && entry.friendInfo) || ('funsInfo' in entry && entry.funsInfo) || (entry as Person);

enum Coin {
  None,
  Waiting,
  Done,
}

/** A player on one of the lists. What his buttons do depends on the list. */
export class FriendItem extends skinned(ItemRenderer<Follow | Fan | Person>, FriendItemSkin) {
  /**
   * Kept per row because curState changes when another list opens, while this row must go on
   * acting for its own list.
   */
  private readonly _state = GG.FriendModel.FriendData.curState;
  /** The player on whom the finger was put: the row may show another one when it lifts. */
  private _touched: number | undefined;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.currentState = this._state;
  }

  protected override dataChanged(): void {
    // Without data nothing is reset: the parts keep what they showed last.
    if (!this.data) return;
    const { sex = 0, avatarid, name = '', level = 0, guildName, power = 0, vip = 0, offlineTime = 0 } = this._person;
    this.playerHead.SetHeadInfo(sex, avatarid);
    this.playerHead.SetHeadGray(this._state !== 'referrer' && offlineTime > 0);
    this.nameTxt.text = name;
    this.lvTxt.text = `${level}级`;
    this.gangNameTxt.text = guildName || '无';
    this.powerText.text = `战力 ${CommonUtils.overLength(power)}`;
    this.onLineTxt.text = offlineTime
      ? `【${DateUtils.format_4(1000 * (GameServer.serverTime - offlineTime))}在线】`
      : '【在线】';
    UIHelper.SetVisible(this.vipGroup, vip > 0);
    this.vipLv.text = `VIP${vip}`;
    this._showCoin();
    if (this._state === 'fans') this._showFollowed();
  }

  protected override addEvents(): void {
    this.AddEvent(Touch.BEGIN, this._touch, this, this);
    const { FriendModel: model, ViewManager } = GG;
    const give = (id: number) => void model.sentGive(id);
    const take = (id: number) => model.sentTakeGive(id);
    const follow = (id: number) => model.sendAddFriend(id);
    // One entry per list, in the order btn0, btn1, coin picture; undefined leaves a control
    // without a listener. Where the coin acts, it does the same as btn0.
    const [first, second, ofCoin] = {
      friend: [give, (id: number) => model.sendDleFriend(id), give],
      fans: [take, follow, take],
      blacklist: [undefined, (id: number) => model.sendRemoveBlacklist(id), undefined],
      referrer: [follow, undefined, undefined],
    }[this._state];
    this._onTap(this.btn0, first);
    this._onTap(this.btn1, second);
    this._onTap(this.sendGift, ofCoin);
    this._onTap(this.playerHead, (id) => ViewManager.open('PlayerDetailsPanel', id));
    this._onTap(this.btnDel, () => ViewManager.open('FansTipsPanel', this._person));
  }

  private get _person(): Person {
    return personOf(this.data);
  }

  private _touch(): void {
    this._touched = this._person.dbid;
  }

  private _onTap(control: Parameters<typeof this.AddClick>[0], act: ((id: number) => void) | undefined): void {
    if (!act) return;
    this.AddClick(control, () => {
      const { dbid } = this._person;
      // If the finger went down on player 7 and the row now shows player 8, nothing is sent. The
      // first check stops a missing id, which would otherwise equal a _touched that is still
      // undefined.
      if (dbid && dbid === this._touched) act(dbid);
    });
  }

  private get _coin(): Coin {
    const { gift, receive } = this.data as Fan;
    // For a friend, gift tells that coins were given; for a fan, that coins came, and receive that
    // they were taken. So a fan with gift 1 and receive 0 is Waiting, and one without a gift is
    // None.
    if (this._state === 'friend') return gift ? Coin.Done : Coin.Waiting;
    if (this._state !== 'fans' || !gift) return Coin.None;
    return receive ? Coin.Done : Coin.Waiting;
  }

  private _showCoin(): void {
    const state = this._coin;
    this.sendGift.visible = state === Coin.Waiting;
    this.giveIm.visible = state === Coin.Done;
    // In the other two lists btn0 is hidden or means following, so the coin must not decide how it
    // looks.
    if (this._state === 'friend' || this._state === 'fans') UIHelper.setGray(this.btn0, state === Coin.Waiting);
  }

  private _showFollowed(): void {
    // Reached only for fans, whom btn1 follows back; for one already followed the label changes
    // and the flag passed below is false.
    const isFollowed = GG.FriendModel.isFriend(this._person.dbid);
    this.btn1.label = isFollowed ? '已关注' : '关注';
    UIHelper.setGray(this.btn1, !isFollowed);
  }
}
