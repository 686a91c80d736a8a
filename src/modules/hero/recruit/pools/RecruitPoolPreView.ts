import { RecruitPoolItemType } from '#framework/ids/RecruitPoolItemType.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { HeroConfig } from '../../hero/HeroConfig.ts';
import { RecruitPool } from '../RecruitConst.ts';
import { featured, heldBackHeroes } from '../recruitEvents.ts';
import { RecruitPoolPreSkin, section } from './RecruitItemListView.ts';

const { hero, artifact } = RecruitPoolItemType;

/** What is featured leads a list that lacks it; an empty list stays empty. */
const ledBy = (first: { readonly id: number } | undefined, ids: number[]): number[] =>
  first && ids.length > 0 && !ids.includes(first.id) ? [first.id, ...ids] : ids;

/** The heroes, relics and items that a draw may bring, each with its chance. */
export class RecruitPoolPreView extends viewOf(RecruitPoolPreSkin) {
  override open(type: number = RecruitPool.normal): void {
    super.open();
    const heldBack = type === RecruitPool.normal || type === RecruitPool.high ? heldBackHeroes() : [];
    const stars = type === RecruitPool.event3 ? featured() : {};
    const rows = HeroConfig.getRecruitList(type).filter(({ reward }) => !heldBack.includes(reward));
    const cells = (fits: (kind: number) => boolean, first?: { readonly id: number }) => {
      const ids = rows.filter(({ itemtype }) => fits(Number(itemtype))).map(({ reward }) => reward);
      return ledBy(first, ids).map((id) => ({ id, type, param: { hideItemEfx: true } }));
    };
    const heroes = cells((kind) => kind === hero, stars.hero);
    const relics = cells((kind) => kind === artifact, stars.artifact);
    const items = cells((kind) => kind !== hero && kind !== artifact);
    this.poolList.refreshList([...section(10141, heroes), ...section(10184, relics), ...section(10142, items)]);
  }
}
