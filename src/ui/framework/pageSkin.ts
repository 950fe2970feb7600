import { group } from '../../engine/ui/Group';
import { type PartsOf, type Skin, type SkinNode, skin } from '../../engine/ui/skin';

const size = { width: 720, height: 1070 } as const;

/**
 * The skin of a full window's page: 720 × 1070 points, placed by `x` and `y`. On higher screens they stand in the middle.
 *
 *   const BossSkin = pageSkin('BossSkin', label('lbName', { look: 'title', horizontalCenter: 0, y: 20 }));
 *   class BossPage extends skinned(BaseView, BossSkin) {}
 */
export function pageSkin<C extends SkinNode[]>(name: string, ...content: C): Skin<PartsOf<C>> {
  const root = { ...size, touchEnabled: false, touchThrough: true };
  return skin(name, root, group({ ...size, horizontalCenter: 0, verticalCenter: 0 }, ...content)) as Skin<PartsOf<C>>;
}
