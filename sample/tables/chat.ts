import { campaign as demons } from '../dungeons/demons';
import type { Sample } from '../types';

const guilds = 50;

/** What lines of the chat show, and where they lead. */
export const ChatTipsConfig: Sample<'ChatTipsConfig'> = {
  1: { des: '【查看武将】', notice: 1 },
  2: {},
  9: { des: '【申请加入】', openid: guilds },
  10: { des: '【申请加入】', openid: guilds },
  15: { des: '【加入队伍】', openid: demons.function, target: 3230 },
  20: { des: '【提升战力】', target: 40050 },
};

/** Sentences to choose from. */
export const ChatConstConfig: Sample<'ChatConstConfig'> = {
  Shortcut: [
    '大家好，初来乍到，请多关照！',
    '有联盟收人吗？',
    '求组队打首领！',
    '恭喜恭喜！',
    '哪位高手指点一下阵容？',
    '先下了，各位明天见！',
  ].join('\n'),
};
