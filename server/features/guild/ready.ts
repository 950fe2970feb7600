/*
 * Puts a veteran player at the head of a guild that already looks lived in. It settles invented
 * actors, founds the guild and fills it with them, then writes its history, its boss fights and
 * its applicants into the state. The player joins after the others and is made master, and at the
 * end he gets his own skills, contribution and goods. A player who has a guild is left as he is.
 */
import { guildItems } from '../../../sample/guild';
import { MoneyConst } from '../../../src/core/money/MoneyConst';
import type { Feature } from '../../game/feature';
import type { Player } from '../../game/Player';
import { give, item } from '../../goods/trade';
import { changeMoney } from '../actor';
import { chiefsOf, lastFight, lifeOf } from './chiefState';
import { offerFor } from './feast';
import { happened, note, say } from './history';
import { fill, settle, settleLocals } from './locals';
import { addGuild, announceApplicant, join, setOffice } from './members';
import { guildOf } from './own';
import { guildSkills } from './ownSkills';
import { deputy, type Guild, master } from './state';

const hour = 3600;

/** Short names and long ones. */
const members = ['赵云', '常山白马银枪将', '阿香', '诸葛小明', '江东第一美女小乔', '马岱', '黑风寨二当家'];
const applicants = ['典韦', '洛阳城外的守夜人', '貂蝉不是我'];
const notice =
  '欢迎来到桃园结义盟！每日请完成祭天与捐献，晚八点篝火宴会准时集合。连续七日不上线者将被请出联盟，有事请提前告知盟主。';

/** Two bosses have fallen, and the third is wounded. The player has struck him, too. */
function fightChiefs(player: Player, guild: Guild): void {
  const { server, actor } = player;
  const fighters = [...guild.members.map(({ id }) => id).slice(0, 3), actor.id];
  // Each fighter deals 0.05 of the life less than the one before. With 0.33 the four parts are
  // 0.33, 0.28, 0.23 and 0.18, together 1.02, enough to fell a boss. With 0.2 they add up to 0.5,
  // so the third has half his life left.
  const dealt = (chapter: number, part: number) =>
    Object.fromEntries(fighters.map((id, at) => [id, Math.round((part - 0.05 * at) * lifeOf(chapter))]));
  const past = { 1: dealt(1, 0.33), 2: dealt(2, 0.33), 3: dealt(3, 0.2) };
  Object.assign(chiefsOf(guild), { chapter: 3, dealt: past, buff: 1, buffUntil: server.time + 20 * hour });
  // The player's last fight repeats his own entry in the ranking, so that the two agree.
  Object.assign(lastFight(player), { chapter: 3, damage: past[3][actor.id] });
}

/** A veteran leads a guild in which much has happened. */
export const readyGuild: Feature = {
  veteran(player) {
    if (guildOf(player).id) return;
    const { server, actor } = player;
    settleLocals(player);
    const guild = addGuild(player, '桃园结义盟', 6);
    Object.assign(guild, { fund: 23_450, notice });
    // The numbers run from 40 to 46 here and from 60 to 62 for the applicants, so they do not
    // overlap.
    const actors = members.map((name, at) => settle(player, 40 + at, name, 72 - 7 * at));
    const { id: playerid } = actors[0]!;
    fill(server, guild, actors, [deputy, deputy]);
    for (const [at, member] of guild.members.entries()) member.contribute = 8600 - 1100 * at;
    // The notes are written from the oldest to the newest.
    note(server, guild, happened.promoted, members[0]!, server.time - 4 * hour);
    note(server, guild, happened.left, '过客', server.time - 2 * hour);
    note(server, guild, happened.expelled, '一去不回头的人', server.time - hour);
    say(server, guild, { type: 1, playerid, name: members[0], sex: 0, job: 1, content: '今晚一起去夺粮！' });
    fightChiefs(player, guild);
    join(server, guild, actor);
    setOffice(server, guild, actor.id, master);
    for (const [at, name] of applicants.entries()) guild.applicants.push(settle(player, 60 + at, name, 45 - 9 * at).id);
    announceApplicant(server, guild);
    for (const [at, name] of members.slice(0, 4).entries()) offerFor(server, guild, name, 1 + (at % 3));
    // The stored array is changed in place. Position 2 is the first of the lowest, so it is
    // learned next.
    guildSkills(player).splice(0, 5, 12, 12, 11, 11, 11);
    changeMoney(player, MoneyConst.GuildContrib, 6400);
    give(player, [item(guildItems.timber, 24), item(guildItems.iron, 9), item(guildItems.banner, 2)]);
  },
};
