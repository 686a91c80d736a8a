import { button, commonDlg } from '#common/nodes.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { standing } from '../standing.ts';
import { BuildInfoItemView } from './BuildInfoItemView.ts';

/** A building, and what it gives. Without values to tell ("desc") the description takes their place. */
export const BuildDetailSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'fullDlg',
    { closes: false },
    group(
      'infoBox',
      { at: [34, 56, 524], flow: 'column', gap: 12, cross: 'center' },
      standing(
        image('buildImg', { at: [-14, -6, 252] }),
        group(
          'levelGrp',
          { width: 108, height: 40 },
          frame('ui/panel-chosen'),
          label('levelLb', { look: 'c b', at: [0, 0, 108, 38] }),
        ),
        rowGroup('infoList', { width: 250, flow: 'column', gap: 4, row: BuildInfoItemView }),
        label('asideLb', { width: 250, look: 'lines' }),
      ),
      label('descLb', { width: 500, look: 'lines c', states: { desc: { visible: false } } }),
      button('moreInfoBtn', { colour: 'blue', label: tr(1302), width: 252, height: 60 }),
    ),
  ),
);
