import { PayItemsConfig } from '../../../sample/tables/payItems';
import type { Feature } from '../../game/feature';
import type { GameServer } from '../../game/GameServer';
import { perServer, pushToAll } from '../../game/Player';
import { give, ingots } from '../../goods/trade';

/** `shares`: what is still in it; each player gets one, by his id. */
interface Packet {
  endtime: number;
  shares: number[];
  takers: Set<number>;
}

/** `due`: how many more are to fall, one after the other. */
const packetsOf = perServer(() => ({ lastId: 0, due: 0, open: new Map<number, Packet>() }));

/** They fall for half of it, and then lie over the menu. */
const seconds = 10;
const mostInShare = 20;
/** A payment of so many yuan drops so many packets for everybody. */
const generous = { yuan: 98, packets: 5 };

/** Fewer shares than there may be players: the quick ones win. */
function fill(players: number): number[] {
  const count = Math.max(1, Math.ceil(players * 0.7));
  return Array.from({ length: count }, () => 1 + Math.floor(Math.random() * mostInShare));
}

/** Lets the next one fall for all who are playing. */
function drop(server: GameServer): void {
  const own = packetsOf(server);
  if (!own.due) return;
  own.due--;
  const id = ++own.lastId;
  const endtime = server.time + seconds;
  own.open.set(id, { endtime, shares: fill(server.playing.length), takers: new Set() });
  pushToAll(server.playing, 'sc_welfare_bonus_add', { id, endtime });
}

function scatter(server: GameServer, count: number): void {
  packetsOf(server).due += count;
  drop(server);
}

/** Red packets for everybody, some of whom come too late. */
export const redPackets: Feature = {
  requests: {
    cs_welfare_bonus_open(player, { id = 0 }) {
      const packet = packetsOf(player.server).open.get(id);
      if (!packet || packet.endtime <= player.server.time || packet.takers.has(player.actor.id)) return {};
      const bybNum = packet.shares.pop();
      if (!bybNum) return {};
      packet.takers.add(player.actor.id);
      give(player, [ingots(bybNum)]);
      return { ret: 1, bybNum };
    },
  },

  tick(server) {
    drop(server);
    const { open } = packetsOf(server);
    for (const [id, { endtime }] of open) if (endtime <= server.time) open.delete(id);
  },

  /** Sells nothing itself, but reacts to the sum. */
  paid({ server }, payId) {
    const isGenerous = (PayItemsConfig[payId]?.cash ?? 0) >= generous.yuan;
    if (isGenerous && server.options.timetable) scatter(server, generous.packets);
    return false;
  },

  commands: {
    /** Lets so many fall: `packets 3`. */
    packets: ({ server }, count = 5) => scatter(server, Math.min(count, 50)),
  },
};
