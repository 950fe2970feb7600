import { MonsterDataManager } from '../../../battle/records/MonsterDataManager';
import { monsterHead } from '../../../battle/records/monsterHead';
import { GG } from '../../../core/registry/GG';
import { row } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import type { FbModel } from '../../../fb/daily/FbModel';
import { mayFight } from '../../../fight/mayFight';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { redPoint, whole } from '../../../ui/framework/skinParts';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../ui/widgets/UIHelper';

const line = { wordWrap: false } as const;
const [fight, sweep] = [0, 1];

const NewPersonBossItemSkin = skin(
  'NewPersonBossItemSkin',
  { width: 690, height: 160 },
  image({ source: pictures.row, ...whole }),
  image('imgHead', { x: 16, y: 12, width: 108, height: 108 }),
  redPoint({ x: 104, y: 6 }),
  label('lbLevel', { look: 'number', x: 16, width: 108, textAlign: 'center', y: 126, ...line }),
  label('lbName', { look: 'heading', size: 22, x: 144, y: 16, ...line }),
  rowList('list', { itemRenderer: ItemBaseNotName, gap: 8, x: 144, y: 58 }),
  image('imgBeaten', { source: 'ui_vipsl_bqyijibai', x: 400, y: 8, width: 108, height: 46 }),
  row(
    'counts',
    { right: 24, width: 170, y: 20, height: 30, justify: 'center' },
    label({ text: '剩余次数：', ...line }),
    label('lbCount', { look: 'outlined', ...line }),
  ),
  dottedButton('goBtn', { right: 24, y: 66, width: 170, height: 62 }),
  label('lbLocked', { look: 'heading', right: 24, width: 170, textAlign: 'center', verticalCenter: 0, ...line }),
);

/** Fights that a personal boss still allows today. */
export const fightsLeft = ({ fbID, vipBuyCount, useCount }: FbModel): number =>
  (GG.Config.PrivateBossConfig[fbID]?.freeCount ?? 0) + vipBuyCount - useCount;

export const sweepBoss = ({ fbID }: FbModel): void => GG.PersonalBossModel.SendPersonBoss(sweep, fbID);

/** A boss for one player alone. Whom he has beaten once, he sweeps from then on. */
export class NewPersonBossItem extends skinned(ItemRenderer<FbModel>, NewPersonBossItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this.goBtn, () => {
      if (!mayFight()) return;
      if (this.data.totalCount > 0) sweepBoss(this.data);
      else GG.PersonalBossModel.SendPersonBoss(fight, this.data.fbID);
    });
  }

  protected override dataChanged(): void {
    const { fbID, levelLimit, useCount, totalCount } = this.data;
    const { bossid, showItem = [] } = GG.Config.PrivateBossConfig[fbID] ?? {};
    const isOpen = GG.actorModel.level >= levelLimit;
    const left = fightsLeft(this.data);
    this.list.dataProvider = showItem;
    this.counts.visible = isOpen;
    this.imgBeaten.visible = isOpen && useCount > 0;
    this.lbLocked.visible = !isOpen;
    this.lbLocked.text = `${levelLimit}级可进入`;
    this.goBtn.visible = isOpen && left > 0;
    this.goBtn.label = totalCount > 0 ? '免费扫荡' : '挑 战';
    this.lbCount.textFlow = [{ text: String(left), style: { color: left > 0 ? UIHelper.Green : UIHelper.Red } }];
    this.redPoint.visible = Boolean(bossid) && isOpen && useCount <= 0;
    if (!bossid) return;
    const boss = MonsterDataManager.ins().GetMonInfo(bossid);
    this.lbName.text = boss?.name ?? '';
    this.lbLevel.text = `${levelLimit}级`;
    this.imgHead.source = monsterHead(boss);
  }
}
