/*
 * Keeps a lord's relics in a `Stock` and answers the requests to wear, strengthen, lock and share
 * them. Who wears a relic is written on the relic itself, in `w`, so a hero's gear is found by
 * searching the stock. Strengthening hands the chosen items and relics to `feed`, then raises the
 * quality, and only then lets the relic grow on its ladder. `heroGear` turns the level reached
 * into bonuses and a charm for the hero.
 */
import { toNumbers } from '#common/cells/pairs.ts';
import { product, sum } from '#common/text/decimals.ts';
import { assign } from '#engine/assign.ts';
import { AttrType } from '#framework/ids/AttrType.ts';
import { PackArtifactKind } from '#framework/ids/PackArtifactKind.ts';
import { PackEff } from '#framework/ids/PackEff.ts';
import { SharedKind } from '#modules/chat/chat/ChatConst.ts';
import type { Ladder } from '#modules/equip/strengthen/levelRules.ts';
import type { Column } from '#resource/tables/src/ids/columns.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { share } from '../chat/board.ts';
import type { Hero } from '../hero/Hero.ts';
import { heroOf } from '../hero/heroes.ts';
import { feed, grow, worthOf } from './feeding.ts';
import { piecesOf, Stock } from './Stock.ts';
import { startingArtifacts } from './starting.ts';
import { putOn, refit, takeOff } from './wearing.ts';

/**
 * `i` is the row in `artifact_base`, `w` the id of the hero who wears it or 0, `sl` its level,
 * `lock` 1 or 0, `ct` the time when it was made, and `qua` its row in `artifact_quality`.
 */
type Artifact = { readonly u: string } & Record<'i' | 'w' | 'sl' | 'exp' | 'lock' | 'ct' | 'qua', number>;

/** The relics of the heroes. */
export const artifacts: GameModule<Stock<Artifact>> = {
  state(lord) {
    const stock = new Stock<Artifact>('r');
    // What the start brings is spread last, so it replaces the values of a new relic.
    for (const progress of startingArtifacts(lord)) stock.add({ ...newArtifact(lord, 0), ...progress });
    return stock;
  },

  goals: { relic: (lord) => lord.of(artifacts).all.filter(({ w }) => w).length },

  requests: handlers({
    ARTIFACT_LOAD_REQ: (lord) => ({ as: lord.of(artifacts).all }),

    ARTIFACT_PUT_ON_REQ(lord, { uid, hid }) {
      const { tables } = lord;
      const artifact = lord.of(artifacts).get(uid);
      const kind = tables.number('artifact_base', artifact.i, 'kind');
      if (!isOpen(lord, heroOf(lord, hid))) refuse(Reason.notOpen);
      // A relic of the kind `ALLCAN` fits heroes of any kind; another one must be of the hero's
      // own kind.
      if (kind !== PackArtifactKind.ALLCAN && kind !== tables.number('hero_info', hid, 'kind')) refuse(Reason.unknown);
      return { as: putOn(lord, artifact, hid, lord.of(artifacts).all) };
    },

    ARTIFACT_TAKE_OFF_REQ: (lord, { uid }) => ({ as: takeOff(lord, lord.of(artifacts).get(uid)) }),

    ARTIFACT_INTENSIFY_REQ(lord, { uid, iparam, aparam }) {
      const { tables } = lord;
      const fed = lord.of(artifacts).get(uid);
      // The number of rows serves as the highest quality, which needs rows numbered from 1 without
      // gaps. The same goes for the levels below.
      const topGrade = tables.rows('artifact_quality').length;
      if (fed.sl >= tables.rows('artifact_level').length) refuse(Reason.highestLevel);
      const { exp, str, items, eaten } = feed(lord, {
        stock: lord.of(artifacts),
        fed,
        items: iparam,
        uids: aparam,
        price: tables.text('artifact_init', 'needMoney', 'value'),
        expOfItem({ effecttype, param }) {
          // An item that raises the quality counts only while the relic is below the top one.
          const fits = effecttype === PackEff.ARTIFACTEXP || (effecttype === PackEff.ARTIFACTUP && fed.qua < topGrade);
          return fits ? Number(param ?? 0) : undefined;
        },
        expOfPiece(piece) {
          // A relic that is worn or locked has no worth as food.
          if (piece.w || piece.lock) return undefined;
          const own = tables.number('artifact_base', piece.i, 'strexp');
          return worthOf(piece, ladderOf(lord, piece), own, tables.setting('equip_init', 'strprob'));
        },
      });
      if (eaten.length > 0)
        lord.change(
          'rai',
          eaten.map(({ u }) => u),
        );
      // An item that raises the quality adds 1 per unit, and an eaten relic adds its own quality
      // if it has the same `i`. Quality 2 with two such items and one eaten twin of quality 1
      // makes 2 + 2 + 1 = 5, as far as the top allows.
      const raises = [
        ...items.map(([id, units]) =>
          tables.number('item_base', id, 'effecttype') === PackEff.ARTIFACTUP ? units : 0,
        ),
        ...eaten.map(({ i, qua }) => (i === fed.i ? qua : 0)),
      ];
      // Must come before `grow`: the ladder takes its cap from `qua` when it is built, so
      // experience from this same feeding can already use the higher cap.
      fed.qua = Math.min(topGrade, sum(fed.qua, ...raises));
      grow(fed, exp, ladderOf(lord, fed));
      refit(lord, fed.w);
      return { as: [fed], str };
    },

    // Type 1 locks the relic, any other value unlocks it.
    ARTIFACT_LOCK_REQ: (lord, { uid, type }) => ({
      as: [assign(lord.of(artifacts).get(uid), { lock: Number(type === 1) })],
    }),

    ARTIFACT_SHARE_REQ(lord, { uid, channel }) {
      const avo = lord.of(artifacts).get(uid);
      share(lord, channel, SharedKind.artifact, [lord.tables.text('artifact_base', avo.i, 'name')], { avo });
    },
  }),

  holds: [
    piecesOf([70_001, 79_998], 'artifact_base', 'uai', (lord, id) => lord.of(artifacts).add(newArtifact(lord, id))),
  ],

  heroGear(lord, hero) {
    const worn = lord.of(artifacts).all.find(({ w }) => w === hero);
    if (!worn) return { bonuses: [] };
    const cell = (column: Column<'artifact_base'>) => toNumbers(lord.tables.text('artifact_base', worn.i, column));
    const values = cell(`lv${worn.sl}`);
    // Attributes and values belong together by their place in the two cells; an attribute without
    // a value counts 0.
    const bonuses = cell('attribute').map((attr, at) => ({ attr, value: values[at] ?? 0, type: AttrType.VAL }));
    // The charm begins at level 1 and gains one for every `effectAdd` levels: if that is 5, a
    // relic of level 12 gives floor(12 / 5) + 1 = 3.
    const level = Math.floor(worn.sl / lord.tables.setting('artifact_init', 'effectAdd')) + 1;
    return { bonuses, charms: [{ id: lord.tables.number('artifact_base', worn.i, 'skill'), level }] };
  },
};

const isOpen = ({ tables }: Lord, { quality }: Hero) => quality >= tables.setting('hero_init', 'openArtifact');

/** Frees the relic of a hero who can no longer wear one. */
export function freeClosedRelic(lord: Lord, hero: Hero): void {
  const worn = lord.of(artifacts).all.find(({ w }) => w === hero.id);
  // Only `w` is cleared; nothing is sent to the client from here.
  if (worn && !isOpen(lord, hero)) worn.w = 0;
}

const newArtifact = ({ now }: Lord, i: number) => ({ i, w: 0, sl: 0, exp: 0, lock: 0, ct: now, qua: 1 });

/**
 * `need` is worked out anew for each level asked about, say 100 × 1.5 = 150, while `cap` is fixed
 * at once. After a change of `qua` a new ladder is needed.
 */
const ladderOf = ({ tables }: Lord, { i, qua }: Artifact): Ladder => ({
  need: (level) =>
    product(tables.number('artifact_level', level, 'exp'), tables.number('artifact_base', i, 'levelparm')),
  cap: tables.number('artifact_quality', qua, 'strengmax'),
});
