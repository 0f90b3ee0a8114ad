import { store, type StoreState } from '../store';
import type { TNEConfig } from '../types';
import { tneConfiguration, type Workflow } from './usualTNEConfig';

/** What some firms have besides. */
const usual = {
  ...tneConfiguration,
  SplitWith: { Visible: false },
  MultipleWorkFlow: { ...tneConfiguration.MultipleWorkFlow, uniqueExpenseTypes: [] as Workflow[] },
};

const isGroup = (value: unknown): value is TNEConfig => !!value && typeof value === 'object' && !Array.isArray(value);

/** What the firm says; where it says nothing, or something of another kind, it is as usual. */
const completed = <Config extends TNEConfig>(usually: Config, given: unknown): Config => {
  const own = isGroup(given) ? given : {};
  const entries = Object.entries(usually).map(([key, value]) => {
    if (isGroup(value)) return [key, completed(value, own[key])];
    return [key, Array.isArray(value) === Array.isArray(own[key]) ? (own[key] ?? value) : value];
  });
  return Object.fromEntries(entries);
};

const known = new WeakMap<TNEConfig, typeof usual>();

/**
 * How the firm has its travel and expense screens, complete: `useStore(getTNEConfig).isCostCenter.Label`, or
 * `getTNEConfig()` outside of components.
 */
export function getTNEConfig({ tneConfig }: Pick<StoreState, 'tneConfig'> = store.getState()) {
  const given = tneConfig ?? {};
  const config = known.get(given) ?? completed(usual, given);
  known.set(given, config);
  return config;
}
