/*
 * Lists, row by row, what pressing a button on the research screens must send to the server: how
 * the screen is reached, the button or buttons, what it costs, the request and its fields. Where
 * null stands for the fields, no request is expected and `leads` names the screen that opens
 * instead. `study` opens the research screen as it is, while `studying` first puts a running study
 * into the server's state.
 */
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { research } from '#server/modules/home/research.ts';
import type { Client } from '#tests/support/client.ts';
import { at, reload, shown } from '#tests/support/deeds/places.ts';
import { testDeeds } from '#tests/support/deeds/testDeeds.ts';

const { coin, silver, wood, stone, iron } = Resources;
const study = at(research, {}, shown('TnolyResearchView'));
const materials = { [silver]: 17_000, [wood]: 50_000, [stone]: 50_000, [iron]: 50_000 };
/** A study that has a while to go. Once it can be shortened for nothing. */
const studying =
  (isShortened: boolean, screen: ViewId = ViewConst.TnolySpeedView) =>
  async (client: Client) => {
    const { lord } = client.server;
    // Takes the first row with this id.
    const [row] = lord.tables.rows('science_college').filter(({ id }) => id === 300_107);
    lord.of(research).running = { row, until: lord.now + 3600, isShortened };
    // The running study was written on the server's side only, so the client has to load again
    // before a screen that shows it is opened.
    await reload(client);
    App.ViewManager.open(screen);
  };

const atOnce = { asks: '', isUnchecked: true };

// The price is tried at its border: 68 coins finish a new study at once, while 67 lead to the
// currency conversion. For a running study with 3600 left the price depends on `isShortened`: 57
// coins while it is false, 60 once it is true.
testDeeds('mid', [
  [study, 'researchBtn', materials, 'SCIENCE_UP_REQ', { scienceId: 300107, type: 1 }],
  [study, 'finishBtn', { [coin]: 68, ...materials }, 'SCIENCE_UP_REQ', { scienceId: 300107, type: 2 }, { asks: '' }],
  [
    study,
    'finishBtn',
    {},
    'SCIENCE_UP_REQ',
    null,
    { when: 'with too few coins', has: { [coin]: 67, ...materials }, leads: ViewConst.CurrencyConversion },
  ],
  [studying(false), 'speedBtn', {}, 'SCIENCE_OPERATE_REQ', { type: 1 }],
  // The minutes that are free to him cost nothing here either.
  [studying(false), 'finishBtn', { [coin]: 57 }, 'SCIENCE_OPERATE_REQ', { type: 3 }, { asks: '' }],
  [studying(true), 'speedBtn', {}, 'SCIENCE_OPERATE_REQ', null, { leads: ViewConst.SpeedUp }],
  [studying(false, ViewConst.TnolyMainView), 'actionBtn', {}, 'SCIENCE_OPERATE_REQ', { type: 1 }],
  [studying(true, ViewConst.TnolyMainView), 'actionBtn', {}, 'SCIENCE_OPERATE_REQ', null, { leads: ViewConst.SpeedUp }],
  [studying(true), 'speedBtn useBtn', { 30201: 1 }, 'SCIENCE_OPERATE_REQ', { type: 4, itemId: 30201, num: 1 }, atOnce],
  [studying(true), 'speedBtn finishBtn', { [coin]: 60 }, 'SCIENCE_OPERATE_REQ', { type: 3 }],
]);
