/*
 * Gives the label of a task's kind; any type other than TYPE_PLANT reads as monsters.
 */
import { GangMapConst } from '../../GangMapConst';
import type { MapTask } from '../../mapTables';

export const taskKind = ({ type }: MapTask): string => (type === GangMapConst.TYPE_PLANT ? '联盟采集' : '联盟怪物');
