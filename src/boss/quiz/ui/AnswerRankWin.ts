import { GG } from '../../../core/registry/GG';
import { group } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import type { Sproto } from '../../../net/schema';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { whole } from '../../../ui/framework/skinParts';
import { AnswerRankItem } from './AnswerRankItem';

const column = { verticalCenter: 0, wordWrap: false } as const;
const word = { look: 'note', ...column } as const;
const value = { look: 'heading', ...column } as const;

const AnswerRankSkin = popupSkin(
  'AnswerRankSkin',
  { title: '比赛排名', width: 644, gap: 10 },
  group(
    { width: 580, height: 30 },
    label({ text: '名次', x: 20, ...word }),
    label({ text: '玩家', x: 72, ...word }),
    label({ text: '积分', horizontalCenter: -12, ...word }),
    label({ text: '排名奖励', right: 80, ...word }),
  ),
  scroller({ width: 580, height: 620 }, list('list', { itemRenderer: AnswerRankItem, gap: 4, whenEmpty: '暂无排名' })),
  group(
    { width: 580, height: 66 },
    image({ source: pictures.rowChosen, ...whole }),
    label({ text: '我的排名', x: 24, ...word }),
    label('tRank', { x: 120, ...value }),
    label({ text: '我的积分', x: 320, ...word }),
    label('tScore', { x: 416, ...value }),
  ),
);

/** Everybody in the quiz, the best first. */
export class AnswerRankWin extends skinned(PopupView, AnswerRankSkin) {
  override OnOpen(rank: readonly Sproto['answer_rank'][] = []): void {
    super.OnOpen();
    this.list.dataProvider = rank;
    this.follow(this._showOwn);
  }

  private _showOwn(): void {
    const { rankNo, point } = GG.AnswerController.getAnswerData();
    this.tRank.text = String(rankNo);
    this.tScore.text = String(point);
  }
}
