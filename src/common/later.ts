/**
 * What `common/` calls of modules that import it themselves, or that do not exist yet. Each puts its class in when its file is loaded, as
 * `framework/later.ts` says.
 */
declare module '#framework/later.ts' {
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
    HomeUtils: { openBuySecondQueue(): void };
    BuildConfig: { getBaseById(id: number): { readonly name: string } | undefined };
  }
}
