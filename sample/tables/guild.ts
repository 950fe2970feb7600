import type { Sample } from '../types';

const fire = (x: number, y: number) => ({ res: 'gouhuo', x, y });

export const GuildConfig: Sample<'GuildConfig'> = {
  autoexpopen: ['20:00:00', '20:30:00'],
  examine: [0, 1, 1, 0, 0],
  fireinfos: [fire(12, 16), fire(20, 16), fire(16, 19)],
  fireinfos2: [fire(16, 16)],
  feastpos: { res: 'yanhui', x: 16, y: 13 },
};

export const GangBossSceneConfig: Sample<'GangBossSceneConfig'> = {
  monster: [{ mapid: 30002, bid: 1004 }],
  site: { x: 16, y: 12 },
  space: 2,
};
