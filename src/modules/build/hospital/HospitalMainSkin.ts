import { commonList } from '#common/lists/nodes.ts';
import { button, costPanels, fullDlg } from '#common/nodes.ts';
import { emptyNote, timer } from '#engine/layout/furniture/blocks.ts';
import { footButtons, footer } from '#engine/layout/furniture/feet.ts';
import { hall } from '#engine/layout/furniture/halls.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { HospitalItemRender } from './HospitalItemRender.ts';

/** The wounded, by their kinds, and what healing some of them takes. Their healer stands behind the rows. */
export const HospitalMainSkin = skin(
  { width: '100%', height: '100%' },
  fullDlg(
    'dlg',
    { silk: '', title: tr(9000), help: ViewMapingIndex.Hospital, leastHeight: 1120 },
    group(
      { left: 0, right: 0, top: 112, bottom: 180 },
      hall(
        'infirmary',
        { top: 0, bottom: 0, rows: 290 },
        group(
          'countGrp',
          { left: 0, right: 0, height: 340 },
          image({ source: 'hero/huaTuo-large', left: -6, bottom: -47, width: 270 }),
          group(
            { right: 10, bottom: 14, width: 304, height: 190 },
            frame('ui/popup'),
            label({ at: [20, 14, 264, 30], look: 'c night s muted', text: tr('伤兵') }),
            label('lbCount', { at: [20, 42, 264, 48], look: 'c night b', size: 42 }),
            label('lbBeds', { at: [20, 92, 264, 28], look: 'c night s muted' }),
            button('btnSel', { colour: 'blue', at: [34, 126, 236, 50] }),
          ),
        ),
        commonList('content', { left: 10, width: 544, bottom: 102, gap: 8, row: HospitalItemRender }),
        costPanels('costs', { left: 10, bottom: 10, width: 544, height: 80, fills: true, night: true }),
        emptyNote('emptyGrp', {
          left: 10,
          width: 544,
          bottom: 102,
          icon: 'icon/wounded',
          title: tr(9015),
          line: tr('无人受伤'),
        }),
      ),
    ),
    footer(
      128,
      group(
        'finishGroup',
        { at: [24, 10, 250, 34], flow: 'row', gap: 6, align: 'center', cross: 'center' },
        image('ybImg', { width: 32 }),
        label('lbyb', { look: 'night b gilt' }),
      ),
      timer('lbTime', { look: 'night b', align: 'center', at: [294, 13, 250] }),
      footButtons(18, button('btnFinish', { colour: 'jade', label: tr(9002) }), button('btnHeal', { colour: 'gold' })),
    ),
  ),
);
