/** `hexToRgbA('#AD9260', 0.2)` gives `rgba(173, 146, 96, 0.2)`. */
export const hexToRgbA = (hex: string, opacity: number) => {
  const channel = (start: number) => parseInt(hex.slice(start, start + 2), 16);
  return `rgba(${channel(1)}, ${channel(3)}, ${channel(5)}, ${opacity})`;
};
