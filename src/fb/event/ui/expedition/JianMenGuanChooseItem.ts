import { GG } from '../../../../core/registry/GG';
import { button } from '../../../../engine/ui/Button';
import { group } from '../../../../engine/ui/Group';
import { rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { away, whole } from '../../../../ui/framework/skinParts';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';

const hints = ['', '一般模式通关后开启', '精英模式通关后开启'];

const JianMenGuanChooseItemSkin = skin(
  'JianMenGuanChooseItemSkin',
  { width: 596, height: 214 },
  image('imgBg', whole),
  rowList('list', { itemRenderer: ItemBaseNotName, gap: 10, left: 20, bottom: 18 }),
  label('lbHint', { look: 'note', right: 22, top: 22, wordWrap: false }),
  group(
    'gpPower',
    { right: 22, top: 22, ...away },
    label({ text: '推荐战力：', wordWrap: false }),
    label('lbPower', { x: 110, wordWrap: false }),
  ),
  button('btnChoose', { label: '选择', right: 20, bottom: 32, minWidth: 130 }),
);

/** A difficulty of the pass. */
export class JianMenGuanChooseItem extends skinned(ItemRenderer<number>, JianMenGuanChooseItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this.btnChoose, this._choose);
  }

  protected override dataChanged(): void {
    const { data: level, itemIndex } = this;
    const { abilityShow, rewardShow } = GG.Config.jianmgConfig;
    this.imgBg.source = `ui_jmg_ndxz_bj0${level}`;
    this.btnChoose.visible = level <= GG.JianMenGuanModel.maxLv;
    this.lbHint.text = hints[itemIndex] ?? '';
    this.lbPower.text = abilityShow[level] ?? 0;
    this.list.dataProvider = rewardShow[itemIndex] ?? [];
  }

  private _choose(): void {
    GG.JianMenGuanModel.sendChooseLevel(this.data);
    GG.JianMenGuanModel.lv = this.data;
    GG.ViewManager.open('JianMenGuanMainPanel');
    GG.ViewManager.close('JianMenGuanChoosePanel');
  }
}
