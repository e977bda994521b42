namespace HollowHunt;

/// <summary>What every screen of the game looks like: change it here and it changes everywhere. Lengths are for a screen of 1920 by 1080.</summary>
public static class Look
{
    // bone on soot, and one ember
    public static readonly Color
        Bone = new(.89f, .86f, .79f),
        Ash = new(.62f, .60f, .55f),
        Soot = new(.035f, .037f, .042f),
        Ember = new(.80f, .29f, .18f),
        Blood = new(.56f, .16f, .10f),
        /// <summary>The ember where it has to be read on the world.</summary>
        Flame = new(.88f, .53f, .33f);

    /// <summary>Lies over the game while a menu is open.</summary>
    public static readonly Color Veil = Soot.WithAlpha(.72f);
    /// <summary>Lies over it behind a page, on which there is more to read.</summary>
    public static readonly Color Dusk = Soot.WithAlpha(.84f);
    public static readonly Color Board = new(.050f, .052f, .058f, .95f);
    /// <summary>Behind a text that stands on the world.</summary>
    public static readonly Color Ground = Soot.WithAlpha(.62f);
    public static readonly Color Hairline = Bone.WithAlpha(.14f);

    /// <summary>Where the small map lies, how large it is, and where there is room beside it.</summary>
    public const float MapLeft = 44, MapSize = 224, BesideMap = MapLeft + MapSize + 22;

    public const float TitleSize = 112, HeadingSize = 46, TextSize = 28, SmallSize = 22;
    public const float RowHeight = 60, RowIndent = 22, Gap = 8, Margin = 44, Radius = 4;

    /// <summary>Seconds: an answer to the player's hand, and the coming and going of whole panels.</summary>
    public const float Quick = .12f, Calm = .35f;

    static Font titles, texts;

    /// <summary>For names and headings, in capitals and with air between them.</summary>
    public static Font Titles => titles ??= Font.Find("EBGaramond12-Regular.ttf", "DejaVuSerif.ttf", "Georgia.ttf", "times.ttf");

    public static Font Texts
    {
        get
        {
            if (texts is not null) return texts;

            texts = Font.Find("Lato-Regular.ttf", "DejaVuSans.ttf", "segoeui.ttf", "Arial.ttf");
            texts.Bold = Font.Find("Lato-Bold.ttf", "DejaVuSans-Bold.ttf", "segoeuib.ttf", "Arial Bold.ttf");
            return texts;
        }
    }
}
