const day = 86400;

interface Title {
  name: string;
  quality: number;
  /** Seconds from its activation. */
  time?: number;
  isMoving?: boolean;
  /** The growth system that it strengthens, and its word. */
  system?: readonly [number, string];
}

/** Earned by deeds, won in activities, and given to members. */
const groups: readonly (readonly Title[])[] = [
  [
    { name: '初出茅庐', quality: 1 },
    { name: '小有名气', quality: 2 },
    { name: '名震一方', quality: 3, system: [39, '坐骑'] },
    { name: '威震华夏', quality: 5, isMoving: true },
    { name: '千古名将', quality: 6, isMoving: true, system: [49, '神兵'] },
  ],
  [
    { name: '新春贺岁', quality: 3, time: 3 * day },
    { name: '元宵灯主', quality: 3, time: 7 * day },
    { name: '七夕良缘', quality: 4, time: day / 2 },
    { name: '中秋望月', quality: 4, time: 15 * day },
  ],
  [
    { name: '富甲一方', quality: 4, system: [48, '光环'] },
    { name: '权倾朝野', quality: 5, isMoving: true, time: 30 * day, system: [47, '守护'] },
  ],
];

export const titles = groups
  .flatMap((group, index) => group.map((title) => ({ ...title, type: index + 1 })))
  .map((title, index) => ({ ...title, id: 1001 + index, item: 217001 + index }));

/** Worn by nobody but the overlord of the castle battle. */
export const overlord = 3044;
