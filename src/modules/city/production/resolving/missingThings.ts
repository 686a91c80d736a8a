import type { SystemScreen } from '#common/jumps/LeadButton.ts';
import { ProResolveCategroy } from '#framework/ids/ProResolveCategroy.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';

export interface Missing {
  /** Text ids: what is missing, and where it comes from. */
  readonly title: number;
  readonly line: number;
  /** Lead there, as in `LeadButton`. */
  readonly to?: number;
  readonly play?: SystemScreen;
}

const { equip, book, artifact, armor, feather, godsuit } = ProResolveCategroy;

/** Also for things that are there, but not among those that the player wants to see. */
export const nothing: Missing = { title: 10614, line: 9095 };

/** For categories of which the lord has nothing to spare. */
export const missingThings: Readonly<Partial<Record<ProResolveCategroy, Missing>>> = {
  [equip]: { title: 9108, line: 9095 },
  [book]: { title: 7263, line: 7256, to: ViewMapingIndex.BloodWarBig },
  [artifact]: { title: 9109, line: 4029 },
  [armor]: { title: 21084, line: 21087, play: [SystemId.warDrill, ViewConst.PrewarDrillView] },
  [feather]: { title: 20731, line: 20765, to: ViewMapingIndex.FeatherBuy },
  [godsuit]: { title: 21081, line: 21089, play: [SystemId.teamWar, ViewConst.TeamwarMainView] },
};
