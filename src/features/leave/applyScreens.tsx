import { useState, type ComponentType } from 'react';

import type { ApplyScreenProps } from './ApplyForm';
import { ApplyARScreen } from './ApplyARScreen';
import { ApplyLeaveScreen } from './ApplyLeaveScreen';
import { ApplyWFHScreen } from './ApplyWFHScreen';
import type { InputData } from './types';

/** Neither for somebody else nor for a day that was pressed: an open form takes in by itself what is said. */
const isSpoken = (given?: InputData) => !given || !!given.currentPageTitle;

/** A form that is open already starts anew when another screen fills it in for another day or person. */
const filledIn = (Form: ComponentType<ApplyScreenProps>) =>
  function FilledIn(props: ApplyScreenProps) {
    const given = props.route.params?.inputData;
    const [last, setLast] = useState({ given, times: 0 });
    if (given && given !== last.given) {
      const startsAnew = !isSpoken(given) || !isSpoken(last.given);
      setLast({ given, times: last.times + Number(startsAnew) });
    }
    return <Form key={last.times} {...props} />;
  };

export const LeaveForm = filledIn(ApplyLeaveScreen);
export const ARForm = filledIn(ApplyARScreen);
export const WFHForm = filledIn(ApplyWFHScreen);
