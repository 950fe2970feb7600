import type { Sample } from '../types';

/** The castle battle of the guilds: its function, the player's level from which on it is open, and its battles. */
export const castleBattle = { function: 1042, level: 40, instance: 6800 };

export const battles: Sample<'InstanceConfig'> = { [castleBattle.instance]: { name: '国战' } };

/** Where castles stand on their map, how large they are (from 1), and who guards them. */
export const castles: readonly { name: string; x: number; y: number; size: number; guard: string }[] = [
  { name: '陈仓', x: 250, y: 560, size: 1, guard: '张郃' },
  { name: '街亭', x: 430, y: 250, size: 1, guard: '曹仁' },
  { name: '合肥', x: 1640, y: 980, size: 1, guard: '张辽' },
  { name: '官渡', x: 1230, y: 250, size: 1, guard: '徐晃' },
  { name: '白帝', x: 520, y: 1130, size: 1, guard: '于禁' },
  { name: '赤壁', x: 1180, y: 1150, size: 1, guard: '乐进' },
  { name: '邺城', x: 1660, y: 330, size: 2, guard: '典韦' },
  { name: '成都', x: 690, y: 800, size: 2, guard: '夏侯惇' },
  { name: '虎牢', x: 940, y: 410, size: 2, guard: '许褚' },
  { name: '皇城', x: 1010, y: 680, size: 3, guard: '曹操' },
];
