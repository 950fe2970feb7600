import { DeblockingType } from '../../../../core/deblocking/DeblockingType';
import { GG } from '../../../../core/registry/GG';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection';
import { button } from '../../../../engine/ui/Button';
import type { ListItemEvent } from '../../../../engine/ui/events';
import { group } from '../../../../engine/ui/Group';
import { rowList } from '../../../../engine/ui/List';
import { scroller } from '../../../../engine/ui/Scroller';
import { skin, skinned } from '../../../../engine/ui/skin';
import { commonWindowBg } from '../../../../ui/framework/CommonWindowBg';
import { FullView } from '../../../../ui/framework/FullView';
import { CreateTabViewData } from '../../../../ui/framework/TabViewData';
import { ListLRBtnCtrl } from '../../../../ui/widgets/lists/ListLRBtnCtrl';
import { type EquipmentHost, generalOn, takenPlace } from './EquipmentHost';
import { HeroEquipBereborn } from './HeroEquipBereborn';
import { HeroEquipForge } from './HeroEquipForge';
import { type EquipmentPlace, HeroEquipHeadItem } from './HeroEquipHeadItem';
import { HeroEquipStar } from './HeroEquipStar';
import { PlaceGrowthPage } from './PlaceGrowthPage';

/** Width of a head, the gap to the next one, and how far red dots stand out. */
const [head, gap, edge] = [112, 14, 6];
const arrow = { width: 44, height: 96, y: 18 } as const;

/** The places stand over the pages, which leave room for them. */
const HeroEquipMainSkin = skin(
  'HeroEquipMainSkin',
  {},
  commonWindowBg('commonWindowBg'),
  group(
    'gpPlaces',
    { width: 720, horizontalCenter: 0, top: 92, bottom: 118, touchEnabled: false, touchThrough: true },
    scroller(
      { x: 46, y: 4, width: 5 * head + 4 * gap + 2 * edge, height: 128 },
      rowList('zhenWeiList', {
        itemRenderer: HeroEquipHeadItem,
        gap,
        paddingTop: 8,
        paddingLeft: edge,
        paddingRight: edge,
      }),
    ),
    button('leftBtn', { skinName: 'LeftButtonSkin', left: 2, ...arrow }),
    button('rightBtn', { skinName: 'RightButtonSkin', right: 2, ...arrow }),
  ),
);

const places = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9];

/** Where the equipment of all places is refined, gains stars, and is reborn. */
export class HeroEquipMain extends skinned(FullView, HeroEquipMainSkin) implements EquipmentHost {
  static override OPENID = DeblockingType.TYPE_2005;
  static GET_TAB_DATAS = (mContext?: unknown) =>
    [HeroEquipForge, HeroEquipStar, HeroEquipBereborn].map((page) => CreateTabViewData(page, { mContext }));

  battleId = 0;
  placeId = 0;
  private _pages: ListLRBtnCtrl | undefined;

  get heroId(): number {
    return generalOn(this.battleId)?.mPetId ?? 0;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this._pages = new ListLRBtnCtrl(this.zhenWeiList, this.leftBtn, this.rightBtn, head);
  }

  override OnOpen(battleId = 0, slot = 0): void {
    this.battleId = takenPlace(battleId);
    this.placeId = slot;
    this.AddItemClick(this.zhenWeiList, ({ itemIndex }: ListItemEvent) => this._choose(itemIndex));
    super.OnOpen();
    this._pages?.SetPage(this.battleId < places.length / 2 ? 0 : 1);
  }

  showPlaces(): void {
    const { _page: page } = this;
    this.gpPlaces.visible = page !== undefined;
    this.zhenWeiList.dataProvider = new ArrayCollection<EquipmentPlace>(
      places.map((place) => ({
        place,
        isChosen: place === this.battleId,
        hasWork: page?.hasWork(place) ?? false,
      })),
    );
  }

  /** A page about places can tell on which of them something waits. */
  private get _page(): PlaceGrowthPage | undefined {
    const page = this.commonWindowBg.GetCurViewStackElement();
    return page instanceof PlaceGrowthPage ? page : undefined;
  }

  private _choose(place: number): void {
    if (place === this.battleId) return;
    if (!generalOn(place)) {
      GG.UserTips.InfoTip('战位需上阵武将才可操作');
      return;
    }
    this.battleId = place;
    const { _page: page } = this;
    page?.follow(page.UpdateContent);
  }
}
