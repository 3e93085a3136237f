import { fileLogger } from './fileLogger';

export const useFileLogger = () => fileLogger;
