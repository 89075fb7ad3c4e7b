/** Notifications are raised under the text of an id and cleared by the number that it begins with. */
export const notificationKey = (id: string | number) => {
  const number = Number.parseInt(String(id), 10);
  return Number.isNaN(number) ? String(id) : String(number);
};
