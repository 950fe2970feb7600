import { TreasureBoxConfig } from '../../sample/tables/scenes';
import { ActNoticeType } from '../../src/activity/constants/ActNoticeType';
import type { Sproto } from '../../src/net/schema';
import type { Feature } from '../game/feature';
import type { GameServer } from '../game/GameServer';
import { type Player, perServer, slice } from '../game/Player';
import { give } from '../goods/trade';
import { currency } from './character';
import { announce, callOnly } from './schedule';

// They fall all day.
callOnly(ActNoticeType.tjBox, () => false);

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
const [stop, taken] = [1, 1];
const prize = [{ type: 0, id: currency.gold, count: 500 }];
const { maxcnt: most, roundnum: rounds, roundtime: seconds } = TreasureBoxConfig;

interface Boxes {
  round: number;
  startedAt: number;
  list: Sproto['treasure_box'][];
  /** Who opens which box, by actor. */
  opening: Map<number, number>;
}

const stateOf = perServer((): Boxes => ({ round: 0, startedAt: 0, list: [], opening: new Map() }));
/** How many the player had since the first of them fell. */
const opened = slice('cityBoxes', () => ({ count: 0, since: 0 }));

/** Answers whether new ones fell. After the last round the first begins again. */
export function fallBoxes(server: GameServer): boolean {
  const now = server.time;
  const boxes = stateOf(server);
  if (now >= boxes.startedAt + rounds * seconds) {
    Object.assign(boxes, { round: 0, startedAt: now });
    announce(server, ActNoticeType.tjBox, now, now + rounds * seconds);
  }
  const round = 1 + Math.floor((now - boxes.startedAt) / seconds);
  if (round === boxes.round) return false;
  boxes.round = round;
  boxes.opening.clear();
  boxes.list = cells.map(([x, y], index) => ({ boxid: 500_000 + 100 * round + index, x, y }));
  if (round === 1) for (const player of server.playing) tellBoxState(player);
  return true;
}

function boxesOf(server: GameServer): Boxes {
  const boxes = stateOf(server);
  if (!boxes.round) fallBoxes(server);
  return boxes;
}

function openedBy(player: Player): { count: number } {
  const own = opened(player);
  const { startedAt } = boxesOf(player.server);
  if (own.since !== startedAt) Object.assign(own, { count: 0, since: startedAt });
  return own;
}

/** Whoever has enough waits for the next first round. */
const statusFor = (player: Player): number => (openedBy(player).count < most ? running : over);

/** Boxes fall all day, as soon as somebody is there to see it. */
export function tellBoxState(player: Player): void {
  player.push('sc_maincity_treasure_box_status', { status: statusFor(player) });
}

export function tellBoxes(player: Player): void {
  const { round, startedAt, list } = boxesOf(player.server);
  player.push('sc_maincity_treasure_box_list', {
    status: statusFor(player),
    box_list: list,
    starttime: startedAt,
    round,
    boxcnt: list.length,
    receivecnt: openedBy(player).count,
  });
}

/** Whoever leaves opens nothing any more. */
export function loseBoxes(player: Player): void {
  boxesOf(player.server).opening.delete(player.actor.id);
}

/** Requests of players who pick up boxes; `watchers` answers who can see it. */
export function takeBoxes(watchers: (player: Player) => Player[]): Feature['requests'] {
  return {
    cs_maincity_open_treasure_box(player, { boxid = 0, optype }) {
      const { list, opening } = boxesOf(player.server);
      const { id } = player.actor;
      if (optype === stop) return { ret: opening.delete(id) };
      const isFree = list.some((box) => box.boxid === boxid) && ![...opening.values()].includes(boxid);
      const mayOpen = isFree && watchers(player).includes(player) && openedBy(player).count < most;
      if (mayOpen) opening.set(id, boxid);
      return { ret: mayOpen };
    },

    cs_maincity_reward_treasure_box(player, { boxid = 0 }) {
      const boxes = boxesOf(player.server);
      const { id } = player.actor;
      const box = boxes.list.find((other) => other.boxid === boxid);
      if (!box || boxes.opening.get(id) !== boxid) return { ret: false };
      boxes.opening.delete(id);
      boxes.list = boxes.list.filter((other) => other !== box);
      openedBy(player).count++;
      give(player, prize);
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
