/** Backgrounds that a page can ask its window for. */
export enum WindowBgType {
  /** The frame's own. */
  Default = 0,
  BG1 = 1,
  BG2 = 2,
  MSBG1 = 3,
  MSBG2 = 4,
  EXCLUBG = 5,
  WHGB = 6,
  GANGINFO = 7,
  ZHENFABG = 8,
  TRAININGROOMBG = 9,
  GENERAL_ZHENRONG = 10,
  VLML = 11,
  MAGIC_WEAPON_BG = 12,
}

export const windowBackgrounds: Readonly<Partial<Record<WindowBgType, string>>> = {
  [WindowBgType.BG1]: 'tyzy_Bg1',
  [WindowBgType.BG2]: 'tyzy_Bg2',
  [WindowBgType.MSBG1]: 'ui_fd_bg',
  [WindowBgType.MSBG2]: 'ui_fd_bg2',
  [WindowBgType.EXCLUBG]: 'ui_wjzs_bg',
  [WindowBgType.WHGB]: 'ui_wh_bg',
  [WindowBgType.GANGINFO]: 'ui_lmdt_db11',
  [WindowBgType.ZHENFABG]: 'ui_zf_bg',
  [WindowBgType.TRAININGROOMBG]: 'ui_wg_bg',
  [WindowBgType.GENERAL_ZHENRONG]: 'ui_wjlb_bgzr',
  [WindowBgType.VLML]: 'ui_wjzm_bg11',
  [WindowBgType.MAGIC_WEAPON_BG]: 'ui_sbxt_mbg1',
};
