/*
 * A table of taps that must raise a question before their request goes out. Each row gives
 * testDeeds a way to the place, the button, the request with its content, and in asks the number
 * of the question. Where the usual opening isn't enough, a helper changes the lord's state on the
 * server, reloads the client so that it learns of this, and opens the view last. A view opened
 * before the reload would not rest on the changed state.
 */
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { MailReportType } from '#modules/mail/mail/MailConst.ts';
import type { Lord } from '#server/core/Lord.ts';
import { blacklist } from '#server/modules/chat/board.ts';
import { mailbox } from '#server/modules/mail/mailbox.ts';
import { arena } from '#server/modules/pvp/arena/arena.ts';
import { worldOf } from '#server/modules/world/surroundings.ts';
import type { Client } from './support/client.ts';
import { at, reload, shown, view } from './support/deeds/places.ts';
import { testDeeds } from './support/deeds/testDeeds.ts';

/**
 * Serves two rows: once as the state in which the bookmark with uuid 9 is deleted, and many times
 * over to fill the list.
 */
const bookmarked = (lord: Lord) =>
  worldOf(lord).bookmarks.push({ uuid: 9, x: 20, y: 20, lv: 1, name: 'Home', ctype: 1, createTime: 0 });

/**
 * The id is the one that the row expects in SOCIAL_BLOCK_UN_REQ, so both have to change together.
 */
const enemyOfHis = async (client: Client) => {
  client.server.lord.of(blacklist).add(900021);
  await reload(client);
  // shown only returns the function that opens the view. The rows pass it on uncalled; a helper
  // has to call it itself.
  shown('SocialMain.blocked')();
};
/**
 * One report is enough, as the request names none: its mid is null.
 */
const saved = { saved: [{ id: 1, tid: 1, rc: MailReportType.ATTACK, st: 0, ep: 10 ** 15 }] };
const fullBlacklist = async (client: Client) => {
  // Fifty different ids, 900001 to 900050. The 900 that the row then wants to block is not among
  // them.
  for (let id = 1; id <= 50; id++) client.server.lord.of(blacklist).add(900_000 + id);
  await reload(client);
  shown('PlayerCityInfo')();
};
const fullBookmarks = async (client: Client) => {
  // All hundred entries are alike, even in their uuid, because only their number matters here. The
  // row expects a question that leads to CollectPointMain.
  for (let times = 0; times < 100; times++) bookmarked(client.server.lord);
  await reload(client);
  shown('CollectPointSel')();
};
const toldLater = async (client: Client) => {
  shown('TeamwarMainView.reports')();
  // The button is tapped only after this wait, so that what the view still does after its opening
  // comes first.
  await client.wait(700);
};

/** What can't be undone, or takes something from somebody, goes out only after a question. */
testDeeds('mid', [
  [shown('Mail'), 'deleteAllBtn', {}, 'MAIL_REPORT_DEL_REQ', { c: MailReportType.ATTACK, mid: null }, { asks: 7455 }],
  [shown('Mail'), 'readAllBtn', {}, 'MAIL_REPORT_READ_REQ', { c: MailReportType.DEFENCE, mid: null }, { asks: 7415 }],
  [shown('Mail.inbox'), 'readAllBtn', {}, 'MAIL_READ_REQ', { mid: null }, { asks: 7415 }],
  [shown('ChatMain.private'), 'delBtn', {}, 'CHAT_DEL_PRIVATE_REQ', { tid: 900010 }, { asks: 1050 }],
  [shown('ArmorDetailView.wear'), 'confirmBtn', {}, 'ARMOR_PUT_ON_REQ', { pos: 3, loc: 1, uid: 'c1' }, { asks: 20406 }],
  [shown('WorldQueue.friends'), 'list/0/doBtn', {}, 'BUILD_GARRISON_REPATRIATE_REQ', { uid: 3 }, { asks: 3837 }],
  [shown('ProductionMainView.teams'), 'cancelBtn', {}, 'PRODUCTION_CANCEL_REQ', { uuid: 3 }, { asks: 9077 }],
  [shown('KingBattleHeroSelect'), 'backBtn', {}, 'KINGBATTLE_EXCEPTION_HANDLING_REQ', { type: 4 }, { asks: 10750 }],
  [shown('LeagueManager'), 'quitBtn', {}, 'LEAGUE_QUIT_REQ', {}, { asks: 5042 }],
  [shown('LeagueManager.member'), 'quitBtn', {}, 'LEAGUE_QUIT_REQ', {}, { asks: 5043 }],
  [shown('LeagueManager.alone'), 'quitBtn', {}, 'LEAGUE_QUIT_REQ', {}, { asks: 5055 }],
  [
    at(arena, { reports: [{ read: 0 }] }, view(ViewConst.ArenaReportView)),
    'readAllBtn',
    {},
    'ARENA_RECORD_READ_REQ',
    { type: 1, op: 2, reportId: null },
    { asks: 10463 },
  ],
  [
    shown('BookMain.pieces'),
    'actionBtn',
    { 36021: 10, 36036: 10, 36051: 10, 36066: 10 },
    'BOOK_ALL_COMPOSE_REQ',
    {},
    { asks: 7228, isUnchecked: true },
  ],
  [enemyOfHis, 'lordList/0/actionBtn', {}, 'SOCIAL_BLOCK_UN_REQ', { tid: 900021 }, { asks: 12107 }],
  [
    at(mailbox, saved, shown('Mail.saved')),
    'deleteAllBtn',
    {},
    'MAIL_REPORT_SAVE_DEL_REQ',
    { mid: null },
    { asks: 7439 },
  ],
  [fullBlacklist, 'blackBtn', {}, 'SOCIAL_BLOCK_REQ', { tid: 900 }, { asks: 12174 }],
  [toldLater, 'readBtn', {}, 'TEAMWAR_READ_REPORT_REQ', {}, { asks: 7415 }],
  [shown('CollectPointMain'), 'btnDel', {}, 'WORLD_DELCOLLETPOINT_REQ', { uuid: 9 }, { asks: 3172, state: bookmarked }],
  [fullBookmarks, 'btnPoint', {}, 'WORLD_COLLETPOINT_REQ', null, { asks: 3156, leads: ViewConst.CollectPointMain }],
]);
