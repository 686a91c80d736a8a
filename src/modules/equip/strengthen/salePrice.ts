import { toNumbers } from '#common/cells/pairs.ts';
import { product } from '#common/text/decimals.ts';
import type { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';

/** What strengthening costs while an event may make it cheaper. `place`: where the event's numbers name the share that is left. */
export function salePrice(
  price: number,
  sale: typeof ControllerConst.ArmorFoster | typeof ControllerConst.FeatherFoster,
  place: number,
): number {
  const event = modelOf(sale);
  const share = event?.isRunning ? toNumbers(event.actData?.otherParam, ';')[place] : undefined;
  return Math.floor(product(price, share ?? 1));
}
