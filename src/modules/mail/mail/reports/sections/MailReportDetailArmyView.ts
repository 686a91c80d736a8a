/*
 * Draws both formations of a fight facing each other, three lines of four positions. The
 * constructor goes down line by line, fills the slots and measures them before it places the next
 * line, because a long name makes a slot higher. Each slot shows a hero with his troops and
 * losses, or an empty frame.
 */
import { formatCount } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { embattleHeroIcon } from '#modules/hero/widgets/EmBattleHeroIcon.ts';
import { type Fighter, type Lineups, nameOfFighter, showFighter } from '../../../fights/Fighter.ts';

const ArmyHeroSkin = skin(
  { width: 130 },
  group(
    'heroGrp',
    { width: 130, flow: 'column', cross: 'center' },
    embattleHeroIcon('icon', { width: 76, height: 76 }),
    label('nameLb', { width: 132, look: 'c b x lines' }),
    label('troopsLb', { width: 130, look: 'c x' }),
    label('lostLb', { width: 130, look: 'c x' }),
  ),
  group(
    'emptyGrp',
    { at: [27, 0, 76] },
    frame('ui/slot-empty'),
    image({ source: 'v1_font_kong_png', centerX: 0, centerY: 0, width: 70 }),
  ),
);

/** One position of a formation. */
class MailReportAtkDetailArmyHero extends withSkin(Component, ArmyHeroSkin) {
  updateList(fighter: Fighter | undefined): void {
    this.heroGrp.visible = !!fighter;
    this.emptyGrp.visible = !fighter;
    if (!fighter) return;
    // What is missing from the maximum: 500 led and 380 left are 120 lost. Exactly 0 has a text of
    // its own.
    const lost = fighter.getTroopsMax() - fighter.getcurPower();
    showFighter(this.icon, fighter);
    this.nameLb.textFlow = nameOfFighter(fighter, true);
    this.troopsLb.markup = App.tr(7030, formatCount(fighter.getTroopsMax()));
    this.lostLb.markup = App.tr(lost === 0 ? 3608 : 7422, formatCount(lost));
  }
}

/** Where the front and the back row of each side stand: the fronts face each other. */
const columns = { offF: [142, 8], defeF: [292, 426] } as const;
/** In each row. */
const places = 3;
/** Where they begin, below the row's name. */
const firstTop = 42;
/** Between two rows. A long name makes one higher. */
const gap = 12;

/**
 * The column captions are made from the same `columns` as the slots, so moving a column there
 * moves both. The first entry of each pair is the front row.
 */
const MailReportAtkDetailArmySkin = skin(
  { width: 564 },
  image('bgImg', whole),
  ...Object.values(columns).flatMap((lefts) =>
    lefts.map((left, row) => label({ at: [left, 10, 130, 26], look: 'c s muted', text: tr(row === 0 ? 7480 : 7481) })),
  ),
);

/** Both formations, with what each hero led and lost. */
export class MailReportDetailArmyView extends withSkin(Component, MailReportAtkDetailArmySkin) {
  constructor(fight: Lineups, isOwnAttack: boolean) {
    super();
    this.make();
    this.bgImg.source = isOwnAttack ? 'v1_fsbd_ditu02_png' : 'v1_fsbd_ditu01_png';
    // The top of the current line; it grows with the measured height of each line done.
    let top = firstTop;
    for (let line = 1; line <= places; line++) {
      const slots = Object.entries(columns).flatMap(([side, lefts]) =>
        lefts.map((left, row) => {
          const slot = this.add(assign(new MailReportAtkDetailArmyHero(), { left, top }));
          slot.updateList(fight[side as keyof typeof columns]?.find(({ p }) => p === row * places + line));
          return slot;
        }),
      );
      // The highest of the four slots decides, so both sides stay level. It has to be measured
      // after `updateList`, which sets the name and hides one of the two groups.
      top += Math.max(...slots.map((slot) => slot.measure().height)) + gap;
    }
    // The last line has added its gap too, which leaves that much room at the bottom.
    this.height = top;
  }
}
