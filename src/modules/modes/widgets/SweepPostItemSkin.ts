import { CommIconRender } from '#common/items/icons/CommIconRender.ts';
import { ListDirection } from '#common/lists/ListDirection.ts';
import { commonList } from '#common/lists/nodes.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

/** `top`: where the rewards begin, which fill cells of that size. */
export const sweepRowSkin = (top: number, itemWidth: number, itemHeight: number) =>
  skin(
    { width: 524 },
    group(
      { ...whole, states: { finishImg: { visible: false } } },
      frame('ui/panel-light'),
      label('timesLb', { at: [20, 12, 200, 32], look: 'h' }),
      label('leftTiliLb', { at: [264, 14, 240, 28], look: 'r s muted' }),
      label('avatarExp', { at: [20, 50, 240, 28], look: 's good' }),
      label('heroExp', { at: [264, 50, 240, 28], look: 'r s muted' }),
      commonList('awardsGp', {
        at: [10, top, 504, itemHeight + 12],
        row: CommIconRender,
        direction: ListDirection.horizontal,
        tileLayout: true,
        itemWidth,
        itemHeight,
        horizontalGap: 10,
        padding: 6,
        isNest: true,
      }),
    ),
    group(
      { centerX: 0, centerY: 0, width: 420, height: 84, visible: false, states: { finishImg: { visible: true } } },
      image({ source: 'festival/ribbon-red', ...whole }),
      label({ text: tr('扫荡完成！'), look: 'title', at: [60, 10, 300, 50] }),
    ),
  );
