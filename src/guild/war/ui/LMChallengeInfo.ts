/*
 * Shows a stronghold with its defender, its rewards and three difficulty cards. OnOpen fills in at
 * once what depends on the rank, asks the model for the defender's details and hands _show to
 * follow. _show then draws the defender and decides which cards can be used.
 */
import { GG } from '../../../core/registry/GG';
import { row } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { popupSkin } from '../../../ui/framework/PopupView';
import { GuildPopup } from '../../ui/GuildPopup';
import { difficultyItem } from './DifficultyItem';
import { defenderParts, difficultiesOf, rewardsOf, showDefender } from './defender';
import { fightsLeft } from './warTexts';

const LMChallengeInfoSkin = popupSkin(
  'LMChallengeInfoSkin',
  { title: '挑战信息', gap: 16 },
  defenderParts,
  row({ gap: 11 }, difficultyItem('diff1'), difficultyItem('diff2'), difficultyItem('diff3')),
  row({ gap: 8 }, label({ text: '剩余挑战次数：' }), label('surpTime', { look: 'heading', size: 22 })),
);

/** A stronghold that still holds stars, and three ways to attack it. */
export class LMChallengeInfo extends skinned(GuildPopup, LMChallengeInfoSkin) {
  private _playerId = 0;
  private _isMyGuild = false;

  override OnOpen(playerId = 0, rank = 1, isMyGuild = false): void {
    super.OnOpen();
    this._playerId = playerId;
    this._isMyGuild = isMyGuild;
    this.rewardList.dataProvider = rewardsOf(rank);
    // Place 0 becomes difficulty 1, and so on. The show of a card also locks it, so this has to
    // come before _show unlocks any.
    for (const [at, row] of difficultiesOf(rank).entries()) this._difficulties[at]?.show(playerId, at + 1, row);
    GG.GuildWarModel.GetPlayerDetailInfo(playerId);
    this.follow(this._show);
  }

  private get _difficulties() {
    return [this.diff1, this.diff2, this.diff3];
  }

  private _show(): void {
    this.surpTime.text = fightsLeft();
    const { defPlayerInfo } = GG.GuildWarModel;
    // The model holds the details of one defender, which may still be those of another player. The
    // cards then stay locked.
    if (defPlayerInfo?.playerid !== this._playerId) return;
    const { curstar = 0 } = defPlayerInfo;
    showDefender(this, defPlayerInfo);
    // With curstar 2, places 0 and 1 pass and the third card stays locked; with 0 stars none
    // opens. A stronghold of the player's own guild keeps all three locked.
    for (const [at, difficulty] of this._difficulties.entries()) difficulty.allow(!this._isMyGuild && curstar > at);
  }
}
