import { fullDlg } from '#common/nodes.ts';
import { button, condition, cost, gain } from '#engine/controls/nodes.ts';
import { costs, heading, line, price, timer, view } from '#engine/layout/furniture/blocks.ts';
import { footButtons, footer } from '#engine/layout/furniture/feet.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';

/** Raises one thing to its next level. */
export const UpgradeSampleSkin = skin(
  { width: 640, height: 1138 },
  fullDlg(
    'dlg',
    { title: 'Barracks', leastHeight: 1138, help: ViewMapingIndex.ShopNormal },
    view(
      { bottom: 686 },
      group(
        { left: 0, bottom: 0, width: 564, height: '100%', minHeight: 398 },
        image({ source: 'scene/field', at: [0, 0, 564] }),
      ),
      image('now', { source: 'building/infantry-3', left: 6, bottom: 2, width: 256 }),
      image('next', { source: 'building/infantry-4', left: 302, bottom: 2, width: 256 }),
      image({ source: 'ui/becomes', left: 254, bottom: 92, width: 56 }),
      group(
        { left: 69, bottom: 12, width: 130, height: 38 },
        frame('ui/plate'),
        label({ text: 'Level 19', look: 'c night b', at: [0, 0, 130, 36] }),
      ),
      group(
        { left: 365, bottom: 11, width: 130, height: 40 },
        frame('ui/panel-chosen'),
        label({ text: 'Level 20', look: 'c b', at: [0, 0, 130, 38] }),
      ),
    ),
    group(
      { left: 38, width: 564, bottom: 182, height: 504 },
      heading({ at: [0, 12] }, 'What you gain'),
      gain({ icon: 'icon/infantry', text: 'Soldiers trained at once', now: '480', next: '520', at: [0, 56] }),
      gain({ icon: 'icon/buffSpeed', text: 'Training speed', now: '+38%', next: '+40%', at: [0, 94] }),
      gain({ icon: 'icon/attack', text: 'Power', now: '12,400', next: '13,850', at: [0, 132] }),
      heading({ at: [0, 176] }, 'What it takes'),
      condition({ text: 'Palace, level 20', state: 'Reached', at: [0, 220] }),
      condition({ met: false, text: 'Wall, level 19', state: 'Level 17', way: 'Go', at: [0, 290] }),
      condition({ text: 'Free builder', state: '1 of 2', at: [0, 360] }),
      costs(
        { at: [0, 432] },
        cost({ icon: 'icon/food', need: '640K', have: '2.41M' }),
        cost({ icon: 'icon/wood', need: '820K', have: '1.86M' }),
        cost({ icon: 'icon/stone', need: '1.2M', have: '954K', lacking: true }),
        cost({ icon: 'icon/iron', need: '310K', have: '720K' }),
      ),
    ),
    footer(
      128,
      line(
        { at: [24, 10, 250] },
        label({ text: 'Finish at once', look: 'night s muted' }),
        price('price', { icon: 'icon/ingot', text: '320' }),
      ),
      timer('time', { text: '04:26:00', look: 'night b', align: 'center', at: [294, 13, 250] }),
      footButtons(
        18,
        button('finish', { colour: 'jade', label: 'Finish Now' }),
        button('upgrade', { colour: 'gold', label: 'Upgrade', enabled: false }),
      ),
    ),
  ),
);
