import { image, label } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import { ItemRenderer } from '../../ui/framework/ItemRenderer';
import { whole } from '../../ui/framework/skinParts';

const WorldBossReItem = skin(
  'WorldBossReItem',
  { width: 420, height: 44 },
  image('Bg', { source: 'ui_row_bg', ...whole }),
  label('Name', { look: 'body', left: 16, verticalCenter: 0 }),
  label('MyBoxNum', { look: 'body', right: 16, verticalCenter: 0 }),
);

/** How many boxes of the world boss a player has taken. */
export class PvPReItems extends skinned(ItemRenderer<{ boxNum: number; name: string }>, WorldBossReItem) {
  protected override dataChanged(): void {
    const { boxNum = 0, name = '' } = this.data ?? {};
    this.Bg.visible = this.itemIndex % 2 === 0;
    this.MyBoxNum.text = `X${boxNum}`;
    this.Name.text = `${this.itemIndex + 1}.${name}`;
  }
}
