/** What is left out stays as it was. */
export interface Settings {
  /** The options that are on. */
  s?: number[];
  /** The quiet hours: from `k` to `v`, full hours from 0 to 23. */
  t?: { k: number; v: number };
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    SETTING_LOAD_REQ: Empty;
    SETTING_LOAD_RES: Settings;
    SETTING_PUSH: Settings;
    /** Each request flips the option. */
    SETTING_SELECT_REQ: { opt: number };
    SETTING_SELECT_RES: { opt: number };
    SETTING_UPDATETIME_REQ: { start: number; end: number };
    SETTING_UPDATETIME_RES: Settings;
  }
}
