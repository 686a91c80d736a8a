import { button, horizontalSlider, tapGroup } from '#common/nodes.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { embattleHeroIcon } from '#modules/hero/widgets/EmBattleHeroIcon.ts';

export const TroopsConfItemSkin = skin(
  { width: 524, height: 96 },
  rowPanel({}),
  tapGroup(
    'addGroup',
    { ...whole },
    image({ source: 'ui/slot-empty', at: [12, 12, 72] }),
    image('addImg', { source: 'ui/sign-plus', at: [28, 28, 40] }),
    image('lockImg', { source: 'icon/lock', at: [28, 28, 40] }),
    label('lockTipLb', { at: [96, 0, 400, 96], look: 'muted' }),
  ),
  group(
    'heroGroup',
    { ...whole },
    embattleHeroIcon('icon', { at: [12, 12, 72, 72] }),
    label('nameLb', { at: [96, 8, 220, 28], look: 'b' }),
    label('countLb', { at: [316, 8, 194, 28], look: 'r b' }),
    button('minusBtn', { face: 'ui/sign-minus', at: [92, 38, 50, 50] }),
    horizontalSlider('slider', { at: [152, 39, 302, 48] }),
    button('plusBtn', { face: 'ui/sign-plus', at: [464, 38, 50, 50] }),
  ),
);
