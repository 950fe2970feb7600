import { FightType } from '../../battle/constants/FightType';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { TowerModel } from './TowerModel';

/** The tower of professions. */
export class ZhuanZhiTowerModel extends TowerModel {
  constructor() {
    super({
      kind: FightType.ZhuanZhiTower,
      floors: 'zztLevelConfig',
      askInfo: C2sProtocol.cs_transfertower_info,
      fight: C2sProtocol.cs_transfertower_fight,
      claim: C2sProtocol.cs_transfertower_get_reward,
      askRanks: C2sProtocol.cs_transfertower_rank,
      info: S2cProtocol.sc_transfertower_info,
      ranks: S2cProtocol.sc_transfertower_rank,
    });
  }
}
