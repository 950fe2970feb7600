/*
 * Shows the scrolling map of the battle, with the castles on it and lines from the attacking
 * guilds' banners to their targets. Castles lie inside the scrolled viewport, while banners and
 * lines lie in layers above it that don't scroll, so each line is converted from map to view
 * coordinates and is right for one scroll position only. Moving the map therefore hides the lines,
 * and its rest draws them anew. OnOpen and OnClose tell the server that the map is being watched
 * or left, and followers redraw what the model changes.
 */
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { PoolUtil } from '../../../core/pool/PoolUtil';
import { GG } from '../../../core/registry/GG';
import { DateFormats } from '../../../core/time/DateFormats';
import { GameServer } from '../../../core/time/GameServer';
import { button } from '../../../engine/ui/Button';
import { UIEvent } from '../../../engine/ui/events';
import { group, row } from '../../../engine/ui/Group';
import { Image } from '../../../engine/ui/Image';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { BaseView } from '../../../ui/framework/BaseView';
import { whole } from '../../../ui/framework/skinParts';
import { entryButton } from '../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../ui/widgets/small/panel';
import { askMemberToPay } from '../../ui/GuildPopup';
import { dashesBetween } from '../attackLines';
import { challengePrice, challengesLeft } from '../challenges';
import { CastleMarker } from './CastleMarker';

const map = { width: 2125, height: 1440 } as const;
const [opened, closed] = [1, 2];
const running = 1;
const attackers = [1, 2, 3, 4] as const;
/**
 * For layers above the map: taps and drags have to pass through them to the castles and the
 * scroller.
 */
const passive = { touchEnabled: false, touchChildren: false } as const;

/** An attacking guild; its lines begin at its banner. */
const guild = <Place extends (typeof attackers)[number]>(place: Place) =>
  group(
    { x: 8, y: 10 + 97 * (place - 1), width: 134, height: 92 },
    image(`lmImage${place}`, { source: `ui_lmzb_guild_${place}`, width: 60, height: 60, horizontalCenter: 0 }),
    label(`nameLabel${place}`, { look: 'number', y: 64, maxWidth: 134, horizontalCenter: 0, wordWrap: false }),
  );

const lmzbMapPanelSkin = skin(
  'lmzbMapPanelSkin',
  { percentWidth: 100, percentHeight: 100, touchEnabled: false, touchThrough: true },
  scroller(
    'mapGroup',
    whole,
    group(
      'viewport',
      { touchThrough: true },
      group(map, image({ source: 'ui_lmzb_map', ...map }), group('cities', { touchThrough: true })),
    ),
  ),
  group('lmGroup', { ...whole, ...passive }),
  panel(
    'lmIconGroup',
    { left: 10, top: 86, width: 150, height: 404, ...passive },
    guild(1),
    guild(2),
    guild(3),
    guild(4),
  ),
  panel(
    { left: 10, top: 10, width: 300, height: 66 },
    row(
      { left: 18, verticalCenter: 0, gap: 8, align: 'center' },
      label('lbUntil', { look: 'note', wordWrap: false }),
      label('timeLabel', { look: 'heading', wordWrap: false }),
    ),
  ),
  panel(
    { left: 10, bottom: 10, width: 250, height: 74 },
    row(
      { left: 18, verticalCenter: 0, gap: 10, align: 'center' },
      label({ text: '挑战次数', look: 'heading', size: 22, wordWrap: false }),
      label('countLabel', { look: 'outlined', wordWrap: false }),
      button('addBut', { label: '+', skinName: 'BlueButtonSkin', minWidth: 0, width: 60, height: 52 }),
    ),
  ),
  // Beside each other: further down they would cover a castle as the map opens.
  row(
    { left: 320, top: 6, gap: 8 },
    entryButton('rankBut', { icon: 'ui_lmzb_paihang', label: '排行' }),
    entryButton('helpBut', { icon: 'ui_lmzb_guize', label: '规则' }),
  ),
);

/** An image of a line's mark. They are pooled, since there are many and they change with each movement of the map. */
class DashImage extends Image {
  constructor() {
    super('ui_lmzb_luxianhong');
    // The anchor is the point that a Dash's x and y place and around which its rotation turns the
    // picture.
    Object.assign(this, { anchorOffsetX: 12, anchorOffsetY: 14, touchEnabled: false });
  }
}

/** The map of the castle battle: castles, and which of them the guilds attack. */
export class lmzbMapPanel extends skinned(BaseView, lmzbMapPanelSkin) {
  static override NAME = '国战';
  static override TITLE = '国战';
  static override ICON = 'wj_lmzb';
  static override OPENID = DeblockingType.TYPE_1042;
  static override SCREEN_FULL = true;

  private readonly _castles: CastleMarker[] = [];
  /**
   * The size for which the map was last centred, as width and height in one string.
   */
  private _shownSize = '';

  protected override childrenCreated(): void {
    super.childrenCreated();
    for (const id of Object.keys(GG.Config.LeagueCityConfig ?? {})) {
      // Object.keys gives strings, but the marker's id is compared with the numbers in castleids,
      // and includes would never match a string.
      this._castles.push(this.cities.addChild(new CastleMarker(Number(id))));
    }
  }

  override OnOpen(): void {
    GG.GangModel.LmzbOpenui(opened);
    // The markers were made once in childrenCreated; their clicks are added at each opening.
    for (const castle of this._castles) {
      this.AddClick(castle, () => GG.ViewManager.open('lmzbCityInfoPanel', castle.id));
    }
    this.AddClick(this.addBut, buyChallenge);
    this.AddClick(this.rankBut, () => GG.ViewManager.open('lmzbRankView', 0));
    this.AddClick(this.helpBut, () => GG.ViewManager.open('lmzbRulePanel'));
    this.AddChange(this.mapGroup, this._hideLines);
    // The counterpart of _hideLines: without it the lines would stay hidden after the first
    // movement.
    this.AddEvent(UIEvent.CHANGE_END, this._rested, this, this.mapGroup);
    // Each of the three is followed by itself, so that a change redraws only what reads it.
    for (const show of [this._showCastles, this._showLines, this._showCount]) this.follow(show);
    this.AddLoopTimer(1000, this._showTime);
  }

  override OnClose(): void {
    GG.GangModel.LmzbOpenui(closed);
    // Gives the pictures back to the pool, so that a closed map holds none of them.
    this._removeLines();
  }

  /** The map opens with its middle, also after the screen was turned. */
  protected override onLaidOut(): void {
    super.onLaidOut();
    const { width, height } = this.mapGroup;
    const size = `${width}x${height}`;
    // A layout that keeps the size must not throw the player back to the middle after he has
    // scrolled. Without a width there is nothing to centre yet, and the size isn't noted, so that
    // the next layout gets its turn.
    if (size === this._shownSize || !width) return;
    this._shownSize = size;
    // A view 625 wide starts at 750, with 750 points of the map hidden on either side.
    this.viewport.scrollH = (map.width - width) / 2;
    // A view higher than the map would give a negative offset, such as -80 for a height of 1600;
    // it starts at the top instead.
    this.viewport.scrollV = Math.max(0, (map.height - height) / 2);
    // The lines depend on the scroll position just set, so they are drawn only after it.
    this._rested();
  }

  private _showCastles(): void {
    for (const castle of this._castles) castle.update();
  }

  private _showCount(): void {
    // Bought challenges count on the left side only, so with 5 free ones, 2 bought and 1 used it
    // reads 6/5.
    this.countLabel.text = `${challengesLeft()}/${GG.Config.GuildCastleBaseConfig.challengecnt}`;
  }

  private _showTime(): void {
    const { statusLmzb, starttimeLmzb, endtimeLmzb } = GG.GangModel;
    const isOn = statusLmzb === running;
    this.lbUntil.text = isOn ? '剩余时间' : '距离开启';
    // Counts towards the end while the battle runs and towards the start otherwise. Once that
    // moment has passed, the clock stays at zero until the status changes.
    const left = Math.max(0, (isOn ? endtimeLmzb : starttimeLmzb) - GameServer.serverTime);
    this.timeLabel.text = DateFormats.format_1(left * 1000);
  }

  /** Hides the lines while the map moves: drawing them in each frame would be slow. */
  private _hideLines(): void {
    this.lmGroup.visible = false;
  }

  private _rested(): void {
    this.lmGroup.visible = true;
    this.follow(this._showLines);
  }

  private _showLines(): void {
    const { guildinfosLmzb: guilds } = GG.GangModel;
    // Every run draws all lines from nothing; without this the old marks would stay beneath the
    // new ones.
    this._removeLines();
    for (const place of attackers) {
      // Places count from 1, the model's list from 0. A place without a guild gets no castles, so
      // its name reads as vacant and no line is drawn.
      const { guildname, castleids = [] } = guilds[place - 1] ?? {};
      this[`nameLabel${place}`].text = guildname || '暂无';
      const banner = this[`lmImage${place}`];
      // The banner sits in a panel of its own, so its middle goes through global coordinates to
      // reach those of lmGroup, in which the marks are placed.
      const { x, y } = banner.localToGlobal(banner.width / 2, banner.height / 2);
      const start = this.lmGroup.globalToLocal(x, y);
      for (const castle of this._castles) if (castleids.includes(castle.id)) this._drawLine(start, castle.target);
    }
  }

  private _drawLine(start: { x: number; y: number }, target: { x: number; y: number }): void {
    const { scrollH, scrollV } = this.viewport;
    // Takes the scroll offset away: with a scroll of 750, 200 a castle at 1000, 700 lies at 250,
    // 500 in the view.
    const inView = ({ x, y }: typeof target) => ({ x: x - scrollH, y: y - scrollV });
    // All castles keep their surroundings free, including the target, so a line stops short of it
    // and is interrupted at castles on its way.
    const castles = this._castles.map((castle) => inView(castle.target));
    // lmGroup serves as the room by its width and height: marks end at the edge of the view,
    // though the target may lie far outside.
    for (const dash of dashesBetween(start, inView(target), this.lmGroup, castles)) {
      // A pooled picture still has the place and rotation of its last use; the dash overwrites all
      // three values.
      this.lmGroup.addChild(Object.assign(PoolUtil.create(DashImage), dash));
    }
  }

  private _removeLines(): void {
    // Walks through a copy, because removing a child changes the list and would make the loop skip
    // others.
    for (const dash of [...this.lmGroup.children]) {
      dash.removeFromParent();
      PoolUtil.release(dash);
    }
  }
}

function buyChallenge(): void {
  const { challengecnt, buycnt } = GG.Config.GuildCastleBaseConfig;
  // Two limits apply in turn: how many may be bought at all, and that nobody buys while he still
  // has the full free number. With 5 free ones, 5 left are refused and 4 left may be topped up.
  if (GG.GangModel.buytimesLmzb >= buycnt) GG.UserTips.InfoTip('已到达购买上限');
  else if (challengesLeft() >= challengecnt) GG.UserTips.InfoTip('已到上限,不能购买');
  else {
    const price = challengePrice();
    const buy = () => GG.GangModel.BuyLmzbChallenge();
    // The last function tells whether the price in the question still holds, since another
    // purchase in the meantime may have moved it to the next step of the list.
    askMemberToPay(`花费${price}元宝购买1次挑战机会`, buy, () => challengePrice() === price);
  }
}
