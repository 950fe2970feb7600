import { FightType } from '../../src/fight/model/constants/FightType';
import type { Battle } from '../battle/Battle';
import { enterDungeon } from '../battle/dungeon';
import { battleOf, enterBattle } from '../battle/hall';
import type { Feature } from '../game/feature';
import { type Player, perServer } from '../game/Player';
import { coins, item } from '../goods/trade';
import { levelOf } from './character';

const instance = 1101;
const mostMembers = 3;
const highestLevel = 10;
const battleTime = 300;

/** Players who go into one battle together. The first of them leads. */
interface Team {
  raidtype: number;
  level: number;
  members: Player[];
  battle?: Battle;
}

const teamsOf = perServer(() => new Set<Team>());

const teamOf = (player: Player): Team | undefined =>
  [...teamsOf(player.server)].find(({ members }) => members.includes(player));

const describe = ({ members }: Team) =>
  members.map(({ actor }) => ({ id: actor.id, name: actor.name, level: levelOf(actor), sex: actor.sex, power: 0 }));

function tellMembers(team: Team): void {
  const { raidtype, level, members } = team;
  const info = { raidtype, level, leaderid: members[0]?.actor.id, members: describe(team) };
  for (const member of members) member.push('sc_team_info', info);
}

function leave(player: Player): void {
  const team = teamOf(player);
  if (!team) return;
  team.members = team.members.filter((member) => member !== player);
  if (team.members.length) tellMembers(team);
  else teamsOf(player.server).delete(team);
}

/** Whoever joins a team that fights already comes into its battle. */
function join(player: Player, team: Team | undefined): { ret: number } {
  if (!team || team.members.length >= mostMembers || battleOf(player)) return { ret: 0 };
  leave(player);
  team.members.push(player);
  tellMembers(team);
  const { battle } = team;
  if (battle && !battle.isOver) player.afterReply(() => enterBattle(player, battle));
  return { ret: 1 };
}

function fight(player: Player): void {
  const team = teamOf(player);
  if (!team || team.members[0] !== player) player.refuse('只有队长可以开始战斗');
  if (team.members.some(battleOf)) player.refuse('副本战斗中...');
  const { raidtype: type, level, members } = team;
  team.battle = enterDungeon(members, {
    type,
    instance,
    seconds: battleTime,
    foes: [{ monsters: [1004, 1003, 1003], power: 4800 + 1200 * level }],
    end: (_, isWin) => ({ rewards: isWin ? [coins(800 * level), item(200002, 5 * level)] : [] }),
  });
}

export const team: Feature = {
  requests: {
    cs_team_info(player) {
      const own = teamOf(player);
      if (own) tellMembers(own);
      else player.push('sc_team_info', {});
    },
    cs_team_list(player, { raidtype = 0, level = 0 }) {
      const open = [...teamsOf(player.server)].filter((team) => team.raidtype === raidtype && team.level === level);
      const teamlist = open.map((team) => ({
        leaderid: team.members[0]!.actor.id,
        members: describe(team),
        needpower: 0,
        count: team.members.length,
      }));
      player.push('sc_team_list', { raidtype, level, teamlist });
    },
    cs_team_create(player, { raidtype = 0, level = 1 }) {
      // Only this kind has its battle so far.
      if (raidtype !== FightType.CrossTeamFb || level < 1 || level > highestLevel) return undefined;
      leave(player);
      const created: Team = { raidtype, level, members: [player] };
      teamsOf(player.server).add(created);
      tellMembers(created);
      return { ret: 1 };
    },
    cs_team_join(player, { leaderid }) {
      return join(
        player,
        [...teamsOf(player.server)].find(({ members }) => members[0]?.actor.id === leaderid),
      );
    },
    cs_team_quick(player, { raidtype, level }) {
      const open = ({ members, ...team }: Team) =>
        team.raidtype === raidtype && team.level === level && members.length < mostMembers && !members.includes(player);
      return join(player, [...teamsOf(player.server)].find(open));
    },
    cs_team_kick(player, { memberid }) {
      const own = teamOf(player);
      const member = own?.members.find(({ actor }) => actor.id === memberid);
      if (own?.members[0] !== player || !member || member === player) return;
      leave(member);
      member.push('sc_team_info', {});
    },
    cs_team_leave(player) {
      leave(player);
      return { ret: 1 };
    },
    cs_team_fight: fight,
  },
  leave,
};
