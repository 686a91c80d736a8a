import { commonList } from '#common/lists/nodes.ts';
import { button, commonDlg, costPanels } from '#common/nodes.ts';
import { heading, timer } from '#engine/layout/furniture/blocks.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { ConditionItemView } from '#modules/build/conditions/ConditionItemView.ts';
import { finishPrice, studyHead } from './parts.ts';

/** What the next level of a study gives, asks for and costs; in the state "full" only what is known. */
export const TnolyResearchSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(11069), dlgHeight: 720 },
    studyHead,
    group(
      { ...whole, states: { full: { visible: false } } },
      heading({ left: 34, top: 172, width: 524 }, tr(11068)),
      commonList('conditionList', {
        left: 34,
        width: 524,
        top: 216,
        bottom: 250,
        gap: 6,
        row: ConditionItemView,
      }),
      costPanels('costs', { left: 34, bottom: 162, width: 524, height: 72, fills: true }),
      finishPrice,
      timer('timeLb', { left: 306, bottom: 117, width: 252, look: 'b', align: 'center' }),
      windowButtons(
        button('finishBtn', { colour: 'jade', label: tr(1308) }),
        button('researchBtn', { colour: 'gold', label: tr(11069) }),
      ),
    ),
    group(
      { ...whole, visible: false, states: { full: { visible: true } } },
      label({ look: 'c', text: tr(11065), left: 34, right: 34, top: 172, height: 34 }),
      windowButtons(button('centreBtn', { colour: 'blue', label: tr(5416) })),
    ),
  ),
);
