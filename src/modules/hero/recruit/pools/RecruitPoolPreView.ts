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
    const idsOf = (fits: (kind: number) => boolean) =>
      rows.filter(({ itemtype }) => fits(Number(itemtype))).map(({ reward }) => reward);
    const cells = (ids: readonly number[]) => ids.map((id) => ({ id, type, param: { hideItemEfx: true } }));
    this.poolList.refreshList([
      ...section(
        10141,
        cells(
          ledBy(
            stars.hero,
            idsOf((kind) => kind === hero),
          ),
        ),
      ),
      ...section(
        10184,
        cells(
          ledBy(
            stars.artifact,
            idsOf((kind) => kind === artifact),
          ),
        ),
      ),
      ...section(10142, cells(idsOf((kind) => kind !== hero && kind !== artifact))),
    ]);
  }
}
