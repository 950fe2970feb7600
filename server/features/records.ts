import { lastStage } from '../../sample/campaign';
import { ActNoticeType } from '../../src/activity/constants/ActNoticeType';
import { escapeMarkup } from '../../src/core/text/escapeMarkup';
import type { Feature } from '../game/feature';
import type { GameServer } from '../game/GameServer';
import { perServer, pushToAll } from '../game/Player';

const worldRecords = 1;
/** Types of news: shown only in the chat, or across everybody's screen as well. */
const [important, ordinary] = [1, 2];
const kept = 20;
/** Seconds between two news about bots; every so many of them are important. */
const [pause, importantEvery] = [60, 5];

const [blue, gold] = ['0x83dafe', '0xf5d061'];
const colored = (text: string, color: string) => `|C:${color}&T:${escapeMarkup(text)}|`;
export const inBlue = (name: string) => colored(name, blue);
export const inGold = (name: string) => colored(name, gold);

const deeds = [
  () => `${inBlue('关银屏')}在招募中得到了${inGold('吕布')}，可喜可贺！`,
  () => `${inBlue('马云禄')}通过了第${inGold(String(lastStage))}关，威震一方`,
  () => `${inBlue('张星彩')}在竞技场连胜${inGold('十场')}，无人能挡！`,
  () => `${inBlue('诸葛果')}从宝箱中开出了${inGold('青龙偃月刀')}`,
  () => `${inBlue('黄舞蝶')}的坐骑升到了${inGold('赤兔')}，日行千里`,
  () => `${inBlue('关索')}加入了联盟${inGold('桃园义士')}`,
  () => `${inBlue('花鬘')}击败了首领${inGold('张角')}，天下太平！`,
];

interface Records {
  list: { str: string; time: number; type: number }[];
  told: number;
}

const recordsOf = perServer((): Records => ({ list: [], told: 0 }));

/** Tells everybody who plays, and those who come soon. Names in the rich text must be escaped, as `inBlue` does. */
export function tellWorld(server: GameServer, str: string, isImportant = false): void {
  const record = { str, time: server.time, type: isImportant ? important : ordinary };
  const { list } = recordsOf(server);
  list.unshift(record);
  list.splice(kept);
  pushToAll(server.playing, 'sc_record_add', { type: worldRecords, record });
}

function tellDeed(server: GameServer, isImportant?: boolean): void {
  const records = recordsOf(server);
  const deed = deeds[records.told++ % deeds.length]!;
  tellWorld(server, deed(), isImportant ?? records.told % importantEvery === 0);
}

const events: Readonly<Partial<Record<ActNoticeType, string>>> = {
  [ActNoticeType.vlws]: '巅峰联赛',
  [ActNoticeType.question]: '智力答题',
  [ActNoticeType.worldBoss]: '世界首领',
  [ActNoticeType.guildBoss]: '联盟首领',
  [ActNoticeType.escort]: '双倍护送',
  [ActNoticeType.guardDou]: '守护阿斗',
  [ActNoticeType.guildWar]: '联盟战',
  [ActNoticeType.wszb]: '无双争霸赛季最后一日',
  [ActNoticeType.txwh]: '天下武会',
  [ActNoticeType.nmrq]: '南蛮入侵',
};

/** Some events speak for themselves. */
export function tellEvent(server: GameServer, event: ActNoticeType): void {
  const name = events[event];
  if (name) tellWorld(server, `${inGold(name)}已经开始，诸位英雄速来参加！`, true);
}

/** News about what players do. Bots make sure that there is always something. */
export const records: Feature = {
  enter(player) {
    const { server } = player;
    const { list } = recordsOf(server);
    if (!list.length) for (let told = 0; told < 3; told++) tellDeed(server, false);
    player.push('sc_record_datas', { type: worldRecords, record: list });
  },

  tick(server) {
    const [last] = recordsOf(server).list;
    if (last && server.playing.length && server.time - last.time >= pause) tellDeed(server);
  },

  commands: {
    /** Lets something happen that everybody sees. */
    notice: ({ server }) => tellDeed(server, true),
  },
};
