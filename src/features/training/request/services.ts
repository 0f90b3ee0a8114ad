import { call } from '@/core/sending/call';

import { training } from '../services';
import type { AdHocTrainingRequest } from './types';

export const PostSubmitTrainingRequest = (request: AdHocTrainingRequest) =>
  call({ ...training, post: 'training/requestAdHocTraining', body: request });
