/** What the warehouse tells. What is left out, or below 0, stays as it was. */
export interface StorageUpdate {
  /** The city's output in an hour: wood, stone, iron, food, silver. */
  wp?: number;
  sp?: number;
  ip?: number;
  fp?: number;
  silp?: number;
  /** How much of each the city can hold. */
  sw?: number;
  sst?: number;
  si?: number;
  sf?: number;
  ss?: number;
  /** The warehouse's own part of that. */
  st?: number;
  /** How much of each no enemy can take. */
  pt?: number;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    BUILD_STORAGE_REQ: Empty;
    BUILD_STORAGE_RES: StorageUpdate;
    BUILD_STORAGE_PUSH: StorageUpdate;
  }
}
