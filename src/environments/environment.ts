import { isDevMode } from '@angular/core';
import { deployment } from './deployment';

/** The one configuration record: the deployment's settings and the tuning numbers that all deployments share. */
export const environment = {
  ...deployment,
  /** True in every optimised build; the offline worker is registered only there. */
  production: !isDevMode(),
  GENERAL: {
    CONFIG: {
      /** Milliseconds. */
      TIMEOUT_REQUEST: 60000,
      DEFAULT_MAX_RETRIES: 0,
      DEFAULT_TIME_RETRY: 1000,
      DEFAULT_BACKOFF: 1000,
      /** Seconds. */
      TIMEOUT_IDLE: 30,
      TIME_IDLE: 600,
    },
  },
  CONSOLIDATED_POSITION_MODULE: {
    GET_POSITION: { DAYS_BEFORE: 1 },
    GET_MOVEMENT: { MONTHS_BEFORE: 3 },
  },
};
