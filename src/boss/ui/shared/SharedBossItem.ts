import { MonsterDataManager } from '../../../battle/records/MonsterDataManager';
import { monsterHead } from '../../../battle/records/monsterHead';
import { Checker } from '../../../core/checks/Checker';
import { GG } from '../../../core/registry/GG';
import { DateUtils } from '../../../core/time/DateUtils';
import { GameServer } from '../../../core/time/GameServer';
import { row } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { mayFight } from '../../../fight/mayFight';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { crossBosses, publicBosses, type SharedBoss, type SharedBossPlay } from '../../sharedBosses';

const line = { wordWrap: false } as const;
const link = { textAlign: 'center', verticalAlign: 'middle', ...line } as const;
const fullLife = 100;

/** Height of a row together with the gap beneath it. */
export const rowPitch = 182;
export const rowGap = 10;

const PublicBossItemSkin = skin(
  'PublicBossItemSkin',
  { width: 690, height: rowPitch - rowGap },
  image({ source: pictures.row, ...whole }),
  image('imgHead', { x: 16, y: 14, width: 112, height: 112 }),
  label('lbLevel', { look: 'number', x: 16, width: 112, textAlign: 'center', y: 134, ...line }),
  label('lbName', { look: 'heading', size: 22, x: 144, y: 14, ...line }),
  label('lbState', { look: 'outlined', right: 176, y: 15, ...line }),
  progressBar('hpBar', { x: 144, y: 46, width: 370, height: 24 }),
  rowList('list', { itemRenderer: ItemBaseNotName, gap: 4, x: 140, y: 78 }),
  label('lbRewards', { right: 24, width: 150, height: 44, y: 2, touchEnabled: true, ...link }),
  row({ right: 24, width: 150, y: 36, height: 44, justify: 'center' }, priceIcon('price')),
  label('lbRevives', { look: 'note', right: 24, width: 150, textAlign: 'center', y: 139, ...line }),
  dottedButton('goBtn', { right: 20, y: 80, width: 154, height: 54, minHeight: 0 }),
  label('lbLocked', { look: 'heading', right: 24, width: 150, textAlign: 'center', y: 98, ...line }),
);

/** A boss whom many fight: how much life he has left, or when he is back. */
export abstract class SharedBossItem extends skinned(ItemRenderer<SharedBoss>, PublicBossItemSkin) {
  protected abstract readonly play: SharedBossPlay;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.hpBar.maximum = fullLife;
    this.hpBar.labelFunction = (value, maximum) => `${Math.floor((fullLife * value) / maximum)}%`;
    UIHelper.SetLinkStyleLabel(this.lbRewards, '奖励预览');
  }

  protected override addEvents(): void {
    this.AddClick(this.lbRewards, () => this.play.showRewards(this.data.id));
    this.AddClick(this.goBtn, this._go);
  }

  protected override dataChanged(): void {
    const { bossid, level, hp, isDead, needmoney, preview } = this.data;
    const monster = MonsterDataManager.ins().GetMonInfo(bossid);
    this.imgHead.source = monsterHead(monster);
    this.lbName.text = monster?.name ?? '';
    this.lbLevel.text = `${monster?.level ?? level}级`;
    this.list.dataProvider = preview;
    this.hpBar.value = isDead ? 0 : hp;
    const isOpen = GG.actorModel.level >= level;
    this.lbLocked.visible = !isOpen;
    this.lbLocked.text = `${level}级可进入`;
    this.goBtn.visible = isOpen;
    this.goBtn.label = isDead ? '复活并挑战' : '挑战';
    this.goBtn.redPoint.visible = this.play.challenges > 0 && !isDead;
    this.price.visible = this.lbRevives.visible = isDead;
    this.lbRevives.text = `剩余复活次数：${this.play.revivesLeft}`;
    this.price.setType(needmoney.id);
    this.price.setPrice(needmoney.count);
    this.price.setMyCount(GG.actorModel.GetNum(needmoney.id), true);
    this.updateTime();
  }

  /** Once a second. */
  updateTime(): void {
    const { isDead, reborntime, fightnum } = this.data;
    if (isDead) {
      const rest = Math.max(0, reborntime - GameServer.serverTime);
      this.lbState.text = `${DateUtils.format_3(1000 * rest)}后复活`;
      return;
    }
    const color = fightnum > 0 ? UIHelper.Green : UIHelper.Red;
    this.lbState.textFlow = [{ text: '争夺人数：' }, { text: String(fightnum), style: { color } }];
  }

  private _go(): void {
    const { play } = this;
    const { id, level, isDead, needmoney } = this.data;
    if (!mayFight()) return;
    if (GG.actorModel.level < level) {
      GG.UserTips.ErrorTip('等级不足');
      return;
    }
    if (isDead && play.revivesLeft <= 0) {
      GG.UserTips.InfoTip('复活次数已达上限');
      return;
    }
    if (isDead) {
      if (Checker.Money(needmoney.id, needmoney.count, Checker.YUNBAO_FRAME)) play.revive(id);
    } else if (play.challenges > 0) play.challenge(id);
    else play.offerChallenges();
  }
}

export class PublicBossItem extends SharedBossItem {
  protected readonly play = publicBosses;
}

export class CrossPublicBossItem extends SharedBossItem {
  protected readonly play = crossBosses;
}
