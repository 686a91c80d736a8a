import type { PlateInfo } from '#common/bars/StatePlate.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { WorldQueueTabType } from '#framework/ids/WorldQueueTabType.ts';
import { armiesOnTheWay } from '#modules/world/queue/armies.ts';
import { progressOf, type QueueRecord } from '#modules/world/queue/progressOf.ts';
import { WorldUtils } from '#modules/world/world/WorldUtils.ts';

export function openArmies(tab: WorldQueueTabType): void {
  WorldUtils.hideWorldDotUi();
  App.ViewManager.open(ViewConst.WorldQueue, tab);
}

/** A text for one and one for several. */
const counted = ([one, several]: readonly [number, number], count: number) =>
  count === 1 ? App.tr(one) : App.tr(several, count);

/** How many there are, and how far the first one is. */
function plate(
  name: string,
  icon: string,
  texts: readonly [number, number],
  tab: WorldQueueTabType,
  [first, ...others]: readonly QueueRecord[],
): PlateInfo[] {
  if (!first) return [];
  const line = () => progressOf(first).short.trim();
  const mark = progressOf(first).isFixed ? 'muted' : 'good';
  return [{ name, icon, text: counted(texts, others.length + 1), line, mark, open: () => openArmies(tab) }];
}

export const marchPlate = () =>
  plate('ownArmies', 'icon/march', [1631, 1632], WorldQueueTabType.MINE, armiesOnTheWay().own);

export const guestPlate = () =>
  plate('guests', 'icon/reinforce', [1633, 1634], WorldQueueTabType.ALLIANCE, armiesOnTheWay().friends);

/** Nothing while nobody comes to attack the city. */
export function enemies() {
  const [first, ...others] = armiesOnTheWay().enemies;
  return first && { text: counted([1635, 1636], others.length + 1), progress: () => progressOf(first) };
}
