/** The chosen generals, which all windows of the pass of Sishui share. */
export const choice = {
  /** Those who are to set out. */
  mAddGenerList: new Set<number>(),
  /** Who fights, 0 for nobody. */
  mSelectdbid: 0,
};

export const mostGenerals = 5;

/** In the order in which they set out. */
export const chosenGenerals = (): number[] => [...choice.mAddGenerList].sort((one, other) => one - other);
