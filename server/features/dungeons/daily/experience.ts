/*
 * Runs a battle in waves that pays experience for each wave beaten. Entering creates a run for the
 * player, the battle calls back as waves begin and when it ends, and the run adds up the gains
 * between these calls. Requests sent during the battle find the same run and can raise its factor.
 * Tries are checked on entry but counted at the end.
 */
import { demandsOf, soldiersOf } from '../../../../sample/campaign';
import { experience as place } from '../../../../sample/dungeons/daily';
import { ExpCopyBaseConfig, ExpCopyMultipleconfig, ExpCopyVipconfig } from '../../../../sample/tables/dailyDungeons';
import { ChapterRewardConfig } from '../../../../sample/tables/levels';
import { FightType } from '../../../../src/battle/constants/FightType';
import { GuideIndexDef } from '../../../../src/ui/navigation/constants/GuideIndexDef';
import type { Battle } from '../../../battle/Battle';
import { enterDungeon } from '../../../battle/dungeon';
import { battleOf, refuseFighters } from '../../../battle/hall';
import { noteWon, stake } from '../../../battle/spoils';
import type { Feature } from '../../../game/feature';
import type { Player } from '../../../game/Player';
import { experience, pay } from '../../../goods/trade';
import { levelOf, vipOf } from '../../character';
import { noteDeed } from '../../deeds';
import { refuseLocked } from '../../functions';
import { campaign } from '../../stage';
import { freeTries, tellCounts, tries } from './counts';

const theFunction = 1087;
/** What all waves bring together, in hours of idle income, before the factor. */
const worth = 1;
const seconds = 300;

/** What a battle has brought so far. */
interface Run {
  /**
   * Key of the row of factors, starting at 1.
   */
  level: number;
  wave: number;
  gained: number;
}

/**
 * An entry stays after its battle until the next run replaces it, so finding one does not prove
 * that the player is still fighting.
 */
const runs = new WeakMap<Player, Run>();

/** Who comes in a wave: always more of them, each army at its turn. */
const foesOf = (wave: number): number[] =>
  [...soldiersOf(wave), ...soldiersOf(wave)].slice(0, 3 + Math.floor(wave / 4));

/** The first waves are easy for whoever stands on that stage, the last ones only for the strong. */
const powerOfWave = (stage: number, wave: number): number => demandsOf(stage).power * (0.4 + 0.18 * wave);

function bring(player: Player, run: Run, wave: number): void {
  // The start of a wave means that the one before was beaten. The last wave has no successor and
  // is credited in end.
  if (wave > 1) gain(player, run);
  run.wave = wave;
  const refreshtime = wave > 1 ? player.server.present.time + place.pause : 0;
  player.push('sc_material_exp_round', { maxround: place.waves, round: wave, refreshtime });
}

/** A wave was beaten. */
function gain(player: Player, run: Run): void {
  const perHour = ChapterRewardConfig[levelOf(player.actor)]?.expEff ?? 0;
  // The table holds percentages: 150 gives 1.5. The factor is read wave by wave, so raising it
  // does not touch what was gained before.
  const factor = (ExpCopyMultipleconfig[run.level]?.multiple ?? 100) / 100;
  run.gained += Math.floor((perHour * worth * factor) / place.waves);
  const rewards = [experience(run.gained)];
  // Both the battle and the client get the whole sum so far, not the share of this wave.
  noteWon(player, rewards);
  player.push('sc_material_exp_update_exp', { rewards });
}

function enter(player: Player): void {
  refuseLocked(player, theFunction);
  refuseFighters(player);
  const own = tries(player);
  if (own.used >= freeTries(player) + own.bought + own.tickets) player.refuse('挑战次数不足');
  const run: Run = { level: 1, wave: 0, gained: 0 };
  runs.set(player, run);
  player.push('sc_material_exp_rate', { level: run.level });
  player.push('sc_material_exp_update_exp', { rewards: [] });
  const waves = Array.from({ length: place.waves }, (_, at) => at + 1);
  const { stage } = campaign(player);
  enterDungeon(player, {
    type: FightType.Exp,
    instance: place.instance,
    scene: place.ground,
    seconds,
    pause: place.pause,
    foes: waves.map((wave) => ({ monsters: foesOf(wave), power: powerOfWave(stage, wave) })),
    wave: (_, wave) => bring(player, run, wave),
    end(_, isWin) {
      // Counted before end runs, because end sends the counts to the client. The record is the one
      // fetched on entry, even if the day changes during the battle.
      own.used++;
      noteDeed(player, GuideIndexDef.GUIDE_80006);
      return end(player, run, isWin);
    },
  });
}

/** Whoever has beaten a wave does not leave with empty hands. */
function end(player: Player, run: Run, isWin: boolean) {
  if (isWin) gain(player, run);
  tellCounts(player);
  // The gain decides, not the victory: a battle lost in the third wave still pays for two.
  return run.gained ? { result: 1, rewards: [experience(run.gained)] } : {};
}

const isInIt = (battle: Battle | undefined) => battle?.kind.type === FightType.Exp && !battle.isOver;

function raiseFactor(player: Player): void {
  const run = runs.get(player);
  if (!run || !isInIt(battleOf(player))) player.refuse('不在经验副本中');
  if (!ExpCopyMultipleconfig[run.level + 1]) player.refuse('已达最大倍率');
  // The price of a step stands in the row of the present factor, not of the next one. It is staked
  // before the level rises, so a refusal leaves the factor as it was.
  const { money } = ExpCopyMultipleconfig[run.level]!;
  stake(player, money);
  run.level++;
  player.push('sc_material_exp_rate', { level: run.level });
}

function buyTries(player: Player): void {
  const row = ExpCopyVipconfig[vipOf(player.actor)];
  const own = tries(player);
  // bought counts tries, not purchases: each purchase adds row.random, and the limit is compared
  // with that sum.
  if (!row || own.bought >= row.challenge) player.refuse('购买次数已达上限');
  pay(player, row.money);
  own.bought += row.random;
  tellCounts(player);
}

/** Waves that bring experience. */
export const experienceDungeon: Feature = {
  requests: {
    cs_material_exp_challenge: enter,
    cs_material_exp_level_up: raiseFactor,
    cs_material_exp_buy_count: buyTries,
    cs_material_exp_buy_ticket(player) {
      pay(player, ExpCopyBaseConfig.itemid);
      // Tickets are counted apart from bought tries, so the purchase limit does not apply to them.
      tries(player).tickets++;
      tellCounts(player);
    },
  },
};
