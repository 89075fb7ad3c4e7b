/** What the page and its libraries call, and the oldest web views in use lack. */
Array.prototype.at ??= function <Item>(this: Item[], place: number) {
  return this[place < 0 ? this.length + place : place];
};
