/*
 * Shows one castle in a popup and lets the player attack it. OnOpen fills guard, rewards and
 * pictures from the tables once, then asks GangModel for the castle's ranking; _show draws the bar
 * and the attackers, and runs again as the model changes. News of the battle leads through
 * _hearOfBlow to a new request, whose answer comes back through _show. Leaving the guild closes
 * the popup.
 */
import { ResDataPath } from '../../../assets/ResDataPath';
import { MonsterDataManager } from '../../../battle/records/MonsterDataManager';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { group, row } from '../../../engine/ui/Group';
import { list, rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { popupSkin } from '../../../ui/framework/PopupView';
import { whole } from '../../../ui/framework/skinParts';
import { actorHeadIcon } from '../../../ui/widgets/heads/ActorHeadIcon';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';
import { rankBadge } from '../../../ui/widgets/small/RankBadge';
import { GuildPopup } from '../../ui/GuildPopup';
import { percentOf } from '../challenges';
import { castleBar } from './CastleBar';

const width = 580;
const running = 1;
const line = { verticalCenter: 0, wordWrap: false } as const;

const lmzbInfoItemSkin = skin(
  'lmzbInfoItem',
  { width, height: 54 },
  image('imgBg', { source: pictures.row, ...whole }),
  rankBadge('badge', { x: 18, verticalCenter: 0 }),
  label('lbName', { x: 90, maxWidth: 250, ...line }),
  label('lbDamage', { look: 'outlined', right: 130, ...line }),
  label('lbScore', { right: 20, ...line }),
);

/**
 * One row of the ranking as _show prepares it: damage is already in percent, and the score comes
 * from the tables, not from the server's ranks.
 */
interface Attacker {
  guildname?: string;
  damage: number;
  score: number;
}

/** A guild that attacks the castle, with its share of the damage. */
class lmzbCityInfoPanelItem extends skinned(ItemRenderer<Attacker>, lmzbInfoItemSkin) {
  protected override dataChanged(): void {
    const { guildname, damage, score } = this.data;
    // Every second row has a background, beginning with the second, since itemIndex counts from 0.
    this.imgBg.visible = this.itemIndex % 2 === 1;
    this.badge.rank = this.itemIndex + 1;
    this.lbName.text = guildname;
    this.lbDamage.text = `${damage}%`;
    this.lbScore.text = `${score}分`;
  }
}

const lmzbInfoPanelSkin = popupSkin(
  'lmzbInfoPanelSkin',
  { title: '城池信息', width: 644, gap: 14 },
  group(
    { width, height: 150 },
    image('imgCity', { width: 170, height: 140 }),
    image('imgName', { x: 170, y: 12, width: 44, height: 106 }),
    actorHeadIcon('head', { x: 236, y: 8, width: 84, height: 84, isCircle: true }),
    label('lbGuard', { look: 'heading', size: 22, x: 336, y: 10, wordWrap: false }),
    row(
      { x: 336, y: 40, gap: 6, align: 'center' },
      label({ text: '每次进攻', look: 'note', wordWrap: false }),
      priceIcon('reward'),
    ),
    castleBar('bar', { x: 236, y: 108, width: 330 }),
  ),
  label({ text: '攻破奖励', look: 'heading', width, wordWrap: false }),
  rowList('rewards', { itemRenderer: ItemBaseNotName, gap: 12 }),
  label({ text: '联盟伤害排名', look: 'heading', width, wordWrap: false }),
  scroller({ width, height: 280 }, list('list', { itemRenderer: lmzbCityInfoPanelItem, whenEmpty: '暂无联盟进攻' })),
  button('btnAttack', { label: '进攻', width: 240 }),
);

/** A castle: who guards it, what it is worth, and who attacks it. */
export class lmzbCityInfoPanel extends skinned(GuildPopup, lmzbInfoPanelSkin) {
  private _id = 0;

  override OnOpen(id = 0): void {
    super.OnOpen();
    // Kept before anything is asked or shown, since _show, _hearOfBlow and _attack all look up
    // their castle by it.
    this._id = id;
    this.commonDialog.showReturnBtn(false);
    // The defaults let a castle without a table row open with empty pictures instead of throwing.
    const { city = '', cityname = '' } = GG.Config.LeagueCityConfig?.[id] ?? {};
    this.imgCity.source = city;
    this.imgName.source = cityname;
    const { bossid = 0, reward1 = [], reward3 = [] } = GG.Config.GuildCastleInfoConfig?.[id] ?? {};
    const guard = MonsterDataManager.ins().GetMonInfo(bossid);
    this.head.source = ResDataPath.GetPetHeadImgPath(guard?.head ?? '');
    this.lbGuard.text = `守将：${guard?.name ?? ''}`;
    if (reward1[0]) this.reward.setCost(reward1[0]);
    this.rewards.dataProvider = reward3;
    this.AddClick(this.btnAttack, this._attack);
    this.observe(MessageDef.LMZB_MAIN_INFO_UPDATE, this._hearOfBlow);
    // The answer arrives later in cityLmzb; until then _show makes do with what the map already
    // knows of the castle.
    GG.GangModel.GetCityInfo(id);
    this.follow(this._show);
  }

  /** It changes the ranking, too, which has to be asked for. */
  private _hearOfBlow(): void {
    const { GangModel } = GG;
    // Compares the life in the list of castles with that in the last detailed answer. If they
    // agree, nobody has hit this castle since, and no request is needed.
    if (GangModel.getCastleinfo(this._id)?.hpperc !== GangModel.cityLmzb?.hpperc) GangModel.GetCityInfo(this._id);
  }

  private _show(): void {
    const { cityLmzb: told } = GG.GangModel;
    // cityLmzb may still tell of the castle that was opened before, so it counts only if its
    // castleid fits. Otherwise the list of castles gives the life, and the spread turns a missing
    // entry into an empty object.
    const { hpperc, ranks = [] } = told?.castleid === this._id ? told : { ...GG.GangModel.getCastleinfo(this._id) };
    // Points depend on the type of the castle: its row in GuildCastleInfoConfig names the type,
    // and that selects the list of scores by place.
    const scores = GG.Config.GuildCastleScoreConfig?.[GG.Config.GuildCastleInfoConfig?.[this._id]?.type ?? 0] ?? [];
    this.bar.value = percentOf(hpperc);
    this.list.dataProvider = ranks.map(({ guildname, dpercent }, index): Attacker => {
      // Places beyond the list get its last score: with three entries, the fifth guild gets the
      // third one's points. An empty list gives 0.
      const score = (scores[index] ?? scores.at(-1))?.score ?? 0;
      return { guildname, damage: percentOf(dpercent), score };
    });
  }

  private _attack(): void {
    const model = GG.GangModel;
    // The order decides which tip appears: before the battle runs, the player hears that it has
    // not started, even if the castle has no life left. A castle that the model doesn't know
    // counts as fallen, too.
    if (model.statusLmzb !== running) GG.UserTips.InfoTip('活动还未开始');
    else if (!model.getCastleinfo(this._id)?.hpperc) GG.UserTips.InfoTip('城池已经攻破');
    else {
      // Nothing here waits for the outcome; the popup closes as soon as the attack is sent.
      model.LmzbChallenge(this._id);
      this.CloseSelf();
    }
  }
}
