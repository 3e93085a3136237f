export { GradientView } from './GradientView';
export { linearGradient } from './linearGradient';
