/*
 * Runs `isTrusted` as on a phone, with scripted probes and one scripted status for ordinary
 * requests, and checks whether the connection is trusted and whether the app is closed. Fake
 * timers play the minute that the retries may take, while a loop answers ordinary requests as they
 * turn up. A last question then shows what remains of the first proof.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { HandleErrorsService } from '../handle-errors/handle-errors.service';
import { LoadingService } from '../loading/loading.service';
import { DevicePlatform, PinnedHttp } from '../platform/platform';
import { CertificateService } from './certificate.service';

afterEach(() => vi.useRealTimers());

/** What becomes of each probe, one after the other, and of an ordinary request: its status, or 0 without a line. */
it.each([
  { probes: ['answer'], status: 0, isTrusted: true, isClosed: false },
  { probes: ['break', 'break', 'answer'], status: 0, isTrusted: true, isClosed: false },
  { probes: ['silence', 'break', 'break', 'answer'], status: 200, isTrusted: true, isClosed: false },
  { probes: ['break', 'break', 'break', 'break'], status: 0, isTrusted: false, isClosed: false },
  { probes: ['break', 'break', 'break', 'break'], status: 200, isTrusted: false, isClosed: true },
  { probes: ['silence', 'silence', 'silence', 'silence'], status: 503, isTrusted: false, isClosed: true },
])('probes $probes, an ordinary status $status: $isTrusted', async ({ probes, status, isTrusted, isClosed }) => {
  vi.useFakeTimers();
  const left = [...probes];
  const probe = () => {
    const fate = left.shift();
    // This promise never settles, so only the service's own limit of 10 s ends the wait.
    if (fate === 'silence') return new Promise(() => {});
    return fate === 'answer' ? Promise.resolve() : Promise.reject(new Error('No line.'));
  };
  const errors = { isConnectionUnsafe: false, setIsErrorTSL: (value: boolean) => (errors.isConnectionUnsafe = value) };
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      { provide: DevicePlatform, useValue: { isPhone: true } },
      { provide: PinnedHttp, useValue: { probe } },
      { provide: LoadingService, useValue: { during: <T>(work: () => T) => work() } },
      { provide: HandleErrorsService, useValue: errors },
    ],
  });
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const certificate = TestBed.inject(CertificateService);
  const trust = certificate.isTrusted();
  // Sixty seconds cover the slowest row: four silent probes of 10 s and three pauses of 2 s make
  // 46 s.
  for (let second = 0; second < 60; second++) {
    await vi.advanceTimersByTimeAsync(1000);
    for (const request of TestBed.inject(HttpTestingController).match(() => true)) {
      if (status) request.flush(null, { status, statusText: 'Told' });
      else request.error(new ProgressEvent('error'));
    }
  }
  expect(await trust).toBe(isTrusted);
  expect(errors.isConnectionUnsafe).toBe(isClosed);
  // An empty list proves that the service sent at least as many probes as the row scripts.
  expect(left).toEqual([]);
  // A line that broke is no verdict: the next password asks again.
  left.push('answer');
  // When the app was closed, the failed proof is kept and gives false without a new probe. After a
  // broken line it was dropped, so the added answer is used and proves the certificate.
  expect(await certificate.isTrusted()).toBe(!isClosed);
});
