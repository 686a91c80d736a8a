/*
 * Describes the example page and one row of its list. The names given to the parts become the
 * fields that ExampleView and ExampleRow work with, so renaming one here means renaming it there.
 * From top to bottom stand the tabs, the search field, the offers, the count and a footer with the
 * cost and the buy button.
 */
import { itemIcon } from '#common/items/nodes.ts';
import { button, buttonList, costLine, countLine, fullDlg } from '#common/nodes.ts';
import { textInput } from '#engine/input/nodes.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { highTitle, rowButton, rowLine, rowPanel } from '#engine/layout/furniture/lists.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { list } from '#engine/scroll/nodes.ts';
import { PackCategory } from '#framework/ids/PackCategory.ts';

/**
 * Tabs pair `names` with `views` by position, so both must keep one order. The view filters the
 * offers by the chosen one of these values.
 */
const { Resource, SPEED, OTHER } = PackCategory;

/**
 * The count multiplies whole offers: at its most, 100, an offer of a dozen comes to 1,200 things.
 */
export const ExampleSkin = skin(
  {},
  fullDlg(
    'dlg',
    { title: tr(21401) },
    buttonList('tabs', { names: [tr(10604), tr(10601), tr(10602)], views: [OTHER, Resource, SPEED] }),
    group(
      { at: [38, 176, 564, 50] },
      frame('ui/field'),
      textInput('search', { prompt: tr(21402), maxChars: 20, left: 16, right: 16, top: 0, bottom: 4 }),
    ),
    list('offers', { row: 'ExampleRow', choice: 'one', gap: 8, left: 38, width: 564, top: 236, bottom: 232 }),
    countLine('count', { most: 100, left: 38, bottom: 136 }),
    footer(
      84,
      costLine('cost', { night: true, at: [24, 12, 320, 60] }),
      button('buyBtn', { colour: 'gold', label: tr(1221), at: [362, 12, 190, 60] }),
    ),
  ),
);

/**
 * The width is that of the `offers` list. The icon's 72 leave 12 above and below in a height of
 * 96.
 */
export const ExampleRowSkin = skin(
  { width: 564, height: 96 },
  rowPanel('panel', { states: { selected: { source: 'ui/panel-chosen' } } }),
  itemIcon('icon', { canTouch: false, at: [12, 12, 72, 72] }),
  highTitle('nameLb'),
  rowLine('priceLb', { top: 48 }),
  rowButton('detailBtn', { label: tr(10618) }),
);
