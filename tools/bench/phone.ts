/** How long a player waits on a phone, whose processor is a sixth as fast, for the screens that he opens most. */
import type { Player } from '../player.ts';
import { type Figure, type Measure, middle } from './kit/Figure.ts';
import { enter, startPlayer } from './views/enter.ts';

type Times = readonly [answered: number, whole: number];

const runs = 3;
const slowness = 6;
const aims: Times = [100, 250];

/** By their names in the gallery: what the bottom bar, the rings of the buildings and the quests lead to. */
const opened = [
  'HeroMain',
  'HeroDetail',
  'PackMainView',
  'MissionMain',
  'Mail',
  'ChatMain',
  'LeagueActive',
  'BuildUpgrade',
  'BuildDetail',
  'CampNew',
  'HospitalView',
  'StorageView',
  'RecruitHeroView',
  'Battle',
  'Embattle',
  'ShopMain',
  'ActivityMain',
  'AvatarDetailView',
  'ArenaMain',
  'SocialMain',
];

/** Each for the first time of a session, one after the other. */
async function openEach(player: Player, names: readonly string[]): Promise<Map<string, Times>> {
  const page = await enter(player);
  await page.evaluate(`bench.choose(${JSON.stringify(names)})`);
  const session = await page.context().newCDPSession(page);
  const times = new Map<string, Times>();
  for (;;) {
    const name = await page.evaluate<string | undefined>('bench.next()');
    if (name === undefined) break;
    if (name.includes('.')) continue;
    await session.send('Emulation.setCPUThrottlingRate', { rate: slowness });
    times.set(name, await page.evaluate<Times>('bench.tap()'));
    await session.send('Emulation.setCPUThrottlingRate', { rate: 1 });
    await page.evaluate('bench.close()');
  }
  await page.context().close();
  return times;
}

export const measure: Measure = async (names) => {
  const player = await startPlayer();
  try {
    const all: Map<string, Times>[] = [];
    for (let run = 0; run < runs; run++) all.push(await openEach(player, names.length > 0 ? names : opened));
    const figures = [...(all[0]?.keys() ?? [])].flatMap((name): Figure[] => {
      const of = (which: 0 | 1) => middle(all.map((times) => times.get(name)?.[which] ?? 0));
      return [
        { what: `${name}: answered`, value: of(0), unit: 'ms', aim: aims[0] },
        { what: '… whole', value: of(1), unit: 'ms', aim: aims[1] },
      ];
    });
    return figures;
  } finally {
    await player.close();
  }
};
