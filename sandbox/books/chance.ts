import { split } from './amounts.ts';

/** Choices that look like chance and are the same every time for the same text. */
export class Chance {
  private state = 2166136261;

  constructor(text: string) {
    for (const letter of text) this.state = Math.imul(this.state ^ letter.charCodeAt(0), 16777619);
  }

  /** A number from 0 to below 1. */
  next(): number {
    this.state = (this.state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(this.state ^ (this.state >>> 15), this.state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
  }

  between(from: number, to: number): number {
    return from + Math.floor(this.next() * (to - from + 1));
  }

  /** An amount in so many parts of uneven size; together they are the amount. */
  parts(amount: number, count: number): number[] {
    const weights = Array.from({ length: count }, () => 1 + 2 * this.next());
    return count ? split(amount, weights) : [];
  }

  /** A list that starts anywhere and never ends. */
  wheel<T>(list: T[]): (index: number) => T {
    const start = this.between(0, list.length - 1);
    return (index) => list[(start + index) % list.length]!;
  }
}
