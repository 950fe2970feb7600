import type { RewardEntry } from '../../../core/helpers/Util';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { GangMapConst } from '../../GangMapConst';

type Material = Omit<RewardEntry, 'type'>;

export const width = 616;
const [enough, missing] = [0x58bc58, 0xff2c2c];
const word = { wordWrap: false } as const;

const GangMapExchangeItemSkin = skin(
  'GangMapExchangeItemSkin',
  { width, height: 122 },
  image({ source: pictures.row, ...whole }),
  itemBaseNotName('itemIcon', { x: 16, verticalCenter: 0 }),
  label('Name', { look: 'heading', size: 22, x: 126, y: 12, ...word }),
  label('labMaterial1', { x: 126, y: 48, ...word }),
  label('labMaterial2', { x: 126, y: 80, ...word }),
  button('btnExchange', { label: '兑换', right: 16, verticalCenter: 0, width: 150 }),
);

const ownedOf = ({ id }: Material): number => GG.GangMapModel.GetGangMapItemNum(id);

/** An offer of the exchange, given by its row. */
export class GangMapExchangeItem extends skinned(ItemRenderer<number>, GangMapExchangeItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this.btnExchange, this._exchange);
  }

  protected override dataChanged(): void {
    const { icon = [], reward = [] } = GG.Config.GuildMapBuyConfig?.[this.data] ?? {};
    this.itemIcon.data = icon[0];
    this.Name.text = GG.GetItem(reward[0]?.id ?? 0)?.name;
    [this.labMaterial1, this.labMaterial2].forEach((line, index) => {
      const material = this._cost[index];
      line.textFlow = material && [
        { text: `${GangMapConst.GetGangMapItemName(material.id)} ` },
        {
          text: `${ownedOf(material)}/${material.count}`,
          style: { color: ownedOf(material) >= material.count ? enough : missing },
        },
      ];
    });
    UIHelper.SetGrayFilter(this.btnExchange, GG.GangMapModel.HasExchangeItem(this.data));
  }

  private get _cost(): readonly Material[] {
    return GG.Config.GuildMapBuyConfig?.[this.data]?.cost ?? [];
  }

  private _exchange(): void {
    if (this._cost.every((material) => ownedOf(material) >= material.count)) GG.GangMapModel.SendExchange(this.data);
    else GG.UserTips.InfoTip('物品不足');
  }
}
