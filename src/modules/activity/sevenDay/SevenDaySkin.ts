import { commonList } from '#common/lists/nodes.ts';
import { buttonList, tapGroup } from '#common/nodes.ts';
import { TabType } from '#common/tabs/TabType.ts';
import { progressBar } from '#engine/controls/nodes.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { eventHead } from '../activity/hub/nodes.ts';
import { SevenTaskType } from './SevenDayConst.ts';
import { SevenDayTaskItem } from './SevenDayTaskItem.ts';

const { Sign, Lv, Hero } = SevenTaskType;

export const SevenDaySkin = skin(
  { width: '100%', height: '100%' },
  eventHead('head'),
  group(
    { at: [38, 412, 564, 140] },
    frame('ui/panel-dark'),
    label('countLb', { at: [18, 10, 240, 28], look: 'night b' }),
    label('timeLb', { at: [216, 10, 210, 28], look: 'r night s muted' }),
    progressBar('dayBar', { at: [46, 61, 352, 14], slideDuration: 0 }),
    group('dayGrp', { at: [46, 68, 352, 0] }),
    label('chestLb', { at: [18, 100, 408, 36], look: 'night x muted lines' }),
    tapGroup(
      'boxBtn',
      { at: [404, 8, 140, 124] },
      group('effectGrp', { centerX: 0, centerY: -14, width: 0, height: 0 }),
      image('boxImg', { centerX: 0, centerY: -14, width: 88, height: 88 }),
      label('boxLb', { left: -13, right: -13, bottom: 0, height: 26, look: 'c lit x b' }),
    ),
  ),
  buttonList('tabs', {
    tabType: TabType.SECTAB,
    names: [tr(5607), tr(5608), tr(5609)],
    views: [Sign, Lv, Hero],
    at: [38, 560, 564, 52],
  }),
  commonList('listGrp', { row: SevenDayTaskItem, gap: 8, isNest: true, ...between(620, 0) }),
);
