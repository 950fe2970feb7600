/** What the screen shows behind the windows. */
export enum GameMapType {
  None = 0,
  /** The idle field, or a battle or an activity map while there is one. */
  Fight = 1,
  /** The main city as a screen of panels. */
  MainCity = 2,
  /** The main city to walk in. */
  City = 3,
}
