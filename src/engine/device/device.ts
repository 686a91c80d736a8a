/** Tests and shells change what does not fit them. */
interface Device {
  /** False where a native shell runs the client, and in tests. */
  isWebPage: boolean;
  isMobile: boolean;
  /** The operating system, such as "iOS", "Android" or "Windows"; empty if it is not known. */
  system: string;
}

const systems = [
  ['iOS', /iPhone|iPad|iPod/],
  ['Android', /Android/],
  ['Windows', /Windows/],
  ['macOS', /Mac OS/],
  ['Linux', /Linux/],
] as const;

/** Reads what the browser says of itself. An iPad calls itself a Mac, but no Mac has a touch screen. */
export function readDevice(userAgent: string, touchPoints: number): Omit<Device, 'isWebPage'> {
  const name = systems.find(([, pattern]) => pattern.test(userAgent))?.[0] ?? '';
  const system = name === 'macOS' && touchPoints > 1 ? 'iOS' : name;
  return { isMobile: system === 'iOS' || system === 'Android' || /Mobile/.test(userAgent), system };
}

const isWebPage = typeof document !== 'undefined' && !globalThis.nativeShell;

export const device: Device = {
  isWebPage,
  ...(typeof document === 'undefined'
    ? { isMobile: false, system: '' }
    : readDevice(navigator.userAgent, navigator.maxTouchPoints)),
};
