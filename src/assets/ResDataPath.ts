const ROOT = 'resource/assets/';
const ROOT_MOVIE = `${ROOT}movie/`;
const ROOT_ICON = `${ROOT}image/item_single/`;
const ROOT_TITLE = `${ROOT}image/chenghao_image/`;

/** What names files and folders: put into the path as it comes. */
type Key = string | number;

const dragonBonesFile = (name: string, ending: string): string => `${ROOT}dragonbones/${name}/${name}${ending}`;

/**
 * Where every asset lies. Paths of frame animations have no ending: their loader adds it. All others are whole, except
 * that of the fight font.
 */
export class ResDataPath {
  static readonly ROOT = ROOT;
  static readonly ROOT_MOVIE = ROOT_MOVIE;
  static readonly ROOT_ICON = ROOT_ICON;
  static readonly ROOT_TITLE = ROOT_TITLE;

  // Maps

  /** Small picture of the whole map, shown under its tiles. */
  static GetMapThumbnailPath(map: Key): string {
    return `${ROOT}map/${map}/small.png`;
  }

  static GetMapImagePath(map: Key, file: string): string {
    return `${ROOT}map/${map}/${file}`;
  }

  static GetMapPath(map: Key, column: number, row: number, jpg: boolean): string {
    return `${ROOT}map/${map}/image/${row}_${column}${jpg ? '.jpg' : '.png'}`;
  }

  /** A member of the map archive, not a URL. */
  static GetMapData(map: Key): string {
    return `map/${map}/mdata.txt`;
  }

  static GetMapStcEle(avatar: Key): string {
    return `${ROOT_MOVIE}mapElements/statics/${avatar}.png`;
  }

  static GetMapDymEle(avatar: Key): string {
    return `${ROOT_MOVIE}mapElements/dynamics/${avatar}`;
  }

  static GetCityPath(model: Key): string {
    return `${ROOT}image/city/${model}.png`;
  }

  static GetNewMainCityImgPaht(model: Key): string {
    return `${ROOT}image/newMainCity/${model}.png`;
  }

  // Skeletal animations

  /** The skeleton; also the key under which the loaded animation is kept. */
  static GetDragonBonesSke(name: string): string {
    return dragonBonesFile(name, '_ske.dbbin');
  }

  static GetDragonBonesTex(name: string): string {
    return dragonBonesFile(name, '_tex.json');
  }

  static GetDragonBonesPng(name: string): string {
    return dragonBonesFile(name, '_tex.png');
  }

  /** Skeleton and atlas description in one file. */
  static GetDragonBonesZip(name: string): string {
    return dragonBonesFile(name, '.dzf');
  }

  // Frame animations and what belongs to figures

  static GetTitleFullPath(icon: Key): string {
    return `${ROOT_TITLE}${icon}.png`;
  }

  static GetTitleMCPath(icon: Key): string {
    return `${ROOT_MOVIE}title/${icon}`;
  }

  static GetWeaponEffect(folder: Key, name: Key): string {
    return `${ROOT_MOVIE}weaponEffect/${folder}/${name}`;
  }

  static GetWeaponUIEffec(name: Key): string {
    return `${ROOT_MOVIE}weaponEffect/${name}`;
  }

  static GetWeaponCSEffect(name: Key): string {
    return `${ROOT_MOVIE}weaponFlash/${name}`;
  }

  static GetSelfEft(_kind: Key, name: Key): string {
    return `${ROOT_MOVIE}selfEft/${name}`;
  }

  static GetFormationEft(name: Key): string {
    return `${ROOT_MOVIE}player/formation/${name}`;
  }

  static GetHalo(skin: Key): string {
    return `${ROOT_MOVIE}player/halo/${skin}`;
  }

  static GetGuard(skin: Key): string {
    return `${ROOT_MOVIE}player/guard/${skin}`;
  }

  static GetCircle(id: Key): string {
    return `${ROOT_MOVIE}circle/circle${id}`;
  }

  static GetShadow(): string {
    return `${ROOT_MOVIE}shadow/shadow.png`;
  }

  static GetShadowByUI(): string {
    return `${ROOT_MOVIE}shadow/shadow1.png`;
  }

  static GetMonsterBodyPath(name: Key): string {
    return `${ROOT_MOVIE}monster/${name}`;
  }

  static GetUIEffePath(name: Key): string {
    return `${ROOT_MOVIE}uiEffe/${name}`;
  }

  static GetUIEffePath2(name: Key): string {
    return ResDataPath.GetUIEffePath(name);
  }

  // Sounds and fonts

  static GetFightSoundEffect(name: Key): string {
    return `${ROOT}music/efts/fight/${name}.mp3`;
  }

  static GetUiSoundEffect(name: Key): string {
    return `${ROOT}music/efts/ui/${name}.mp3`;
  }

  /** The font of damage numbers; its user adds ".json" and ".png". */
  static GetFightFnt(): string {
    return `${ROOT}image/font/fight`;
  }

  // Pictures in windows

  static GetBeginsFunstionPath(icon: Key): string {
    return `${ROOT}image/gnyl/${icon}.png`;
  }

  static GetItemFullPath(icon: Key): string {
    return `${ROOT_ICON}${icon}.png`;
  }

  static GetGeneralSoulIconImgPath(icon: Key): string {
    return ResDataPath.GetItemFullPath(icon);
  }

  static GetPetHeadImgPath(head: Key): string {
    return `${ROOT}image/general/${head}.png`;
  }

  static GetGeneralHandbookHeadImgPath(head: Key): string {
    return `${ROOT}image/generalHandbook/${head}.png`;
  }

  static GetPetDrawImgPath(name: Key): string {
    return `${ROOT}image/generaldraw/${name}.png`;
  }

  static GetGeneralPropHeadImgPath(icon: Key): string {
    return `${ROOT}image/generalProp/${icon}.png`;
  }

  static GetWayIconImgPath(icon: Key): string {
    return `${ROOT}image/wayIcon/${icon}.png`;
  }

  static GetRideHeadImgPath(icon: Key): string {
    return `${ROOT}image/rideIcon/${icon}.png`;
  }

  static GetSkillImgPath(icon: Key): string {
    return `${ROOT}image/skill/${icon}.png`;
  }

  static GetSkillShowImgPath(picture: Key): string {
    return `${ROOT}image/showSkill/${picture}.png`;
  }

  static GetTuJianImgPath(picture: Key): string {
    return `${ROOT}image/tujian/${picture}.png`;
  }

  static GetEquipImgPath(model: Key): string {
    return `${ROOT}image/equipmodel/${model}.png`;
  }

  // Names in the catalogue

  static readonly DEFAULT_QUALITY = 'ui_beibao_di';
  static readonly EMPTY_STR = '';

  /** Item frame by quality. */
  static readonly ITEM_BG_QUALITY: readonly string[] = [1, 2, 3, 4, 5, 7, 9, 8, 6].map((frame) => `tyzy_DJK${frame}`);

  /** Item frame by quality in the record of famous generals. */
  static readonly MJL_ITEM_BG_QUALITY: readonly string[] = [1, 2, 3, 5, 5, 7, 9, 9, 9].map(
    (frame) => `tyzy_DJK${frame}`,
  );

  /** Frame of a general's head by quality. */
  static readonly GENERAL_FRAME_LITER: Readonly<Record<number, string>> = {
    1: '',
    2: 'tyzy_wujiangtouxiang2',
    3: 'tyzy_wujiangtouxiang3',
    4: 'tyzy_wujiangtouxiang4',
    5: 'tyzy_wujiangtouxiang5',
    6: 'tyzy_wujiangtouxiang5',
    7: 'tyzy_wujiangtouxiang5',
    8: 'tyzy_wujiangtouxiang5',
    9: 'tyzy_wujiangtouxiang5',
    10: 'tyzy_wujiangtouxiang6',
  };

  private static readonly _slotIcons = ['wq', 'tk', 'xl', 'yf', 'yp', 'yd', 'hw', 'jz', 'kz', 'xz'];

  static GetItemQualityName(quality: number): string {
    return ResDataPath.ITEM_BG_QUALITY[quality];
  }

  static GetMJLItemQualityName(quality: number): string {
    return ResDataPath.MJL_ITEM_BG_QUALITY[quality];
  }

  static GetHeadFrameName(quality: number): string {
    return ResDataPath.GENERAL_FRAME_LITER[quality];
  }

  static GetHeadBgName(_quality?: number): string {
    return '';
  }

  /** Without a sex, the job is a two-digit code of both. */
  static GetHeadMiniImgName(job: number, sex?: number | null): string {
    if (sex == null) return ResDataPath.GetHeadMiniImgName(Math.floor(job / 10), job % 10);
    return `ui_head_mini_icon_${job || 1}${sex || 0}`;
  }

  static GetHeadImgName(_job: number, sex: number): string {
    return sex === 0 ? 'ui_zjm_ntxz' : 'ui_zjm_zntx';
  }

  static GetRoundHeadImgName(sex: number): string {
    return sex === 0 ? 'ui_zjm_nanzj' : 'ui_zjm_nvzj';
  }

  /** The last digit of a head id is the sex. */
  static GetHeadMiniImgNameById(head: number): string {
    return ResDataPath.GetHeadImgName(Math.floor(head / 10) % 10, head % 10);
  }

  static GetHeadCircleImgNameById(head: number): string {
    return ResDataPath.GetHeadMiniImgNameById(head);
  }

  static GetEquipDefaultGreyIcon(slot: number): string {
    const name = ResDataPath._slotIcons[slot];
    return name && `ui_js_${name}`;
  }

  static GetEquipDefaultIcon(slot: number): string {
    return `ui_icon_eqiup_${slot + 1}`;
  }
}
