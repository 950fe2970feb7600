import type { RewardEntry } from '../../../src/core/helpers/Util';
import { battleOf } from '../../battle/hall';
import type { Feature } from '../../game/feature';
import { type Player, slice } from '../../game/Player';
import { exchange, give } from '../../goods/trade';
import { deliver } from '../mail/deliver';

const [minute, hour] = [60, 3600];

const nothing: Offer = { until: 0, bought: [], taken: [] };

interface Part {
  rechargeid?: number;
  reward: readonly RewardEntry[];
}

/** Parts count from 1. */
export interface Pack {
  id: string;
  parts: readonly Part[];
  /** Whether the player has come far enough for it. */
  isDue(player: Player): boolean;
}

/** What the player knows of a pack; `until` is in server seconds. */
export interface Offer {
  until: number;
  bought: readonly number[];
  taken: readonly number[];
}

export interface PackKind {
  /** Name of the stored state, and of the command that restarts them. */
  name: string;
  hours: number;
  packs: readonly Pack[];
  /** Whether a part that was not bought yet can be. */
  canBuy(offer: Offer, part: number): boolean;
  /** What is bought is given at once, without having to be taken. */
  isGivenAtOnce?: true;
  tell(player: Player, offers: readonly (readonly [id: string, offer: Offer])[], isNew: boolean): void;
}

/**
 * Sells one kind of packs. Each comes by itself, once, when the player has come far enough, and what he has paid for is
 * never lost: it comes by mail when he has not taken it in time.
 */
export function sellPacks(kind: PackKind) {
  const { name, packs } = kind;
  const offers = slice(name, (): Record<string, Offer> => ({}));
  const packOf = (id: string): Pack | undefined => packs.find((pack) => pack.id === id);

  const tell = (player: Player, ids = Object.keys(offers(player)), isNew = false): void => {
    const known = ids.flatMap((id) => (offers(player)[id] ? [[id, offers(player)[id]] as const] : []));
    if (known.length) kind.tell(player, known, isNew);
  };

  function begin(player: Player, ids: readonly string[], seconds: number): void {
    const until = player.server.time + seconds;
    for (const id of ids) offers(player)[id] = { ...nothing, until };
  }

  function change(player: Player, id: string, change: Partial<Offer>): void {
    offers(player)[id] = { ...offers(player)[id]!, ...change };
    tell(player, [id]);
  }

  const waiting = ({ bought, taken }: Offer) => bought.filter((part) => !taken.includes(part));

  /** Sends what was bought of packs that are over. */
  function settle(player: Player): void {
    const { server, actor } = player;
    for (const [id, offer] of Object.entries(offers(player))) {
      const parts = waiting(offer);
      if (!parts.length || offer.until > server.time) continue;
      const rewards = parts.flatMap((part) => packOf(id)?.parts[part - 1]?.reward ?? []);
      change(player, id, { taken: offer.bought });
      deliver(server, actor, { title: '礼包已送达', text: '您购买的礼包已结束，未领取的奖励请查收。', rewards });
    }
  }

  /** Not during a battle, since their windows open by themselves. */
  function beginDue(player: Player): void {
    if (!player.server.options.timetable || battleOf(player)) return;
    const due = packs.filter((pack) => !offers(player)[pack.id] && pack.isDue(player)).map(({ id }) => id);
    if (!due.length) return;
    begin(player, due, kind.hours * hour);
    tell(player, due, true);
  }

  function buy(player: Player, id: string, part: number): boolean {
    const offer = offers(player)[id];
    if (!offer || offer.bought.includes(part) || !kind.canBuy(offer, part)) return false;
    const bought = [...offer.bought, part];
    change(player, id, kind.isGivenAtOnce ? { bought, taken: bought } : { bought });
    return true;
  }

  const feature: Feature = {
    enter(player) {
      // Some windows never close an offer by themselves, so its end is sent, too.
      tell(
        player,
        Object.keys(offers(player)).filter((id) => offers(player)[id]!.until > player.server.time),
      );
      beginDue(player);
      settle(player);
    },

    answered(player) {
      beginDue(player);
      settle(player);
    },

    paid(player, payId) {
      for (const { id, parts } of packs) {
        const at = parts.findIndex(({ rechargeid }) => rechargeid === payId);
        if (at < 0) continue;
        if (!buy(player, id, at + 1)) return false;
        const { server, actor } = player;
        const rewards = parts[at]!.reward;
        if (kind.isGivenAtOnce) deliver(server, actor, { title: '礼包已送达', text: '您购买的礼包请查收。', rewards });
        return true;
      }
      return false;
    },

    /** Everything is on offer, and something of the first pack waits. */
    veteran(player) {
      const [first, ...others] = packs;
      if (!first || offers(player)[first.id]) return;
      begin(
        player,
        [first, ...others].map(({ id }) => id),
        kind.hours * hour,
      );
      buy(player, first.id, first.parts.length);
      tell(player);
    },

    commands: {
      /** All packs of the kind begin anew, for so many minutes. */
      [name](player, minutes = 60) {
        const ids = packs.map(({ id }) => id);
        begin(player, ids, minutes * minute);
        tell(player, ids, minutes > 0);
      },
    },
  };

  const waitingOf = (player: Player, id: string): number => waiting(offers(player)[id] ?? nothing)[0] ?? 1;

  /** Refuses when the player has no such part. */
  function find(player: Player, id: string, part: number) {
    const offer = offers(player)[id] ?? player.refuse('没有这个礼包');
    const { reward } = packOf(id)?.parts[part - 1] ?? player.refuse('没有这个礼包');
    return { offer, reward };
  }

  /** Gives what was bought, however late: the part that is named, or else the first that waits. */
  function take(player: Player, id: string, part = waitingOf(player, id)): void {
    const { offer, reward } = find(player, id, part);
    if (!waiting(offer).includes(part)) player.refuse('没有可领取的奖励');
    give(player, reward);
    change(player, id, { taken: [...offer.taken, part] });
  }

  /** Sells a part that costs no money. */
  function buyFor(player: Player, id: string, part: number, cost: RewardEntry): void {
    const { offer, reward } = find(player, id, part);
    if (offer.until <= player.server.time) player.refuse('活动已过期');
    if (offer.bought.includes(part)) player.refuse('已购买');
    exchange(player, [cost], reward);
    buy(player, id, part);
  }

  return { feature, take, buyFor };
}
