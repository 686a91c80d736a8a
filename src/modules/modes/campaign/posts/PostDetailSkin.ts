import { ItemIconRenderer } from '#common/items/icons/ItemIconRenderer.ts';
import { commonList } from '#common/lists/nodes.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { backdrop, iconLabel } from '#engine/controls/nodes.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

const title = <const Name extends string>(name: Name, top: number, text = '', left = 34, width = 524) =>
  group({ at: [left, top, width, 36] }, frame('ui/heading'), label(name, { ...whole, left: 40, look: 'b', text }));

const goal = <const Place extends 1 | 2 | 3>(place: Place) =>
  group(
    { at: [34, 220 + 40 * place, 524, 40] },
    image(`star${place}` as const, { at: [6, 3, 34, 34] }),
    label(`descLb${place}` as const, { at: [48, 0, 430, 40] }),
    image(`gou${place}` as const, { source: 'ui/met', at: [484, 4, 32, 32] }),
  );

const line = { height: 36, iconSize: 32, gap: 8 } as const;

export const PostDetailSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(1504), dlgHeight: 860 },
    group(
      { at: [34, 62, 524, 146], clip: true, clipCorner: 8 },
      backdrop('bannerImg', { source: 'zy_bg_guanqia_png', ...whole }),
      image('roleHeadImg', { right: 16, top: 0, width: 136, height: 170 }),
      label('postLb', { at: [22, 28, 340, 32], look: 'lit h gilt' }),
      label('postName', { at: [22, 64, 350, 44], look: 'title', size: 28, align: 'left' }),
    ),
    title('titleLb0', 220, tr(1505)),
    goal(1),
    goal(2),
    goal(3),
    title('titleLb1', 390, tr(1506), 34, 256),
    iconLabel('tiliLb', { ...line, icon: 'icon/energy', left: 40, top: 432, width: 250 }),
    iconLabel('chanProLb', { ...line, icon: 'icon/swords', left: 40, top: 470, width: 200 }),
    button('addBtn', { face: 'ui/sign-plus', at: [240, 464, 48, 48] }),
    title('titleLb2', 390, tr(1507), 302, 256),
    iconLabel('roleExpLb', { ...line, icon: 'icon/throne', left: 308, top: 432, width: 250 }),
    iconLabel('heroExpLb', { ...line, icon: 'icon/helmet', left: 308, top: 470, width: 250 }),
    title('dropLb', 520),
    commonList('dropGp', {
      at: [41, 570, 510, 160],
      row: ItemIconRenderer,
      tileLayout: true,
      itemWidth: 120,
      itemHeight: 140,
      horizontalGap: 10,
      verticalGap: 0,
    }),
    group(
      { left: 34, right: 34, bottom: 52, height: 60, flow: 'row', gap: 20, align: 'center' },
      button('sweepBtn', { colour: 'jade', label: tr(1508), width: 252, height: 60 }),
      button('challengeBtn', { colour: 'gold', label: tr(1509), width: 252, height: 60 }),
    ),
  ),
);
