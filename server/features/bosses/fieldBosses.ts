import { FieldBossConfig } from '../../../sample/tables/bosses';
import { FieldBossState } from '../../../src/boss/constants/bosses';
import { rowsOf } from '../../../src/config/tables';
import type { Feature } from '../../game/feature';

/** No window shows these bosses yet, so all are reported as alive and unhurt. */
export const fieldBosses: Feature = {
  requests: {
    cs_field_boss_boss_list(player) {
      const bossInfos = rowsOf(FieldBossConfig).map(({ fbid: id }) => ({ id, hp: 100, status: FieldBossState.OPEN }));
      player.push('sc_field_boss_base_list', { bossInfos });
    },
  },
};
