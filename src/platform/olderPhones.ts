import 'temporal-polyfill/global';

// What the app may use although iOS 17.0 or Chrome 119 lacks it. `lib` in tsconfig.json names the same of the language:
// nothing newer compiles. Of the browser's own functions, `scripts/houseRules.grit` names what stays out of reach.

Map.groupBy ??= <K, T>(items: Iterable<T>, keyOf: (item: T, index: number) => K) => {
  const groups = new Map<K, T[]>();
  let index = 0;
  for (const item of items) {
    const key = keyOf(item, index++);
    if (!groups.get(key)?.push(item)) groups.set(key, [item]);
  }
  return groups;
};

Promise.withResolvers ??= <T>() => {
  let ends!: Omit<PromiseWithResolvers<T>, 'promise'>;
  const promise = new Promise<T>((resolve, reject) => {
    ends = { resolve, reject };
  });
  return { promise, ...ends };
};

URL.canParse ??= (url, base) => {
  try {
    return Boolean(new URL(url, base));
  } catch {
    return false;
  }
};

// @ts-expect-error The types of a package can make more of it known. That package goes into `paths` in tsconfig.json.
export type TooNew = ObjectConstructor['groupBy'];
