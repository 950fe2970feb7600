import { TreasureBoxConfig } from '../../sample/tables/scenes';
import type { Sproto } from '../../src/net/schema';
import type { Feature } from '../game/feature';
import type { GameServer } from '../game/GameServer';
import { type Player, slice } from '../game/Player';
import { changeMoney, currency } from './actor';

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
const running = 1;
const [stop, taken] = [1, 1];
const prize = 500;
const { maxcnt: most, roundnum: rounds, roundtime: seconds } = TreasureBoxConfig;

interface Boxes {
  round: number;
  startedAt: number;
  list: Sproto['treasure_box'][];
  /** Who opens which box, by actor. */
  opening: Map<number, number>;
}

const all = new WeakMap<GameServer, Boxes>();
/** How many the player had since the first of them fell. */
const opened = slice('cityBoxes', () => ({ count: 0, since: 0 }));

/** Answers whether new ones fell. After the last round the first begins again. */
export function fallBoxes(server: GameServer): boolean {
  const now = server.time;
  let boxes = all.get(server);
  if (!boxes || now >= boxes.startedAt + rounds * seconds) {
    all.set(server, (boxes = { round: 0, startedAt: now, list: [], opening: new Map() }));
  }
  const round = 1 + Math.floor((now - boxes.startedAt) / seconds);
  if (round === boxes.round) return false;
  boxes.round = round;
  boxes.opening.clear();
  boxes.list = cells.map(([x, y], index) => ({ boxid: 500_000 + 100 * round + index, x, y }));
  return true;
}

function boxesOf(server: GameServer): Boxes {
  if (!all.has(server)) fallBoxes(server);
  return all.get(server)!;
}

function openedBy(player: Player): { count: number } {
  const own = opened(player);
  const { startedAt } = boxesOf(player.server);
  if (own.since !== startedAt) Object.assign(own, { count: 0, since: startedAt });
  return own;
}

/** Boxes fall all day. */
export function tellBoxState(player: Player): void {
  player.push('sc_maincity_treasure_box_status', { status: running });
}

export function tellBoxes(player: Player): void {
  const { round, startedAt, list } = boxesOf(player.server);
  const counts = { boxcnt: list.length, receivecnt: openedBy(player).count };
  player.push('sc_maincity_treasure_box_list', {
    status: running,
    box_list: list,
    starttime: startedAt,
    round,
    ...counts,
  });
}

/** Whoever leaves opens nothing any more. */
export function loseBoxes(player: Player): void {
  boxesOf(player.server).opening.delete(player.actor.id);
}

/** The requests of those who pick up boxes; `watchers` answers who sees it. */
export function takeBoxes(watchers: (player: Player) => Player[]): Feature['requests'] {
  return {
    cs_maincity_open_treasure_box(player, { boxid = 0, optype }) {
      const { list, opening } = boxesOf(player.server);
      const { id } = player.actor;
      if (optype === stop) return { ret: opening.delete(id) };
      const isThere = list.some((box) => box.boxid === boxid) && openedBy(player).count < most;
      const isFree = isThere && ![...opening.values()].includes(boxid);
      if (isFree) opening.set(id, boxid);
      return { ret: isFree };
    },

    cs_maincity_reward_treasure_box(player, { boxid = 0 }) {
      const boxes = boxesOf(player.server);
      const { id } = player.actor;
      const box = boxes.list.find((other) => other.boxid === boxid);
      if (!box || boxes.opening.get(id) !== boxid) return { ret: false };
      boxes.opening.delete(id);
      boxes.list = boxes.list.filter((other) => other !== box);
      openedBy(player).count++;
      changeMoney(player, currency.gold, prize);
      player.afterReply(() => {
        const boxcnt = boxes.list.length;
        for (const other of watchers(player)) {
          other.push('sc_maincity_treasure_box_info', { optype: taken, box_info: box, operator: id, boxcnt });
        }
      });
      return { ret: true, rewards: [{ type: 0, id: currency.gold, count: prize }] };
    },
  };
}
