import { ResDataPath } from '../../../assets/ResDataPath';
import { ThingType } from '../../../battle/constants/things';
import { group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import type { NearbyTarget } from '../nearby';

const picture = { left: 8, verticalCenter: 0, width: 56, height: 56 } as const;

const SceneListItemSkin = skin(
  'SceneListItemSkin',
  { width: 260, height: 72 },
  image('background', { source: 'ui_input_bg', ...whole }),
  group('gpBox', picture, image({ source: 'ui_tjbw_icon_cj', ...whole })),
  group('gpHead', picture, image('imgHead', whole)),
  label('lbName', { look: 'outlined', left: 76, right: 8, verticalCenter: 0, wordWrap: false }),
).withStates({ down: { background: { alpha: 0.7 } } });

/** A box or a player who is near. */
export class SceneListItem extends skinned(ItemRenderer<NearbyTarget>, SceneListItemSkin) {
  protected override dataChanged(): void {
    const { type, name, sex = 0 } = this.data;
    this.gpBox.visible = type === ThingType.BoxCity;
    this.gpHead.visible = !this.gpBox.visible;
    this.imgHead.source = ResDataPath.GetRoundHeadImgName(sex);
    this.lbName.text = name;
  }
}
