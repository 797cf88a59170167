import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { format } from 'date-fns';
import { EMPTY } from 'rxjs';
import { HandleErrorsService } from '../handle-errors/handle-errors.service';
import { LoadingService } from '../loading/loading.service';
import { PaymentWindows } from '../platform/platform';
import { DateService } from '../date/date.service';
import { platformProviders } from '../platform/platform.providers';
import { TranslateCustomService } from '../translate/translate-custom.service';
import { UserService } from '../user/user.service';
import { ContributionService } from './contribution.service';
import { ContributionsModalsService } from './contributions-modals.service';

it.each([
  ['OK', 200, { codeStatus: 'OK' }, 'done', 0],
  ['OK and a fault', 200, { codeStatus: 'OK', errorMessage: 'Task timed out' }, 'unknown', 0],
  ['another word', 200, { codeStatus: 'PROCESSING' }, 'unknown', 0],
  ['nothing', 200, null, 'unknown', 0],
  ['a fault', 500, {}, 'unknown', 0],
  ['a refusal', 400, {}, 'refused', 1],
])('a contribution without the gateway, answered by %s', async (_, status, answer, state, again) => {
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      ...(await platformProviders()),
      { provide: ContributionsModalsService, useValue: {} },
      { provide: HandleErrorsService, useValue: {} },
      { provide: LoadingService, useValue: { during: (work: () => unknown) => work() } },
      { provide: PaymentWindows, useValue: {} },
      { provide: Router, useValue: { events: EMPTY, url: '/', navigateByUrl: vi.fn() } },
      { provide: TranslateCustomService, useValue: {} },
      { provide: UserService, useValue: { changedActualAccount: EMPTY } },
    ],
  });
  const bank = TestBed.inject(HttpTestingController);
  const asked = (path: string) => bank.match(({ url }) => url.endsWith(`/api-transactions-fpv/${path}`));
  const flow = TestBed.inject(ContributionService);
  await flow.onInitStartContributionFPV({ account: { id: 'A' }, ammount: 150000.5 });

  // Two taps make one order, and none before the bank has said that nothing is pending.
  const taps = [flow.onConfirmContribution(), flow.onConfirmContribution()];
  expect(asked('add')).toEqual([]);
  asked('pending-transactions')[0].flush({ transactionPending: false });
  const order = await vi.waitFor(() => {
    const [first, ...others] = asked('add');
    expect([first?.request.method, others]).toEqual(['POST', []]);
    return first;
  });
  const today = format(TestBed.inject(DateService).today(), 'dd/MM/yyyy');
  expect(order.request.body).toEqual({ fechaDeposito: today, valorDeposito: 150000.5, certificaAporte: 'N' });
  order.flush(answer, { status, statusText: '-' });
  expect((await Promise.all(taps)).map((outcome) => outcome?.state)).toEqual([state, undefined]);

  void flow.onConfirmContribution();
  await new Promise((resolve) => setTimeout(resolve));
  expect(asked('add')).toHaveLength(again);
});
