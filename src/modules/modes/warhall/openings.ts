import { clock } from '#engine/clock.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { WarHallType } from './WarHallConst.ts';

/** Once the server has told the winners, which leads to the first tab. */
const onTab = (tab: WarHallType) => ({
  after: () => clock.after(500, () => App.ViewManager.getOpenView(ViewConst.WarHallView)?.tabGp.onSelectHandler?.(tab)),
});

export const openings: Openings = {
  WarHallView: [],
  'WarHallView.limited': onTab(WarHallType.LIMIT),
  'WarHallView.special': onTab(WarHallType.SPECIAL),
};
