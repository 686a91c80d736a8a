/*
 * Describes a full page about one hero, with the portrait and gear above, tabs with values and
 * skills in the middle, and a footer with progress and buttons. The middle group stands 182 above
 * the bottom and is 420 high, which makes 602, the very bottom of the upper view. The two
 * therefore meet without a gap, and one number can't change without the other. The small helpers
 * below make the parts that repeat, and their sizes are chosen to fill the page's width of 564.
 */
import { fullDlg } from '#common/nodes.ts';
import { button, heroCard, progressBar, slot } from '#engine/controls/nodes.ts';
import { heading, price, view } from '#engine/layout/furniture/blocks.ts';
import { footButtons, footer } from '#engine/layout/furniture/feet.ts';
import { tabs } from '#engine/layout/furniture/lists.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';

const gear = (left: number, line: number, rank: number, icon: string, level: string) =>
  slot({ rank, icon: `icon/${icon}`, count: level, at: [left, 60 + line * 92, 80] });

/**
 * Two of these and a gap of 12 make 276 + 12 + 276 = 564, the width of the grid. Amount and gain
 * share a row aligned to its end, so the gain keeps its distance of 6 however long the amount is.
 */
const value = (icon: string, name: string, amount: string, more: string) =>
  group(
    { width: 276, height: 52 },
    frame('ui/panel-light'),
    image({ source: `icon/${icon}`, at: [10, 7, 36] }),
    label({ text: name, look: 'muted', at: [54, 0, 90, 50] }),
    group(
      { at: [130, 0, 134, 50], flow: 'row', gap: 6, align: 'end', cross: 'center' },
      label({ text: amount, look: 'b' }),
      label({ text: more, look: 's good' }),
    ),
  );

/**
 * Four of these and three gaps of 12 make 564. The slot of 88 has 22 on either side, and the name
 * ends at 114, so the row that starts at 306 ends exactly at the group's 420. A rank of 'empty'
 * also turns the name into a warning, which then tells what is still needed instead of a skill.
 */
const skill = (rank: number | 'empty', icon: string, name: string, level = '') =>
  group(
    { width: 132, height: 114 },
    slot({ rank, icon: `icon/${icon}`, count: level, at: [22, 0, 88] }),
    label({ text: name, look: rank === 'empty' ? 'c s bad' : 'c s b', at: [0, 90, 132, 24] }),
  );

/** One person, with what he wears, can and needs. */
export const HeroSampleSkin = skin(
  { width: 640, height: 1138 },
  fullDlg(
    'dlg',
    { title: 'Guan Yu', leastHeight: 1138 },
    button('back', { face: 'ui/sign-back', at: [6, 40, 60, 60] }),
    view(
      { bottom: 602 },
      image({ source: 'hero/stage-5', top: 0, bottom: 0, centerX: 0 }),
      heroCard('card', { rank: 5, hero: 'hero/guanYu', top: 48, bottom: 10, centerX: 0 }),
      image({ source: 'ui/stars-8', left: 197, bottom: 9.2, width: 170 }),
      gear(14, 0, 5, 'glaive', '+12'),
      gear(14, 1, 4, 'helmet', '+9'),
      gear(14, 2, 4, 'armour', '+9'),
      gear(470, 0, 3, 'boots', '+6'),
      gear(470, 1, 3, 'horse', '+4'),
      slot('sixth', { rank: 'empty', icon: 'ui/sign-plus', dot: true, at: [470, 244, 80] }),
      button('former', { face: 'ui/sign-back', left: 26, bottom: 14, width: 56, height: 56 }),
      button('following', { face: 'ui/sign-next', left: 482, bottom: 14, width: 56, height: 56 }),
      image({ source: 'ui/medal-night', at: [14, 4, 46] }),
      image({ source: 'icon/cavalry', at: [21, 8, 32] }),
      label({ text: 'Level 58', look: 'lit b', at: [68, 8, 200, 32] }),
      price('power', {
        icon: 'icon/attack',
        iconSize: 28,
        text: '48,210',
        look: 'lit gilt',
        align: 'end',
        at: [330, 8, 220, 32],
      }),
    ),
    group(
      { left: 0, width: 640, bottom: 182, height: 420 },
      tabs('tabs', { labels: ['Hero', 'Skills', 'Gear', 'Bonds'], dots: [0, 0, 1], top: 12 }),
      group(
        { at: [38, 74, 564], flow: 'tile', columns: 2, gap: 12, gapY: 8 },
        value('attack', 'Might', '1,284', '+96'),
        value('skillPlan', 'Wits', '742', '+40'),
        value('defend', 'Guard', '1,035', '+88'),
        value('buffSpeed', 'Speed', '318', '+12'),
        value('army', 'Troops', '9,600', '+400'),
        value('laurel', 'Charm', '655', '+30'),
      ),
      heading({ at: [38, 258] }, 'Skills'),
      group(
        { at: [38, 306, 564], flow: 'row', gap: 12 },
        skill(5, 'skillDragon', 'Green Dragon', 'Lv. 10'),
        skill(4, 'skillCharge', 'Lone Ride', 'Lv. 8'),
        skill(3, 'buffMorale', 'Oath', 'Lv. 8'),
        skill('empty', 'lock', 'Two more stars'),
      ),
    ),
    footer(
      128,
      label({ text: 'To level 59', look: 'night s muted', at: [24, 8, 180, 28] }),
      progressBar('experience', { value: 62, label: '12,400 / 20,000', colour: 'gold', at: [150, 9, 394, 26] }),
      footButtons(
        20,
        button('raise', { colour: 'blue', label: 'Raise a Star', dot: true }),
        button('levelUp', { colour: 'gold', label: 'Level Up' }),
      ),
    ),
  ),
);
