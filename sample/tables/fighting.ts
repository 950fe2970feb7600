import type { Sample } from '../types';

export const InstanceConfig: Sample<'InstanceConfig'> = {
  1: { name: '黄巾之乱', desc: '苍天已死，黄天当立。', jbutton: 0 },
};

export const ChaptersConfig: Sample<'ChaptersConfig'> = Object.fromEntries(
  Array.from({ length: 30 }, (_, index) => [
    index + 1,
    { challengelevel: 1 + index, desc: `第${index + 1}关`, goldEff: 100 + 20 * index, zhanli: 1000 * (index + 1) },
  ]),
);
