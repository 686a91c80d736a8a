/**
 * What modules call of others that are not there yet, as `framework/later.ts` says. When such a class exists, import it
 * and take its line away.
 */
declare module '../framework/later.ts' {
  interface Later {
    ActivityConfig: { readonly base: Readonly<Record<string, { readonly id: number }>> };
    CityWallUtil: { getTrapCapacity(): number };
    FightConfig: { getArms(row: number): { readonly strength: number } | undefined };
    WorldConfig: { getInitValue(key: string): string | number | undefined };
  }
}

export {};
