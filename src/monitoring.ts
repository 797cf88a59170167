import { environment } from '@env/environment';

/** Brings the monitoring agent, where the deployment has one. The app never waits for it, nor needs it. */
export function loadMonitoring(): void {
  if (!environment.MONITORING_SCRIPT) return;
  const script = document.createElement('script');
  script.src = environment.MONITORING_SCRIPT;
  script.async = true;
  document.head.append(script);
}
