import { ResDataPath } from '../../../../assets/ResDataPath';
import { Checker, type Cost } from '../../../../core/checks/Checker';
import { GG } from '../../../../core/registry/GG';
import { label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { PopupView } from '../../../../ui/framework/PopupView';
import { priceIcon } from '../../../../ui/widgets/price/PriceIcon';
import { useSkin } from './useSkin';

const SiShuiSeckillSkin = useSkin('SiShuiSeckillSkin', label('lbLeft', { look: 'note' }), priceIcon('price'));

/** Kills the boss of the chapter at once, for a price. */
export class SiShuiSeckillPanel extends skinned(PopupView, SiShuiSeckillSkin) {
  override OnOpen(): void {
    super.OnOpen();
    const { name, desc, icon } = GG.Config.sishuiguanBaseConfig.killDesc;
    this.thing.show(name, desc, ResDataPath.GetItemFullPath(icon), 4);
    this.AddClick(this.btnN, this.CloseSelf);
    this.AddClick(this.btnY, this._kill);
    this.follow(this._show);
  }

  private _show(): void {
    this.lbLeft.text = `本次挑战限购：${killsLeft()}`;
    const price = nextPrice();
    if (price) this.price.setCost(price);
  }

  private _kill(): void {
    if (killsLeft() <= 0) GG.UserTips.showTips('本轮秒杀次数不足!');
    else if (Checker.Data(nextPrice(), true, true)) {
      GG.SiShuiGuanModel.SendSeckill();
      this.CloseSelf();
    }
  }
}

const killsLeft = (): number => GG.Config.sishuiguanBaseConfig.killnumber - GG.SiShuiGuanModel.seckillNum;

function nextPrice(): Cost | undefined {
  const { killCost } = GG.Config.sishuiguanBaseConfig;
  return (killCost[GG.SiShuiGuanModel.seckillNum] ?? killCost.at(-1))?.[0];
}
