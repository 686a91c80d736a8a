import { OfficialType } from './OfficialConst.ts';
import { officialList } from './OfficialListView.ts';
import { OfficialMilitaryItemView } from './OfficialMilitaryItemView.ts';

/** The offices of the army. */
export class OfficialMilitaryView extends officialList(OfficialMilitaryItemView, OfficialType.Military) {}
