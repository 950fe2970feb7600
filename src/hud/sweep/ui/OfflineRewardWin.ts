import type { RewardEntry } from '../../../core/helpers/Util';
import { LocationProperty } from '../../../core/host/LocationProperty';
import { MONEYCONST_TO_ITEMCOFIG, MoneyConst } from '../../../core/money/MoneyConst';
import { toRewards } from '../../../core/money/toRewards';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { DateUtils } from '../../../core/time/DateUtils';
import { GameServer } from '../../../core/time/GameServer';
import { button } from '../../../engine/ui/Button';
import { column, grid, group, row } from '../../../engine/ui/Group';
import { gridList } from '../../../engine/ui/List';
import { ProgressBar } from '../../../engine/ui/ProgressBar';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { part, skinned } from '../../../engine/ui/skin';
import type { Sproto } from '../../../net/schema';
import { vipSpecType } from '../../../recharge/constants/vipSpecType';
import { playerHeadItem } from '../../../shared/player/PlayerHeadItem';
import { openPrivileges } from '../../../shared/screen/privilegeLink';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { PriceIcon } from '../../../ui/widgets/price/PriceIcon';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';

type Income = Sproto['sc_raid_chapter_offline_reward_request'];

const { addColor } = StringUtils;
const [green, red] = [0x66d266, 0xd53232];
const [secondsOfDay, forever] = [86_400, -1];

const itemsInRow = 5;
/** Height of the panel with one row of items. */
const itemRow = 120;

const rate = <const Logo extends string, const Text extends string>(logo: Logo, text: Text) =>
  group(
    { width: 246, height: 44 },
    image(logo, { width: 40, height: 40, verticalCenter: 0 }),
    label(text, { left: 52, verticalCenter: 0, wordWrap: false }),
  );

const OfflineRewardSkin = popupSkin(
  'OfflineRewardSkin',
  { title: '挂机收益', width: 620, gap: 16 },
  row(
    { gap: 20, align: 'center' },
    playerHeadItem('head'),
    column(
      { gap: 8 },
      label('labCurLv', { look: 'heading' }),
      row({ gap: 12, align: 'center' }, label({ text: '挂机时间' }), label('time', { look: 'outlined', size: 26 })),
    ),
  ),
  part(ProgressBar)('expBar', { width: 500 }),
  grid(
    { columns: 2, horizontalGap: 8, verticalGap: 4 },
    rate('logo0', 'label0'),
    rate('logo1', 'label1'),
    rate('logo2', 'label2'),
    rate('logo3', 'label3'),
  ),
  panel(
    'gpItems',
    { percentWidth: 100, height: itemRow },
    scroller(
      { horizontalCenter: 0, top: 14, bottom: 14, width: 500 },
      gridList('itemList', { itemRenderer: ItemBaseNotName, columns: itemsInRow, horizontalGap: 12, verticalGap: 12 }),
    ),
  ),
  group('gpAddtion', { height: 30 }, label('lbAddtion', { wordWrap: false })),
  column(
    'gpOpen',
    { gap: 14, align: 'center' },
    label('lbTips', { wordWrap: false }),
    button('open', { label: '前往激活', minWidth: 220 }),
  ),
);

/** Tells what the player's figures have earned on their own. */
export class OfflineRewardWin extends skinned(PopupView, OfflineRewardSkin) {
  override readonly showsGains = true;

  override OnOpen(income: Income = {}): void {
    super.OnOpen();
    this.AddClick(this.open, () => {
      this.CloseSelf();
      openPrivileges();
    });
    this.time.text = timeText(income.offlineTime);
    this._showGains(income);
    this.follow(this._showRates);
    this.follow(this._showPrivilege);
  }

  private _showRates(): void {
    this.head.SetMyHeadInfo();
    this.labCurLv.text = `LV.${GG.actorModel.level}`;
    const row = GG.Config.ChapterRewardConfig?.Get(GG.actorModel.level);
    if (!row) return;
    const rates = [
      [MoneyConst.exp, row.expEff, this.logo0, this.label0],
      [MoneyConst.gold, row.goldEff, this.logo1, this.label1],
      [MoneyConst.SoldierExp, row.expEff1, this.logo2, this.label2],
      [MoneyConst.qingbao, row.qingBao, this.logo3, this.label3],
    ] as const;
    for (const [currency, perHour, logo, text] of rates) {
      logo.source = PriceIcon.GetResIcon(currency);
      text.text = `${Math.floor(perHour / 60)}/分`;
    }
  }

  private _showGains({ lvbefore, lvafter = 0, exp = 0, rewards }: Income): void {
    if (!lvbefore) return;
    this.expBar.maximum = GG.Config.ExpConfig[lvafter]?.exp ?? 0;
    this.expBar.value = exp;
    const byQuality = toRewards(rewards).sort((a, b) => qualityOf(b) - qualityOf(a));
    this.itemList.dataProvider = byQuality;
    this.gpItems.height = byQuality.length > itemsInRow ? 2 * itemRow - 14 : itemRow;
  }

  private _showPrivilege(): void {
    const end = GG.VipModel.specList.get(vipSpecType.offineReward)?.time ?? 0;
    const isActive = end === forever || end > GameServer.serverTime;
    const share = GG.Config.PrivilegeAllConfig?.[vipSpecType.offineReward]?.parameter[0] ?? 0;
    const percent = Number((100 * share).toFixed(2));
    const bonus = `挂机收益${addColor(`+${percent}%`, green)}`;
    const days = Math.floor((end - GameServer.serverTime) / secondsOfDay);
    const template = GG.Config.ChaptersCommonConfig.privilege;
    const active = end === forever ? bonus : template.replace('s', String(days)).replace('a', String(percent));
    UIHelper.SetVisible(this.gpAddtion, isActive);
    UIHelper.SetVisible(this.gpOpen, !isActive && !LocationProperty.UnRecharge());
    if (isActive) this.lbAddtion.textFlow = TextFlowMaker.generateTextFlow(active);
    else this.lbTips.textFlow = TextFlowMaker.generateTextFlow(bonus + addColor('(未激活)', red));
  }
}

/** The time that was paid for: while the player was away, or else since the last payment. */
function timeText(away: number | undefined): string {
  const passed = Math.max(0, GameServer.serverTime - GG.UserFb.mProfitPro);
  if (!away && passed >= 60 * GG.Config.ChaptersCommonConfig.drop_times) return '已满';
  return DateUtils.GetFormatSecond(away || passed);
}

/** Money counts with the quality of the item that stands for it. */
function qualityOf({ type, id }: RewardEntry): number {
  const item = type === 0 ? MONEYCONST_TO_ITEMCOFIG.get(id) : id;
  return GG.GetItem(item ?? 0)?.quality ?? 0;
}
