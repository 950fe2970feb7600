import { companions, stranger } from '../../battle/strangers';
import type { GameServer } from '../../game/GameServer';
import type { Player } from '../../game/Player';
import type { Actor } from '../../game/World';
import { lastSeen } from './describe';
import { happened, note } from './history';
import { addGuild } from './members';
import { guildOf } from './own';
import { allGuilds, deputy, type Guild, master, plain } from './state';

const hour = 3600;

/** Short names and long ones. */
const people =
  '张青 白马啸西风 顾十三 长坂坡一夫当关 江左梅郎 苏小小 铁马冰河入梦来 老黄忠 莫问 洛水之畔 温酒斩华雄 阿蛮 北地枪王 青衫客 楚留白 虎牢关守将 陆小九 风雪夜归人 醉翁 一骑当千';

/** Who of them is a woman. */
const women = /香|乔|蝉|烟|小小|洛水/;

/** Guilds of bots. The first accepts everybody, the last asks for more than a newcomer has. */
const guilds = [
  { name: '桃园义社', level: 3, autoJoin: 1, needPower: 0, members: 6, notice: '有福同享，有难同当。新人进群先捐献！' },
  { name: '青龙会', level: 2, autoJoin: 0, needPower: 0, members: 5, notice: '每晚八点篝火宴会，不见不散。' },
  { name: '虎贲营', level: 4, autoJoin: 0, needPower: 8000, members: 5, notice: '虎贲之士，所向披靡。' },
  { name: '汉室复兴会', level: 5, autoJoin: 0, needPower: 60_000, members: 4, notice: '匡扶汉室，还于旧都！' },
];

/** Creates a bot with generals of its own. */
export function settle(
  { server, serverId }: Player,
  number: number,
  name: string,
  level: number,
  id = server.world.nextId(),
): Actor {
  const made = stranger(number, level, companions(number, 2 + (number % 4)));
  const sex = Number(women.test(name));
  const actor: Actor = { ...made, id, serverId, name, sex, createdAt: server.time };
  server.world.saved.actors.push(actor);
  return actor;
}

/** Lets bots join, as if hours ago; the first of them get the offices. */
export function fill(server: GameServer, guild: Guild, actors: readonly Actor[], offices: readonly number[]): void {
  for (const [place, actor] of actors.entries()) {
    const office = offices[place] ?? plain;
    const contribute = 1200 - 180 * place;
    guild.members.push({ id: actor.id, office, contribute, today: 20 * place, day: server.openDay });
    Object.assign(guildOf({ actor }), { id: guild.id, name: guild.name });
    if (place % 3 === 2) lastSeen({ actor }).at = server.time - place * hour;
    note(server, guild, happened.joined, actor.name, server.time - (20 - place) * hour);
  }
}

/** Creates a few guilds of bots when a player first looks for guilds. */
export function settleLocals(player: Player): void {
  const { server, serverId } = player;
  const all = allGuilds(server);
  if (all.some((guild) => guild.serverId === serverId && guild.slices['isLocal'])) return;
  const names = people.split(' ');
  let number = 0;
  for (const { members, name, level, ...rest } of guilds) {
    const guild = addGuild(player, name, level);
    Object.assign(guild, rest, { fund: 900 * level, slices: { isLocal: true } });
    const own = names.slice(number, number + members);
    const actors = own.map((one, place) => settle(player, number + place, one, 14 + 6 * level - 3 * place));
    number += members;
    fill(server, guild, actors, [master, deputy]);
  }
}
