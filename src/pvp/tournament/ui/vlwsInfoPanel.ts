/*
 * Shows the knockout on two sheets in the same place: one group with its matches, and the final
 * four. The skin lays out seats and ways once; _show then fills them by position from the model's
 * list, working out each later round from the one before. Turning to another group changes only
 * the index and fills the same seats again. A click on a match asks the model for it, and the
 * details open when the message about it arrives.
 */
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { button } from '../../../engine/ui/Button';
import { type Group, group, row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import type { Sproto } from '../../../net/schema';
import { BaseView } from '../../../ui/framework/BaseView';
import { inMiddle } from '../../../ui/framework/growing';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { groups, winnersOf, wonFinal, wonGroup } from '../bracket';
import { columns, gap, middleOf, seats, seatWidth, ways } from './bracketParts';
import { bindPageButtons, pageButtons } from './pageButtons';
import { phaseText } from './tournamentTimes';
import type { vlwsHead } from './vlwsHead';

type Seat = Sproto['warriors_seat'];

const letters = ['A', 'B', 'C', 'D'];
const matchesOfGroup = 4;

const lookSize = 56;
const LookSkin = skin(
  'vlwsLookSkin',
  { width: lookSize, height: lookSize },
  image({ source: 'ui_vlws_chakan', width: 48, height: 48, horizontalCenter: 0, verticalCenter: 0 }),
);
/**
 * Each button is centered between the first two columns, level with the seat its match leads to.
 * The gap is 61 wide, so x is 265 - (61 + 56) / 2 = 206.5; the first y is 82 - 28 = 54.
 */
const looks = Array.from({ length: matchesOfGroup }, (_, at) =>
  button({
    skinName: LookSkin.name,
    x: columns[1] - (gap + lookSize) / 2,
    y: middleOf(1, at) - lookSize / 2,
  }),
);

const line = { wordWrap: false } as const;
const small = { skinName: 'BlueButtonSkin', minWidth: 0, height: 54 } as const;
const onward = { ...small, x: columns[2], y: 630, width: seatWidth } as const;

/**
 * The groups handed to fill hold nothing but seats or ways, from top to bottom, because it matches
 * children to players by index. Another child among them would shift the rest.
 */
const vlwsInfoSkin = pageSkin(
  'vlwsInfoSkin',
  ...inMiddle(
    130,
    850,
    row(
      { x: 14, y: 82, gap: 10, align: 'center' },
      button('prevBtn', { skinName: 'LeftButtonSkin' }),
      label('Title', { look: 'heading', width: 180, textAlign: 'center', ...line }),
      button('nextBtn', { skinName: 'RightButtonSkin' }),
    ),
    row(
      { right: 14, y: 82, gap: 8 },
      button('f32', { ...small, label: '32强', width: 100 }),
      button('f4', { ...small, label: '4强', width: 100 }),
    ),
    group(
      'Type32',
      { y: 146 },
      ...ways(0, 0, 8),
      ...ways(1, 1, 4),
      group('Z', {}, ...ways(0, 0, 8, '_jin')),
      group('ZZ', {}, ...ways(1, 1, 4, '_jin')),
      group('J', {}, ...seats(0, 0, 8)),
      group('C', {}, ...seats(1, 1, 4)),
      group('D', {}, ...seats(2, 2, 2)),
      group('Ck', {}, ...looks),
      button('to4', { ...onward, label: '查看4强' }),
    ),
    group(
      'Type4',
      { y: 146, visible: false },
      ...ways(0, 1, 4),
      ...ways(1, 2, 2),
      group('line', {}, ...ways(0, 1, 4, '_jin')),
      group('H', {}, ...seats(0, 1, 4)),
      group('N', {}, ...seats(1, 2, 2), ...seats(2, 3, 1)),
      button('to32', { ...onward, label: '返回32强' }),
    ),
    label('PreTime', { look: 'outlined', right: 18, y: 150, ...line }),
    pageButtons('我的竞猜'),
  ),
);

/**
 * A free seat is not marked, whatever its round.
 */
const marked = ({ name, round = 0 }: Seat, rounds: number): boolean => Boolean(name) && round >= rounds;

/** Fills the seats from the first on, and marks the ways of those who have gone on after so many victories. */
function fill(places: Group, players: readonly Seat[], marks?: Group, rounds = 0): void {
  // Goes through the seats, not the players, so those beyond the end of the list are emptied.
  for (const [at, place] of (places.children as vlwsHead[]).entries()) place.show(players[at]);
  for (const [at, mark] of marks?.children.entries() ?? []) mark.visible = marked(players[at] ?? {}, rounds);
}

/** The knockout: one group of eight at a time, and the final four. */
export class vlwsInfoPanel extends skinned(BaseView, vlwsInfoSkin) {
  static override NAME = '32强';
  static override ICON = 'lm_lmdt';

  private _group = 0;

  override OnOpen(): void {
    bindPageButtons(this, 'vlwsRecordWin');
    this.AddClick(this.prevBtn, () => this._turn(-1));
    this.AddClick(this.nextBtn, () => this._turn(1));
    for (const control of [this.f32, this.to32]) this.AddClick(control, () => this._showFinal(false));
    for (const control of [this.f4, this.to4]) this.AddClick(control, () => this._showFinal(true));
    for (const [at, look] of (this.Ck.children as DisplayObject[]).entries()) {
      // Matches are numbered from 1 through all groups: in the third group, the second button asks
      // for 4 * 2 + 1 + 1 = 10. The group is read at the click.
      this.AddClick(look, () => GG.vlwsModel.Replay(GG.vlwsModel.Cross, matchesOfGroup * this._group + at + 1, 1));
    }
    this.observe(MessageDef.TYPE_CHECK_VLWS, () => {
      if (GG.vlwsModel.requireInfo) GG.ViewManager.open('vlwsInfoDetailWin');
    });
    // Keeps the sheet that is visible, and sets the title to go with it.
    this._showFinal(this.Type4.visible);
    this.follow(this._show);
    this.AddLoopTimer(1000, () => {
      this.PreTime.text = phaseText('');
    });
  }

  private _turn(step: number): void {
    const next = this._group + step;
    // Before the first group and after the last there is no entry, so turning stops there.
    if (!groups[next]) return;
    this._group = next;
    // Turning also leads back from the final four to the groups.
    this._showFinal(false);
    this.follow(this._show);
  }

  private _showFinal(isFinal: boolean): void {
    this.Type32.visible = !isFinal;
    this.Type4.visible = isFinal;
    this.Title.text = isFinal ? '4强赛' : `32强赛${letters[this._group]}组`;
  }

  /** Until there is a new knockout, the last one stays. */
  private _show(): void {
    const { BattleList } = GG.vlwsModel;
    if (!BattleList.length) return;
    // Seats are numbered from 1, the list from 0: seat 1 is BattleList[0]. A missing entry becomes
    // a free seat.
    const seatsOf = (group: readonly number[]): Seat[] => group.map((seat) => BattleList[seat - 1] ?? {});
    const first = seatsOf(groups[this._group]!);
    // The sheet's columns hold 8, 4 and 2 seats; the golden ways after the first need one victory,
    // those after the second two.
    const second = winnersOf(first, 1);
    fill(this.J, first, this.Z, 1);
    fill(this.C, second, this.ZZ, 2);
    fill(this.D, winnersOf(second, 2));
    // Worked out from every group, not just the one shown, with a free seat for a group that has
    // no winner yet.
    const leaders = groups.map((group) => winnersOf(seatsOf(group), wonGroup)[0] ?? {});
    const finalists = winnersOf(leaders, wonGroup + 1);
    const champion = winnersOf(finalists, wonFinal)[0];
    fill(this.H, leaders, this.line, wonGroup + 1);
    // The champion's seat is the third child, so missing finalists are filled up with free seats
    // to keep him from moving forward.
    fill(this.N, [finalists[0] ?? {}, finalists[1] ?? {}, champion ?? {}]);
  }
}
