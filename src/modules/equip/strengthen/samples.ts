import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';

/** For the gallery and the bench: the bag holds 5,000 of the first of these items. */
export function holdThousands([id = 0]: readonly number[]): void {
  modelOf(ControllerConst.Pack)?.refreshItemsData([{ id, c: 5000 }]);
}
