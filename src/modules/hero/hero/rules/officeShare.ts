import { toPairList } from '#common/cells/pairs.ts';
import { product, sum } from '#common/text/decimals.ts';
import { AttrIds } from '#framework/ids/AttrIds.ts';
import type { OfficerRow } from '#modules/build/build/tables/rows.ts';
import type { HeroData } from '../records/HeroData.ts';

export const statecraftOf = (hero: HeroData): number => Math.trunc(hero.getAttrValById(AttrIds.MANAGE));

/** What the city gains when the hero holds that civil office, as a share of 1: by his statecraft, and by his gift for it. */
export function officeShare(hero: HeroData, { inid, inparm }: OfficerRow): number {
  const gift = toPairList(hero.interior, true).find(({ k }) => k === inid)?.v ?? 0;
  return sum(product(inparm, statecraftOf(hero)), gift);
}
