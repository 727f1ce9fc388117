/** Minutes as days, hours and minutes; nothing for less than half a minute, and for what is no number. */
export function formatTravelTime(minutes: number): string {
  const days = Math.floor(minutes / 1440);
  const hours = Math.floor((minutes - 1440 * days) / 60);
  const rest = Math.round(minutes % 60);
  return [
    days > 0 && (hours > 0 ? `${days} ngày, ` : `${days} Ngày `),
    hours > 0 && (rest > 0 ? `${hours} giờ, ` : `${hours} giờ `),
    rest > 0 && `${rest} phút `,
  ]
    .filter(Boolean)
    .join('');
}
