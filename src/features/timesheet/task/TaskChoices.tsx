import { Hint } from '@/component/screen/Walkthrough';
import { SearchableDropdown } from '@/controls/dropdown/SearchableDropdown';
import { CopilotInstructions } from '@/core/voice/voiceHints';

import type { TimesheetLookup } from '../types';
import { needsOf } from './taskForm';
import type { TaskFields } from './useTaskForm';

interface TaskChoicesProps {
  task: Pick<TaskFields, 'form' | 'lists' | 'chooseProject' | 'choice' | 'spoken'>;
}

/** Project, kind and place of a task. */
export function TaskChoices({ task }: TaskChoicesProps) {
  const { form, lists, spoken } = task;
  const needs = needsOf(form.project);

  const choice = (
    order: number,
    hint: string,
    field: 'sdlc' | 'workItem' | 'workProduct' | 'location',
    options: TimesheetLookup[],
    heading: string,
    searchPlaceHolder?: string,
  ) => {
    const list = field === 'location' ? lists.locations : lists.lookups;
    return (
      <Hint order={order} text={hint}>
        <SearchableDropdown
          {...task.choice(field)}
          {...spoken[field][0]}
          selected={form[field]}
          options={options}
          onPressEmpty={list.failure && list.reload}
          heading={heading}
          defaultText={`Select ${heading}`}
          searchPlaceHolder={searchPlaceHolder ?? `Search ${heading}`}
          searchKey="LookupName"
          rowKeyExtractor={({ LookupId }) => LookupId}
          rowValueExtractor={({ LookupName }) => LookupName}
        />
      </Hint>
    );
  };

  return (
    <>
      <Hint order={1} text={CopilotInstructions.selectProject}>
        <SearchableDropdown
          {...task.choice('project')}
          {...spoken.project[0]}
          onSelectItem={task.chooseProject}
          options={lists.projects.rows}
          onPressEmpty={lists.projects.failure && lists.projects.reload}
          heading="Project"
          defaultText="Select Project"
          searchPlaceHolder="Search Project"
          searchKey="ProjectName"
          rowKeyExtractor={({ ProjectConfigId }) => ProjectConfigId}
          rowValueExtractor={({ ProjectName }) => ProjectName}
        />
      </Hint>
      {needs.sdlc && choice(2, CopilotInstructions.selectSdlc, 'sdlc', lists.sdlcs, 'SDLC')}
      {choice(3, CopilotInstructions.selectWorkItemType, 'workItem', lists.workItems, 'Work Item Type')}
      {needs.workProduct &&
        choice(4, CopilotInstructions.selectWorkProductType, 'workProduct', lists.workProducts, 'Work Product Type')}
      {choice(5, CopilotInstructions.selectLocation, 'location', lists.locations.rows, 'Location', 'Search location')}
    </>
  );
}
