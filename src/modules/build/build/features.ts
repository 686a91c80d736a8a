import type { BuildId } from '#framework/ids/BuildId.ts';
import type { BuildActionType } from './BuildActionType.ts';
import type { BuildBubbleType } from './BuildBubbleType.ts';
import type { BuildVo } from './records/BuildVo.ts';
import type { Deed } from './ring/deeds.ts';
import type { Work } from './signs/countdowns.ts';
import type { BaseRow } from './tables/rows.ts';

/**
 * The record of each building that has a class of its own, so that `getBuildDataById` gives the right one. Its module adds
 * it:
 *
 *     declare module './features.ts' {
 *       interface BuildingRecords {
 *         [BuildId.HOSPITAL]: HospitalVo;
 *       }
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: the modules fill it
export interface BuildingRecords {}

type RecordOf<Id> = Id extends keyof BuildingRecords ? BuildingRecords[Id] & BuildVo : BuildVo;

/** Something that can be fetched or done in a building, and that a sign over its roof announces. */
export interface Sign<Building extends BuildVo> {
  readonly kind: BuildBubbleType;
  isDue(building: Building): boolean | undefined;
  /** What comes with the kind: a product, a hero. */
  param?(building: Building): number | undefined;
  tapped(building: Building): unknown;
  /** Whether a tap on the building does the same, instead of asking what the player wants. */
  isQuick?(building: Building): boolean;
}

/** What a module makes of its building. */
export interface BuildingFeature<Building extends BuildVo> {
  /** Its class of record, if there is more to remember than a `BuildVo` does. */
  readonly record?: new (
    row: BaseRow,
  ) => Building;
  /** What it works on besides its own growth: the countdown over its roof. */
  readonly work?: Work<Building>;
  /** The first one that is due is shown. */
  readonly signs?: readonly Sign<Building>[];
  /** What moves over the roof: nobody works there, or the wounded wait. */
  readonly effect?: { readonly name: 'idle' | 'wounded'; shows(building: Building): boolean };
  /** Opens its screen. */
  enter?(): unknown;
  /** What the buttons of its ring do that no other building has. */
  readonly deeds?: { readonly [Action in BuildActionType]?: Deed<Building> };
}

const features = new Map<number, BuildingFeature<BuildVo>>();

/** A module brings what it makes of its building: `addBuilding(BuildId.HOSPITAL, { record: HospitalVo, … })`. */
export const addBuilding = <Id extends BuildId>(id: Id, feature: BuildingFeature<RecordOf<Id>>): void =>
  // The city asks it only about buildings with its own record.
  void features.set(id, feature as unknown as BuildingFeature<BuildVo>);

export const featureOf = ({ id }: { readonly id: number }): BuildingFeature<BuildVo> | undefined => features.get(id);
