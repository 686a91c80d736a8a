import { ViewConst } from '#framework/ids/ViewConst.ts';
import { BuildConfig } from '#modules/build/build/BuildConfig.ts';
import type { OfficerRow } from '#modules/build/build/tables/rows.ts';
import { press } from '#tests/support/screen.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const office = (type: number) => (): [OfficerRow] => [
  Object.values(BuildConfig.officer).find((row) => row.type === type) as OfficerRow,
];

export const openings: Openings = {
  OfficialMain: [],
  'OfficialMain.army': [ViewConst.OfficialMilitary],
  OfficialInteriorDetail: office(1),
  OfficialSelectView: office(2),
  'OfficialSelectView.menu': { args: office(2), after: () => press('kindBtn') },
};
