import { commonList } from '#common/lists/nodes.ts';
import { button, commonDlg, costPanels } from '#common/nodes.ts';
import { iconLabel } from '#engine/controls/nodes.ts';
import { heading, line, timer } from '#engine/layout/furniture/blocks.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { ConditionItemView } from '../../conditions/ConditionItemView.ts';
import { standing } from '../standing.ts';
import { BuildLvAgrItem } from './BuildLvAgrItem.ts';

const notAtTheEnd = { states: { highest: { visible: false } } } as const;
/** Places at the foot: to have it now at the left, to begin it at the right. */
const [now, later] = [
  { left: 34, width: 252 },
  { left: 306, width: 252 },
];

/** One thing that a level of the Palace opens. */
const opened = <const Name extends string>(name: Name, icon: string) =>
  group(
    { width: 250, flow: 'row', gap: 10, cross: 'center' },
    image({ source: icon, width: 40 }),
    label(name, { width: 200, look: 'b lines' }),
  );

/** A building beside what its next level gives, and what that takes. In the state "highest" there is none. */
export const BuildUpgradeSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'fullDlg',
    { closes: false },
    group(
      'infoGrp',
      { at: [34, 56, 524], flow: 'column', gap: 8 },
      standing(
        group(
          'nowGrp',
          { at: [-14, -6, 252, 234] },
          image('nowImg', { left: 0, top: 0 }),
          image('becomesImg', { source: 'ui/becomes', at: [34, 134, 40], rotation: 45 }),
          image('nextImg', { right: 0, bottom: 0, width: 196 }),
        ),
        group(
          { width: 250, height: 42, flow: 'row', gap: 8, cross: 'center' },
          label('nowLvLb', { look: 'b muted' }),
          image('toLevelImg', { source: 'ui/becomes', width: 28 }),
          label('nextLvLb', { look: 'b', size: 32 }),
        ),
        rowGroup('gainList', { width: 250, flow: 'column', gap: 4, row: BuildLvAgrItem }),
        label('descLb', { width: 250, look: 'lines' }),
        group('openGrp', { flow: 'column', gap: 12 }, opened('openLb', 'icon/key'), opened('reachLb', 'icon/build')),
      ),
      heading({ width: 524, ...notAtTheEnd }, tr(1306)),
      commonList('conditionList', { width: 524, gap: 8, row: ConditionItemView }),
      costPanels('costs', { width: 524, height: 76, fills: true }),
    ),
    group('wxNoticeGp', { at: [40, 62], height: 44 }),
    iconLabel('fullLb', {
      left: 34,
      right: 34,
      bottom: 36,
      height: 60,
      align: 'center',
      gap: 8,
      icon: 'ui/met',
      text: tr('已满级'),
      look: 'b',
      visible: false,
      states: { highest: { visible: true } },
    }),
    group(
      { left: 0, right: 0, bottom: 36, height: 100, ...notAtTheEnd },
      line({ ...now, top: 0 }, image('costImg', { width: 32 }), label('costLb', { look: 'b' })),
      timer('timeLb', { ...later, top: 3, look: 'b', align: 'center' }),
      button('finishBtn', { ...now, top: 40, height: 60, colour: 'jade', label: tr(1308) }),
      button('upgradeBtn', { ...later, top: 40, height: 60, colour: 'gold', label: tr(1310) }),
      button('createBtn', { ...later, top: 40, height: 60, colour: 'gold', label: tr(1309) }),
    ),
  ),
);
