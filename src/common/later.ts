import type { Rect } from '../framework/kit/MathUtils.ts';

/**
 * What `common/` calls of modules that import it themselves. Each puts its class in when its file is loaded, as
 * `framework/later.ts` says.
 */
declare module '../framework/later.ts' {
  interface Later {
    AvatarUtil: {
      /** Whether a system is open to the player; if not, a toast says why, unless told not to. */
      getIsSysOpen(system: number, showTip?: boolean): boolean;
    };
    AvatarConfig: {
      /** Notices of the channel to which players can subscribe. */
      readonly wxSubscribe: Readonly<
        Record<
          string,
          {
            readonly id: number;
            /** What the channel calls it. */
            readonly subscribeid: number | string;
            /** 1: it is not offered. */
            readonly ishide?: number;
            readonly ticktext: string;
          }
        >
      >;
    };
    ActivityUtil: {
      getActivityModelById(id: number): { readonly actData?: { readonly type: number } } | undefined;
    };
    /** Each makes a record as if the player owned the thing. */
    EquipUtils: { createEquipVo(id: number): object | undefined };
    ArmorConfig: { getArmorVoByID(id: number): object | undefined };
    FeatherConfig: {
      getFeatherOrSoulVo(id: number): object | undefined;
      openDetailView(record: object): void;
    };
    BuildConfig: { getBaseById(id: number): { readonly name: string } | undefined };
    /** Where the ship lies on the map of the city. */
    ShipPos: Rect;
    MissionConfig: { getInitValue(key: string): string | undefined };
    PlotConfig: {
      /** Type 1 shows a hero, whose id is the parameter. */
      parseScriptWorld(line: string): { readonly type: number; readonly param: number | string };
    };
  }
}
