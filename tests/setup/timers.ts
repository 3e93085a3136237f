// The client's timers, such as those of retries, may still be running when the tests of a file have ended. They must not
// keep Jest's processes from exiting.
globalThis.setTimeout = new Proxy(setTimeout, { apply: (start, _, args) => Reflect.apply(start, null, args).unref() });
