/*
 * Drives `getDocuments` against a fake HTTP backend and records which notice the client gets. A
 * 200 counts as sent only with the message `Success` and data other than null, so an empty list is
 * enough. After a 500 the service stays silent, as the client has been told already.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { ModalService } from '../modal/modal.service';
import { platformProviders } from '../platform/platform.providers';
import { TranslateCustomService } from '../translate/translate-custom.service';
import { DocumentsService } from './documents.service';

it.each([
  ['documents', 200, { message: 'Success', data: [] }, 'sent'],
  ['no documents', 200, { message: 'Success', data: null }, 'failed'],
  ['another word', 200, { message: 'Error', data: [] }, 'failed'],
  ['a refusal', 400, {}, 'failed'],
  ['a fault that the client has read of', 500, {}, undefined],
])('documents by mail: %s', async (_, status, answer, notice) => {
  const dismiss = vi.fn();
  const notices: string[] = [];
  const modals = {
    openDownloadExtract: () => Promise.resolve({ dismiss }),
    openDownloadExtractMasivosResultV2: () => notices.push('sent'),
    openDialog: () => notices.push('failed'),
  };
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      ...(await platformProviders()),
      { provide: ModalService, useValue: modals },
      { provide: TranslateCustomService, useValue: {} },
    ],
  });
  const asked = TestBed.inject(DocumentsService).getDocuments([], { documentType: 'extracto' });
  const bank = TestBed.inject(HttpTestingController);
  // The request leaves only after the promise of the progress modal has resolved, so it has to be
  // polled for.
  const request = await vi.waitFor(() => bank.expectOne(({ url }) => url.endsWith('/api-documents/v2.0')));
  request.flush(answer, { status, statusText: '-' });
  await asked;
  expect(notices).toEqual(notice ? [notice] : []);
  // The progress modal has to close in every row, even where no notice follows.
  expect(dismiss).toHaveBeenCalledOnce();
});
