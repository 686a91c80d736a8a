import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { ItemUtils } from './ItemUtils.ts';

/** Harvest and plunder of a resource fill its room: its plots stand still. What is safe takes none. */
export function isFull(resource: number): boolean {
  const room = modelOf(ControllerConst.Build)?.getResStora(resource) ?? 0;
  return room > 0 && ItemUtils.getUnprotectedRes(resource) >= room;
}
