import { toPairList } from '#common/cells/pairs.ts';
import { getAttrValStr } from '#common/text/attributes.ts';
import { AttrType } from '#framework/ids/AttrType.ts';
import type { OfficerRow } from '#modules/build/build/tables/rows.ts';
import { AttrConfig } from '#modules/equip/attributes/AttrConfig.ts';
import type { HeroData } from '#modules/hero/hero/records/HeroData.ts';
import { officeShare } from '#modules/hero/hero/rules/officeShare.ts';

/** What a hero has a gift for. */
export const giftsOf = ({ interior }: HeroData) =>
  toPairList(interior, true).filter(({ k }) => AttrConfig.getAttrDBData(k) !== undefined);

/** What the city gains when the hero holds that office, such as "+9.2%". */
export const gainOf = (hero: HeroData, office: OfficerRow): string =>
  `+${getAttrValStr(officeShare(hero, office), AttrType.PERCENT)}`;
