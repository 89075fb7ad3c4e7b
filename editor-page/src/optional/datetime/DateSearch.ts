import { rangeIn, selectedBlock, type EditorState } from '../../engine';
import { insertMarkedText } from '../../operations/insertions';
import { Suggestions } from '../../plugins/suggestions/Suggestions';

export const datetimeEntityType = 'datetime';

/** The day that takes the place of a "%". */
export class DateSearch extends Suggestions<Date> {
  protected find(before: string, behind: string) {
    return /(?:^|\s)%$/.test(before) && /^(?:\s|$)/.test(behind) ? { text: '', begin: before.length - 1 } : undefined;
  }

  protected itemsFor() {
    return [new Date()];
  }

  protected insert(state: EditorState, date: Date) {
    const caret = state.getSelection().getStartOffset();
    const range = rangeIn(selectedBlock(state).getKey(), caret - 1, caret);
    const entity = { type: datetimeEntityType, mutability: 'IMMUTABLE' as const, data: { moment: date.toISOString() } };
    return insertMarkedText(state, range, String(date.getTime()), entity, 'insert-datetime');
  }

  turnTo(date: Date) {
    this.show({ items: [date], focused: 0 });
  }

  override move(weeks: 1 | -1) {
    return this.moveDays(7 * weeks);
  }

  moveDays(days: number): boolean {
    const [date] = this.shown.items;
    if (date) this.turnTo(new Date(new Date(date).setDate(date.getDate() + days)));
    return date !== undefined;
  }
}
