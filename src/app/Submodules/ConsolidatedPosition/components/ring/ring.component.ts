import { afterRenderEffect, Component, ElementRef, inject, input, output, untracked } from '@angular/core';
import { interpolateNumber } from 'd3-interpolate';
import { select, Selection } from 'd3-selection';
import 'd3-transition';
import { anglesOf, highlightOf, mainIndex, perWidth, RingMeasures, RingSlice, shapeOf, startOf } from './ring';

/** A slice on screen: its angles, and the outline that it has at the moment. */
interface Drawn {
  angles: ReturnType<typeof anglesOf>[number];
  outline: number;
}

/** Amounts as a ring whose slices open one after the other, with a name and an amount in the middle. */
@Component({
  selector: 'app-ring',
  standalone: false,
  template: `
    <svg aria-hidden="true" [attr.viewBox]="'0 0 ' + measures().size + ' ' + measures().size"><g /></svg>
    <ng-template #lines>
      <span class="name">{{ heading() }}</span>&ngsp;<strong [style.--chars]="value().length">{{ value() }}</strong>
    </ng-template>
    @if (isLink()) {
      <button type="button" class="middle" [class.above]="isAbove()" (click)="openPage.emit()">
        <ng-container [ngTemplateOutlet]="lines" />
      </button>
    } @else {
      <div class="middle" [class.above]="isAbove()"><ng-container [ngTemplateOutlet]="lines" /></div>
    }
  `,
  styleUrl: './ring.component.scss',
})
export class RingComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private paths?: Selection<SVGPathElement, Drawn, SVGGElement, unknown>;
  /** Lets the largest slice stand out, unless the client chooses one before. */
  private timer?: ReturnType<typeof setTimeout>;

  readonly slices = input.required<RingSlice[]>();
  readonly measures = input.required<RingMeasures>();
  readonly heading = input('');
  /** The amount as it is to be read. */
  readonly value = input('');
  /** The text leads somewhere. */
  readonly isLink = input(false);
  /** The text stands over the ring, where a long amount has the room to be large, and is seen first. */
  readonly isAbove = input(false);
  /** Draws the whole ring at once. */
  readonly isStill = input(false);
  /** The index of the slice that stands out: by a tap, or as the largest one. */
  readonly choose = output<number>();
  readonly openPage = output<void>();

  constructor() {
    afterRenderEffect((onCleanup) => {
      const slices = this.slices();
      untracked(() => this.draw(slices));
      const wait = highlightOf(slices.length, this.measures());
      if (!wait) return;
      const name = slices[mainIndex(slices)].name;
      this.timer = setTimeout(
        () => this.standOut(slices.findLastIndex((slice) => slice.name === name)),
        this.isCalm() ? 0 : wait,
      );
      onCleanup(() => clearTimeout(this.timer));
    });
  }

  private draw(slices: RingSlice[]): void {
    const measures = this.measures();
    const { size, sweep } = measures;
    const drawn = anglesOf(slices, measures.sizedBy).map((angles): Drawn => ({ angles, outline: 0 }));
    const group = select(this.host)
      .select<SVGGElement>('g')
      .attr('transform', `translate(${size / 2}, ${size / 2})`);
    group.selectAll('path').interrupt().remove();
    this.paths = group
      .selectAll<SVGPathElement, Drawn>('path')
      .data(drawn)
      .join('path')
      .attr('class', 'arc')
      .attr('fill', ({ angles }) => angles.data.color ?? null)
      .attr('d', ({ angles }) => shapeOf(angles, measures, 0))
      .on('click', (_event, { angles }) => {
        clearTimeout(this.timer);
        this.standOut(angles.index);
      });
    if (this.isCalm()) return;

    this.paths
      .attr('opacity', 0)
      .transition()
      .delay((_slice, index) => startOf(index, slices.length, measures))
      .duration(sweep)
      .attr('opacity', 1)
      .attrTween('d', ({ angles }) => {
        const endAngle = interpolateNumber(angles.startAngle, angles.endAngle);
        return (time) => shapeOf({ ...angles, endAngle: endAngle(time) }, measures, 0);
      });
  }

  /** Thickens a slice and names it. During the opening this completes every slice first. */
  private standOut(index: number): void {
    const measures = this.measures();
    this.paths
      ?.interrupt()
      .attr('opacity', 1)
      .transition()
      .attrTween('d', (slice) => {
        const outline = interpolateNumber(
          slice.outline,
          slice.angles.index === index ? perWidth(measures.chosen) : measures.others,
        );
        return (time) => shapeOf(slice.angles, measures, (slice.outline = outline(time)));
      });
    this.choose.emit(index);
  }

  private isCalm(): boolean {
    return this.isStill() || matchMedia('(prefers-reduced-motion: reduce)').matches;
  }
}
