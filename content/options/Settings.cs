namespace HollowHunt;

/// <summary>What players choose once for all hunts. Every choice is kept and holds at once.</summary>
public static class Settings
{
    const string SoundVolume = "Sound volume", MusicVolume = "Music volume", MouseSpeedChosen = "Mouse speed", StickSpeedChosen = "Stick speed",
        FullScreenChosen = "Full screen", SizeChosen = "Size of the picture", EdgesChosen = "Edges",
        QualityChosen = "Picture quality", BrightnessChosen = "Brightness", ViewChosen = "Field of view",
        LookChosen = "Inverted look", SwayChosen = "Steps and breath", AimChosen = "Led aim", CheatsChosen = "Cheats";

    /// <summary>From 0 to 1, as all that stands on a slider.</summary>
    public static float Sound { get => Share(SoundVolume, 1); set => Keep(SoundVolume, value); }
    public static float Music { get => Share(MusicVolume, 1); set => Keep(MusicVolume, value); }
    public static float MouseSpeed { get => Share(MouseSpeedChosen, .5f); set => Keep(MouseSpeedChosen, value); }

    public static float StickSpeed { get => Share(StickSpeedChosen, .5f); set => Keep(StickSpeedChosen, value); }

    /// <summary>1 in the middle of the slider, a third and three times as much at its ends.</summary>
    public static float MouseFactor => MathF.Pow(3, MouseSpeed * 2 - 1);

    /// <summary>From half to twice as much: a stick can't be held as finely as a mouse.</summary>
    public static float StickFactor => MathF.Pow(2, StickSpeed * 2 - 1);

    public static float Brightness { get => Share(BrightnessChosen, .5f); set => Keep(BrightnessChosen, value); }
    public static float View { get => Share(ViewChosen, .5f); set => Keep(ViewChosen, value); }

    /// <summary>How much of steps, landings and breath is felt in the view: from nothing to full.</summary>
    public static float Sway { get => Share(SwayChosen, 1); set => Keep(SwayChosen, value); }

    /// <summary>Degrees that a player sees as long as he has chosen nothing else.</summary>
    public const float UsualView = 68;

    /// <summary>Degrees that the player wants to see more, or less.</summary>
    public static float Wider => WiderFor(View);

    public static float WiderFor(float share) => (share * 2 - 1) * 20;

    /// <summary>The view goes down when the mouse goes up.</summary>
    public static bool InvertedLook { get => Preferences.GetInt(LookChosen) == 1; set => Preferences.Set(LookChosen, value ? 1 : 0); }

    /// <summary>Whoever aims by gamepad is brought to somebody near the middle of his view.</summary>
    public static bool LedAim { get => Preferences.GetInt(AimChosen, 1) == 1; set => Preferences.Set(AimChosen, value ? 1 : 0); }

    /// <summary>The program was started to try out a scene, and not to play.</summary>
    public static bool TriesOut { get; set; }

    /// <summary>What changes the game can be typed on the command line. Whoever plays has to want it.</summary>
    public static bool Cheats { get => Preferences.GetInt(CheatsChosen, TriesOut ? 1 : 0) == 1; set => Preferences.Set(CheatsChosen, value ? 1 : 0); }

    public static bool FullScreen
    {
        get => Preferences.GetInt(FullScreenChosen, 1) == 1;
        set
        {
            Preferences.Set(FullScreenChosen, value ? 1 : 0);
            Apply();
        }
    }

    public static PictureQuality Quality
    {
        get => Enum.TryParse(Preferences.GetText(QualityChosen), out PictureQuality quality) && Enum.IsDefined(quality) ? quality : PictureQuality.Automatic;
        set
        {
            Preferences.Set(QualityChosen, value.ToString());
            Apply();
        }
    }

    /// <summary>"1280 x 720": that of the window, and the rows that a full screen draws at most. Anything else leaves both as they are.</summary>
    public static string Size
    {
        get => Preferences.GetText(SizeChosen);
        set
        {
            Preferences.Set(SizeChosen, value);
            Apply();
        }
    }

    /// <summary>0 as it goes with the picture, 1 for rough ones, 2 for smooth ones.</summary>
    public static int Edges
    {
        get => Math.Clamp(Preferences.GetInt(EdgesChosen), 0, 2);
        set
        {
            Preferences.Set(EdgesChosen, value);
            Apply();
        }
    }

    /// <summary>When the program starts.</summary>
    public static void Apply()
    {
        foreach (var group in Enum.GetValues<SoundGroup>()) Sounds.SetVolume(group, group == SoundGroup.Music ? Music : Sound);
        var (width, height) = Pixels(Size);
        Screen.Resize(width, height, FullScreen);
        (Screen.Quality, Screen.Smoothing) = (Quality, Edges switch { 0 => null, 1 => 0, _ => 4 });
        // half and twice as light at the ends of the slider
        Screen.Brightness = MathF.Pow(2, Brightness * 2 - 1);
    }

    /// <param name="size">As <see cref="Size"/>; 0 for anything else.</param>
    public static (int Width, int Height) Pixels(string size)
    {
        var sides = size.Split(" x ").Select(static side => int.TryParse(side, out int pixels) ? pixels : 0).ToArray();
        return (sides[0], sides.ElementAtOrDefault(1));
    }

    /// <summary>The file may hold any number.</summary>
    static float Share(string name, float otherwise) => Math.Clamp(Preferences.GetFloat(name, otherwise), 0, 1);

    static void Keep(string name, float share)
    {
        Preferences.Set(name, share);
        Apply();
    }
}
