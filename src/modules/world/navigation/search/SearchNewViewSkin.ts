import { commonList } from '#common/lists/nodes.ts';
import { button, buttonList, commonDlg, tapGroup } from '#common/nodes.ts';
import { TabType } from '#common/tabs/TabType.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { SearchNewItemRender } from './SearchNewItemRender.ts';

const levelField = <const Name extends string, const Words extends string>(name: Name, words: Words, x: number) =>
  tapGroup(name, { at: [x, 132, 100, 56] }, frame('ui/field-dark'), label(words, { ...whole, look: 'c h night' }));

export const SearchNewViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'commonDlg',
    { title: tr(3182), dlgHeight: 790 },
    buttonList('tabList', { tabType: TabType.SECTAB, at: [34, 66, 524, 52] }),
    label({ at: [38, 132, 80, 56], look: 'b', text: tr(3197) }),
    levelField('startGroup', 'startLb', 112),
    label({ at: [212, 132, 40, 56], look: 'c b', text: '—' }),
    levelField('endGroup', 'endLb', 252),
    button('changeBtn', { at: [398, 132, 160, 56], colour: 'jade', label: tr(5252) }),
    commonList('list', { row: SearchNewItemRender, gap: 12, at: [34, 206, 524, 528] }),
    group(
      'emptyGroup',
      { at: [34, 206, 524, 104] },
      frame('ui/field'),
      image({ source: 'icon/search', at: [24, 18, 68] }),
      label({ at: [112, 0, 400, 104], look: 'b', text: tr(3196) }),
    ),
  ),
);
