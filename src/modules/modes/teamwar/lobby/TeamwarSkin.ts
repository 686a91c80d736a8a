import { commonList } from '#common/lists/nodes.ts';
import { button } from '#common/nodes.ts';
import { timer } from '#engine/layout/furniture/blocks.ts';
import { footButtons, footer } from '#engine/layout/furniture/feet.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { TeamwarChapterItem } from './TeamwarChapterItem.ts';

export const TeamwarSkin = skin(
  { width: '100%', height: '100%' },
  label({ left: 42, right: 42, top: 176, height: 28, look: 's muted', text: tr(20931) }),
  label('numLb', { left: 42, top: 210, width: 126, height: 48, look: 'b' }),
  button('addBtn', { face: 'ui/sign-plus', left: 172, top: 206, width: 56, height: 56 }),
  timer('cdLb', { right: 42, top: 210, width: 290, height: 48, align: 'end' }),
  commonList('itemList', { ...between(268), row: TeamwarChapterItem, gap: 8 }),
  footer(
    84,
    footButtons(
      12,
      button('arrayBtn', { colour: 'blue', label: tr(3201) }),
      button('jojnBtn', { colour: 'blue', label: tr(5257) }),
      button('createBtn', { colour: 'gold', label: tr(20935) }),
    ),
  ),
);
