import { button, buttonList } from '#common/nodes.ts';
import { TabType } from '#common/tabs/TabType.ts';
import { everywhere, frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

const side = 54;
const place = (index: number) => ({ at: [index * 61, 60, side, side], touchEnabled: true }) as const;

/** Two pictures: for the part of gear, and for the troops of relics. */
const kind = <const Name extends string>(name: Name, index: number, gear: string, relics = '') =>
  group(
    name,
    { ...place(index), ...(relics === '' && { states: { artifact: { visible: false } } }) },
    frame('ui/panel-light'),
    image({ source: gear, at: [8, 8, 38, 38], states: { artifact: { source: relics } } }),
  );

/** Above the gear in the bag: which of it is shown, and in which order. */
export const PackEquipHeadSkin = skin(
  { width: 564, height: 114 },
  buttonList('tabs', { tabType: TabType.SECTAB, names: [tr(10643), tr(10644)], at: [0, 0, 564, 52] }),
  group('touchGp1', place(0), frame('ui/panel-light'), label('allLb', { ...whole, look: 'c b s', text: tr(10637) })),
  kind('touchGp2', 1, 'icon/sword', 'icon/infantry'),
  kind('touchGp3', 2, 'icon/helmet', 'icon/cavalry'),
  kind('touchGp4', 3, 'icon/armour', 'icon/archer'),
  kind('touchGp5', 4, 'icon/boots', 'icon/fan'),
  kind('touchGp6', 5, 'icon/necklace', 'icon/army'),
  kind('touchGp7', 6, 'icon/seal'),
  image('selectImg', { source: 'ui/slot-chosen', top: 55, width: side + 10, height: side + 10 }),
  button('sortBtn', { colour: 'blue', at: [434, 60, 130, side] }),
);

/** Height of an entry in the menu of orders, with the gap below it. */
export const optionHeight = 58;
const option = <const Name extends string, const Arrow extends string>(name: Name, arrow: Arrow, index: number) =>
  group(
    { at: [8, 8 + index * optionHeight, 184, 56], flow: 'row', gap: 8, align: 'center', cross: 'center' },
    label(name, { look: 'night b' }),
    image(arrow, { source: 'v1_img_bb_jx_png', width: 22, anchorY: '50%' }),
  );

/** The orders of the bag, over their button. */
export const PackEquipFilterViewSkin = skin(
  { width: '100%', height: '100%' },
  group('maskRect', { ...everywhere, touchEnabled: true }),
  group(
    'menuGrp',
    { width: 200, height: 246, touchEnabled: true },
    frame('ui/popup'),
    image('selectImg', { source: 'ui/field-dark', left: 8, width: 184, height: 56 }),
    option('nameLb0', 'arrowImg0', 0),
    option('nameLb1', 'arrowImg1', 1),
    option('nameLb2', 'arrowImg2', 2),
    option('nameLb3', 'arrowImg3', 3),
  ),
);
