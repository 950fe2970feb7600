/*
 * Shows a taken stronghold with its defender and rewards, the level of the guild's buff and a
 * single button to attack. OnOpen sets up the button and the rewards from its arguments, then asks
 * the model for the defender's details. Two separate handlers given to follow draw the rest from
 * the model.
 */
import { AttributeType } from '../../../battle/constants/things';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { column, row } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { popupSkin } from '../../../ui/framework/PopupView';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { GuildPopup } from '../../ui/GuildPopup';
import { type AttributeGain, BuffAddAttrItem } from './BuffAddAttrItem';
import { defenderParts, rewardsOf, showDefender } from './defender';
import { fightsLeft } from './warTexts';

const { atMaxHP, atAttack, atDef } = AttributeType;
/** A stronghold without stars is attacked in one way only. */
const difficulty = 2;

const LMChallengeInfoSkin2 = popupSkin(
  'LMChallengeInfoSkin2',
  { title: '挑战信息', gap: 16 },
  defenderParts,
  label({ text: '据点已被攻破，挑战可获得战绩', look: 'note' }),
  column(
    { gap: 12, align: 'center' },
    row(
      { gap: 12, align: 'center' },
      label({ text: '攻坚加成', look: 'heading' }),
      progressBar('lvBar', { width: 300 }),
    ),
    list('buffList', { itemRenderer: BuffAddAttrItem, gap: 4 }),
  ),
  row({ gap: 8 }, label({ text: '剩余挑战次数：' }), label('surpTime2', { look: 'heading', size: 22 })),
  button('btnChallenge', { label: '挑战', minWidth: 220 }),
);

/** A stronghold that was taken. What the guild has won so far makes its members stronger. */
export class LMChallengeInfo2 extends skinned(GuildPopup, LMChallengeInfoSkin2) {
  private _playerId = 0;

  override OnOpen(playerId = 0, rank = 1, isMyGuild = false): void {
    super.OnOpen();
    this._playerId = playerId;
    const model = GG.GuildWarModel;
    // Uses the playerId of this opening directly, so the attack doesn't depend on the defender's
    // details having arrived.
    this.AddClick(this.btnChallenge, () => model.ChallengePlayer(playerId, difficulty));
    this.rewardList.dataProvider = rewardsOf(rank);
    // Settled by the argument alone: a stronghold of the player's own guild can be looked at but
    // not attacked.
    this.btnChallenge.enabled = !isMyGuild;
    UIHelper.SetGrayFilter(this.btnChallenge, isMyGuild);
    model.GetPlayerDetailInfo(playerId);
    // Kept apart because the buff belongs to the player's guild and can be drawn whatever defender
    // the model holds.
    for (const show of [this._showBuff, this._showDefender]) this.follow(show);
  }

  private _showBuff(): void {
    const { maxBuffLv, myGuildInfo } = GG.GuildWarModel;
    const level = myGuildInfo?.buffcnt ?? 0;
    const { gainbuff } = GG.Config.GuildWarfareBaseConfig;
    this.lvBar.maximum = maxBuffLv;
    this.lvBar.value = level;
    // Level 1 is at place 0. With gainbuff [5, 10, 15], level 2 gives now 10 and next 15. Level 0
    // reads place -1 and gives now 0; level 3 reads past the end and gives next 0, which hides the
    // arrow in BuffAddAttrItem.
    const gain = { now: gainbuff[level - 1] ?? 0, next: gainbuff[level] ?? 0 };
    // The three attributes share one pair of percentages; only the type differs between the rows.
    const gains = [atMaxHP, atAttack, atDef].map((type): AttributeGain => ({ type, ...gain }));
    this.buffList.dataProvider = gains;
  }

  private _showDefender(): void {
    this.surpTime2.text = fightsLeft();
    const { defPlayerInfo } = GG.GuildWarModel;
    // Details of another player are passed over, so the popup doesn't show the wrong defender.
    if (defPlayerInfo?.playerid === this._playerId) showDefender(this, defPlayerInfo);
  }
}
