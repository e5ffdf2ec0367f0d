import type { Amount } from './records';

/** 1234.5 as "1,234.50". Views put the "$" before it. */
export function formatAmount(amount: number): string {
  return amount.toFixed(2).replace(/\B(?=(\d{3})+\.)/g, ',');
}

/** A price as a number: commas go, and what has no price costs nothing. */
export function readAmount(price: Amount | undefined): number {
  return Number.parseFloat(String(price ?? '').replaceAll(',', '')) || 0;
}
