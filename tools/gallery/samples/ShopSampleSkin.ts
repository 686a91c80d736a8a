/*
 * Describes a market page as one tree of nodes with fixed sample content: tabs, a countdown, two
 * purses, a scrolling grid of goods and a button for refreshing. The small helpers build prices
 * and cards, and the skin calls them once for each article. Parts with a leading name, such as
 * 'tabs', 'newWaresIn' or 'refresh', are those that code can reach by that name; the others are
 * only drawn. Times, amounts and counts are finished texts, so nothing here calculates or formats
 * them.
 */
import { fullDlg } from '#common/nodes.ts';
import type { Price } from '#engine/controls/Button.ts';
import { button, purse, slot } from '#engine/controls/nodes.ts';
import { line, purses, timer } from '#engine/layout/furniture/blocks.ts';
import { tabs } from '#engine/layout/furniture/lists.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { scroller } from '#engine/scroll/nodes.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';

/**
 * `amount` is shown as it is written, so the comma in '1,200' belongs to the text. `lacking` is
 * set by hand and compared with no purse: only the Dragon Banner has it.
 */
const ingots = (amount: string, lacking = false): Price => ({ icon: 'icon/ingot', amount, lacking });
const coins = (amount: string): Price => ({ icon: 'icon/coin', amount });

/**
 * One card of the grid. Its width of 180 is tied to the scroller: three columns and two gaps of 12
 * make 3 * 180 + 2 * 12 = 564, exactly the scroller's width. `left` decides both the note and the
 * button: 2 gives "2 left" and a button with the price, while 0, as for Iron, gives "Back
 * tomorrow" and a disabled "Sold Out", and the price passed in goes unused. The 'limited' tag is
 * drawn 96 wide, others 74.
 */
const ware = (rank: number, icon: string, count: string, name: string, left: number, price: Price, tag = '') =>
  group(
    { width: 180, height: 246 },
    frame('ui/panel-light'),
    label({ text: name, look: 'c b', size: 18, at: [8, 10, 164, 28] }),
    slot({ rank, icon: `icon/${icon}`, count, at: [42, 44, 96] }),
    label({ text: left > 0 ? `${left} left` : 'Back tomorrow', look: 'c s muted', at: [8, 148, 164, 24] }),
    left > 0
      ? button({ colour: 'blue', price, at: [12, 182, 156, 50] })
      : button({ colour: 'blue', label: 'Sold Out', enabled: false, at: [12, 182, 156, 50] }),
    image({ source: tag && `badge/tag-${tag}`, at: [-6, 38, tag === 'limited' ? 96 : 74] }),
  );

/** Goods in three columns. */
export const ShopSampleSkin = skin(
  { width: 640, height: 1138 },
  fullDlg(
    'dlg',
    { title: 'Market', help: ViewMapingIndex.ShopNormal },
    tabs('tabs', { labels: ['Wares', 'Night Market', 'Honour', 'Alliance'], dots: [0, 1] }),
    line(
      { at: [38, 176, 250, 40], align: 'start' },
      timer({ text: 'New wares in', iconSize: 28, gap: 6 }),
      label('newWaresIn', { text: '03:12:45', look: 'b' }),
    ),
    purses(
      { top: 179 },
      purse('coins', { icon: 'icon/coin', amount: '3.08M' }),
      purse('ingots', { icon: 'icon/ingot', amount: '980', plus: true }),
    ),
    scroller(
      { left: 38, width: 564, top: 228, bottom: 146, flow: 'tile', gap: 12, columns: 3 },
      ware(4, 'soulStone', '5', 'Soul Stones', 2, ingots('400'), 'sale'),
      ware(3, 'speedup', '1h', 'Swift Orders', 10, ingots('50')),
      ware(3, 'scroll', '1', 'Recruit Order', 1, ingots('280'), 'hot'),
      ware(2, 'food', '50K', 'Grain', 5, coins('20,000')),
      ware(2, 'wood', '50K', 'Wood', 5, coins('20,000')),
      ware(2, 'iron', '20K', 'Iron', 0, coins('45,000')),
      ware(4, 'skillDragon', '1', 'Dragon Banner', 1, ingots('1,200', true), 'limited'),
      ware(1, 'horse', '200', 'Light Riders', 3, coins('30,000')),
      ware(3, 'ore', '10', 'Star Iron', 4, ingots('160')),
      ware(2, 'medicine', '3', 'Healing Gourd', 4, ingots('60')),
      ware(2, 'tea', '5', 'Mountain Tea', 8, coins('15,000')),
      ware(1, 'rice', '20', 'Rations', 9, coins('5,000')),
    ),
    label({ text: 'Refreshed 1 of 3 times today', look: 's muted', left: 38, bottom: 60, width: 330, height: 60 }),
    button('refresh', {
      colour: 'jade',
      label: 'Refresh',
      price: coins('50K'),
      left: 396,
      bottom: 60,
      width: 206,
      height: 60,
    }),
  ),
);
