import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { EMPTY } from 'rxjs';
import { ModalDataGeneric, ModalService } from '../modal/modal.service';
import { TranslateCustomService } from '../translate/translate-custom.service';
import { UserService } from '../user/user.service';
import { VisitService } from '../visit/visit.service';
import { ContributionsModalsService } from './contributions-modals.service';

it.each([
  [{ mailAssessor: 'ana@banco.co', phoneAssessor: '601' }, 'ok', 'DESCRIPTION ana@banco.co TEL 601', 1],
  [null, undefined, 'DESCRIPTION', 0],
])(
  'the notice of a refused holder names the adviser %o, and goes on at its button only',
  async (adviser, role, text, runs) => {
    const openDialog = vi.fn((..._: [string, object, ModalDataGeneric]) =>
      Promise.resolve({ onDidDismiss: () => Promise.resolve({ role }) }),
    );
    const goOn = vi.fn();
    TestBed.configureTestingModule({
      providers: [
        { provide: ModalService, useValue: { openDialog } },
        { provide: Router, useValue: { events: EMPTY } },
        { provide: TranslateCustomService, useValue: { instant: (key: string) => key.split('.').at(-1) } },
        { provide: UserService, useValue: { getAsesorData: () => Promise.resolve(adviser) } },
        { provide: VisitService, useValue: { onEnd: () => undefined } },
      ],
    });
    await TestBed.inject(ContributionsModalsService).displayModalRestrictiveList(goOn);
    expect(openDialog.mock.calls[0][2].messageDescription).toBe(text);
    expect(goOn).toHaveBeenCalledTimes(runs);
  },
);
