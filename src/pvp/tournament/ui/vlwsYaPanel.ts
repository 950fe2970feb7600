import { GG } from '../../../core/registry/GG';
import { GameServer } from '../../../core/time/GameServer';
import { group } from '../../../engine/ui/Group';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { BaseView } from '../../../ui/framework/BaseView';
import { inMiddle } from '../../../ui/framework/growing';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { whole } from '../../../ui/framework/skinParts';
import { panel } from '../../../ui/widgets/small/panel';
import { usualOdds } from '../betting';
import { matchCard } from './MatchCard';
import { bindPageButtons, pageButtons } from './pageButtons';
import { nothingOpen, roundHeader } from './roundParts';
import { phaseText, showOpening } from './tournamentTimes';

const line = { wordWrap: false } as const;
const bet = { y: 88, width: 176, height: 74 } as const;

/** Whom the odds favour: the blue part is the owner's. */
const BalanceSkin = skin(
  'vlwsBalanceSkin',
  {},
  image('background', { source: 'ui_vlws_tiao_hong', ...whole }),
  image('thumb', { source: 'ui_vlws_tiao_lan', ...whole }),
);

const vlwsYaSkin = pageSkin(
  'vlwsYaSkin',
  ...inMiddle(
    130,
    850,
    roundHeader,
    nothingOpen,
    group(
      'Opened',
      { x: 20, y: 140, visible: false },
      matchCard('card'),
      panel(
        { y: 522, width: 680, height: 184 },
        label('BlueName0', { look: 'heading', x: 20, y: 16, maxWidth: 300, ...line }),
        label('RedName0', { look: 'heading', right: 20, y: 16, maxWidth: 300, ...line }),
        progressBar('BiLi', { x: 20, y: 56, width: 640, height: 20, skinName: BalanceSkin.name }),
        image('BlueState', { ...bet, x: 20 }),
        image('RedState', { ...bet, right: 20 }),
        label('BluePv', { x: 206, y: 94, ...line }),
        label('RedPv', { right: 206, y: 94, ...line }),
        label('HaveNum', { look: 'outlined', horizontalCenter: 0, y: 134, ...line }),
      ),
    ),
    pageButtons('我的竞猜'),
  ),
);

/** Bets on the offered match of each round. */
export class vlwsYaPanel extends skinned(BaseView, vlwsYaSkin) {
  static override NAME = '竞猜';

  override OnOpen(): void {
    bindPageButtons(this, 'vlwsRecordWin');
    for (const [side, button] of [this.BlueState, this.RedState].entries()) {
      this.AddClick(button, () => this._bet(side));
    }
    for (const show of [this._show, this._showBet]) this.follow(show);
    this.AddLoopTimer(1000, () => {
      showOpening(this, '本轮竞猜尚未开始');
      this.Time.text = phaseText('本轮竞猜已结束');
    });
  }

  private _show(): void {
    const { GuessState, GuessType, GuessRound, GuessOwner, GuessEnemy, GuessResult, Odds } = GG.vlwsModel;
    this.Opened.visible = GuessState;
    this.NotOpen.visible = !GuessState;
    this.State.text = GuessState ? GG.vlwsModel.GetRoundName(GuessType, GuessRound) : '';
    const [own = usualOdds, enemy = usualOdds] = Odds ?? [];
    this.BiLi.maximum = own + enemy;
    this.BiLi.value = enemy;
    this.BluePv.text = `赔率：${own / 100}`;
    this.RedPv.text = `赔率：${enemy / 100}`;
    this.BlueName0.text = GuessOwner?.name ?? '';
    this.RedName0.text = GuessEnemy?.name ?? '';
    this.card.show({ owner: GuessOwner, enemy: GuessEnemy, result: GuessResult });
  }

  /** The chosen side stands out, and there is one bet in a round. */
  private _showBet(): void {
    const { YaState, Money } = GG.vlwsModel;
    this.BlueState.source = YaState === 1 ? 'ui_vlws_jclan02' : 'ui_vlws_jclan01';
    this.RedState.source = YaState === 2 ? 'ui_vlws_jchong02' : 'ui_vlws_jchong01';
    this.BlueState.touchEnabled = this.RedState.touchEnabled = !YaState;
    this.HaveNum.text = `持有：${Money}`;
  }

  private _bet(side: number): void {
    const { ReadyTime, GuessTime, Odds } = GG.vlwsModel;
    const now = GameServer.serverTime;
    if (ReadyTime < now && now < GuessTime) {
      GG.ViewManager.open('vlwsYaTipsWin', (Odds?.[side] ?? usualOdds) / 100, side);
    } else GG.UserTips.InfoTip('不在竞猜阶段');
  }
}
