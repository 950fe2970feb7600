/*
 * Lists the places where a VIP target can be worked on and takes the player to the one he taps.
 * waysOf joins the columns of the target's row into Way objects, drops those not on offer and
 * sorts the rest. The panel hands them to its list, where a VIPTaskTapItem draws one way and
 * passes its place and openId to leadTo.
 */
import { Deblocking } from '../../../core/deblocking/Deblocking';
import { LocationProperty } from '../../../core/host/LocationProperty';
import { GG } from '../../../core/registry/GG';
import { list } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { whole } from '../../../ui/framework/skinParts';
import { ViewIndexDef } from '../../../ui/navigation/constants/ViewIndexDef';
import type { VipTargetRow } from '../tables';
import { leadTo } from './goldSystemMainPanelItem';

interface Way {
  place: number;
  name: string;
  openId: number;
  icon: string;
  /** Tries of the day. */
  left: number;
  /**
   * Zero, like left, for a place whose tries triesOf does not count.
   */
  all: number;
}

const VIPTaskTapItemSkin = skin(
  'VIPTaskTapItemSkin',
  { width: 540, height: 108 },
  image('background', { source: pictures.row, ...whole }),
  image('icon', { x: 16, y: 14, width: 80, height: 80 }),
  label('lbName', { look: 'heading', x: 116, y: 20, wordWrap: false }),
  label('lbText', { look: 'note', x: 116, y: 62, wordWrap: false }),
  image('imgLock', { source: 'ui_tyzy_suo', right: 24, y: 16, width: 40, height: 40 }),
  label('lbLock', { look: 'number', right: 18, y: 66, wordWrap: false }),
).withStates({ down: { background: { alpha: 0.8 } } });

export class VIPTaskTapItem extends skinned(ItemRenderer<Way>, VIPTaskTapItemSkin) {
  protected override addEvents(): void {
    // The data is read at the tap, so the row leads to the way it holds at that moment, even if it
    // was given another since it was built.
    this.AddClick(this, () => leadTo(this.data.place, this.data.openId));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { name, openId, icon, left, all } = this.data;
    const isOpen = Deblocking.Check(openId, true);
    this.imgLock.visible = !isOpen;
    this.lbLock.text = isOpen ? '' : Deblocking.getItemData(openId)?.desc;
    // The count needs both numbers to be other than zero: 2 of 3 adds （2/3）, while 0 of 3 leaves
    // the bare name.
    this.lbName.text = left && all ? `${name}（${left}/${all}）` : name;
    this.lbText.text = `参与${name}获取`;
    this.icon.source = icon;
  }
}

const VIPTaskTapSkin = popupSkin(
  'VIPTaskTapSkin',
  { title: '获取途径' },
  scroller({ width: 540, maxHeight: 600 }, list('list', { itemRenderer: VIPTaskTapItem, gap: 8 })),
);

/**
 * Only two places have tries to count. The others get 0 and 0, which the row shows as a name
 * without a count.
 */
function triesOf(place: number): Pick<Way, 'left' | 'all'> {
  if (place === ViewIndexDef.MaterialFb) {
    return { left: GG.ExpFbModel.getExpCount(), all: GG.ExpFbModel.getExpAllCount() };
  }
  if (place !== ViewIndexDef.TYPE_2003) return { left: 0, all: 0 };
  return { left: GG.QujingModel.escortsLeft, all: GG.Config.EscortBaseConfig.escortnum };
}

/** The ways to a target: those that are open come first. */
function waysOf({ Interfaceid, passname, Unlockid, showicon }: VipTargetRow): Way[] {
  // The column may be missing, a single id or a list. Wrapping and flattening gives a list in each
  // case: 5 becomes [5], [1, 2] stays as it is, and a missing one becomes [].
  const openIds = [Unlockid ?? []].flat();
  // The columns run in parallel: name, unlock id and icon are taken at the index of the place, so
  // their order in the table must match. A gap gives an empty text or the id 0.
  const ways = [Interfaceid].flat().map((place, at) => ({
    place,
    name: passname?.[at] ?? '',
    openId: openIds[at] ?? 0,
    icon: showicon?.[at] ?? '',
    ...triesOf(place),
  }));
  const isOffered = ({ place }: Way) => place !== ViewIndexDef.TYPE_1050 || !LocationProperty.UnRecharge();
  // Open ways give 0 and locked ones 1, so the ascending sort puts the open ones first. The sort
  // is stable, so ways of the same kind keep the order of the table.
  const lockOf = ({ openId }: Way) => Number(!Deblocking.Check(openId, true));
  return ways.filter(isOffered).sort((one, other) => lockOf(one) - lockOf(other));
}

/** Where something can be done for a target. */
export class VIPTaskTapPanel extends skinned(PopupView, VIPTaskTapSkin) {
  /**
   * False without a target. OnOpen copes with that case too and shows an empty list.
   */
  static openCheck = (target?: VipTargetRow): boolean => target !== undefined;

  override OnOpen(target?: VipTargetRow): void {
    super.OnOpen();
    this.follow(() => {
      this.list.dataProvider = target ? waysOf(target) : [];
    });
  }
}
