const date = /\b(\d{1,4}-\w{1,3}-\d{2,4})\b/;

/** The text, in which no line ends within a date. */
export const unbroken = (text: string) =>
  text.split(date).map((part, index) =>
    index % 2 ? (
      <span key={index} style={{ whiteSpace: 'nowrap' }}>
        {part}
      </span>
    ) : (
      part
    ),
  );
