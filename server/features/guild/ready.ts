import { guildItems } from '../../../sample/guild';
import { MoneyConst } from '../../../src/core/money/MoneyConst';
import type { Feature } from '../../game/feature';
import { give, item } from '../../goods/trade';
import { changeMoney } from '../actor';
import { offerFor } from './feast';
import { happened, note, say } from './history';
import { settle, settleLocals } from './locals';
import { addGuild, join } from './members';
import { guildOf } from './own';
import { guildSkills } from './ownSkills';
import { deputy, master, plain } from './state';

/** Short names and long ones. */
const members = ['赵云', '常山白马银枪将', '阿香', '诸葛小明', '江东第一美女小乔', '马岱', '黑风寨二当家'];
const applicants = ['典韦', '洛阳城外的守夜人', '貂蝉不是我'];
const notice =
  '欢迎来到桃园结义盟！每日请完成祭天与捐献，晚八点篝火宴会准时集合。连续七日不上线者将被请出联盟，有事请提前告知盟主。';

/** A veteran leads a guild in which much has happened. */
export const readyGuild: Feature = {
  veteran(player) {
    if (guildOf(player).id) return;
    const { server, actor } = player;
    settleLocals(player);
    const guild = addGuild(player, '桃园结义盟', 6);
    Object.assign(guild, { fund: 23_450, notice });
    join(server, guild, actor, master);
    for (const [at, name] of members.entries()) {
      const one = settle(player, 40 + at, name, 72 - 7 * at);
      join(server, guild, one, at < 2 ? deputy : plain);
      Object.assign(guild.members.at(-1)!, { contribute: 8600 - 1100 * at, today: 60, day: server.openDay });
      const line = { type: 1, playerid: one.id, name, sex: one.sex, job: 1, content: '今晚一起去夺粮！' };
      if (at < 2) say(server, guild, line);
    }
    const leaver = settle(player, 50, '过客', 20);
    note(server, guild, happened.joined, leaver.name, server.time - 90_000);
    note(server, guild, happened.left, leaver.name, server.time - 4000);
    for (const [at, name] of applicants.entries()) guild.applicants.push(settle(player, 60 + at, name, 45 - 9 * at).id);
    for (const [at, name] of members.slice(0, 4).entries()) offerFor(server, guild, name, 1 + (at % 3));
    guildSkills(player).splice(0, 5, 12, 12, 11, 11, 11);
    changeMoney(player, MoneyConst.GuildContrib, 6400);
    give(player, [item(guildItems.timber, 24), item(guildItems.iron, 9), item(guildItems.banner, 2)]);
  },
};
