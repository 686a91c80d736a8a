import { DataIdKind, getDataIdKind } from '#common/items/DataIdKind.ts';
import type { NameColour } from '#common/items/icons/nameColour.ts';
import { commIcon } from '#common/items/nodes.ts';
import { formatPercent } from '#common/text/numbers.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { HeroConfig } from '../hero/HeroConfig.ts';
import { RecruitPool } from './RecruitConst.ts';
import { featured } from './recruitEvents.ts';

export interface RewardCell {
  /** A hero or any item. */
  readonly id: number;
  readonly num?: number;
  /** The pool whose chance of it is shown. */
  readonly type?: number;
  readonly param?: {
    readonly hideName?: boolean;
    readonly textColor?: NameColour;
    /** Heroes and relics glow all the same. */
    readonly hideItemEfx?: boolean;
    /** Marks it as a piece even if its id does not say so. */
    readonly isPiece?: boolean;
  };
}

const RecruitItemSkin = skin(
  { flow: 'column', cross: 'center' },
  // Above the icon: below a name of one line it would seem to belong to the next row.
  label('chanceLb', { height: 22, look: 'c s b' }),
  commIcon('iconView', {}),
);

const isBookPiece = (id: number) => id >= 36001 && id <= 36999;

function chanceOf(id: number, pool: number): number | undefined {
  const star = pool === RecruitPool.event3 ? Object.values(featured()).find((one) => one.id === id) : undefined;
  return star?.chance ?? HeroConfig.getChanceByItemid(id, pool)?.probability;
}

/** One reward of any kind, with its chance if it belongs to a pool. A tap opens the detail that fits it. */
export class RecruitItemView extends rowOf(RecruitItemSkin)<RewardCell> {
  protected override dataChanged(): void {
    const { id, num = 0, type, param: { hideName, textColor, hideItemEfx, isPiece } = {} } = this.data;
    const kind = getDataIdKind(id);
    const isPlain = kind !== DataIdKind.HERO && kind !== DataIdKind.ARTIFACT;
    const chance = type === undefined ? undefined : chanceOf(id, type);
    this.iconView.data = {
      item: { id, c: num },
      showName: !hideName,
      showNum: isPlain && num > 0,
      showLeftIcon: isPiece || isBookPiece(id),
      hideEff: isPlain && !!hideItemEfx,
      color: textColor,
    };
    this.chanceLb.visible = chance !== undefined;
    this.chanceLb.text = chance === undefined ? '' : formatPercent(chance);
  }
}
