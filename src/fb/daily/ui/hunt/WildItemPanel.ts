import { CommonUtils } from '../../../../core/helpers/CommonUtils';
import { GG } from '../../../../core/registry/GG';
import { rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import type { Sproto } from '../../../../net/schema';
import { isFighting } from '../../../../shared/dungeons/dungeonFights';
import { playerHeadItem } from '../../../../shared/player/PlayerHeadItem';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { whole } from '../../../../ui/framework/skinParts';
import { ItemBase } from '../../../../ui/widgets/item/ItemBase';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { rewardsOf } from '../../huntRewards';
import { offerTry } from './huntTries';

const word = { wordWrap: false } as const;

const WildChItemSkin = skin(
  'WildChItemSkin',
  { width: 616, height: 214 },
  image({ source: pictures.row, ...whole }),
  playerHeadItem('head', { x: 16, y: 14 }),
  image('imgGrade', { x: 16, y: 122, width: 96, height: 44 }),
  label('lbLevel', { look: 'number', x: 16, width: 96, y: 174, textAlign: 'center', ...word }),
  label('lbName', { look: 'heading', size: 22, x: 132, y: 14, ...word }),
  label('lbPower', { x: 320, y: 16, ...word }),
  rowList('list', { itemRenderer: ItemBase, gap: -20, x: 116, y: 56 }),
  dottedButton('btnChallenge', { label: '挑战', right: 16, verticalCenter: 10, minWidth: 128 }),
);

/** An opponent who guards treasures. */
export class WildItemPanel extends skinned(ItemRenderer<Sproto['wild_target_info']>, WildChItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this.btnChallenge, this._challenge);
  }

  protected override dataChanged(): void {
    const { name = '', power = 0, level = 0, sex = 0, type = 1 } = this.data;
    this.head.SetHeadIcon(sex);
    this.imgGrade.source = GG.Config.WildLevelConfig[type]?.icon ?? '';
    this.lbName.text = name;
    this.lbPower.text = `战斗力：${CommonUtils.overLength(power)}`;
    this.lbLevel.text = `Lv.${level}`;
    this.list.dataProvider = rewardsOf(type);
    this.btnChallenge.redPoint.visible = GG.WildModel.leftcount > 0;
  }

  private _challenge(): void {
    if (isFighting()) return;
    if (GG.WildModel.leftcount > 0) GG.WildModel._Challenge(this.itemIndex + 1);
    else offerTry();
  }
}
