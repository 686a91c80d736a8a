import { MailReportType, MailSenderType } from '#modules/mail/mail/MailConst.ts';
import type { TableWith } from '#resource/tables/src/ids/columns.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { balances, protectedPart } from '#server/core/balances.ts';
import type { Lord } from '#server/core/Lord.ts';
import { talents } from '#server/modules/avatar/talents.ts';
import { social } from '#server/modules/chat/social.ts';
import { offices } from '#server/modules/city/offices.ts';
import { production } from '#server/modules/city/production.ts';
import { books } from '#server/modules/equip/books.ts';
import { allHeroes } from '#server/modules/hero/heroes.ts';
import { tavern } from '#server/modules/hero/tavern.ts';
import { shop } from '#server/modules/items/shop.ts';
import { invasion } from '#server/modules/league/invasion.ts';
import { science } from '#server/modules/league/science.ts';
import { treasure } from '#server/modules/league/treasure.ts';
import { keep, mailbox } from '#server/modules/mail/mailbox.ts';
import { reports } from '#server/modules/mail/reports.ts';
import { mission } from '#server/modules/mission/mission.ts';
import { campaign } from '#server/modules/modes/campaign/campaign.ts';
import { maze } from '#server/modules/modes/maze/maze.ts';
import { teamWar } from '#server/modules/modes/teamWar.ts';
import { arena } from '#server/modules/pvp/arena/arena.ts';
import { standing } from '#server/modules/pvp/arena/ladder.ts';
import { bloodWar } from '#server/modules/pvp/bloodWar/bloodWar.ts';
import { duel } from '#server/modules/pvp/duel/duel.ts';
import { enterAlliance } from './support/alliance.ts';
import { at } from './support/deeds/places.ts';
import { testDots } from './support/deeds/testDots.ts';

const { mazePoint, silver } = Resources;
const asHeIs = () => {};
const broke = (lord: Lord) => {
  for (const id of lord.items.keys()) lord.items.set(id, 0);
  for (const balance of [...Object.values(balances), ...Object.values(protectedPart)]) lord.record[balance] = 0;
};
const having = (record: Partial<Lord['record']>) => (lord: Lord) => Object.assign(lord.record, record);

const letter = (lord: Lord) => {
  lord.renew(mailbox);
  keep(lord, { mails: [{ ty: MailSenderType.SYSTEM, tid: 20, fi: ['3'] }] });
};
const unclaimed = (lord: Lord) => {
  lord.renew(mailbox);
  keep(lord, { mails: [{ ty: MailSenderType.SYSTEM, tid: 20, fi: ['3'], ir: 1, att: [{ k: silver, v: 100 }] }] });
};
const upTo = (last: number) => Array.from({ length: last + 1 }, (_, at) => at);
const allDone = (lord: Lord, boxes = upTo(300)) => {
  lord.renew(mission);
  const idsOf = (table: TableWith<'id'>) => lord.tables.rows(table).map(({ id }) => Number(id));
  Object.assign(lord.of(mission), {
    claimed: new Set([...idsOf('mission_base'), ...idsOf('mission_achievement')]),
    today: new Set(idsOf('mission_daily')),
    boxes,
  });
};
const onlyBoxes = (lord: Lord) => allDone(lord, []);
/** One report, unread if not told otherwise, and no letters. */
const reported =
  (rc: MailReportType, ir = 0) =>
  (lord: Lord) => {
    lord.renew(mailbox);
    keep(lord, { reports: [{ tid: 1, rc, ir }] });
    lord.of(reports).isDue = false;
  };
const { ATTACK, DEFENCE, DETECT } = MailReportType;
const storiesTold = (lord: Lord) => {
  for (const hero of allHeroes(lord)) hero.life = upTo(20);
};
const storiesUntold = (lord: Lord) => {
  for (const hero of allHeroes(lord)) hero.life = [];
};
/** The first position of his infantry has a book, and he has a spare one for it. */
const atSchool = (spare: 'better' | 'alike') => (lord: Lord) => {
  const stock = lord.of(books);
  for (const { u } of stock.all) stock.remove(u);
  stock.add({ tid: 60001, lv: 0, re: 0, isEquipped: true });
  stock.add({ tid: spare === 'better' ? 60002 : 60001, lv: 0, re: 0, isEquipped: false });
};
const held = new Map(upTo(300).map((office) => [office, 20008]));
const busy = upTo(3).map((id) => ({ id, product: 1001, count: 1, seconds: 9000, stored: [], isReady: false }));
const noFights = { c: 0, reports: [], itg: 0, yr: 0, lucky: [], yls: [] };
const lucky = [{ lr: 12, li: 1, ln: '' }];
const later = 10 ** 10;

/** What heroes and gear need to grow. */
testDots('rich', {
  'HeroDetail tabs/0': [asHeIs, broke],
  'HeroDetail tabs/1': [asHeIs, broke],
  'HeroDetail tabs/2': [asHeIs, broke],
  'HeroDetail tabs/3': [asHeIs, broke],
  'HeroDetail storyBtn': [storiesUntold, storiesTold],
  'BookMain kindTabs/1': [asHeIs, broke],
  'GodsuitMainView tabs/1': [asHeIs, broke],
  'HeroLife tabs/0': [storiesUntold, storiesTold],
  'HeroLife claimBtn': [storiesUntold, storiesTold],
  'BookOperate equipBtn': [atSchool('better'), atSchool('alike')],
  'avatarHead prestigeBtn': [asHeIs, broke],
  'RecruitHeroView tabs/1': [asHeIs, broke],
});

/** Just enough for the next step, and one less. */
testDots('rich', {
  'HeroDetail.exercise mainBtn': { [silver]: 13_500 },
  'HeroDetail.advance mainBtn': { 31501: 50 },
  'HeroDetail.souls mainBtn': { 31005: 13 },
  'HeroDetail.starBreak mainBtn': { 31502: 16 },
  'HeroDetail veinBtn': { [silver]: 200_000, 31603: 8 },
  'HeroNotRecruitedDetail recruitBtn': { 31025: 60 },
  'AvatarMain prestigeBtn': { 33900: 10 },
  'BookOperate strengthBtn': { [silver]: 440_000 },
  'BookOperate reformBtn': { 32131: 35, 32132: 6 },
  'DevicesMainView.six slot6': { [silver]: 66_000, 33201: 23 },
  'DevicesDetailView strengBtn': { [silver]: 49_500, 33201: 17 },
  'DevicesDetailView starBtn': { 33202: 18 },
  'DevicesUpgradeView tabs/1': { 33202: 18 },
  'GodsuitDetailView strengBtn': { [silver]: 54_000, 32201: 5 },
  'GodsuitDetailView starBtn': { 32202: 18 },
  'GodsuitDetailView washBtn': { 32203: 4 },
  'HeroDetail.skills tabs/3': { 31503: 2 },
  'GodsuitMainView.compose kinds/0': { 32201: 5 },
  'GodsuitMainView.grown kinds/0': { 32201: 80 },
});

testDots('mid', {
  'mail tabs/1': [letter, unclaimed, at(mailbox, {})],
  mail: [letter, reported(ATTACK), reported(DEFENCE), reported(DETECT), reported(ATTACK, 1)],
  'mail tabs/0 boxTabs/0': [reported(ATTACK), reported(DEFENCE)],
  'mail tabs/0 boxTabs/1': [reported(DEFENCE), reported(DEFENCE, 1)],
  'mail tabs/0 boxTabs/2': [reported(DETECT), reported(ATTACK)],
  'more friends tabList/1': [at(social, { taken: new Set(upTo(28)) }), at(social, { taken: new Set(upTo(29)) })],
  'ChatMain socialBtn': [at(social, {}), at(social, { givers: new Map() })],
  'avatarHead talentBtn': [at(talents, {}), having({ lv: 9 })],
  'avatarHead rankBtn': [having({ mlgs: [] }), having({ mlgs: upTo(50) })],
  'taskEnterGp tabList/0': [at(mission, {}), allDone],
  'taskEnterGp tabList/1': [at(mission, {}), onlyBoxes, allDone],
  'taskEnterGp tabList/1 boxBtn': [onlyBoxes, allDone],
  'taskEnterGp tabList/2': [at(mission, {}), allDone],
  shop: [at(shop, { isSeen: false }), at(shop, { isSeen: true, until: later })],
  'RecruitHeroView tabs/0': [at(tavern, { usedFree: 5 }), at(tavern, { usedFree: 5, highAt: later })],
  'OfficialMain tabs/0': [at(offices, { holders: new Map() }), at(offices, { holders: held })],
  'OfficialMain tabs/1': [at(offices, { holders: new Map() }), at(offices, { holders: held })],
  'ProductionMainView kindTabs/1': [at(production, { works: [] }), at(production, { works: busy })],
  'WarHallView warPlayList/0/entryBtn': [
    at(arena, { ...noFights, c: 1 }),
    at(arena, { ...noFights, itg: 10 }),
    at(arena, noFights),
  ],
  'ArenaMain tabs/0': [at(arena, { ...noFights, c: 1 }), at(arena, noFights)],
  'ArenaMain arrayBtn': [at(standing, { hids: '1:20008' }), at(standing, {})],
  'ArenaMain reportBtn': [at(arena, { ...noFights, reports: [{ read: 0 }] }), at(arena, noFights)],
  'ArenaMain tabs/2 tabList/0': [at(arena, { ...noFights, itg: 10 }), at(arena, { ...noFights, itg: 9 })],
  'ArenaMain tabs/2 tabList/1': [
    at(arena, { ...noFights, yr: 4 }),
    at(arena, { ...noFights, yr: 10 }),
    at(arena, { ...noFights, yr: 4, ra: 1 }),
  ],
  'ArenaMain tabs/2 tabList/2': [
    at(arena, { ...noFights, yr: 12, yls: lucky }),
    [at(arena, { ...noFights, yr: 12, yls: lucky, la: 1 }), at(arena, { ...noFights, yr: 13, yls: lucky })],
  ],
  'BloodWarMain tabs/0': [at(bloodWar, { c: 1 }), at(bloodWar, { c: 9, run: undefined })],
  'KingBattleMain tabs/2': [at(duel, { hs: 3, aw: [1, 2] }), at(duel, { hs: 3, aw: [1, 2, 3] })],
  'TeamwarMainView arrayBtn': [at(teamWar, { hids: '' }), at(teamWar, { hids: '1:20008' })],
});

const chapters = new Map(upTo(400).map((id) => [id, upTo(60)]));
testDots('mid', {
  fight: [at(campaign, {}), at(campaign, { boxes: chapters } as object)],
  'MazeReward btnList/0': [at(maze, { passed: 10 }), at(maze, { passed: 9 })],
  'MazeReward btnList/1': [
    at(maze, { last: { place: 4, chapter: 16, isTaken: false } }),
    at(maze, { last: { place: 10, chapter: 16, isTaken: false } }),
    at(maze, { last: { place: 10, chapter: 16, isTaken: true } }),
  ],
  'Maze wjBtn': { [mazePoint]: 301 },
  'Maze zgBtn': { [mazePoint]: 563 },
});

testDots(
  'mid',
  {
    'league sysGp/1': [at(science, {}), at(science, { left: 19 })],
    'InvadeActivity tabs/2': [at(invasion, { prize: 1 }), at(invasion, { prize: 2 })],
    'league sysGp/5': [
      at(treasure, { digs: 1 }),
      [at(treasure, { freeAt: later }), at(treasure, { digs: 0, moreDigs: 1 })],
    ],
  },
  enterAlliance,
);
