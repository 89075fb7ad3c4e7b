/** An entry's `objectType`, by what it is to those who read and write it. */
export const entryKinds = { post: 0, report: 2, notice: 3, lesson: 4, newspaper: 5 };
