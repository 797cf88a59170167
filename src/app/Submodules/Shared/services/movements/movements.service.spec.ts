import { TestBed } from '@angular/core/testing';
import { environment } from '@env/environment';
import { of } from 'rxjs';
import { HttpCustomService } from '../http/http-custom.service';
import { platformProviders } from '../platform/platform.providers';
import { MovementsService } from './movements.service';

afterEach(() => vi.useRealTimers());

it('asks for the three months before the moment of the call', async () => {
  const get = vi.fn((_url: string) => of([]));
  TestBed.configureTestingModule({
    providers: [{ provide: HttpCustomService, useValue: { get } }, ...(await platformProviders())],
  });
  const movements = TestBed.inject(MovementsService);

  // The app has been open since yesterday.
  vi.useFakeTimers({ now: new Date('2026-05-31T13:00:00Z'), toFake: ['Date'] });
  void movements.getInvestmentFundMovements('1001');
  void movements.getFPV('77', 'A 1');
  const asked = get.mock.calls.map(([url]) => url.replace(`${environment.API_URL}/portal`, ''));
  expect(asked).toEqual([
    expect.stringMatching(/\?accountVyk=1001&startDate=20260228&endDate=20260531$/),
    expect.stringMatching(/\?startDate=20260228&endDate=20260531&account=77&productId=A%201$/),
  ]);
});
