/** Pictures beside the name of a tab. */
export const BtnTabIconType = { NULL: 0, LOCK: 1, WAR: 2, ECONOMY: 3, SUP: 4, SWORD: 5, SHILD: 6, HORSE: 7 } as const;
export type BtnTabIconType = (typeof BtnTabIconType)[keyof typeof BtnTabIconType];

/** What the rows of a `ButtonList` show: one tab. */
export interface TabRecord<Key = unknown> {
  readonly index: number;
  name: string;
  /** The tab's key. */
  view: Key;
  selected: boolean;
  /** False: the others share its room. */
  isShow: boolean;
  /** Above 0: a red dot, with the number in it unless `redType` is 1. */
  isShowRed: number;
  redType: number;
  tabIconType: BtnTabIconType;
  isActivity?: boolean;
  /** Pictures of the plain and of the chosen tab, and by how much the plain one is lower. */
  readonly looks: { readonly normal: string; readonly selected: string; readonly sink: number };
}
