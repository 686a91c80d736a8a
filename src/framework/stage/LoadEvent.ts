/** Steps of the start, told by `App.GameMain`. */
export const LoadEvent = {
  INIT_COMPLETE: 'INIT_COMPLETE',
  LOGIN_COMPLETE: 'LOGIN_COMPLETE',
  DATA_LOAD_COMPLETE: 'DATA_LOAD_COMPLETE',
  SCENE_ENTER: 'SCENE_ENTER',
} as const;

export type LoadEvent = keyof typeof LoadEvent;

declare module '#engine/display/Part.ts' {
  interface PartEvents extends Record<keyof typeof LoadEvent, undefined> {}
}
