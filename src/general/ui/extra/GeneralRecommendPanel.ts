import { rowsOf } from '../../../config/tables';
import { GG } from '../../../core/registry/GG';
import { list } from '../../../engine/ui/List';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { BaseView } from '../../../ui/framework/BaseView';
import { GeneralRecommendItem } from './GeneralRecommendItem';

const GeneralRecommendSkin = skin(
  'GeneralRecommendSkin',
  { width: 720, touchEnabled: false, touchThrough: true },
  scroller(
    { x: 22, width: 676, top: 10, bottom: 6 },
    list('list', { itemRenderer: GeneralRecommendItem, gap: 10, paddingBottom: 6 }),
  ),
);

/** Line-ups that go well together, with rewards for whoever had all their generals. */
export class GeneralRecommendPanel extends skinned(BaseView, GeneralRecommendSkin) {
  static override ICON = 'ui_zrtj_zrtj';
  static override NAME = '阵容';
  static override TITLE = '阵容推荐';
  static override TAG = TagType.GeneralRecommend;

  override OnOpen(): void {
    this.list.dataProvider = rowsOf(GG.Config.PetRecommendationConfig);
  }
}
