import { button, fullDlg, tapGroup } from '#common/nodes.ts';
import { progressBar } from '#engine/controls/nodes.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { hall } from '#engine/layout/furniture/halls.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { tnolyClassify, tnolyNode } from '../nodes.ts';
import { TnolyKind } from '../TnolyKind.ts';

const kindButton = <const Name extends string, const Effect extends string>(
  name: Name,
  effect: Effect,
  tnolyKind: TnolyKind,
  left: number,
  bottom: number,
) =>
  tapGroup(
    name,
    { left, bottom, width: 268, height: 100 },
    frame('ui/panel-light'),
    tnolyClassify({ tnolyKind }),
    group(effect, { at: [50, 50, 0, 0] }),
  );

/** The academy with its four trees, and below them what is studied now or should be next; "idle": there is neither. */
export const TnolyMainSkin = skin(
  { width: '100%', height: '100%' },
  fullDlg(
    'dlg',
    { silk: '', title: tr(11066), help: ViewMapingIndex.TnolyMain, leastHeight: 1138 },
    group(
      { left: 0, right: 0, top: 0, bottom: 182, states: { idle: { bottom: 62 } } },
      hall(
        'library',
        { bottom: 0, rows: 218 },
        image({ source: 'guide/advisor-greet', right: -20, bottom: 190, width: 360 }),
        group(
          { left: 24, bottom: 500, width: 290, height: 90 },
          frame('guide/bubble-light-right'),
          label({ text: tr(11067), look: 'lines', at: [20, 8, 256, 60] }),
        ),
        group('wxNoticeGp', { left: 12, bottom: 230, height: 44 }),
        kindButton('cityBtn', 'cityEffect', TnolyKind.CITY, 10, 118),
        kindButton('armyBtn', 'armyEffect', TnolyKind.ARMY, 286, 118),
        kindButton('resBtn', 'resEffect', TnolyKind.RES, 10, 10),
        kindButton('assistBtn', 'assistEffect', TnolyKind.ASSIST, 286, 10),
      ),
    ),
    group(
      { ...whole, states: { idle: { visible: false } } },
      footer(
        128,
        tnolyNode('studyNode', { showMore: false, at: [18, 16, 96, 96] }),
        group(
          { at: [130, 10, 254, 108], flow: 'column', align: 'center' },
          label('nameLb', { look: 'night b', width: 254, height: 26 }),
          label('kindLb', { look: 'night x muted', width: 254, height: 19 }),
          label('descLb', { look: 'night s', width: 254, height: 26 }),
          group(
            'progressGrp',
            { width: 254, height: 30 },
            progressBar('cdBar', { at: [0, 3, 246, 26], slideDuration: 0 }),
          ),
        ),
        button('actionBtn', { colour: 'gold', at: [392, 52, 156, 60] }),
      ),
    ),
  ),
);
