/** Which candidates the board shows: those that it was opened for, else those that wait for people in the user's role. */
export function statusToAsk(filter: string | undefined, role: string | undefined) {
  if (filter === 'Ready For Process') return 'Submitted';
  return filter || (role?.toLowerCase() === 'recruiter' ? 'Submitted' : 'Sent For Shortlisting');
}
