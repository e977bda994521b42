namespace Engine;

/// <summary>A text. It knows &lt;b&gt;, &lt;br&gt; and &lt;color=#rrggbb&gt;.</summary>
/// <remarks>Each line is 1.25 sizes high, whatever the font, and its capitals stand in the middle of it.</remarks>
public sealed class Label : Graphic
{
    readonly TextLines lines = new();
    float laidFor = -1;
    int laidIn;

    /// <summary>Says a text of a speaker in the player's language, or as it is when it knows none; set anew, it has all labels speak again.</summary>
    public static Func<string, string, string> Translator
    {
        get;
        set
        {
            field = value;
            translations++;
            foreach (var canvas in Interface.Canvases) canvas.Transform.Changes++;
            foreach (var text in Interface.WorldTexts) text.SpeakAgain();
        }
    }

    static int translations;

    public string Text { get; set => SetText(ref field, value ?? ""); } = "";

    /// <summary>Whose text it is, where others mean something else by the same words. Null for everybody's.</summary>
    public string Speaker { get; set => SetText(ref field, value); }

    /// <summary>Null for the common one.</summary>
    public Font Font { get; set => SetText(ref field, value); }

    /// <summary>Size of the type in canvas units: about from the top of an l to the foot of a p.</summary>
    public float Size { get; set => SetText(ref field, value); } = 24;
    public bool Bold { get; set => SetText(ref field, value); }
    public Align Align { get; set => Set(ref field, value); } = Align.Center;

    /// <summary>Goes on in the next line where the pane ends.</summary>
    public bool Wraps { get; set => SetText(ref field, value); } = true;

    /// <summary>Shrinks to this size, if need be, until it fits into its pane; 0 leaves it as it is.</summary>
    public float LeastSize { get; set => SetText(ref field, value); }

    /// <summary>From one line to the next; 1 as usual.</summary>
    public float LineHeight { get; set => Set(ref field, value); } = 1;

    /// <summary>Between letters, as a share of the size.</summary>
    public float Spacing { get; set => SetText(ref field, value); }

    /// <summary>Shows tags as they are written.</summary>
    public bool IsPlain { get; set => SetText(ref field, value); }

    /// <summary>Small letters are shown as capitals.</summary>
    public bool Capitals { get; set => SetText(ref field, value); }

    /// <summary>So many letters can be seen already; the others have their room.</summary>
    public int Until { get; set => Set(ref field, value); } = int.MaxValue;

    /// <summary>Lies behind the lines, so that they can be read on anything; as a rule there is none.</summary>
    public Color Ground { get; set => Set(ref field, value); }

    /// <summary>What can be read: the text in the player's language.</summary>
    public string Shown
    {
        get
        {
            if (IsPlain) return Text;

            string text = Translator?.Invoke(Text, Speaker) ?? Text;
            return Capitals ? WithCapitals(text) : text;
        }
    }

    /// <summary>The room that the text needs when its lines may be this wide.</summary>
    public Vector2 Measure(float width = float.PositiveInfinity)
    {
        Lay(width, Size);
        // a hair more, or rounding could send the last word to the next line
        return new(lines.Width * Size + .01f, HeightFor(Size));
    }

    /// <summary>The place behind a letter of the text, measured from the pane's pivot: for the mark of a text field.</summary>
    internal Rect PlaceBehind(int index, Rect rect)
    {
        float size = SizeIn(rect);
        Vector2 at = default;
        int line = 0;
        foreach (var letter in lines.Letters)
            if (letter.Index < index) (at.X, line) = (letter.X + letter.Width, letter.Line);
        return new(LeftOf(line, rect, size) + at.X * size, MiddleOf(line, rect, size) - size / 2, 0, size);
    }

    internal override void Paint(Brush brush, Rect rect)
    {
        float size = SizeIn(rect), pixelSize = size * brush.Scale;
        pixelSize = brush.IsUpright ? MathF.Round(pixelSize * 4) / 4 : MathF.Max(MathF.Round(pixelSize), 1);
        var own = brush.Color;
        if (Ground.A > 0 && lines.Width > 0) PaintGround(brush, rect, size);
        foreach (ref readonly var letter in lines.Letters)
        {
            if (letter.Shape == TextLines.Blank || letter.Index >= Until) continue;

            Vector2 place = new(LeftOf(letter.Line, rect, size) + letter.X * size, MiddleOf(letter.Line, rect, size) - letter.Font.CapitalHeight * size / 2);
            var pixel = brush.ToPixels(place);
            int phase = 0;
            if (brush.IsUpright)
            {
                float fine = MathF.Round(pixel.X * Atlas.Phases);
                pixel = new(MathF.Floor(fine / Atlas.Phases), MathF.Round(pixel.Y));
                phase = (int)(fine - pixel.X * Atlas.Phases);
            }

            var piece = Atlas.Letter(letter.Font, letter.Shape, pixelSize, phase, letter.Thickened);
            if (piece.Page is null) continue;

            brush.Color = letter.HasColor ? letter.Color.WithAlpha(letter.Color.A * own.A) : own;
            brush.Fill(new(pixel.X + piece.Area.X, pixel.Y + piece.Area.Y, piece.Area.Width, piece.Area.Height), piece.Page, piece.Uv);
        }
    }

    void PaintGround(Brush brush, Rect rect, float size)
    {
        float wide = lines.Width * size, high = HeightFor(size), around = size * .45f;
        var share = Pane.Share(Align);
        Rect behind = new(rect.X + (rect.Width - wide) * share.X - around, rect.Y + (rect.Height - high) * share.Y, wide + around * 2, high);
        brush.Color = Ground.WithAlpha(Ground.A * brush.Color.A);
        Image.PaintSurface(brush, brush.ToPixels(behind), size * .25f, 0, 0);
    }

    static string WithCapitals(string text)
    {
        bool inTag = false;
        return string.Create(text.Length, text, (letters, text) =>
        {
            for (int i = 0; i < text.Length; i++)
            {
                inTag = text[i] == '<' || inTag && text[i - 1] != '>';
                letters[i] = inTag ? text[i] : char.ToUpperInvariant(text[i]);
            }
        });
    }

    void SetText<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;

        field = value;
        laidFor = -1;
        Redraw();
    }

    void Lay(float width, float size)
    {
        float room = Wraps ? MathF.Max(width / size, 0) : float.PositiveInfinity;
        // the same lines do for every width between the widest of them and the one they were made for
        if (laidIn == translations && laidFor >= 0 && room <= laidFor && room + .001f >= lines.Width) return;

        lines.Lay(Shown, Font ?? Font.Standard, Bold, Spacing, room, !IsPlain);
        (laidFor, laidIn) = (room, translations);
    }

    float SizeIn(Rect rect)
    {
        if (Fits(rect, Size) || LeastSize <= 0) return Size;

        float fits = LeastSize, tooLarge = Size;
        while (tooLarge - fits > .5f)
        {
            float middle = (fits + tooLarge) / 2;
            if (Fits(rect, middle)) fits = middle;
            else tooLarge = middle;
        }
        Lay(rect.Width, fits);
        return fits;
    }

    bool Fits(Rect rect, float size)
    {
        Lay(rect.Width, size);
        return HeightFor(size) <= rect.Height + .5f && !lines.HasBrokenWord && lines.Width * size <= rect.Width + .5f;
    }

    float HeightFor(float size) => (lines.LineCount * LineHeight + 1 - LineHeight) * TextLines.LineStep * size;

    float LeftOf(int line, Rect rect, float size) => rect.X + (rect.Width - lines.WidthOf(line) * size) * Pane.Share(Align).X;

    float MiddleOf(int line, Rect rect, float size)
    {
        float top = rect.Max.Y - (rect.Height - HeightFor(size)) * (1 - Pane.Share(Align).Y);
        return top - (line * LineHeight + .5f) * TextLines.LineStep * size;
    }
}
