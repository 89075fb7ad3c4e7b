/** The nearest whole degree, as the service's other readers count them: from 273, halves away from zero. */
export const kelvinToC = (kelvin: number): string => {
  const celsius = kelvin - 273;
  return String(Math.sign(celsius) * Math.round(Math.abs(celsius)) || 0);
};
