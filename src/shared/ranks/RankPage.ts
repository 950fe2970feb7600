import { group } from '../../engine/ui/Group';
import { list } from '../../engine/ui/List';
import { image, label } from '../../engine/ui/parts';
import { scroller } from '../../engine/ui/Scroller';
import { skin, skinned } from '../../engine/ui/skin';
import { pictures } from '../../engine/ui/theme';
import { BaseView } from '../../ui/framework/BaseView';
import { whole } from '../../ui/framework/skinParts';
import { GangBossRankItemPanel, rankColumn, rowWidth } from './GangBossRankItemPanel';

const heading = { look: 'note', ...rankColumn } as const;

const CropsRankSkin = skin(
  'CropsRankSkin',
  { width: rowWidth, touchEnabled: false, touchThrough: true },
  group(
    { left: 0, right: 0, top: 4, height: 36 },
    group({ left: 0, width: 100, top: 0, bottom: 0 }, label({ text: '名次', horizontalCenter: 0, ...heading })),
    label('lbKind', { text: '玩家', x: 116, ...heading }),
    label('lbValue', { text: '伤害', right: 24, ...heading }),
  ),
  scroller('scroller', { left: 0, right: 0, top: 44, bottom: 8 }, list('list', { gap: 4, whenEmpty: '暂无排名' })),
  group(
    'footer',
    { left: 0, right: 0, bottom: 8, height: 64, visible: false },
    image({ source: pictures.rowChosen, ...whole }),
    label('lbOwnPlace', { look: 'heading', size: 22, x: 24, ...rankColumn }),
    label('lbOwnValue', { look: 'heading', size: 22, right: 24, ...rankColumn }),
  ),
);

/** A page with a ranking, in a popup such as `PagedPopup`. */
export abstract class RankPage extends skinned(BaseView, CropsRankSkin) {
  static override NAME = '排行榜';

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.list.itemRenderer = GangBossRankItemPanel;
  }

  /** `kind` says what is ranked, `value` by what. */
  protected showRanks(rows: readonly object[], value = '伤害', kind = '玩家'): void {
    this.lbKind.text = kind;
    this.lbValue.text = value;
    this.list.dataProvider = rows;
  }

  /** The player's own place, beneath the others. */
  protected showOwn(place: string, value: string): void {
    this.footer.visible = true;
    this.scroller.bottom = 80;
    this.lbOwnPlace.text = place;
    this.lbOwnValue.text = value;
  }
}
