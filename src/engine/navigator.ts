// The drawing library reads `navigator` while it loads; Node 20 has none. This file must be imported before it.
if (!('navigator' in globalThis)) {
  Object.defineProperty(globalThis, 'navigator', { value: { userAgent: 'node' }, configurable: true });
}
