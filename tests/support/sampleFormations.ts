import { assign } from '#engine/assign.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { Positions } from '#modules/fight/embattle/data/lineUps.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import type { EmbattleRecord } from '#modules/fight/embattle/EmbattleRecord.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import { ViewDotMsg } from '#modules/world/world/records/ViewDotMsg.ts';
import { loadedModel } from './models.ts';

/** What the gallery and the tests open formations with. */

type Fields = () => Omit<EmbattleRecord, 'battleType'>;

/** `'Embattle.BOSS': formation('BOSS')`, with the fields that this battle reads. */
export const formation =
  (type: keyof typeof EmbattleType, fields: Fields = () => ({})) =>
  () =>
    [{ battleType: EmbattleType[type], ...fields() }] as const;

export const savedHeroes = (): Positions =>
  loadedModel(ControllerConst.Hero).getCommonBattleArray()?.getHidsDict() ?? {};

export const rivals = [20001, 20004, 20008, 20005, 20029, 20042];

/** A group of monsters, and who stands where in it. */
export const monsters = 100_008;
export const crew = () =>
  Object.entries(NpcConfig.getMonsterIds(monsters)).map(([pos, bid]) => ({ pos: Number(pos), bid }));

/** An object of the map. Its name and level are as given, also where the table of its kind does not exist yet. */
const dot = (t: ViewDotType, tid: number, n: string, al: number): ViewDotMsg =>
  assign(new ViewDotMsg({ t, tid, x: 212, y: 187, n, al }, 212_187), { dotName: n, dotLv: al });

export const hunted = (type: ViewDotType, name: string) => () => ({
  viewDotMsg: dot(type, 1, name, 1),
  rebelAskTime: 1,
});
export const target = (type: ViewDotType, name: string) => () => ({
  viewDotMsg: dot(type, 1, name, 12),
  teamAtkTime: 300,
});
export const mine = (type: ViewDotType, row: number, name: string) => () => ({ viewDotMsg: dot(type, row, name, 1) });
export const heldStage = (name: string) => () => ({ prewar: { id: 7, monsters, name } });
