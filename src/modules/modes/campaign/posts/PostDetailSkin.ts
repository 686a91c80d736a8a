import { ItemIconRenderer } from '#common/items/icons/ItemIconRenderer.ts';
import { ListDirection } from '#common/lists/ListDirection.ts';
import { commonList } from '#common/lists/nodes.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { iconLabel } from '#engine/controls/nodes.ts';
import { line } from '#engine/layout/furniture/blocks.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { stageScene } from '../../widgets/stageScene.ts';

const goal = <const Place extends 1 | 2 | 3>(place: Place) =>
  group(
    { at: [34, 316 + 38 * place, 524, 34] },
    image(`star${place}` as const, { at: [6, 0, 34, 34] }),
    label(`descLb${place}` as const, { at: [50, 0, 430, 34] }),
    image(`gou${place}` as const, { source: 'ui/met', at: [486, 2, 30, 30] }),
  );

/** What the lord and his heroes learn there. */
const gain = <const Name extends string>(name: Name, words: number) =>
  line({ height: 36 }, label({ look: 'muted', text: tr(words) }), label(name, { look: 'good b' }));

export const PostDetailSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { dlgHeight: 796 },
    stageScene({ left: 34, top: 58 }),
    goal(1),
    goal(2),
    goal(3),
    group(
      { at: [34, 480, 524, 36] },
      frame('ui/heading'),
      label('dropLb', { ...whole, left: 40, look: 'b' }),
      label('chanProLb', { right: 52, top: 0, width: 240, height: 36, look: 'r s muted' }),
      button('addBtn', { face: 'ui/sign-plus', right: 0, top: -4, width: 44, height: 44 }),
    ),
    commonList('dropGp', {
      at: [34, 530, 524, 96],
      row: ItemIconRenderer,
      direction: ListDirection.horizontal,
      tileLayout: true,
      itemWidth: 96,
      itemHeight: 96,
      horizontalGap: 11,
    }),
    line(
      { at: [34, 640, 524, 36], gap: 28 },
      iconLabel('tiliLb', { icon: 'icon/energy', iconSize: 32, look: 'b' }),
      gain('roleExpLb', 1522),
      gain('heroExpLb', 1523),
    ),
    group(
      { left: 34, right: 34, bottom: 46, height: 60, flow: 'row', gap: 20, align: 'center' },
      button('sweepBtn', { colour: 'jade', label: tr(1508), width: 252, height: 60 }),
      button('challengeBtn', { colour: 'gold', label: tr(1509), width: 252, height: 60 }),
    ),
  ),
);
