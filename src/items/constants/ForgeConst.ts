const slots = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9] as const;

/** The role's equipment slots as the forge sees them. */
export const ForgeConst = {
  CAN_FORGE_EQUIP: slots,
  /** The `subType` of the items that fit a slot. */
  EQUIP_POS_TO_SUB: slots,
};
