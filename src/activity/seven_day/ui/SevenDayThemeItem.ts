import { Checker } from '../../../core/checks/Checker';
import { GG } from '../../../core/registry/GG';
import { group } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { priceButton } from '../../../ui/widgets/small/PriceButton';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { ThemePackageRow } from '../tables';
import { canClaim, isDone, packagePage, shortCount, type ThemeEntry } from '../themeRules';

const side = { x: 428, y: 0, width: 200, height: 141 } as const;
const top = { y: 9, wordWrap: false } as const;

const SevenDayThemeItemSkin = skin(
  'SevenDayThemeItemSkin',
  { width: 628, height: 141 },
  group(
    'content',
    { width: 628, height: 141 },
    image({ source: pictures.row, left: 0, right: 0, top: 0, bottom: 4 }),
    label('lbTitle', { look: 'heading', size: 21, x: 16, width: 400, ...top }),
    rowList('rewards', { itemRenderer: ItemBaseNotName, gap: 6, x: 14, y: 36 }),
    group(
      'taskGroup',
      side,
      label('lbProgress', { look: 'number', horizontalCenter: 0, ...top }),
      dottedButton('btnTask', { horizontalCenter: 0, y: 54 }),
      image('imgClaimed', { source: 'tyzy_syicon_ylq', horizontalCenter: 0, y: 52, width: 116, height: 60 }),
    ),
    group(
      'buyGroup',
      side,
      label('lbLeft', { look: 'number', horizontalCenter: 0, ...top }),
      priceIcon('oldPrice', { x: -160, y: 0, width: 160 }),
      priceButton('btnBuy', { minWidth: 170, horizontalCenter: 0, y: 54 }),
    ),
  ),
);

/** The package of a row on the last page. */
const packageOf = ({ config }: ThemeEntry): ThemePackageRow | undefined =>
  GG.Config.WeekActivePackageConfig?.[config.condition?.value ?? 0];

/** A task of a day, or a package. */
export class SevenDayThemeItem extends skinned(ItemRenderer<ThemeEntry>, SevenDayThemeItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this.btnTask, this._claimOrGo);
    this.AddClick(this.btnBuy, this._buy);
  }

  protected override dataChanged(): void {
    const { data } = this;
    // The row may have shown another task before.
    this.content.visible = data?.taskData !== undefined;
    if (!data?.taskData) return;
    const isPackage = data.config.themepage === packagePage;
    this.buyGroup.visible = isPackage;
    this.taskGroup.visible = !isPackage;
    if (isPackage) this._showPackage(data);
    else this._showTask(data);
  }

  private _showTask(entry: ThemeEntry): void {
    const { config, taskData } = entry;
    const goal = config.condition?.value ?? 0;
    this.lbTitle.text = config.missiondesc.replace('%s', () => String(goal));
    this.lbProgress.text = `${shortCount(taskData?.progress ?? 0)}/${shortCount(goal)}`;
    this.rewards.dataProvider = config.reward ?? [];
    this.imgClaimed.visible = isDone(entry);
    this.btnTask.visible = !isDone(entry);
    this.btnTask.label = canClaim(entry) ? '领取' : '前往';
    UIHelper.ShowRedPoint(this.btnTask, canClaim(entry));
  }

  private _showPackage(entry: ThemeEntry): void {
    this.lbTitle.text = entry.config.missiondesc;
    const { price, realprice, buylimit = 0, reward = [] } = packageOf(entry) ?? {};
    const isSold = isDone(entry);
    this.rewards.dataProvider = reward;
    this.lbLeft.text = `剩余${Math.max(0, buylimit - (entry.taskData?.progress ?? 0))}`;
    this.oldPrice.visible = realprice !== undefined && !isSold;
    if (realprice) {
      this.oldPrice.type = realprice.id;
      this.oldPrice.text = `原价${realprice.count}`;
    }
    this.btnBuy.SetPriceOrName(price && !isSold ? { type: 0, ...price } : undefined, isSold ? '已购买' : '');
    this.btnBuy.enabled = !isSold;
    UIHelper.setGray(this.btnBuy, !isSold);
    UIHelper.ShowRedPoint(this.btnBuy, !isSold && price?.count === 0);
  }

  private _claimOrGo(): void {
    const { day, missionid, jumpid } = this.data.config;
    if (canClaim(this.data)) GG.SevenDayThemeModel.sendGetTaskReward(day, missionid);
    else if (jumpid) {
      GG.ViewManager.close('SevenDayThemePanel');
      GG.ViewManager.Guide(jumpid);
    }
  }

  private _buy(): void {
    const { day, missionid } = this.data.config;
    const { price, vip = 0 } = packageOf(this.data) ?? {};
    if (!price) return;
    if (GG.RechargeModel.getTotalMoney() < vip) GG.UserTips.InfoTip(`累充${vip}元才可购买`);
    else if (!price.count || Checker.Money(price.id, price.count)) GG.SevenDayThemeModel.sendBuyGift(day, missionid);
  }
}
