import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { modelOf } from '#framework/modelOf.ts';

/**
 * How many of a resource, an item or a device the player holds. Things of other kinds are counted by their own modules:
 * here they are 0. `except` is the uid of a device that does not count.
 */
export function getItemCount(id: number | string, except?: number | string): number {
  const number = Number(id);
  if (number === ResourceConst.LC) return modelOf(ControllerConst.League)?.getMyLeagueDedicate() ?? 0;
  if (number >= 1 && number <= 100) return modelOf(ControllerConst.Avatar)?.getAvatarRes(number) ?? 0;
  if (number >= 30001 && number < 39999) return modelOf(ControllerConst.Pack)?.getItemCount(number) ?? 0;
  if (number >= 110001 && number < 110999) return modelOf(ControllerConst.Devices)?.getItemCount(number, except) ?? 0;
  return 0;
}
