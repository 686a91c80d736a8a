import { button, buttonList, fullDlg } from '#common/nodes.ts';
import { heading } from '#engine/layout/furniture/blocks.ts';
import { footButtons, footer } from '#engine/layout/furniture/feet.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowGroup, scroller } from '#engine/scroll/nodes.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { talentPages } from './AvatarTalentSkin.ts';
import { TalentSkillRow } from './TalentSkillRow.ts';

/** The skills of one tree. */
const skills = <const Name extends string>(name: Name) =>
  rowGroup(name, { width: 564, flow: 'column', gap: 8, row: TalentSkillRow, rowWidth: 564, rowHeight: 102 });

export const TalentListViewSkin = skin(
  { width: '100%', height: '100%' },
  fullDlg(
    'dlg',
    { silk: 'garden', title: tr(10232), help: ViewMapingIndex.TalentList },
    buttonList('pageTabs', talentPages),
    scroller(
      'skillScroller',
      { ...between(176, 0), flow: 'column', gap: 8 },
      heading({}, tr(20193)),
      skills('warSkills'),
      heading({}, tr(20194)),
      skills('growthSkills'),
      heading({}, tr(20195)),
      skills('supportSkills'),
    ),
    group(
      'restFoot',
      whole,
      footer(
        84,
        label({ at: [20, 0, 326, 80], look: 'night b middle', text: tr(10233) }),
        footButtons(12, button('activeBtn', { colour: 'jade', label: tr(10234) })),
      ),
    ),
  ),
);
