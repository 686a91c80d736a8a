/** Ids of the scenes. */
export const SceneConsts = {
  SELECTSERVER: 'SELECTSERVER',
  HOME: 'HOME',
  WORLD: 'WORLD',
  AVATAR_CREATE: 'AVATAR_CREATE',
  GUIDECHAPTER: 'GUIDECHAPTER',
} as const;

/**
 * The union of the texts above, so a misspelt scene does not compile.
 */
export type SceneId = (typeof SceneConsts)[keyof typeof SceneConsts];
