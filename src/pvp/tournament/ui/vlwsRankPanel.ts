import { GG } from '../../../core/registry/GG';
import { list } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { BaseView } from '../../../ui/framework/BaseView';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { panel } from '../../../ui/widgets/small/panel';
import { bindPageButtons, shopAndRewards } from './pageButtons';
import { columnsOfRank, vlwsRankItem } from './vlwsRankItem';

const line = { wordWrap: false } as const;
const { name, power, score } = columnsOfRank;

const vlwsRankSkin = pageSkin(
  'vlwsRankSkin',
  label({ text: '排名', look: 'note', x: 54, y: 88, ...line }),
  label({ text: '玩家', look: 'note', y: 88, ...line, x: 20 + name.x }),
  label({ text: '战力', look: 'note', y: 88, ...line, x: 20 + power.x }),
  label({ text: '积分', look: 'note', y: 88, ...line, x: 20 + score.x }),
  scroller(
    { x: 20, y: 120, width: 680, height: 646 },
    list('RankList', { itemRenderer: vlwsRankItem, gap: 6, whenEmpty: '暂无排名' }),
  ),
  panel(
    { x: 20, y: 776, width: 680, height: 68 },
    label({ text: '我的排名：', look: 'heading', x: 24, verticalCenter: 0, ...line }),
    label('MyRank', { look: 'heading', x: 160, verticalCenter: 0, ...line }),
    label('NotIn', { text: '未上榜', look: 'heading', x: 160, verticalCenter: 0, ...line }),
    label('Score', { look: 'heading', right: 24, verticalCenter: 0, ...line }),
  ),
  shopAndRewards,
);

/** Everybody's points before the knockout. */
export class vlwsRankPanel extends skinned(BaseView, vlwsRankSkin) {
  static override NAME = '排行榜';

  override OnOpen(): void {
    bindPageButtons(this);
    GG.vlwsModel.GetRank(GG.vlwsModel.Cross);
    this.follow(this._show);
  }

  private _show(): void {
    this.RankList.dataProvider = GG.vlwsModel.RankList ?? [];
    const { MyRank, MyScore } = GG.vlwsModel;
    this.Score.text = `海选赛分数：${MyScore}`;
    this.MyRank.text = MyRank || '';
    this.NotIn.visible = !MyRank;
  }
}
