import { toRewards } from '../../../core/money/toRewards';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import type { Sproto } from '../../../net/schema';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { Color } from '../../../ui/widgets/Color';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';

const AnswerResultSkin = popupSkin(
  'AnswerResultSkin',
  { title: '孝廉名次', gap: 18 },
  image({ source: 'ui_xl_banner', width: 556, height: 174 }),
  label({ text: '最终名次', look: 'note' }),
  label('lbSort', { look: 'title', size: 56 }),
  label('lbScore', { look: 'heading', wordWrap: false }),
  rowList('list', { itemRenderer: ItemBase, gap: 40 }),
  button('btnSure', { label: '确定', width: 220 }),
);

/** How the player has done in the quiz, and what he has won. */
export class AnswerResultLayer extends skinned(PopupView, AnswerResultSkin) {
  override OnOpen({ rankNo = 0, point = 0, rewards }: Sproto['sc_answer_reward_request'] = {}): void {
    super.OnOpen();
    this.lbSort.text = String(rankNo);
    this.lbScore.textFlow = [{ text: '今日成绩：' }, { text: `${point}分`, style: { color: Color.GreenColor } }];
    this.list.dataProvider = toRewards(rewards);
    this.AddClick(this.btnSure, () => {
      GG.ViewManager.openUI('FriendMainPanel', 'MailListPanel');
      this.CloseSelf();
    });
  }

  override OnClose(): void {
    GG.ViewManager.close('AnswerLayer');
  }
}
