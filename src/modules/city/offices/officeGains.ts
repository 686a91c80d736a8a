import { toPairList } from '#common/cells/pairs.ts';
import { getAttrValStr } from '#common/text/attributes.ts';
import { product, sum } from '#common/text/decimals.ts';
import { AttrIds } from '#framework/ids/AttrIds.ts';
import { AttrType } from '#framework/ids/AttrType.ts';
import type { OfficerRow } from '#modules/build/build/tables/rows.ts';
import { AttrConfig } from '#modules/equip/attributes/AttrConfig.ts';
import type { HeroData } from '#modules/hero/hero/records/HeroData.ts';

export const statecraftOf = (hero: HeroData): number => Math.trunc(hero.getAttrValById(AttrIds.MANAGE));

/** What a hero has a gift for. */
export const giftsOf = ({ interior }: HeroData) =>
  toPairList(interior, true).filter(({ k }) => AttrConfig.getAttrDBData(k) !== undefined);

/** What the city gains when the hero holds that office, such as "+9.2%". */
export function gainOf(hero: HeroData, { inid, inparm }: OfficerRow): string {
  const gift = giftsOf(hero).find(({ k }) => k === inid)?.v ?? 0;
  return `+${getAttrValStr(sum(product(inparm, statecraftOf(hero)), gift), AttrType.PERCENT)}`;
}
