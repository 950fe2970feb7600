import type { ItemConfig } from '../../../config/records';
import { rowsOf } from '../../../config/tables';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { column, row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { GeneralConst } from '../../../general/constants/GeneralConst';
import { GeneralEquipCampAttrItem } from '../../../shared/formation/GeneralEquipCampAttrItem';
import type { ItemBaseData } from '../../../shared/items/ItemBaseData';
import { showQuality, silent, tipWidth } from '../../../shared/items/itemParts';
import type { EquipsData } from '../../../shared/player/EquipsData';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { Color } from '../../../ui/widgets/Color';
import { isBagItem, type KnownPiece } from '../../../ui/widgets/item/itemForms';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { ItemType } from '../../constants/itemKinds';
import { detailsOf, levelOf } from '../../pieceDetails';
import { addBlock, showBlocks } from './blocks';
import { EquipComSuitAttr } from './EquipComSuitAttr';
import { canShare, sharePiece } from './sharePiece';

/** A piece that a general wears. */
interface WornPlace {
  itemId: number;
  /** Slot of the equipment, 0 to 3. */
  placeId: number;
  /** Place in the formation. */
  battleId: number;
  generalId?: number;
  /** Without any buttons. */
  isWeer?: boolean;
}

const small = { minWidth: 150, width: 150 } as const;
const EquipComTipsSkin = popupSkin(
  'EquipComTipsSkin',
  { width: tipWidth + 64, gap: 18 },
  row(
    { gap: 20, width: tipWidth, align: 'center' },
    itemBaseNotName('icon', silent),
    column(
      { gap: 6 },
      label('lbKind'),
      row({ gap: 8, align: 'center' }, label('lbLevel'), image('imgCamp', { width: 36, height: 36 })),
      label('lbPower', { look: 'heading' }),
    ),
  ),
  scroller({ width: tipWidth, maxHeight: 640 }, column('blocks', { gap: 10 })),
  row(
    'growth',
    { gap: 24 },
    dottedButton('btnAwake', { label: '觉 醒', ...small }),
    dottedButton('btnRecast', { label: '重 铸', ...small }),
  ),
  row(
    'actions',
    { gap: 24 },
    button('btnOff', { label: '卸 下', skinName: 'BlueButtonSkin', ...small }),
    button('btnChange', { label: '更 换', ...small }),
  ),
  button('btnShare', { label: '分享', skinName: 'GreenButtonSkin', ...small }),
);

/** A piece cannot be awakened beyond this stage. */
const lastStage = 2;

/** Describes equipment of any kind. Any tap closes it, after the tapped control has reacted. */
export class EquipComDetailedWin extends skinned(PopupView, EquipComTipsSkin) {
  private _item: ItemConfig | undefined;
  private _place: WornPlace | undefined;
  private _data: ItemBaseData | undefined;

  /** An item with what is known of the single piece, which may be one that another player wears; or a piece of a general. */
  override OnOpen(subject: number | WornPlace = 0, data?: KnownPiece | EquipsData, hasExtras = false): void {
    super.OnOpen();
    const place = typeof subject === 'number' ? undefined : subject;
    this._place = place;
    this._item = GG.GetItem(place?.itemId ?? (subject as number));
    this._data = isBagItem(data) ? data : undefined;
    this.closeOnTap();
    this.AddClick(this.btnShare, () => sharePiece(this._data));
    this.AddClick(this.btnAwake, () => this._open('GeneralEquipAwakePanel'));
    this.AddClick(this.btnRecast, () => this._open('GeneralEquipRecastPanel'));
    this.AddClick(
      this.btnOff,
      () => place && GG.HeroEquipModel.SendHeroEquipUpOrDown(place.battleId, 0, place.placeId),
    );
    this.AddClick(this.btnChange, this._change);
    UIHelper.SetVisible(this.btnShare, canShare(this._data));
    UIHelper.SetVisible(this.actions, place !== undefined && !place.isWeer);
    if (this._item) this.follow(() => this._describe(this._item!, hasExtras));
  }

  private _describe(item: ItemConfig, hasExtras: boolean): void {
    const { kind, blocks, power } = detailsOf(item, hasExtras);
    const level = levelOf(item);
    this.commonDialog.title = item.name ?? '';
    showQuality(this.commonDialog, item.quality);
    this.icon.setDataByConfig(item);
    this.lbKind.text = kind;
    this.lbLevel.text = level.text;
    this.lbLevel.textColor = level.isReached ? Color.White1Color : Color.RedColor;
    const isOwnPiece = item.type === ItemType.EQUIP && this._data;
    this.lbPower.text = `战力：${isOwnPiece ? isOwnPiece.GetScore() : power}`;
    this.imgCamp.source = '';
    showBlocks(this.blocks, blocks);
    UIHelper.SetVisible(this.growth, false);
    if (item.type === ItemType.HERO_EQUIP) this._describeOfGeneral(item);
  }

  /** Pieces of generals have a camp, a stage and a level of their own, and form suits. */
  private _describeOfGeneral({ id, name }: ItemConfig): void {
    const { _place: place } = this;
    const worn = place && GG.HeroEquipModel.GetHeroEquipPosData(place.battleId, place.placeId)?.item;
    const { zhenying: camp = 0, shengjie: stage = 0, strengthen = 0 } = worn?.attrs ?? this._data?.attrs ?? {};
    this.commonDialog.title = `${stage ? `觉醒T${stage}` : ''}${name}${strengthen ? `+${strengthen}` : ''}`;
    this.icon.setEquipCampAndAwake(camp, stage);
    this.lbLevel.text = camp ? '阵营加成：' : '阵营加成：无';
    this.lbLevel.textColor = Color.White1Color;
    this.imgCamp.source = GeneralConst.HEAD_CAMP_ICON[camp] ?? '';
    if (place) this._showGrowth(id, camp, stage);
    if (camp) this._addCamp(camp);
    this._addSuit(GG.Config.heroConfig?.[id]?.suitid ?? 0);
  }

  private _showGrowth(itemId: number, camp: number, stage: number): void {
    const canAwake = stage < lastStage && GG.Config.herostrengShengjieConfig?.[itemId] !== undefined;
    UIHelper.SetVisible(this.growth, canAwake || camp > 0);
    UIHelper.SetVisible(this.btnAwake, canAwake);
    UIHelper.SetVisible(this.btnRecast, camp > 0);
    this.btnAwake.redPoint.visible = GG.HeroEquipModel.IsGenEquipAwake(itemId, stage);
    this.btnRecast.redPoint.visible = GG.HeroEquipModel.IsGenEquipRecast();
  }

  private _addCamp(camp: number): void {
    const percent = GG.Config.workoutBaseConfig?.zhenyingAtter ?? 0;
    const wearer = GG.Config.petBiographyConfig?.[this._place?.generalId ?? 0];
    const row = this.blocks.addChild(new GeneralEquipCampAttrItem());
    row.SetTitle('阵营加成:');
    row.SetData(camp, `武将穿戴后,装备基础属性提升${percent}%`, !wearer || wearer.atttype === camp);
  }

  private _addSuit(suit: number): void {
    const tiers = rowsOf(GG.Config.heroSuitConfig?.[suit]);
    const last = tiers.at(-1);
    if (!last) return;
    const worn = this._place ? GG.HeroEquipModel.CheckSuitEquipActive(this._place.battleId, suit) : 0;
    const block = addBlock(this.blocks, `${last.name}(${worn}/${last.activation})`);
    for (const tier of tiers) {
      const line = new EquipComSuitAttr();
      line.show(tier, worn);
      block.addRow(line);
    }
  }

  private _open(window: 'GeneralEquipAwakePanel' | 'GeneralEquipRecastPanel'): void {
    if (this._place) GG.ViewManager.open(window, this._place.battleId, this._place.placeId);
  }

  private _change(): void {
    if (!this._place) return;
    const { placeId, battleId } = this._place;
    GG.ViewManager.open('HeroEquipChoose', placeId, battleId);
  }
}
