import { ChatType } from '../../../src/social/constants/ChatType';
import type { GameServer } from '../../game/GameServer';
import { type Player, perServer } from '../../game/Player';
import type { Actor } from '../../game/World';
import { settle } from '../guild/locals';
import { allGuilds, master } from '../guild/state';
import { spread } from './channels';
import { leaveWord, whisper } from './private';
import { callToGuild } from './shares';
import { lineOf } from './speaking';

/** Bots that live in the city. The first one answers whoever writes to him. */
const folk = [
  {
    name: '茶馆小二',
    level: 18,
    answers: ['客官里边请！想打听点什么？', '武将还是得多练，急不得[c]', '小店还忙，回头再聊～'],
  },
  { name: '卖炭翁', level: 12, answers: [] },
  { name: '江南烟雨任平生', level: 31, answers: [] },
  { name: '铁匠阿牛', level: 24, answers: [] },
];

const sayings = [
  '今天的首领谁一起去打？',
  '新来的朋友，记得先把武将等级升上去[a]',
  '长江后浪推前浪，一代新人换旧人。当年我在虎牢关下，可是见过真正的温侯的！',
  '有人知道坐骑怎么升得快吗？',
  '刚招到一名好武将，开心[d][d]',
  '联盟篝火晚上见！',
  '装备强化别忘了，战力涨得很快',
];

/** Seconds between two lines, and before an answer. */
const [pause, thinking] = [45, 3];

const town = perServer(() => ({
  spokeAt: 0,
  said: 0,
  waiting: [] as { from: Actor; to: Actor; text: string; at: number }[],
}));

/** They are created when the first player enters. */
function residents(player: Player): Actor[] {
  const { actors } = player.server.world.saved;
  return folk.map(({ name, level }, number) => {
    const known = actors.find((one) => !one.account && one.serverId === player.serverId && one.name === name);
    return known ?? settle(player, number, name, level);
  });
}

/** The leader of a guild that takes everybody looks for members, once there are guilds. */
function recruit({ server, serverId }: Player): boolean {
  const guild = allGuilds(server).find((one) => one.serverId === serverId && one.slices['isLocal'] && one.autoJoin);
  const leader = server.world.findActor(guild?.members.find(({ office }) => office === master)?.id);
  if (!guild || !leader) return false;
  callToGuild(server, leader, guild);
  return true;
}

/** One of them says something; every fourth line reaches all servers, and every sixth may be about a guild. */
export function chatter(player: Player): void {
  const { server } = player;
  const own = town(server);
  if (own.said % 6 === 5 && recruit(player)) {
    own.said++;
    own.spokeAt = server.time;
    return;
  }
  const people = residents(player);
  const speaker = people[own.said % people.length]!;
  const type = own.said % 4 === 3 ? ChatType.Kuafu : ChatType.Normal;
  spread(server, lineOf(speaker, type, sayings[own.said % sayings.length]!, server));
  own.said++;
  own.spokeAt = server.time;
}

/** Some of them write to the player himself. */
export function greet(player: Player): void {
  const { server, actor } = player;
  const [waiter, , scholar] = residents(player);
  leaveWord(server, waiter!, actor, '客官，好久不见！');
  leaveWord(server, actor, waiter!, '最近忙着打首领[b]');
  leaveWord(server, waiter!, actor, '城东新开的武馆听说很不错，您要是得空，不妨去瞧瞧，报小店的名字还能便宜些。');
  leaveWord(server, scholar!, actor, '有空一起下盘棋？');
}

/** Whoever of them was spoken to may have an answer. */
export function hearPrivately({ server, actor }: Player, partner: Actor): void {
  const answers = partner.account ? [] : (folk.find(({ name }) => name === partner.name)?.answers ?? []);
  if (!answers.length) return;
  const own = town(server);
  const text = answers[own.said++ % answers.length]!;
  own.waiting.push({ from: partner, to: actor, text, at: server.time + thinking });
}

export function liveOn(server: GameServer): void {
  const own = town(server);
  const { time } = server;
  const due = own.waiting.filter(({ at }) => at <= time);
  own.waiting = own.waiting.filter(({ at }) => at > time);
  for (const { from, to, text } of due) whisper(server, from, to, text);
  const [somebody] = server.playing;
  if (somebody && server.options.timetable && time - own.spokeAt >= pause) chatter(somebody);
}
