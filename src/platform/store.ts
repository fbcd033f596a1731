/** Whoever wants to hear of something that changes outside React. Each listener is held once. */
export interface Listeners {
  readonly subscribe: (listener: () => void) => () => void;
  readonly tell: () => void;
}

/** `watch` follows a source of changes as long as anybody listens, and returns how to end that. */
export function createListeners(watch?: () => () => void): Listeners {
  const listeners = new Set<() => void>();
  let stop: (() => void) | undefined;
  return {
    subscribe(listener) {
      listeners.add(listener);
      stop ??= watch?.();
      return () => {
        listeners.delete(listener);
        if (listeners.size > 0) return;
        stop?.();
        stop = undefined;
      };
    },
    tell() {
      for (const listener of [...listeners]) listener();
    },
  };
}

/** A value outside React: commands read and write it directly, components through `useStore`. */
export interface Store<T extends object> {
  readonly get: () => T;
  /** Replaces the given members and tells the listeners, unless all of them are the same as before. */
  readonly set: (change: Partial<T>) => void;
  readonly subscribe: Listeners['subscribe'];
  /** Tells what `select` takes of the value, now and after every change of that. Nothing at first is nothing to tell. */
  readonly follow: <Selected>(
    select: (value: T) => Selected | undefined,
    react: (selected: Selected | undefined, previous: Selected | undefined) => void,
  ) => () => void;
}

export function createStore<T extends object>(initial: T, watch?: () => () => void): Store<T> {
  let value = initial;
  const { subscribe, tell } = createListeners(watch);
  return {
    get: () => value,
    set(change) {
      const keys = Object.keys(change) as (keyof T)[];
      if (keys.every((key) => Object.is(value[key], change[key]))) return;
      value = { ...value, ...change };
      tell();
    },
    subscribe,
    follow(select, react) {
      let last: ReturnType<typeof select>;
      const look = () => {
        const selected = select(value);
        const previous = last;
        if (Object.is(selected, previous)) return;
        last = selected;
        react(selected, previous);
      };
      look();
      return subscribe(look);
    },
  };
}
