import { onTestFinished } from 'vitest';

/** Gives something that all tests share other members until the test ends: `lend(later, { BuildConfig: … })`. */
export function lend<Target extends object>(target: Target, members: Partial<Target>): void {
  const before = Object.fromEntries(Object.keys(members).map((name) => [name, target[name as keyof Target]]));
  Object.assign(target, members);
  onTestFinished(() => void Object.assign(target, before));
}
