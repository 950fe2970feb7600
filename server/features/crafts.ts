import { SynthesisConfig } from '../../sample/tables/crafts';
import type { Feature } from '../game/feature';
import { exchange, item } from '../goods/trade';

/** Makes things of other things. */
export const crafts: Feature = {
  requests: {
    cs_compound(player, { type = 0, num = 0 }) {
      const recipe = SynthesisConfig[type];
      if (!recipe) return { ret: false };
      const { consumption, synthesis } = recipe;
      exchange(player, [item(consumption.id, consumption.count)], [synthesis], num);
      return { ret: true };
    },
  },
};
