import { EmptyList } from './EmptyList';

export const NoRecordsView = ({ value }: { value?: string }) => <EmptyList text={value || 'No records to display.'} />;
