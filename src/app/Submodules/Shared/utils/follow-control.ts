import { Signal } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { map, startWith, switchMap } from 'rxjs';

/** A fact about a form control that follows its value, its errors and whether it was touched. */
export function followControl(control: Signal<FormControl>, holds: (control: FormControl) => boolean): Signal<boolean> {
  const changes = toObservable(control).pipe(
    switchMap((current) =>
      current.events.pipe(
        startWith(null),
        map(() => holds(current)),
      ),
    ),
  );
  return toSignal(changes, { initialValue: false });
}
