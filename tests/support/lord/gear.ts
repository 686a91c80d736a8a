/** What a lord gives his heroes besides care. */
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { PackArtifactKind } from '#framework/ids/PackArtifactKind.ts';
import { ArtifactConst } from '#modules/equip/artifact/ArtifactConst.ts';
import { FeatherConst } from '#modules/equip/feather/FeatherConst.ts';
import { FetterStep, HeroConst } from '#modules/hero/hero/HeroConst.ts';
import { Buildings } from '#resource/tables/src/ids/buildings.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { levelOf } from '#server/modules/build/city.ts';
import { artifacts } from '#server/modules/equip/artifacts.ts';
import { feathers } from '#server/modules/equip/feathers.ts';
import { listOf } from '#server/modules/hero/Hero.ts';
import { allHeroes } from '#server/modules/hero/heroes.ts';
import type { Client } from '../client.ts';
import { build } from './city.ts';
import { recruitTen } from './heroes.ts';
import { sleepUntilTomorrow } from './modes.ts';
import { afford, ask, hurry } from './purse.ts';

/**
 * Each routine reads the lord's server-side state, picks a candidate and sends its request through
 * `ask`. Where the means are lacking, `awakenBond` recruits instead, and `giveWings` builds, buys
 * or sleeps. One call is thus one step: wings found by a call are put on by a later one.
 */
const { Artifact, Feather, Hero } = ControllerConst;

/** A bond whose heroes he has; until then he recruits. */
export async function awakenBond(client: Client): Promise<void> {
  const { lord } = client.server;
  const bonds = lord.tables.rows('hero_fetter').filter(({ level }) => level === 1);
  for (const { heroid, fetterid } of bonds) {
    const heroes = heroid.split(';').map(Number);
    // The request names one hero of the bond, the one whose own `fetterid` list contains it. A
    // bond without such a hero, or with a hero whom the lord lacks, is passed over.
    const shower = heroes.find((id) => listOf(lord.tables, id, 'fetterid').includes(fetterid));
    if (!shower || heroes.some((id) => lord.count(id) === 0)) continue;
    return ask(client, Hero, HeroConst.HERO_FETTER_REQ, shower, fetterid, FetterStep.activate);
  }
  await recruitTen(client);
}

export async function giveRelic(client: Client): Promise<void> {
  const { lord } = client.server;
  const fitsAll = ({ i }: { i: number }) => lord.tables.number('artifact_base', i, 'kind') === PackArtifactKind.ALLCAN;
  // Only a relic of kind `ALLCAN` will do, since the hero is chosen by quality alone. Without a
  // relic or a hero nothing is sent.
  const relic = lord.of(artifacts).all.find(fitsAll);
  const [best] = allHeroes(lord).toSorted((a, b) => b.quality - a.quality);
  if (relic && best) await ask(client, Artifact, ArtifactConst.ARTIFACT_PUT_ON_REQ, relic.u, best.id);
}

/** Wings that the lord finds in the Feather Hall, which has a few fragments a day. */
export async function giveWings(client: Client): Promise<void> {
  const { lord } = client.server;
  if (levelOf(lord, Buildings.featherHall) === 0) return build(client, Buildings.featherHall);
  const { wings, souls } = lord.of(feathers);
  const [wing] = wings.all;
  const [hero] = allHeroes(lord);
  if (wing && hero) return ask(client, Feather, FeatherConst.FEATHER_WEAR_REQ, { uid: wing.u, hid: hero.id });
  // With 30,000 silver, 70,000 are missing: one pack of 200,000 covers that, and `afford` buys
  // four. The 10,000 coins of `hurry` stay for the purchase below.
  await afford(client, [[Resources.silver, 100_000]], hurry);
  await ask(client, Feather, FeatherConst.FEATHER_BUY_REQ, true, 1);
  // Counted after buying and before identifying, so that the comparison below shows what
  // identifying alone brought. If it brought no soul and there are no wings, the day is over for
  // him.
  const found = souls.all.length;
  await ask(client, Feather, FeatherConst.FEATHER_IDENTIFY_REQ, false);
  if (wings.all.length === 0 && souls.all.length === found) await sleepUntilTomorrow(client);
}
