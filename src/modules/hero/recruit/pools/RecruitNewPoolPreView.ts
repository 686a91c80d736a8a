import { RecruitPoolItemType } from '#framework/ids/RecruitPoolItemType.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { HeroConfig } from '../../hero/HeroConfig.ts';
import { RecruitPoolPreSkin, section } from './RecruitItemListView.ts';

const { item, piece, devices } = RecruitPoolItemType;
const titles: Readonly<Record<number, number>> = { [item]: 10142, [piece]: 7237, [devices]: 21174 };

/** A pool by the kinds of its rows, as the draw of devices shows it. */
export class RecruitNewPoolPreView extends viewOf(RecruitPoolPreSkin) {
  override open(type: number): void {
    super.open();
    const groups = Object.entries(HeroConfig.getRecruitObj(type)).flatMap(([kind, rows = []]) => {
      const param = { isPiece: Number(kind) === piece };
      return section(
        titles[Number(kind)],
        rows.map(({ reward }) => ({ id: reward, type, param })),
      );
    });
    this.poolList.refreshList(groups);
  }
}
