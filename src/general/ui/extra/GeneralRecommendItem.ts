import { GG } from '../../../core/registry/GG';
import { group } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { redPoint, whole } from '../../../ui/framework/skinParts';
import { entryButton } from '../../../ui/widgets/small/dottedButtons';
import type { PetRecommendationRow } from '../../tables';
import { GeneralRecommendHeadItem } from './GeneralRecommendHeadItem';

const GeneralRecommendItemSkin = skin(
  'GeneralRecommendItemSkin',
  { height: 222 },
  image({ source: pictures.panel, ...whole }),
  image('imgTitle', { x: 16, y: 18 }),
  label('labCount', { look: 'outlined', x: 312, y: 32 }),
  entryButton('btnTrait', { right: 130, top: 4 }),
  group(
    'box',
    { right: 24, top: 12, width: 80, height: 76, touchChildren: false },
    image({ source: 'ui_zrtj_baoxiang', ...whole }),
    redPoint({ right: -4, top: -4 }),
  ),
  image('imgTaken', { source: 'ui_tyzy_yilingqu', right: 10, top: 20 }),
  rowList('team', { itemRenderer: GeneralRecommendHeadItem, gap: 8, x: 16, y: 106 }),
);

/** A line-up that is worth a reward once the player had all its generals. */
export class GeneralRecommendItem extends skinned(ItemRenderer<PetRecommendationRow>, GeneralRecommendItemSkin) {
  protected override dataChanged(): void {
    const { id, team, teamname = '', zhenying = 0 } = this.data;
    const { generalExtraInfo: extra, generalHandbookModel: handbook } = GG.GeneralModel;
    const isTaken = extra.CheckIsGetZhenRongRecommendByIndex(id);
    const known = team.filter((kind) => handbook.CheckIsActByGeneralId(Number(kind)));
    this.imgTitle.source = teamname;
    this.labCount.text = `${isTaken ? team.length : known.length}/${team.length}`;
    this.imgTaken.visible = isTaken;
    this.box.visible = !isTaken;
    this.redPoint.visible = this._canTake;
    this.btnTrait.visible = zhenying > 0;
    this.btnTrait.icon = GG.Config.petbaseConfig?.[`campIcon${zhenying}`] ?? '';
    this.btnTrait.label = GG.Config.petbaseConfig?.[`campName${zhenying}`] ?? '';
    this.btnTrait.redPoint.visible = zhenying > 0 && extra.IsShowRpGeneralRecommendTeXing(zhenying);
    this.team.dataProvider = team;
  }

  protected override addEvents(): void {
    this.AddClick(this.box, this._openBox);
    this.AddClick(this.btnTrait, () => {
      const { zhenying, campreward } = this.data;
      if (zhenying) GG.ViewManager.open('GeneralCampTeXingPanel2', zhenying, campreward);
    });
  }

  private get _canTake(): boolean {
    const { generalExtraInfo: extra } = GG.GeneralModel;
    const { id } = this.data;
    return !extra.CheckIsGetZhenRongRecommendByIndex(id) && extra.CheckIsActZhenRongRecommendByIndex(id);
  }

  private _openBox(): void {
    const { id, reward } = this.data;
    if (this._canTake) GG.GeneralModel.generalExtraInfo.SendGetZhenRongRecommendRewards(id);
    else {
      const text = '集齐阵容中的所有武将即可领取';
      GG.ViewManager.open('DailyAwardView', reward, undefined, undefined, text);
    }
  }
}
