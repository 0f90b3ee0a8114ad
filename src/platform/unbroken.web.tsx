const whole = /\b(\d{1,4}-\w{1,3}-\d{2,4}|[A-Z]{2,4}-\d{3,})\b/;

/** The text, in which no line ends within a date or a number such as MH-1048. Firms leave some out. */
export const unbroken = (text?: string | number | null) =>
  String(text ?? '')
    .split(whole)
    .map((part, index) =>
      index % 2 ? (
        <span key={index} style={{ whiteSpace: 'nowrap' }}>
          {part}
        </span>
      ) : (
        part
      ),
    );
