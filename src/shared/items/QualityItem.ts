import { Button } from '../../engine/ui/Button';
import { image, label } from '../../engine/ui/parts';
import { part, skin, skinned } from '../../engine/ui/skin';
import { pictures } from '../../engine/ui/theme';
import { ItemRenderer } from '../../ui/framework/ItemRenderer';
import { whole } from '../../ui/framework/skinParts';
import { ItemBase } from '../../ui/widgets/item/ItemBase';

const QualityItemSkin = skin(
  'QualityItemSkin',
  { width: 200, height: 52 },
  image('imgBg', { source: pictures.row, ...whole }),
  label('lbName', { look: 'button', horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
).withStates({ selected: { imgBg: { source: pictures.rowChosen } } });

/** Such as 蓝色以下: everything up to a quality. */
export class QualityItem extends skinned(ItemRenderer<number>, QualityItemSkin) {
  protected override dataChanged(): void {
    this.lbName.text = `${ItemBase.QUALITY_NAME[this.data]}以下`;
    ItemBase.SetColor(this.lbName, this.data);
  }
}

const QualityButtonSkin = skin(
  'QualityButtonSkin',
  { height: 62 },
  image('background', { source: pictures.rowChosen, ...whole }),
  label('labelDisplay', { look: 'button', horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
).withStates({ down: { background: { alpha: 0.8 } } });

/** Opens the list of qualities. Its label has the colour of the chosen one, so the button itself is plain. */
class QualityButton extends skinned(Button, QualityButtonSkin) {}

export const qualityButton = part(QualityButton);
