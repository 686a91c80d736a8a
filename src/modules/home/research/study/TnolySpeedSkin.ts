import { button, commonDlg } from '#common/nodes.ts';
import { progressBar } from '#engine/controls/nodes.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { finishPrice, studyHead } from './parts.ts';

/** The study that runs. */
export const TnolySpeedSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(11069), dlgHeight: 400 },
    studyHead,
    progressBar('cdBar', { at: [34, 176, 524, 26], slideDuration: 0 }),
    label({ look: 'c s muted', text: tr(11070), at: [34, 210, 524, 28] }),
    finishPrice,
    windowButtons(button('finishBtn', { colour: 'jade', label: tr(1308) }), button('speedBtn', { colour: 'gold' })),
  ),
);
