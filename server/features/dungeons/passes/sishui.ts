/*
 * Leads a player through numbered chapters, each with one event: a boss, a merchant, a chest, or
 * something to find. The state is the day's record in `pass`, where `passed` is the last chapter
 * done and the next one is `passed + 1`. `setOut` has to choose the generals first; then `goOn`
 * either starts a battle with `fight` or settles the event with `take`. After a battle
 * `noteWounds` stores the fighter's life and `relieve` chooses who is next. With nobody left the
 * fighter is 0, and `goOn` and `kill` refuse.
 */
import {
  chapters,
  demandOf,
  eventOf,
  groundOf,
  instanceOf,
  lordOf,
  sishui as place,
} from '../../../../sample/dungeons/sishui';
import { bossAs } from '../../../../sample/generals/list';
import {
  healing,
  sishuiguanBaseConfig,
  sishuiguanEvent2Config,
  sishuiguanEventConfig,
  sishuiguanShopConfig,
} from '../../../../sample/tables/sishui';
import { FightType } from '../../../../src/battle/constants/FightType';
import { AttributeType } from '../../../../src/battle/constants/things';
import type { RewardEntry } from '../../../../src/core/helpers/Util';
import { PassEvent } from '../../../../src/fb/pass/constants/PassEvent';
import type { Battle } from '../../../battle/Battle';
import { enterDungeon } from '../../../battle/dungeon';
import { refuseFighters } from '../../../battle/hall';
import { lifeLeft } from '../../../battle/lineup';
import { fury } from '../../../battle/rules';
import type { Feature } from '../../../game/feature';
import type { Player } from '../../../game/Player';
import { todayAt } from '../../../game/times';
import { coins, exchange, give, item, lessons } from '../../../goods/trade';
import { refuseLocked } from '../../functions';
import { army, findGeneral, isPlaced, leading } from '../../generals/army';
import { rankBy } from '../../people';
import { powerOf } from '../../strength';
import { pass } from './progress';

const mostGenerals = 5;
const lastChapter = chapters.length;
const goodsPerMerchant = 3;
const stock = 2;
const listed = 50;

/**
 * The keys under which `buffs` counts what was found; `strengthen` reads them.
 */
const [attack, defence, critical] = [1, 2, 3];
/** A general alone takes longer for a boss than a player with all of his. */
const endurance = 0.25;

const listOf = (counts: Record<number, number>) =>
  Object.entries(counts).map(([id, count]) => ({ id: Number(id), count }));

/**
 * At the limit the count stays as it is, so with a limit of 2 a third find adds nothing.
 */
const add = (counts: Record<number, number>, id: number, most = Infinity): void => {
  counts[id] = Math.min(most, (counts[id] ?? 0) + 1);
};

/**
 * Undefined after the last chapter, which `goOn` takes as the end of the pass.
 */
const eventIn = (chapter: number): PassEvent | undefined => (chapter > lastChapter ? undefined : eventOf(chapter));

/** What lies in a chapter: one of the things of its kind. */
function findIn(chapter: number): { id: number; numberLimit: number } | undefined {
  const finds = sishuiguanEventConfig[eventIn(chapter) ?? 0];
  // The chapter alone decides: with three finds of a kind, chapter 7 has the one at index 1. So
  // `tell` can announce the same find that `take` hands out later.
  return finds?.[chapter % finds.length];
}

function tell(player: Player): void {
  const { passed, generals, fighter, buffs, medicines, goods, kills } = pass(player);
  // The player is told the event of the coming chapter, although `chapter` in the message is the
  // last one passed.
  const next = passed + 1;
  const find = findIn(next);
  player.push('sc_sishui_info', {
    chapter: passed,
    outPetInfo: generals.map(({ id, life }) => ({ id, count: life })),
    medicineInfo: listOf(medicines),
    buffInfo: listOf(buffs),
    shopInfo: listOf(goods),
    seckill_use_time: kills,
    event_type: eventIn(next),
    reset_time: todayAt(player.server, '24:00'),
    outPetId: fighter,
    eventid: find ? [find.id] : [],
  });
}

/** Who can still fight, if the one who did so cannot. */
function relieve(player: Player): void {
  // A fighter with life left stays. Otherwise the first living general in the order of setting out
  // takes over, or 0 if all have fallen. After `setOut` the fighter is still 0, so this picks the
  // first of them.
  const own = pass(player);
  const isFit = (wanted: number) => own.generals.some(({ id, life }) => id === wanted && life > 0);
  if (!isFit(own.fighter)) own.fighter = own.generals.find(({ life }) => life > 0)?.id ?? 0;
}

function setOut(player: Player, ids: readonly number[]): void {
  refuseLocked(player, place.function);
  const own = pass(player);
  // Fallen generals stay in the list, so the choice holds until the day's record begins anew.
  if (own.generals.length) player.refuse('武将已出战');
  // A set drops duplicates: [7, 7] has size 1, less than the length 2, and is refused.
  if (!ids.length || ids.length > mostGenerals || new Set(ids).size < ids.length)
    player.refuse('请选择需要上阵的武将!');
  if (!ids.every((id) => isPlaced(player, findGeneral(player, id)))) player.refuse('武将未上阵');
  own.generals = ids.map((id) => ({ id, life: 100 }));
  relieve(player);
}

/** What the boss of a chapter leaves behind. */
const spoilsOf = (chapter: number): RewardEntry[] => [
  coins(2000 + 400 * chapter),
  lessons(400 + 80 * chapter),
  item(1001002, 1 + Math.floor(chapter / 10)),
];

/** He alone bears the wounds. A general who was dismissed meanwhile has none. */
function noteWounds(player: Player, battle: Battle): void {
  const own = pass(player);
  const general = own.generals.find(({ id }) => id === own.fighter);
  // Rounded up, so a general who survives with 0.2 percent keeps 1 and does not count as fallen.
  if (general) general.life = Math.ceil(lifeLeft(battle.lineupOf(player.actor.id)));
  relieve(player);
}

/** What was found on the way makes him stronger. */
function strengthen(player: Player, battle: Battle): void {
  // Changes the attributes of the battle in place, so it must run once per battle and after
  // `enterDungeon` has made it. Two finds for attack give a factor of 1.2, one for defence also
  // 1.2, and three of the third kind add 2400 to `fury`. The finds are not used up.
  const { buffs } = pass(player);
  const count = (buff: number) => buffs[buff] ?? 0;
  for (const { attrs } of battle.lineupOf(player.actor.id)) {
    if (!attrs) continue;
    attrs[AttributeType.atAttack]! *= 1 + 0.1 * count(attack);
    attrs[AttributeType.atDef]! *= 1 + 0.2 * count(defence);
    attrs[fury]! += 800 * count(critical);
  }
}

function fight(player: Player): void {
  refuseFighters(player);
  const own = pass(player);
  const { fighter, generals } = own;
  // Kept for the end of the battle, so that a victory passes the chapter in which it began.
  const chapter = own.passed + 1;
  const life = generals.find(({ id }) => id === fighter)?.life ?? 0;
  findGeneral(player, fighter);
  const battle = enterDungeon(player, {
    type: FightType.SiShuiGuan,
    instance: instanceOf(chapter),
    scene: groundOf(chapter),
    foes: [{ monsters: [bossAs(lordOf(chapter).id)], power: demandOf(chapter), endurance }],
    // He fights alone and starts with the life that earlier battles left him.
    leader: ({ actor }) =>
      leading(actor, { line: [fighter], assistants: [], life: { [fighter]: life }, isAlone: true }),
    // Wounds are noted before `tell`, so that the message already shows the new life and the next
    // fighter. A defeat leaves `passed` alone: the next general meets the same boss, whose own
    // wounds are not stored.
    end(_, isWin, battle) {
      noteWounds(player, battle);
      if (isWin) own.passed = chapter;
      tell(player);
      return { rewards: isWin ? spoilsOf(chapter) : [] };
    },
  });
  strengthen(player, battle);
}

/** A merchant has some of his goods with him. */
function meetMerchant(player: Player, chapter: number): number[] {
  const { goods } = pass(player);
  const all = Object.keys(sishuiguanShopConfig).map(Number);
  // Takes every third of the goods, starting at the chapter and going round at the end: with ten
  // goods, chapter 4 offers those at 4, 7 and 0.
  const offered = Array.from({ length: goodsPerMerchant }, (_, at) => all[(chapter + 3 * at) % all.length]!);
  // The stock is set, not added to: one piece left from an earlier merchant becomes 2, not 3.
  // Goods that are not offered this time keep their count.
  for (const id of offered) goods[id] = stock;
  return offered;
}

/**
 * In this table `weight` is the chapter in which the chest stands.
 */
const chestOf = (chapter: number) => Object.values(sishuiguanEvent2Config).find((row) => row?.weight === chapter);

/** Answers what the player is told of it. */
function take(player: Player, event: PassEvent, chapter: number): number[] {
  const own = pass(player);
  if (event === PassEvent.Shop) return meetMerchant(player, chapter);
  if (event === PassEvent.Chest) {
    const chest = chestOf(chapter);
    give(player, chest?.awards ?? []);
    return chest ? [chest.id] : [];
  }
  const find = findIn(chapter);
  if (!find) return [];
  // Shop and chest are dealt with above and `goOn` keeps bosses away, so whatever is not a buff
  // counts as a medicine.
  add(event === PassEvent.Buff ? own.buffs : own.medicines, find.id, find.numberLimit);
  return [find.id];
}

function goOn(player: Player): void {
  refuseLocked(player, place.function);
  const own = pass(player);
  const chapter = own.passed + 1;
  const event = eventIn(chapter) ?? player.refuse('已通关!!');
  if (!own.fighter) player.refuse('请选择上阵武将!');
  // A battle is still to be won, so this returns before `passed` rises; the end of the battle does
  // that.
  if (event === PassEvent.Boss) {
    fight(player);
    return;
  }
  const id = take(player, event, chapter);
  own.passed = chapter;
  // The merchant's goods are there before his shop opens; whatever flies to its place does so before the next chapter.
  if (event === PassEvent.Shop) tell(player);
  player.push('sc_sishui_event_result', { event_type: event, id });
  if (event !== PassEvent.Shop) tell(player);
}

function heal(player: Player, medicine: number): void {
  const own = pass(player);
  // Medicine works for the current fighter and only while he lives, so it cannot bring back the
  // fallen.
  const fighter = own.generals.find(({ id, life }) => id === own.fighter && life > 0) ?? player.refuse('请选择武将!');
  if (!own.medicines[medicine]) player.refuse('道具数量不足!');
  if (fighter.life >= 100) player.refuse('武将满血不可使用!');
  own.medicines[medicine]!--;
  // Medicines count from 1 and `healing` from 0. Whatever goes beyond 100 is lost: 88 and 30 more
  // make 100.
  fighter.life = Math.min(100, fighter.life + healing[medicine - 1]!);
  tell(player);
}

/**
 * Passes a boss for a price, without a battle, so no general is wounded. The spoils are those of a
 * victory.
 */
function kill(player: Player): void {
  const own = pass(player);
  const chapter = own.passed + 1;
  const { killnumber, killCost } = sishuiguanBaseConfig;
  refuseFighters(player);
  if (!own.fighter) player.refuse('请选择上阵武将!');
  if (eventIn(chapter) !== PassEvent.Boss) player.refuse('当前事件不可秒杀!');
  if (own.kills >= killnumber) player.refuse('本轮秒杀次数不足!');
  const reward = spoilsOf(chapter);
  // Each kill of the day takes the next price, and the last one applies once the list is used up.
  // Of a price with several entries, only the first is paid.
  exchange(player, (killCost[own.kills] ?? killCost.at(-1)!).slice(0, 1), reward);
  own.kills++;
  own.passed = chapter;
  player.push('sc_sishui_reward', { reward });
  tell(player);
}

function buy(player: Player, index: number): void {
  const { goods } = pass(player);
  // The request names the row's `index`, while `goods` is counted by the row's key, so one has to
  // be looked up from the other. The current chapter does not matter: goods left from an earlier
  // merchant can still be bought.
  const id =
    Object.keys(sishuiguanShopConfig)
      .map(Number)
      .find((one) => sishuiguanShopConfig[one]?.index === index) ?? 0;
  if (!goods[id]) player.refuse('已售罄!');
  const { currency, item } = sishuiguanShopConfig[id]!;
  exchange(player, currency, item);
  goods[id]!--;
  tell(player);
}

/** Chapter by chapter through the pass, with generals who fight one at a time and keep their wounds. */
export const sishui: Feature = {
  requests: {
    cs_sishui_setoutpet(player, { out_pets = [] }) {
      setOut(player, out_pets);
      tell(player);
      return { result: true };
    },
    cs_sishui_set_outbound(player, { outboundid = 0 }) {
      refuseFighters(player);
      const own = pass(player);
      const isFit = own.generals.some(({ id, life }) => id === outboundid && life > 0);
      // A general who did not set out or has fallen changes nothing; the answer is then false
      // instead of a refusal.
      if (isFit) own.fighter = outboundid;
      return { result: isFit };
    },
    cs_sishui_active_event: goOn,
    cs_sishui_medicine: (player, { medcineid = 0 }) => heal(player, medcineid),
    cs_sishui_seckill: kill,
    cs_sishui_shop_buy: (player, { itemid = 0 }) => buy(player, itemid),
    /** The chests on the way hold these rewards. */
    cs_sishui_chapter_reward(player, { chapterid = 0 }) {
      // Both answers refuse, because `take` hands out a chest when its chapter is passed. An
      // unknown chest has the weight Infinity and so counts as not reached.
      const { weight = Infinity } = sishuiguanEvent2Config[chapterid] ?? {};
      player.refuse(pass(player).passed < weight ? '未达到条件' : '已领取');
    },
    cs_sishui_rank(player) {
      const { server } = player;
      // `pass` needs just an actor and the server, so others can be ranked without a `Player` of
      // their own.
      const all = rankBy(player, 'sishui', (actor) => pass({ actor, server }).passed);
      const rank = all.slice(0, listed).map(({ actor, value }, at) => {
        return { rank: at + 1, layer: value, power: powerOf(actor), name: actor.name };
      });
      return { rank };
    },
  },

  enter: tell,
  newDay: tell,

  /** On his way with wounded and fallen generals; others have come further. */
  veteran(player) {
    const { server, serverId } = player;
    const { line, assistants } = army(player);
    // One entry for each of the `mostGenerals` places; with fewer, the last general would have no
    // life set.
    const wounds = [100, 62, 0, 35, 88];
    const ids = [...line, ...assistants].filter(Boolean).slice(0, mostGenerals);
    const generals = ids.map((id, at) => ({ id, life: wounds[at]! }));
    const found = { buffs: { 1: 2, 3: 1 }, medicines: { 1: 2, 2: 1 }, goods: { 2: 2, 5: 1, 8: 0 } };
    // The second general fights, with 62 percent, while the third has fallen.
    Object.assign(pass(player), { passed: 10, generals, fighter: ids[1], kills: 1, ...found });
    const others = server.world.saved.actors.filter((actor) => actor.serverId === serverId && !actor.account);
    others.forEach((actor, at) => {
      pass({ actor, server }).passed = Math.max(0, 29 - 3 * at);
    });
  },
};
