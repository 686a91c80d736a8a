import { OfficialType } from './OfficialConst.ts';
import { OfficialInteriorItemView } from './OfficialInteriorItemView.ts';
import { officialList } from './OfficialListView.ts';

/** The offices of the city. */
export class OfficialInteriorView extends officialList(OfficialInteriorItemView, OfficialType.Interior) {}
