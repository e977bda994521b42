namespace Mirthwell;

public enum AdFormat { Banner, MediumRectangle, Interstitial, Rewarded, AppOpen }

/// <summary>What becomes of an ad that is asked for.</summary>
public enum AdFate { Watched, ClosedEarly, DisplayFails, LoadFails }

public sealed record AdPayment(string Network, string Format, string UnitId, double Revenue);

/// <summary>One place for ads of a format. It is filled with short ads of the game's own, since no network is asked.</summary>
public sealed class AdUnit(string id, AdFormat format)
{
    static readonly List<AdUnit> shown = [];

    bool earned;

    /// <summary>Draws the ads; without one, each full-screen ad ends by itself as its fate says.</summary>
    public static Action<AdUnit> Screen { get; set; }

    /// <summary>A test decides here. Players' ads load and can be closed early; but nobody has a strip to put over a face, or over a menu.</summary>
    public static Func<AdFormat, AdFate> Fate { get; set; } = format => format == AdFormat.Banner ? AdFate.LoadFails : AdFate.Watched;

    public static IReadOnlyList<AdUnit> Shown => shown;

    public event Action Loaded, Hidden, Rewarded, Clicked;
    public event Action<string> LoadFailed, DisplayFailed;
    public event Action<AdPayment> Paid;

    public string Id => id;
    public AdFormat Format => format;
    public bool IsReady { get; private set; }
    public bool IsShown => shown.Contains(this);
    public bool IsFullScreen => format is AdFormat.Interstitial or AdFormat.Rewarded or AdFormat.AppOpen;

    public void Load() => Tween.After(null, .1f, () =>
    {
        if (Fate(format) == AdFate.LoadFails)
        {
            LoadFailed?.Invoke("no fill");
            return;
        }
        IsReady = true;
        Loaded?.Invoke();
    }, realTime: true);

    public void Show()
    {
        if (!IsReady || IsShown) return;

        if (IsFullScreen && shown.Exists(other => other.IsFullScreen))
        {
            DisplayFailed?.Invoke("the screen is taken");
            return;
        }
        if (Fate(format) == AdFate.DisplayFails)
        {
            IsReady = false;
            DisplayFailed?.Invoke("the screen is taken");
            return;
        }

        shown.Add(this);
        Paid?.Invoke(new("Own", format.ToString(), id, 0));
        if (IsFullScreen)
        {
            // nobody is hunted while an ad covers the screen
            Time.SetPace(this, 0);
            earned = false;
        }
        if (Screen is not null) Screen(this);
        else if (IsFullScreen) Tween.After(null, .1f, () => Close(Fate(format) == AdFate.Watched), realTime: true);
    }

    /// <summary>The player has closed a full-screen ad, at the end or before.</summary>
    public void Close(bool watched)
    {
        if (!shown.Remove(this)) return;

        IsReady = false;
        Time.SetPace(this, 1);
        if (watched && format == AdFormat.Rewarded && !earned)
        {
            earned = true;
            Rewarded?.Invoke();
        }
        Hidden?.Invoke();
    }

    /// <summary>Takes a banner away; it stays loaded.</summary>
    public void Hide() => shown.Remove(this);

    public void Click() => Clicked?.Invoke();
}
