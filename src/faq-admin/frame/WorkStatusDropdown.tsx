export { useWorkStatusOptions } from './useWorkStatusOptions';
