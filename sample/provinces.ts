/**
 * Holds the provinces of the campaign map and derives from them a flat list of counties, the
 * outlines to draw and the box around each outline. Neighbours must give the same corners for a
 * common border; winding then bends each edge by its two ends alone, so both sides get the same
 * line without knowing of each other. The outlines are computed once on loading, and areaOf reads
 * them. Positions in the list count from 0 there, while the regions of counties count from 1.
 */
export type Corner = readonly [x: number, y: number];

/** The lands of the world's map in the order in which the campaign comes through them, each with its counties. */
interface Province {
  name: string;
  counties: readonly string[];
  /** Corners on a map of 700 x 700; neighbours share theirs. */
  border: readonly Corner[];
  /** Where its flag stands. */
  flag: Corner;
}

/**
 * Names must be parted by exactly one space; a second one would make a county without a name.
 */
const counties = (names: string): string[] => names.split(' ');

// Corners where several of them meet

const [you1, you2, you3] = [
  [400, 80],
  [385, 160],
  [520, 155],
] as const;
/**
 * Without `as const` each pair would be a plain number[] and not fit a Corner.
 */
const [bing1, bing2, bing3] = [
  [215, 160],
  [250, 215],
  [370, 235],
] as const;
const [ji1, ji2] = [
  [470, 260],
  [430, 285],
] as const;
const [qing1, qing2] = [
  [515, 212],
  [550, 285],
] as const;
const [yan1, yan2] = [
  [540, 328],
  [420, 335],
] as const;
const [yu1, yu2, yu3, yu4] = [
  [560, 400],
  [430, 425],
  [370, 352],
  [624, 408],
] as const;
const [si1, si2] = [
  [240, 285],
  [300, 340],
] as const;
const [jing1, jing2, jing3] = [
  [430, 560],
  [320, 590],
  [380, 606],
] as const;
const [yi1, jiao1] = [
  [250, 630],
  [490, 640],
] as const;

/**
 * The order gives each province its number, so moving an entry renumbers those it passes. A corner
 * that is written out here may stand in a neighbour's border too, as 480,348 does in 兖州 and 豫州;
 * change both together. The first corner is not repeated at the end, as outlines closes the ring.
 */
export const provinces: readonly Province[] = [
  {
    name: '幽州',
    counties: counties('涿郡 广阳郡 代郡 上谷郡 渔阳郡 右北平郡 辽西郡'),
    border: [you1, [450, 44], [560, 22], [672, 56], [640, 118], [582, 146], you3, [450, 172], you2],
    flag: [500, 84],
  },
  {
    name: '冀州',
    counties: counties('魏郡 巨鹿郡 常山国 中山国 安平国 河间国 清河国'),
    border: [you2, [450, 172], you3, qing1, ji1, ji2, bing3],
    flag: [440, 200],
  },
  {
    name: '兖州',
    counties: counties('陈留郡 东郡 东平国 任城国 泰山郡 济北国 山阳郡 济阴郡'),
    border: [ji2, ji1, qing2, yan1, [480, 348], yan2],
    flag: [482, 296],
  },
  {
    name: '并州',
    counties: counties('上党郡 太原郡 上郡 西河郡 五原郡 云中郡 定襄郡 雁门郡 朔方郡'),
    border: [bing1, [236, 84], [326, 52], you1, you2, bing3, [310, 250], bing2],
    flag: [308, 140],
  },
  {
    name: '青州',
    counties: counties('济南国 平原郡 乐安国 北海国 东莱郡 齐国'),
    border: [qing1, [562, 206], [660, 214], [626, 266], qing2, ji1],
    flag: [578, 226],
  },
  {
    name: '徐州',
    counties: counties('东海郡 琅琊国 彭城国 广陵郡 下邳国 利城郡'),
    border: [qing2, [626, 266], [652, 338], yu4, yu1, [520, 372], yan1],
    flag: [596, 326],
  },
  {
    name: '荆州',
    counties: counties('南阳郡 南郡 江夏郡 零陵郡 桂阳郡 武陵郡 长沙郡 襄阳郡'),
    border: [si2, yu3, [392, 392], yu2, [444, 484], jing1, jing3, jing2, [290, 506], [270, 424]],
    flag: [360, 484],
  },
  {
    name: '豫州',
    counties: counties('颍川郡 汝南郡 梁国 沛国 陈国 鲁国 谯郡 弋阳郡 阳安郡'),
    border: [yan2, [480, 348], yan1, [520, 372], yu1, [500, 432], yu2, [392, 392], yu3],
    flag: [470, 390],
  },
  {
    name: '凉州',
    counties: counties('陇西郡 汉阳郡 武都郡 金城郡 安定郡 北地郡 武威郡 张掖郡 酒泉郡 敦煌郡 西海郡'),
    border: [[26, 96], [84, 62], [150, 108], bing1, bing2, si1, [190, 304], [120, 258], [58, 208]],
    flag: [146, 190],
  },
  {
    name: '扬州',
    counties: counties('九江郡 丹阳郡 庐江郡 会稽郡 吴郡 豫章郡 庐陵郡 鄱阳郡 新都郡'),
    border: [yu2, [500, 432], yu1, yu4, [672, 486], [640, 584], [570, 646], jiao1, jing1, [444, 484]],
    flag: [562, 510],
  },
  {
    name: '益州',
    counties: counties('汉中郡 巴郡 广汉郡 蜀郡 犍为郡 巴西郡 巴东郡 涪陵郡 江阳郡 永昌郡 建宁郡 云南郡'),
    border: [
      [120, 258],
      [190, 304],
      si1,
      si2,
      [270, 424],
      [290, 506],
      jing2,
      yi1,
      [150, 606],
      [78, 524],
      [58, 400],
      [88, 312],
    ],
    flag: [176, 436],
  },
  {
    name: '司隶',
    counties: counties('河南尹 河内郡 河东郡 弘农郡 京兆尹 左冯翊 右扶风 平阳郡'),
    border: [bing2, [310, 250], bing3, ji2, yan2, yu3, si2, si1],
    flag: [334, 296],
  },
  {
    name: '交州',
    counties: counties('南海郡 苍梧郡 郁林郡 合浦郡 交趾郡 九真郡 日南郡'),
    border: [yi1, jing2, jing3, jing1, jiao1, [470, 690], [380, 694], [300, 690], [236, 676]],
    flag: [366, 646],
  },
];

export const allCounties = provinces.flatMap(({ name, counties }, index) =>
  counties.map((county) => ({ county, province: name, region: index + 1 })),
);

/** Borders wind a little, and neighbours agree on how. */
function winding(from: Corner, to: Corner): Corner[] {
  // Neighbours may walk a common edge in opposite directions. Starting from the end with the
  // smaller x, or the smaller y if these are equal, makes both compute the same points.
  const isTurned = from[0] > to[0] || (from[0] === to[0] && from[1] > to[1]);
  const [[x1, y1], [x2, y2]] = isTurned ? [to, from] : [from, to];
  const between = [0.25, 0.5, 0.75].map((part): Corner => {
    // Depends on nothing but the ends and the part, and moves a point sideways by at most 9% of
    // the edge's length. From 0,0 to 100,0 the first point becomes about 25,8.9.
    const swing = 0.09 * Math.sin(x1 * 0.7 + y1 * 1.3 + x2 + part * 9);
    return [x1 + (x2 - x1) * part - (y2 - y1) * swing, y1 + (y2 - y1) * part + (x2 - x1) * swing];
  });
  // Points go back into the caller's direction. `to` is left out because the next edge begins with
  // it, so each corner yields four points.
  return [from, ...(isTurned ? between.reverse() : between)];
}

/** Every border as it is drawn. */
export const outlines = provinces.map(({ border }) =>
  border.flatMap((corner, at) => winding(corner, border[(at + 1) % border.length]!)),
);

/** Room for the line around an area. */
const margin = 4;

export function areaOf(province: number): { x: number; y: number; width: number; height: number } {
  // Measured on the outlines, not the borders, since a winding edge can swing out beyond its
  // corners.
  const [xs, ys] = [0, 1].map((axis) => outlines[province]!.map((corner) => corner[axis]!)) as [number[], number[]];
  const [x, y] = [Math.min(...xs), Math.min(...ys)].map((least) => Math.floor(least) - margin) as [number, number];
  // x and y already lie a margin outside, so one more margin covers both sides. From 213.6 to 430,
  // x is 209 and the width 225.
  return { x, y, width: Math.ceil(Math.max(...xs)) + margin - x, height: Math.ceil(Math.max(...ys)) + margin - y };
}
