import { Image } from '#engine/display/Image.ts';
import { PackCategory } from '#framework/ids/PackCategory.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const nothing = () => undefined;

export const openings: Openings = {
  PackEquipFilter: () => [
    { view: new Image(), names: ['Quality', 'Level'], arrowStates: [1, 0], clickCallBack: nothing, selectIdx: 0 },
  ],
  PackMainView: [],
  'PackMainView.other': [PackCategory.OTHER],
  ItemUseView: [30105],
  TreasureBoxDetail: [30508],
  UseTreasureBoxView: [30508],
};
