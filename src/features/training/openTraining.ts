import { RootNavigation } from '@/core/RootNavigation';
import { Routes, type ParamsOf } from '@/core/routes';

type Params = ParamsOf<'TRAINING_DETAIL'>;

/** Shows one training. A manager who comes from somebody's list says whose. */
export const openTraining = (training: Params['training'], extra: Params['extra'] = {}) =>
  RootNavigation.navigate(Routes.TrainingDetail, { training, extra });
