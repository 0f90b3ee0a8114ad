export const RequestTrainingScreen = () => null;
