/** How many there are in a state; each kind of count has a field of its own. */
export interface RecruitmentCountItem {
  Description: string;
  RrsCount?: number;
  InterviewCount?: number;
  CandidateCount?: number;
}

export type CountField = 'RrsCount' | 'InterviewCount' | 'CandidateCount';
