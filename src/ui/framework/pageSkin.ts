import { group } from '../../engine/ui/Group';
import { type PartsOf, type Skin, type SkinNode, skin } from '../../engine/ui/skin';
import { pageHeight, withGrowingList } from './growing';

const size = { width: 720, height: pageHeight } as const;

/**
 * The skin of a full window's page: 720 × 1070 points, placed by `x` and `y`. On higher screens its lowest
 * list grows; `inMiddle` spreads a page that has none.
 *
 *   const BossSkin = pageSkin('BossSkin', label('lbName', { look: 'title', horizontalCenter: 0, y: 20 }));
 *   class BossPage extends skinned(BaseView, BossSkin) {}
 */
export function pageSkin<C extends SkinNode[]>(name: string, ...content: C): Skin<PartsOf<C>> {
  const root = { ...size, touchEnabled: false, touchThrough: true };
  const parts = withGrowingList(content);
  const page = group({ width: size.width, horizontalCenter: 0, top: 0, bottom: 0 }, ...parts);
  return skin(name, root, page) as unknown as Skin<PartsOf<C>>;
}
