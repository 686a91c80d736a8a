import { commonList } from '#common/lists/nodes.ts';
import { button, buttonList, commonDlg, tapGroup } from '#common/nodes.ts';
import { TabType } from '#common/tabs/TabType.ts';
import { emptyNote } from '#engine/layout/furniture/blocks.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { SearchNewItemRender } from './SearchNewItemRender.ts';

const levelField = <const Name extends string, const Words extends string>(name: Name, words: Words, x: number) =>
  tapGroup(name, { at: [x, 132, 100, 56] }, frame('ui/field-dark'), label(words, { ...whole, look: 'c h night' }));

const nothingNear = <const Name extends string>(name: Name, line: string) =>
  emptyNote(name, { icon: 'icon/search', title: tr(3196), line, at: [34, 206, 524, 104] });

/** With five rows. */
export const fullHeight = 790;

export const SearchNewViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'commonDlg',
    { title: tr(3182), dlgHeight: fullHeight },
    buttonList('tabList', { tabType: TabType.SECTAB, at: [34, 66, 524, 52] }),
    label({ at: [38, 132, 80, 56], look: 'b', text: tr(3197) }),
    levelField('startGroup', 'startLb', 112),
    label({ at: [212, 132, 40, 56], look: 'c b', text: '—' }),
    levelField('endGroup', 'endLb', 252),
    button('changeBtn', { at: [398, 132, 160, 56], colour: 'jade', label: tr(5252) }),
    commonList('list', { row: SearchNewItemRender, gap: 12, at: [34, 206, 524, 528] }),
    nothingNear('emptyGroup', tr('换个等级试试')),
    nothingNear('emptyAllGroup', ''),
  ),
);
