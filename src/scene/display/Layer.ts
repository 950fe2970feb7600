/** What a thing is shown with, from the bottom to the top. */
export enum Layer {
  /** Followers that stay behind it. */
  Behind,
  FormationBelow,
  Shadow,
  HaloBelow,
  Circle,
  Ride,
  Body,
  HaloAbove,
  Followers,
  CityName,
  Title,
  Guard,
  Bar,
  Name,
  Mark,
  FormationAbove,
}
