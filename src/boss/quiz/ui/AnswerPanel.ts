import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { pageGround } from '../../../shared/dungeons/pageGround';
import { BaseView } from '../../../ui/framework/BaseView';
import { inMiddle } from '../../../ui/framework/growing';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { Color } from '../../../ui/widgets/Color';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { type AnswerData, QuizPhase } from '../AnswerController';
import { answerItem } from './AnswerItem';
import { AnswerTopThreeItem, answerTopThreeItem } from './AnswerTopThreeItem';

const prefixes = ['A: ', 'B: ', 'C: ', 'D: '];
const right = 1;
const line = { wordWrap: false } as const;
const answer = { horizontalCenter: 0 } as const;

const AnswerSkin = pageSkin(
  'AnswerSkin',
  ...inMiddle(
    0,
    870,
    pageGround('ui_xl_bg'),
    group(
      'gRank',
      { x: 24, y: 20, width: 672, height: 116, visible: false },
      answerTopThreeItem('lbNe1', { x: 0 }),
      answerTopThreeItem('lbNe2', { x: 228 }),
      answerTopThreeItem('lbNe3', { x: 456 }),
    ),
    panel(
      { x: 24, y: 156, width: 672, height: 284 },
      label('lbTitle', { look: 'heading', x: 28, y: 20, ...line }),
      label('lbTime', { look: 'outlined', right: 28, y: 22, ...line }),
      group(
        { x: 28, y: 64, width: 616, height: 200 },
        label('lbQus', {
          look: 'light',
          size: 30,
          lineSpacing: 10,
          width: 616,
          textAlign: 'center',
          verticalCenter: 0,
        }),
      ),
    ),
    answerItem('answer0', { ...answer, y: 462 }),
    answerItem('answer1', { ...answer, y: 562 }),
    answerItem('answer2', { ...answer, y: 662 }),
    answerItem('answer3', { ...answer, y: 762 }),
    panel(
      { x: 24, y: 880, width: 672, height: 92 },
      image('rankIcon', { x: 40, width: 56, height: 56, verticalCenter: 0 }),
      label('lbMyRank', { look: 'heading', x: 40, verticalCenter: 0, ...line }),
      label('lbMyScore', { look: 'heading', horizontalCenter: 0, verticalCenter: 0, ...line }),
      label('lbRank', {
        text: '查看排行',
        right: 12,
        width: 130,
        height: 60,
        textAlign: 'center',
        verticalAlign: 'middle',
        verticalCenter: 0,
        touchEnabled: true,
      }),
    ),
  ),
);

/** A question with its four answers, the time left for it, and how the player and the best stand. */
export class AnswerPanel extends skinned(BaseView, AnswerSkin) {
  static override TITLE = '孝廉';
  static override ICON = 'xl_xl';
  static override SCREEN_FULL = true;

  private readonly _answers = [this.answer0, this.answer1, this.answer2, this.answer3];
  private readonly _best = [this.lbNe1, this.lbNe2, this.lbNe3];
  private _left = 0;

  private get _quiz(): Readonly<AnswerData> {
    return GG.AnswerController.getAnswerData();
  }

  override OnOpen(): void {
    this.observe(MessageDef.ANSWER_CHANGE, this._hear);
    UIHelper.SetLinkStyleLabel(this.lbRank, undefined, Color.GreenColor);
    this.AddClick(this.lbRank, () => GG.AnswerManage.sendRetRank());
    this._answers.forEach((item, place) => {
      this.AddClick(item, () => this._answer(place + 1));
    });
    GG.AnswerManage.openAnswer();
    for (const show of [this._showPlayer, this._showBest, this._showQuestion, this._showResult]) this.follow(show);
  }

  /** The choice is marked when the server confirms it. */
  private _answer(place: number): void {
    const { operation, answerNum } = this._quiz;
    if (!operation) GG.AnswerManage.sendAnswer(answerNum, place);
  }

  private _hear(): void {
    const { timeout, currPoint } = this._quiz;
    this._left = timeout + 1;
    this.AddLoopTimer(1000, this._countDown);
    if (currPoint) GG.UserTips.InfoTip(`分数+${currPoint}`);
  }

  private _countDown(): void {
    const { type } = this._quiz;
    const isOn = this._left > 0;
    if (isOn) this._left--;
    const seconds = (color: number) => ({ text: String(this._left), style: { color } });
    if (isOn && type === QuizPhase.Answering) {
      this.lbTime.textFlow = [{ text: '答题剩余时间' }, seconds(Color.GreenColor), { text: '秒' }];
    } else if (isOn && type === QuizPhase.Revealed) {
      this.lbTime.textFlow = [seconds(Color.RedColor), { text: '秒后进入下一题' }];
    } else {
      this.lbTime.text = '';
    }
  }

  private _showPlayer(): void {
    const { rankNo, point, answerNum } = this._quiz;
    this.rankIcon.source = AnswerTopThreeItem.GetRankIcon(rankNo);
    this.lbMyRank.text = rankNo && !this.rankIcon.source ? `第${rankNo}名` : '';
    this.lbMyScore.text = `积分：${point || ''}`;
    if (answerNum) this.lbTitle.text = `第${answerNum}题/共${GG.Config.AnswerBaseConfig?.answermax}题`;
  }

  private _showBest(): void {
    const { rank } = this._quiz;
    this.gRank.visible = rank.length > 0;
    this._best.forEach((item, at) => {
      const { name = '', point = 0 } = rank[at] ?? {};
      item.visible = at < rank.length;
      item.SetRankInfo(at + 1, name, point);
    });
  }

  private _showQuestion(): void {
    const { answerNo, answerList } = this._quiz;
    const row = GG.Config.AnswerQuestionConfig?.[answerNo];
    if (!row?.question) return;
    this.lbQus.text = row.question;
    const texts = [row.result1, row.result2, row.result3, row.result4];
    this._answers.forEach((item, place) => {
      item.answerStr = prefixes[place]! + (texts[(answerList[place] ?? 0) - 1] ?? '');
    });
  }

  /** The right answer is shown once the player has answered or the time is over. */
  private _showResult(): void {
    const { answerList, operation, type } = this._quiz;
    const rightPlace = Math.max(0, answerList.indexOf(right));
    this._answers.forEach((item, place) => {
      item.SetResult(place === rightPlace);
      item.ShowResultImg(operation > 0 || type === QuizPhase.Revealed);
      item.ShowSelect(place === operation - 1);
    });
  }
}
