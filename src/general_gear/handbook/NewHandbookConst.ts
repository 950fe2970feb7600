/** How a card stands; the higher, the further in front it is shown. */
export enum CardState {
  LOCK = 1,
  /** The player can pay for it. */
  ACTIVATE = 2,
  UNLOCK = 3,
}

/** Looks of the cards, by quality from 1 to 6. */
export const NewHandbookConst = {
  CARD_BG_STR: [
    '',
    'ui_tj_k_lvse',
    'ui_tj_k_lanse',
    'ui_tj_k_zise',
    'ui_tj_k_chengse',
    'ui_tj_k_hongse',
    'ui_tj_k_fense',
  ],
  CARD_BOTTOM_STR: [
    '',
    'ui_tj_k_lvse02',
    'ui_tj_k_lanse02',
    'ui_tj_k_zise02',
    'ui_tj_k_chengse02',
    'ui_tj_k_hongse02',
    'ui_tj_k_fense02',
  ],
  CARD_NAME_COLOR: [0xffffff, 0xe3fed1, 0xccefff, 0xfe9dff, 0xffc3a6, 0xffb6b6, 0xffcbdc],
  CARD_NAME_STROKE_COLOR: [0x501e00, 0x501e00, 0x2e1a2f, 0x3a0050, 0x501e00, 0x4e1116, 0x4d1116],
} as const;
