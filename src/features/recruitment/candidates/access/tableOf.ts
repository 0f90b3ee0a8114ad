import type { AllocationColumn } from './types';

export type Color = 'green' | 'red' | 'purple' | 'blue';

export interface TableColumn {
  label: string;
  color: Color;
  cells: { text: string; /** Of a unit's name, which is filled with it. */ color?: Color }[];
}

const palettes: Record<'onsite' | 'other', Color[]> = {
  onsite: ['green', 'green', 'red', 'purple', 'blue'],
  other: ['blue', 'green', 'red', 'purple', 'blue'],
};

/** The colours of one table, which go on from cell to cell unless they are to begin again. */
function colors() {
  const places = { onsite: -1, other: -1 };
  return (location: string | null | undefined, begins = false) => {
    const name = location === 'ONSITE' ? 'onsite' : 'other';
    places[name] = begins ? 0 : (places[name] + 1) % palettes[name].length;
    return palettes[name][places[name]];
  };
}

const labels = ['Billable', 'Fixed Price', 'Non Billable', 'Total'];

/** Who of a provider's people works for what: the units first, then their figures. */
export function tableOf(columns: AllocationColumn[], buLabel: string): TableColumn[] {
  const next = colors();
  return columns.map(({ RALabel, RAValues, BULocationValues }, i) => {
    const values = RAValues ?? [];
    const color = next('');
    const isNamed = !/^\s*[-+]?\.?\d/.test(String(values[0] ?? ''));
    return {
      label: [buLabel, ...labels][i] ?? RALabel ?? '',
      color,
      cells: values.map((value, row) => ({
        text: value === null ? '--' : String(value),
        color: i === 0 ? next(BULocationValues?.[row], isNamed) : undefined,
      })),
    };
  });
}
