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
/** So many minutes after the last box was opened, new ones fall. */
const pause = 60;

interface Boxes {
  round: number;
  startedAt: number;
  list: Sproto['treasure_box'][];
  /** Who opens which box, by actor. */
  opening: Map<number, number>;
  emptyAt: number;
}

const all = new WeakMap<GameServer, Boxes>();
const opened = slice('cityBoxes', () => ({ count: 0 }));

function fall(boxes: Boxes, now: number): void {
  boxes.round++;
  boxes.startedAt = now;
  boxes.list = cells.map(([x, y], index) => ({ boxid: 500_000 + 100 * boxes.round + index, x, y }));
}

function boxesOf(server: GameServer): Boxes {
  let boxes = all.get(server);
  if (!boxes) {
    all.set(server, (boxes = { round: 0, startedAt: 0, list: [], opening: new Map(), emptyAt: 0 }));
    fall(boxes, server.time);
  } else if (!boxes.list.length && server.time - boxes.emptyAt >= pause) fall(boxes, server.time);
  return boxes;
}

/** Boxes fall all day. */
export function tellBoxState(player: Player): void {
  player.push('sc_maincity_treasure_box_status', { status: running });
}

export function tellBoxes(player: Player): void {
  const { round, startedAt, list } = boxesOf(player.server);
  const counts = { boxcnt: list.length, receivecnt: opened(player).count };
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
      const isFree = list.some((box) => box.boxid === boxid) && ![...opening.values()].includes(boxid);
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
      boxes.emptyAt = player.server.time;
      opened(player).count++;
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
