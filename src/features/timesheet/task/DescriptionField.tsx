import type { ComponentProps } from 'react';

import { Field } from '@/component/basic/Field';

/** What was done, in as many lines as it takes. */
export const DescriptionField = (typed: Pick<ComponentProps<typeof Field>, 'value' | 'onChangeText' | 'fault'>) => (
  <Field label="Description" multiline spellCheck autoCorrect={false} autoCapitalize="none" {...typed} />
);
