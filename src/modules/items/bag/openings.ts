import { assign } from '#engine/assign.ts';
import { Image } from '#engine/display/Image.ts';
import { App } from '#framework/App.ts';
import { PackCategory } from '#framework/ids/PackCategory.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { PackEquipHead } from './gear/PackEquipHead.ts';

const nothing = () => undefined;

export const openings: Openings = {
  PackEquipFilter: () => [
    {
      view: assign(new Image(), { x: 420, y: 250, width: 150, height: 50 }),
      names: ['Quality', 'Level'],
      arrowStates: [1, 0],
      clickCallBack: nothing,
      selectIdx: 0,
    },
  ],
  PackMainView: [],
  'PackMainView.other': [PackCategory.OTHER],
  'PackMainView.gear': [PackCategory.EQUIP],
  'PackMainView.relics': {
    args: [PackCategory.EQUIP],
    after() {
      const [head] = App.ViewManager.getOpenView(ViewConst.PackMainView)?.headGrp.children ?? [];
      if (head instanceof PackEquipHead) head.changeIndex(1);
    },
  },
  ItemUseView: [30105],
  TreasureBoxDetail: [30508],
  UseTreasureBoxView: [30508],
};
