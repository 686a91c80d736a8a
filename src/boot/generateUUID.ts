/** Tells devices and starts apart, no more. `crypto.randomUUID` is missing in mini-game runtimes and on plain http pages. */
export const generateUUID = (): string =>
  'xxxxxxxx-xxxx-4xxx-8xxx-xxxxxxxxxxxx'.replace(/x/g, () => Math.floor(Math.random() * 16).toString(16));
