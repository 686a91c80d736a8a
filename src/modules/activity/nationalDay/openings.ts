import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { Festival } from '#resource/tables/src/ids/festivals.ts';
import { eventState } from '#tests/support/eventState.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const placards = (body: object, ...tab: [tab?: number]) => eventState(ActivityIds.NATIONAL_DAY_ACT, body, ...tab);

export const openings: Openings = {
  NationalDayActView: placards({ rrds: [1] }),
  'NationalDayActView.sources': [ViewConst.NationalDayActColView],
  'NationalDayActView.exchange': placards({ ecgis: [1], epts: { 0: 5 } }, ViewConst.NationalDayActExcView),
  'NationalDayActView.more': [ViewConst.NationalDayActWelView],
  'NationalDayActView.over': placards({ actState: 2 }),
  NationalDayActBoxView: () => {
    placards({ actState: 1 })();
    return [Festival.luck];
  },
};
