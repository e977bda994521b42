/*
 * Breaks a text into lines for type of size 1, so that places and widths need only be multiplied
 * by the real size. Lay walks through the text once: tags change the state for what follows them,
 * each letter is set down at the running x, and when one no longer fits, the word it belongs to
 * moves to a new line. Letters and line widths can then be read until the next Lay, which empties
 * both.
 */
using System.Globalization;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A letter in its place, measured from the left end of the text's first line; y counts lines downwards.</summary>
struct Letter
{
    /// <summary>
    /// The font that has the shape, which may be the heavy one or a substitute; the shape's number
    /// means nothing in another font.
    /// </summary>
    public Font Font;
    public int Shape;
    /// <summary>
    /// X begins at 0 in every line. Width includes the spacing and the kerning towards the next
    /// letter.
    /// </summary>
    public float X, Width;
    public int Line;
    public bool Thickened, HasColor;
    public Color Color;
    /// <summary>Its place in the text with all tags.</summary>
    public int Index;
}

/// <summary>A text broken into lines, for letters of size 1.</summary>
sealed class TextLines
{
    /// <summary>From one line to the next.</summary>
    public const float LineStep = 1.25f;

    readonly List<Letter> letters = [];
    readonly List<float> widths = [];

    /// <summary>
    /// A view into the list itself, so don't hold it across the next Lay.
    /// </summary>
    public ReadOnlySpan<Letter> Letters => CollectionsMarshal.AsSpan(letters);
    public int LineCount => widths.Count;
    public float WidthOf(int line) => widths[line];

    /// <summary>A word was too long for a line and had to be broken.</summary>
    public bool HasBrokenWord { get; private set; }

    public float Width
    {
        get
        {
            float most = 0;
            foreach (float width in widths) most = MathF.Max(most, width);
            return most;
        }
    }

    public void Lay(string text, Font font, bool bold, float spacing, float room, bool hasTags)
    {
        letters.Clear();
        widths.Clear();
        HasBrokenWord = false;
        Color? color = null;
        // A depth, not a switch: a bold text starts at 1, so a bold tag inside it goes to 2 and
        // its end back to 1, still heavy.
        int boldDepth = bold ? 1 : 0, lineStart = 0, wordStart = 0;
        float x = 0;

        void EndLine(int nextStart)
        {
            // blanks at its end don't count
            int last = nextStart - 1;
            while (last >= lineStart && letters[last].Shape == Blank) last--;
            // The last letter's width holds spacing that nothing follows, so it is taken off
            // again.
            widths.Add(last < lineStart ? 0 : letters[last].X + letters[last].Width - spacing);
            lineStart = nextStart;
        }

        for (int i = 0; i < text.Length; i++)
        {
            if (hasTags && text[i] == '<' && ReadTag(text, i, out int tagEnd, out var tag, out var tagColor))
            {
                if (tag == Tag.Bold) boldDepth++;
                else if (tag == Tag.EndBold) boldDepth--;
                else if (tag == Tag.Color) color = tagColor;
                else if (tag == Tag.EndColor) color = null;
                i = tagEnd;
                // A break goes on to the end of the line below, as a line feed does; other tags
                // take no room.
                if (tag != Tag.Break) continue;
            }
            else if (text[i] != '\n')
            {
                if (text[i] == '\r') continue;

                int index = i, character = char.IsHighSurrogate(text[i]) && i + 1 < text.Length ? char.ConvertToUtf32(text[i], text[++i]) : text[i];
                bool isBlank = character is ' ' or '\t', heavy = boldDepth > 0;
                var (its, shape) = (heavy && font.Bold is { } other ? other : font).ShapeOf(character == Holding ? ' ' : character);
                float width = its.AdvanceOf(shape) + spacing;
                if (letters.Count > lineStart && letters[^1] is var before && ReferenceEquals(before.Font, its) && before.Shape != Blank)
                {
                    // The letter before becomes narrower too, so that its right edge still meets
                    // the next one's X.
                    float closer = its.KerningOf(before.Shape, shape);
                    x += closer;
                    CollectionsMarshal.AsSpan(letters)[^1].Width += closer;
                }
                // scripts without blanks between words may break anywhere
                if (character >= 0x2e80) wordStart = letters.Count;
                // Blanks may hang over the edge. A line takes at least one letter, so even a room
                // of 0 comes to an end.
                if (!isBlank && x + width - spacing > room && letters.Count > lineStart)
                {
                    if (wordStart <= lineStart)
                    {
                        HasBrokenWord = true;
                        wordStart = letters.Count;
                    }
                    EndLine(wordStart);
                    // With letters .5 wide and a room of 2, the last letter of "aa bb" would end
                    // at 2.5. The word starts at 1.5, so its first b moves to 0 and x goes from 2
                    // to .5.
                    float shift = wordStart < letters.Count ? letters[wordStart].X : x;
                    foreach (ref var moved in CollectionsMarshal.AsSpan(letters)[wordStart..]) (moved.X, moved.Line) = (moved.X - shift, widths.Count);
                    x -= shift;
                }
                letters.Add(new()
                {
                    Font = its, Shape = isBlank || character == Holding ? Blank : shape, X = x, Width = width, Line = widths.Count, Index = index,
                    Thickened = heavy && font.Bold is null, HasColor = color is not null, Color = color ?? default,
                });
                x += width;
                if (isBlank) wordStart = letters.Count;
                continue;
            }

            EndLine(letters.Count);
            wordStart = letters.Count;
            x = 0;
        }
        // The last line has no break behind it; an empty text thus has one line of width 0.
        EndLine(letters.Count);
    }

    /// <summary>
    /// Below 0, as 0 is already the shape for a missing character, which is painted.
    /// </summary>
    public const int Blank = -1;

    /// <summary>A blank that keeps the words beside it in one line.</summary>
    const char Holding = '\u00a0';

    enum Tag { Bold, EndBold, Break, Color, EndColor }

    /// <summary>
    /// On false the caller shows the "&lt;" as an ordinary letter, so unknown tags stay readable.
    /// </summary>
    static bool ReadTag(string text, int start, out int end, out Tag tag, out Color color)
    {
        (tag, color) = (default, default);
        end = text.IndexOf('>', start);
        if (end < 0) return false;

        var name = text.AsSpan(start + 1, end - start - 1);
        if (name is "b") tag = Tag.Bold;
        else if (name is "/b") tag = Tag.EndBold;
        else if (name is "br" or "br/" or "br /") tag = Tag.Break;
        else if (name is "/color") tag = Tag.EndColor;
        else if (name.StartsWith("color=") && ReadColor(name[6..].Trim('"'), out color)) tag = Tag.Color;
        else return false;
        return true;
    }

    static bool ReadColor(ReadOnlySpan<char> text, out Color color)
    {
        color = default;
        if (text.Length > 0 && text[0] != '#')
        {
            Color? named = text switch
            {
                "white" => Color.White, "black" => Color.Black, "red" => Color.Red, "green" => Color.Green, "blue" => Color.Blue,
                "yellow" => Color.Yellow, "cyan" => Color.Cyan, "magenta" => Color.Magenta, "gray" or "grey" => Color.Gray, "orange" => new(1, .65f, 0),
                _ => null,
            };
            color = named ?? default;
            return named is not null;
        }
        if (text.Length is not (7 or 9) || !uint.TryParse(text[1..], NumberStyles.HexNumber, CultureInfo.InvariantCulture, out uint value)) return false;

        // Six digits get full opacity: ff8000 becomes ff8000ff.
        if (text.Length == 7) value = value << 8 | 255;
        color = new((value >> 24) / 255f, (value >> 16 & 255) / 255f, (value >> 8 & 255) / 255f, (value & 255) / 255f);
        return true;
    }
}
