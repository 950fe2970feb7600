import { GuildConfig } from '../../../sample/tables/guild';
import { escapeMarkup } from '../../../src/core/text/escapeMarkup';
import type { Feature } from '../../game/feature';
import { type Player, Refusal } from '../../game/Player';
import { pay } from '../../goods/trade';
import { callToGuild } from '../chat/shares';
import { sendMail } from '../mail/box';
import { checkGuildName } from './joining';
import { answer, isFull, leave, setOffice, tellApplicants, tellOfficers } from './members';
import { guildOf } from './own';
import {
  actorsOf,
  deputy,
  type Guild,
  guildFor,
  guildSlice,
  guildWith,
  master,
  memberIn,
  officeOf,
  plain,
  tellMembers,
} from './state';

const longestNotice = 150;
/** Seconds between two calls for new members. */
const pause = 60;

type Right = 'examine' | 'expel' | 'notice';

const refuseOffice = (player: Player): never => player.refuse('你没有这个权限');

function checkRight(player: Player, right: Right): Guild {
  const guild = guildFor(player);
  return GuildConfig[right]?.[officeOf(player)] === 0 ? refuseOffice(player) : guild;
}

function checkOffice(player: Player, least: number): Guild {
  const guild = guildFor(player);
  return officeOf(player) < least ? refuseOffice(player) : guild;
}

/**
 * The officer's client removes the applicant from its list at once, so the list is sent again if nothing came of it.
 */
function decide(player: Player, id: number, isAccepted: boolean): void {
  const guild = checkRight(player, 'examine');
  const { server } = player;
  const actor = server.world.findActor(guild.applicants.find((one) => one === id));
  if (!actor) player.refuse('该玩家已取消申请');
  if (isAccepted && isFull(guild)) {
    tellApplicants(player, guild);
    player.refuse('联盟人数已满');
  }
  answer(server, guild, actor!, isAccepted);
  tellOfficers(server, guild, player);
}

function appoint(player: Player, id: number, office: number): void {
  const guild = checkOffice(player, master);
  const member = memberIn(guild, id) ?? player.refuse('该玩家已不在联盟');
  const { management = 0 } = GuildConfig;
  if (id === player.actor.id || (office !== plain && office !== deputy)) refuseOffice(player);
  const deputies = guild.members.filter((one) => one.office === deputy).length;
  if (office === deputy && member.office !== deputy && deputies >= management)
    player.refuse(`副盟主只有${management}位`);
  setOffice(player.server, guild, id, office);
}

function expel(player: Player, id: number): void {
  const guild = checkRight(player, 'expel');
  const member = memberIn(guild, id) ?? player.refuse('该玩家已不在联盟');
  if (member.office !== plain) player.refuse('不可踢出管理人员');
  const { server, actor: officer } = player;
  const actor = server.world.findActor(id)!;
  leave(server, guild, actor, true);
  // All windows of the guild close before his eyes, or he is away.
  const [who, where] = [officer.name, guild.name].map(escapeMarkup);
  sendMail(server, actor, { title: '离开联盟', text: `${who}已将您请出联盟${where}。` });
}

/** What is wrong with the name is told in the window, which stays open. */
function rename(player: Player, name: string): void {
  const guild = checkOffice(player, master);
  try {
    checkGuildName(player, name);
    pay(player, GuildConfig.renamecost ? [GuildConfig.renamecost] : []);
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    player.push('sc_guild_rename_ret', { errorInfo: error.message });
    return;
  }
  guild.name = name;
  for (const actor of actorsOf(player.server, guild)) guildOf({ actor }).name = name;
  tellMembers(player.server, guild, 'sc_guild_rename_ret', { newGuildName: name });
}

const calls = guildSlice('calls', () => ({ at: 0 }));

/** What officers do. */
export const leading: Feature = {
  requests: {
    cs_guild_getapply(player) {
      const guild = guildWith(player);
      if (guild && GuildConfig.examine[officeOf(player)] !== 0) tellApplicants(player, guild);
    },
    cs_guild_setapply: (player, { playerid = 0, result }) => decide(player, playerid, result === 1),
    cs_guild_change_office: (player, { playerid = 0, office = plain }) => appoint(player, playerid, office),
    cs_guild_kick: (player, { playerid = 0 }) => expel(player, playerid),
    cs_guild_rename: (player, { guildName = '' }) => rename(player, guildName),

    cs_guild_change_notice(player, { text = '' }) {
      const guild = checkRight(player, 'notice');
      guild.notice = [...text].slice(0, longestNotice).join('');
      tellMembers(player.server, guild, 'sc_guild_change_notice_ret', { text: guild.notice });
    },

    cs_guild_setautoadd(player, { auto = 0, power = 0 }) {
      const guild = checkOffice(player, deputy);
      guild.autoJoin = auto ? 1 : 0;
      guild.needPower = Math.max(0, power);
      player.push('sc_guild_autoadd_ret', { autoJoin: guild.autoJoin, needPower: guild.needPower });
    },

    cs_guild_member_recruit(player) {
      const guild = checkOffice(player, deputy);
      const { server, actor } = player;
      if (server.time - calls(guild).at < pause) player.refuse('招收过于频繁，请稍后再试');
      calls(guild).at = server.time;
      callToGuild(server, actor, guild);
    },
  },
};
