import { campaign, chapterOf, demandOf, foesOf, groundOf, sectionOf, stages } from '../../../../sample/dungeons/demons';
import { tfmjBaseConfig, tfmjConfig } from '../../../../sample/tables/demons';
import { FightType } from '../../../../src/battle/constants/FightType';
import type { RewardEntry } from '../../../../src/core/helpers/Util';
import { enterDungeon } from '../../../battle/dungeon';
import type { Feature } from '../../../game/feature';
import { type Player, slice } from '../../../game/Player';
import { dailySlice, nothingOwed } from '../../../game/terms';
import type { Actor } from '../../../game/World';
import { coins, give, sumUp } from '../../../goods/trade';
import { callToTeam } from '../../chat/shares';
import { countTeamWin } from '../../daily/targets';
import { refuseLocked } from '../../functions';
import type { TeamKind } from '../../team';

const battleTime = 300;
/** For whoever helps others, some times a day. */
const thanks = (stage: number) => [coins(200 * Math.ceil(demandOf(stage) / 1000))];

const progress = slice('demons', () => ({
  /** The highest stage that was passed. */
  clear: 0,
  /** Stages that the player passed before everybody else on his server: when, and whether he took the reward. */
  first: {} as Record<number, { time: number; isTaken: boolean }>,
}));

const today = dailySlice('demonsToday', () => ({ done: [] as number[], helped: 0 }), nothingOwed);

/** A bit for each stage of a chapter that was done today. */
function doneByChapter(player: Player) {
  const chapters = new Map<number, number>();
  for (const stage of today(player).done) {
    const chapter = chapterOf(stage);
    chapters.set(chapter, (chapters.get(chapter) ?? 0) + 2 ** sectionOf(stage));
  }
  return [...chapters].map(([key1, key2]) => ({ key1, key2 }));
}

const describe = (player: Player) => ({
  clear: progress(player).clear,
  helpReward: today(player).helped,
  todayClearlist: doneByChapter(player),
});

function tellFirst(player: Player): void {
  const waiting = Object.entries(progress(player).first).filter(([, { isTaken }]) => !isTaken);
  player.push('sc_fuben_eightyOneHard_Frist_update', { fristReward: waiting.map(([stage]) => Number(stage)) });
}

function tellAll(player: Player): void {
  player.push('sc_fuben_eightyOneHard_info', describe(player));
  tellFirst(player);
}

/** Who passed a stage before everybody else on the player's server. */
const firstTeam = ({ server, serverId }: Player, stage: number): Actor[] =>
  server.world.saved.actors.filter((actor) => actor.serverId === serverId && progress({ actor }).first[stage]);

/** What the victory is worth to one of the team, which is noted. */
function passStage(player: Player, stage: number, isFirst: boolean): RewardEntry[] {
  const own = progress(player);
  const day = today(player);
  const { firstreward, perdayreward } = tfmjConfig[stage]!;
  if (isFirst) own.first[stage] = { time: player.server.time, isTaken: false };
  const isNew = stage > own.clear;
  const isDone = day.done.includes(stage);
  if (!isDone) day.done.push(stage);
  if (isNew) own.clear = stage;
  if (isNew || !isDone) return [...(isNew ? firstreward : perdayreward)];
  if (day.helped >= tfmjBaseConfig.assisttimes) return [];
  day.helped++;
  return thanks(stage);
}

/** Demon generals are fought by teams, whose members take turns. */
export const demonTeams: TeamKind = {
  check(player, stage) {
    refuseLocked(player, campaign.function);
    if (!tfmjConfig[stage]) player.refuse('没有这一关');
    if (stage > progress(player).clear + 1) player.refuse('请先通过上一关卡!');
  },
  call: callToTeam,

  begin(members, stage) {
    /** Whether nobody of a server was faster; by server. */
    const firsts = new Map<number, boolean>();
    return enterDungeon(members, {
      type: FightType.TaoFaMJ,
      instance: campaign.instance + stage,
      scene: groundOf(stage),
      seconds: battleTime,
      inTurns: true,
      foes: [{ monsters: foesOf(stage), power: demandOf(stage) }],
      end(player, isWin) {
        // Whoever leaves has lost, but the others may still be the first.
        const { serverId } = player;
        if (isWin && !firsts.has(serverId)) firsts.set(serverId, !firstTeam(player, stage).length);
        const isFirst = firsts.get(serverId) ?? false;
        const rewards = isWin ? passStage(player, stage, isFirst) : [];
        if (isWin) countTeamWin(player);
        player.push('sc_fuben_eightyOneHard_info_update', describe(player));
        if (isFirst) tellFirst(player);
        return { rewards };
      },
    });
  },
};

export const demons: Feature = {
  requests: {
    cs_eightyOneHard_sweep_all(player) {
      const day = today(player);
      const open = stages.slice(0, progress(player).clear).filter((stage) => !day.done.includes(stage));
      if (!open.length) player.refuse('没有可扫荡的关卡');
      const rewards = sumUp(open.flatMap((stage) => tfmjConfig[stage]!.perdayreward));
      give(player, rewards);
      day.done.push(...open);
      player.push('sc_fuben_eightyOneHard_info_update', describe(player));
      player.push('sc_material_challenge_data', { data: rewards });
    },
    cs_eightyOneHard_record(player, { id = 0 }) {
      const team = firstTeam(player, id);
      if (!team.length) return {};
      const player_info = team.map((actor) => ({
        name: actor.name,
        sex: actor.sex,
        playerid: actor.id,
        getreward: progress({ actor }).first[id]!.isTaken,
      }));
      return { first: { player_info, time: progress({ actor: team[0]! }).first[id]!.time } };
    },
    sc_fuben_eightyOneHard_get_first(player, { id = 0 }) {
      const first = progress(player).first[id];
      if (!first || first.isTaken) return { ret: false };
      give(player, tfmjConfig[id]!.firstreward2);
      first.isTaken = true;
      tellFirst(player);
      return { ret: true };
    },
  },

  enter: tellAll,
  newDay: tellAll,

  /** Others were faster in most stages, but not in all. */
  veteran(player) {
    const { server, actor, serverId } = player;
    const time = server.time - 50_000;
    progress(player).clear = 15;
    const others = server.world.saved.actors.filter((one) => one.serverId === serverId && !one.account);
    for (const stage of stages.slice(0, 20)) {
      const team = stage % 7 ? others.slice(stage % 5, (stage % 5) + 3) : [actor, ...others.slice(0, 2)];
      for (const one of team)
        progress({ actor: one }).first[stage] = { time: time + 900 * stage, isTaken: one !== actor };
    }
    Object.assign(today(player), { done: [1, 2, 3, 4, 5, 6, 7], helped: 2 });
  },
};
