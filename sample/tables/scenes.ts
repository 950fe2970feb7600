/*
 * Ties scene ids to map files and fight types, and sets up what stands in the city. The tables
 * refer to each other by id: MapConfig points at scenes, and the world boss uses one imported map
 * id both there and in its own scene entry.
 */
import { ResDataPath } from '../../src/assets/ResDataPath';
import { FightType } from '../../src/battle/constants/FightType';
import { fields } from '../campaign';
import { worldBoss } from '../dungeons/worldBoss';
import { ingots } from '../entries';
import type { Sample } from '../types';

/**
 * The fixed ids come after the campaign fields, so they would win if a field ever used the same
 * scene id.
 */
export const ScenesConfig: Sample<'ScenesConfig'> = {
  // Idle fields of the campaign
  ...Object.fromEntries(fields.map(({ scene, map }) => [scene, { mapfilename: map }])),
  // Battles
  2001: { mapfilename: 'zhanchang' },
  20001: { mapfilename: 'zhucheng', vertical: 1 },
  50001: { mapfilename: 'juntuan', vertical: 1 },
};

/**
 * All five maps share scene 50001 and differ by fight type alone.
 */
export const MapConfig: Sample<'MapConfig'> = {
  30001: { scenes: 50001, type: FightType.Gang },
  30002: { scenes: 50001, type: FightType.GuildBoss },
  [worldBoss.map]: { scenes: 50001, type: FightType.WorldBoss },
  30004: { scenes: 50001, type: FightType.BGMZ },
  30005: { scenes: 50001, type: FightType.Nmrq },
};

export const WorldBossSceneConfig: Sample<'WorldBossSceneConfig'> = {
  monster: [{ mapid: worldBoss.map, bid: worldBoss.monster }],
  site: { x: 16, y: 12 },
  space: 2,
};

/**
 * The city id has to be a key of ScenesConfig, where 20001 leads to the map zhucheng.
 */
export const CityBaseConfig: Sample<'CityBaseConfig'> = {
  maincityid: 20001,
  godworsite: [22, 11],
  goldworship: ingots(100),
};

export const CityXStateConfig: Sample<'CityXStateConfig'> = { 1: { range: 20 }, 2: { range: 50 }, 3: { range: 100 } };

/**
 * Builds the path from the short picture name, which is separate from the displayed npcname.
 */
const portraitOf = (name: string) => ResDataPath.GetPetHeadImgPath(name);

export const CityNpcConfig: Sample<'CityNpcConfig'> = {
  1: {
    npcid: 31102,
    npcpos: [19, 11],
    npcname: '关羽',
    functionname: '守将',
    icon: portraitOf('guanyu'),
    des: ['城中禁止私斗，诸位请便。', '某在此镇守，宵小休想入城！', '天降宝箱之时，城中最是热闹。'],
  },
  2: {
    npcid: 31103,
    npcpos: [25, 11],
    npcname: '诸葛亮',
    functionname: '军师',
    icon: portraitOf('zhugeliang'),
    des: ['布阵之要，在于阵营相生。', '静以修身，俭以养德。', '武将升星之后，别忘了重新布阵。'],
  },
};

export const TreasureBoxConfig: Sample<'TreasureBoxConfig'> = { showtime: 3, maxcnt: 20, roundnum: 20, roundtime: 180 };
