/*
 * Shows the pairs of guilds that meet in the war, with the player's own pair in a fixed row and
 * the others in a scrolling list. OnOpen writes the schedule, asks the model for the pairs and
 * hands _showPairs to follow, which splits them into the two places.
 */
import { GG } from '../../../core/registry/GG';
import { list } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { popupSkin } from '../../../ui/framework/PopupView';
import { GuildPopup } from '../../ui/GuildPopup';
import type { WarPair } from '../GuildWarModel';
import { BattleListItem, battleListItem, width } from './BattleListItem';
import { warDays, warHours } from './warTexts';

const LMWarBattleListSkin = popupSkin(
  'LMWarBattleListSkin',
  { title: '对阵列表', width: width + 64, gap: 12 },
  label('actTime', { look: 'note', width, textAlign: 'center' }),
  label({ text: '本联盟', look: 'heading' }),
  battleListItem('myInfo'),
  label({ text: '其他对阵', look: 'heading' }),
  scroller({ width, height: 420 }, list('battleList', { itemRenderer: BattleListItem, gap: 6 })),
);

/** Who fights whom in this war, the player's own guild first. */
export class LMWarBattleList extends skinned(GuildPopup, LMWarBattleListSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    // The fixed row uses the same item class as the list; this picture sets it apart. It comes
    // after super, when the parts of the skin exist.
    this.myInfo.background.source = pictures.rowChosen;
  }

  override OnOpen(): void {
    super.OnOpen();
    this.actTime.text = `每${warDays()}${warHours()}进行`;
    GG.GuildWarModel.GetBattleList();
    this.follow(this._showPairs);
  }

  private _showPairs(): void {
    const { guildID } = GG.actorModel;
    // The player's guild can stand on either side of a pair, and a side can be missing, hence the
    // optional chaining.
    const isOwn = ({ offguild, defguild }: WarPair) => [offguild?.guildid, defguild?.guildid].includes(guildID);
    const { battleInfoList: pairs } = GG.GuildWarModel;
    const own = pairs.find(isOwn);
    this.myInfo.data = own;
    // Leaves out the very object found above, so the own pair isn't shown twice. If none was
    // found, own is undefined and the list keeps every pair.
    this.battleList.dataProvider = pairs.filter((pair) => pair !== own);
  }
}
