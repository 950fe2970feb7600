/*
 * Lets boxes fall on the city in rounds while a timed event runs, and pays the players who pick
 * them up. fallBoxes compares start and round with what is stored and lays a new list when either
 * has changed. A player first opens a box, which reserves it for him, and then asks for the
 * reward, which removes it. Boxes and reservations belong to the server, the number taken belongs
 * to the player.
 */
import { TreasureBoxConfig } from '../../sample/tables/scenes';
import { ActNoticeType } from '../../src/activity/constants/ActNoticeType';
import type { Sproto } from '../../src/net/schema';
import type { Feature } from '../game/feature';
import type { GameServer } from '../game/GameServer';
import { type Player, perServer, slice } from '../game/Player';
import { give } from '../goods/trade';
import { currency } from './character';
import { callOnly, runningEvent } from './schedule';

/** Free cells of the city. */
const cells = [
  [16, 10],
  [28, 10],
  [30, 18],
  [8, 18],
  [22, 20],
  [15, 23],
  [34, 24],
  [40, 22],
] as const;
const [over, running] = [0, 1];
/**
 * Equal numbers of different messages: stop comes from a client that gives up, taken goes to those
 * who watch.
 */
const [stop, taken] = [1, 1];
const prize = [{ type: 0, id: currency.gold, count: 500 }];
const { maxcnt: most, roundtime: seconds } = TreasureBoxConfig;

interface Boxes {
  /** From 1; 0 while none fall. */
  round: number;
  /**
   * A server second, 0 without an event. It also tells one event from the next.
   */
  startedAt: number;
  list: Sproto['treasure_box'][];
  /** Who opens which box, by actor. */
  opening: Map<number, number>;
}

const stateOf = perServer((): Boxes => ({ round: 0, startedAt: 0, list: [], opening: new Map() }));
/** How many the player had in the event that began then. */
const opened = slice('cityBoxes', () => ({ count: 0, since: 0 }));

/** The server second at which they have begun to fall; 0 while none do. */
const beginning = (server: GameServer): number => runningEvent(server, ActNoticeType.tjBox)?.starttime ?? 0;

/** Answers whether others lie there now. */
export function fallBoxes(server: GameServer): boolean {
  const boxes = stateOf(server);
  const startedAt = beginning(server);
  // If a round took 60 seconds, seconds 0 to 59 would be round 1, and second 60 would begin round
  // 2. A start of 0 gives round 0 at once.
  const round = startedAt && 1 + Math.floor((server.time - startedAt) / seconds);
  const isNews = startedAt !== boxes.startedAt;
  if (!isNews && round === boxes.round) return false;
  // Round 2 has the ids 500200 to 500207, so an id that a client still knows from round 1 matches
  // nothing.
  const list = round ? cells.map(([x, y], index) => ({ boxid: 500_000 + 100 * round + index, x, y })) : [];
  Object.assign(boxes, { startedAt, round, list });
  // The reserved boxes are gone, so their reservations must go too.
  boxes.opening.clear();
  // The status changes with the beginning or end of an event, not with a further round. Of new
  // boxes the caller learns by the answer.
  if (isNews) for (const player of server.playing) tellBoxState(player);
  return true;
}

function openedBy(player: Player): number {
  // A count is worth something only in the event it was made in: whoever took five at three
  // o'clock has 0 when the next one begins.
  const { count, since } = opened(player);
  return since === beginning(player.server) ? count : 0;
}

callOnly(ActNoticeType.tjBox, (player) => openedBy(player) < most);

/** Whoever has enough waits for the next event. */
const statusFor = (player: Player): number => (beginning(player.server) && openedBy(player) < most ? running : over);

export function tellBoxState(player: Player): void {
  player.push('sc_maincity_treasure_box_status', { status: statusFor(player) });
}

export function tellBoxes(player: Player): void {
  // Round and list are the same for everybody, status and receivecnt are the player's own.
  const { round, startedAt, list } = stateOf(player.server);
  player.push('sc_maincity_treasure_box_list', {
    status: statusFor(player),
    box_list: list,
    starttime: startedAt,
    round,
    boxcnt: list.length,
    receivecnt: openedBy(player),
  });
}

/** Whoever leaves opens nothing any more. */
export function loseBoxes(player: Player): void {
  // This also frees the box for others.
  stateOf(player.server).opening.delete(player.actor.id);
}

/** Requests of players who pick up boxes; `watchers` answers who can see it. */
export function takeBoxes(watchers: (player: Player) => Player[]): Feature['requests'] {
  return {
    cs_maincity_open_treasure_box(player, { boxid = 0, optype }) {
      const { list, opening } = stateOf(player.server);
      const { id } = player.actor;
      if (optype === stop) return { ret: opening.delete(id) };
      // A box that somebody has open is not free, not even for himself if he asks twice.
      const isFree = list.some((box) => box.boxid === boxid) && ![...opening.values()].includes(boxid);
      const mayOpen = isFree && watchers(player).includes(player) && statusFor(player) === running;
      // One entry for each player: opening a second box gives up the first.
      if (mayOpen) opening.set(id, boxid);
      return { ret: mayOpen };
    },

    cs_maincity_reward_treasure_box(player, { boxid = 0 }) {
      const boxes = stateOf(player.server);
      const { id } = player.actor;
      const box = boxes.list.find((other) => other.boxid === boxid);
      // The limit is not asked for again. It was checked at the opening, and as only one box can
      // be open at a time, nobody can get past it by opening several.
      if (!box || boxes.opening.get(id) !== boxid) return { ret: false };
      boxes.opening.delete(id);
      // A new array instead of a change in place, so a list already given to a push stays as it
      // was.
      boxes.list = boxes.list.filter((other) => other !== box);
      // openedBy is read before since is overwritten. An old count is thus taken as 0, and the
      // first box of a new event makes 1.
      Object.assign(opened(player), { count: openedBy(player) + 1, since: beginning(player.server) });
      give(player, prize);
      // The client has the answer to its request before it hears of the new status and the removed
      // box.
      player.afterReply(() => {
        tellBoxState(player);
        const boxcnt = boxes.list.length;
        for (const other of watchers(player)) {
          other.push('sc_maincity_treasure_box_info', { optype: taken, box_info: box, operator: id, boxcnt });
        }
      });
      return { ret: true, rewards: prize };
    },
  };
}
