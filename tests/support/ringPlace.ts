import { stage } from '#engine/display/Stage.ts';
import { BuildActionLayerView } from '#modules/home/home/ring/BuildActionLayerView.ts';
import { partsOf } from './screen.ts';

/** Place of the building round which the city shows its buttons. */
export const ringPlace = (): number | undefined =>
  partsOf(stage)
    .find((part) => part instanceof BuildActionLayerView)
    ?.getCurData()?.location;
