import { FightModel } from './FightModel';

/** The first battle of a new player. */
export class GuideFightModel extends FightModel {}
