import { commonList } from '#common/lists/nodes.ts';
import { button, buttonList, fullDlg } from '#common/nodes.ts';
import { view } from '#engine/layout/furniture/blocks.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { quietHall } from '#engine/layout/furniture/halls.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { frame, preset, whole } from '#engine/layout/furniture/place.ts';
import { type LayoutNode, skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { PrisonerType } from '#framework/ids/PrisonerType.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { CapturedRow } from './CapturedRow.ts';
import { PrisonerCardRender } from './PrisonerCardRender.ts';
import { cellSize } from './PrisonerCardView.ts';

const { width, height } = cellSize;
const belowEaves = { ...whole, top: 60 } as const;

/** Bare wall for the highest window, with torches in every other row. */
const bricks = Array.from({ length: 18 }, (_, at) => {
  const [column, row] = [at % 3, Math.floor(at / 3)];
  const source = row % 2 === 1 || column === 1 ? 'cell/plain' : 'cell/torch';
  return image({ source, at: [column * width, belowEaves.top + row * height, width, height] });
});

/** The page is a wall of cells, from the tabs to `foot`. */
const wall = <const Children extends readonly LayoutNode[]>(foot: number, ...cells: Children) =>
  view({ ...between(176, foot) }, ...bricks, ...cells, image({ source: 'cell/eaves', at: [0, 0, 564, 64] }));

const medal = preset(image, { source: 'ui/medal-night', at: [16, 30, 68, 68] });
const heading = preset(label, { look: 'night s muted' });

export const PrisonMainSkin = skin(
  { width: '100%', height: '100%' },
  fullDlg(
    'dlg',
    { silk: '', title: tr(11101), help: ViewMapingIndex.PrisonMain },
    buttonList('tabs', {
      names: [tr(11102), tr(11103)],
      views: [PrisonerType.CAPTIVE, PrisonerType.CAPTURED],
    }),
    group(
      'captiveGp',
      { ...whole },
      wall(
        128,
        commonList('list', {
          ...belowEaves,
          row: PrisonerCardRender,
          tileLayout: true,
          itemWidth: width,
          itemHeight: height,
        }),
      ),
      footer(
        128,
        medal({}),
        image({ source: 'icon/hammer', at: [28, 42, 44, 44] }),
        heading({ at: [94, 14, 190, 30], text: tr(11165) }),
        label('labourLb', { at: [94, 42, 190, 38], look: 'night h' }),
        label('labourAddLb', { at: [94, 80, 190, 30], look: 'night s good' }),
        medal({ left: 288 }),
        image('orderImg', { at: [300, 42, 44, 44] }),
        heading('orderNameLb', { at: [366, 14, 196, 30] }),
        label('orderLb', { at: [366, 42, 120, 38], look: 'night h' }),
        label('orderCdLb', { at: [366, 80, 190, 30], look: 'night s muted' }),
        button('plusBtn', { face: 'ui/sign-plus', at: [496, 34, 56, 56] }),
      ),
    ),
    group(
      'capturedGp',
      { ...whole },
      wall(
        0,
        commonList('heldList', { ...belowEaves, row: CapturedRow }),
        quietHall('emptyGp', { room: 'prison', keeper: 'huangZhong', title: tr(11153), line: tr(11163) }),
      ),
    ),
    group(
      { at: [172, 182, 296, 46] },
      frame('ui/plate'),
      label('countLb', { left: 0, right: 0, top: 0, bottom: 2, look: 'night c b' }),
    ),
  ),
);
