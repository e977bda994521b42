/*
 * Puts ads on the screen for the units of AdUnit, and tells a full-screen unit when it is closed
 * and whether its reward is earned. Each frame compares strip and card with the units now shown
 * and makes or removes them. Whole screens come through the hook AdUnit.Screen: Show builds one,
 * GoOn counts its time, and each way out ends in Close. Everything is timed in real seconds, not
 * in those of the game.
 */
namespace HollowHunt;

/// <summary>Shows the ads: a strip below menus, a card while a map loads, and whole screens that can be closed after a moment.</summary>
public class AdBoard : LastingService<AdBoard>
{
    /// <summary>Seconds until the cross comes, and until an ad has earned its reward.</summary>
    public const float Patience = 3, Reward = 6;
    const float TurnsAfter = 14;

    /// <summary>Seconds after which an ad that is over goes by itself.</summary>
    const float Lingers = 1.5f;

    /// <summary>
    /// Strip and card are null while no unit of their format is shown. The last one still points to
    /// the old screen after closing, so whether an ad is up has to be read from shown.
    /// </summary>
    SceneObject strip, card, screen;
    Label count, hint;
    Image ring;
    Button cross;
    AdUnit shown;
    float passed, turnsAt;
    int next;

    /// <summary>A rewarded ad can be left at any time, without the reward.</summary>
    float ClosableAfter => shown.Format == AdFormat.Rewarded ? 1 : Patience;
    /// <summary>
    /// Reads shown, as ClosableAfter does, so both can be asked only while an ad is up.
    /// </summary>
    float Length => shown.Format == AdFormat.Rewarded ? Reward : Patience;

    protected override void Begin()
    {
        next = Chance.Range(0, Advertisers.All.Length);
        AdUnit.Screen = Show;
    }

    protected override void OnDestroy()
    {
        // Another copy that goes away must not unhook the one in service.
        if (IsTheOne) AdUnit.Screen = null;
    }

    protected override void OnFrame()
    {
        bool turns = Time.RealNow > turnsAt;
        // The clock runs whether or not a strip is up, so a new strip may change before its 14
        // seconds are over.
        if (turns) turnsAt = Time.RealNow + TurnsAfter;
        Keep(ref strip, AdFormat.Banner, Strip, turns);
        Keep(ref card, AdFormat.MediumRectangle, Card, false);
        if (shown is not null) GoOn();
    }

    /// <summary>What stays on the screen while its place is open.</summary>
    void Keep(ref SceneObject sign, AdFormat format, Func<Advertiser, SceneObject> make, bool anew)
    {
        bool wanted = false;
        for (int i = 0; i < AdUnit.Shown.Count; i++) wanted |= AdUnit.Shown[i].Format == format;
        // Nothing to do while the sign is both wanted and there, or neither. The exception is a
        // strip whose turn has come: it is destroyed and made again with the next advertiser. The
        // card passes false and keeps its own.
        if (wanted == sign is not null && !(wanted && anew)) return;

        if (sign != null) sign.Destroy();
        sign = wanted ? make(Next()) : null;
        if (wanted) SceneObject.Add(sign);
    }

    /// <summary>
    /// Strip, card and whole screens share this counter. With 5 advertisers, 4 gives the last, and
    /// then 5 % 5 = 0 the first again.
    /// </summary>
    Advertiser Next() => Advertisers.All[next++ % Advertisers.All.Length];

    void Show(AdUnit unit)
    {
        if (!unit.IsFullScreen) return;

        // Has to be set before the screen is built, because WholeScreen reads its format.
        shown = unit;
        passed = 0;
        SceneObject.Add(screen = WholeScreen(Next()).Audible());
        screen.Appear();
    }

    void GoOn()
    {
        passed += Time.RealFrameTime;
        // Of an ad of 3 seconds, 1.2 passed leave 1.8: the count says 2 and the ring is filled to
        // .6.
        float left = MathF.Max(Length - passed, 0);
        count.Text = left > 0 ? $"{MathF.Ceiling(left)}" : "";
        ring.FillAmount = left / Length;
        // Only a rewarded ad starts with a hint, so an empty one tells the others apart.
        if (left == 0 && hint.Text != "") hint.Text = "The reward is yours.";
        if (passed > Length + Lingers)
        {
            Close();
            // Nothing is shown any more, and ClosableAfter below would fail on null.
            return;
        }
        // A cross that is already there must not appear and take the selection again in every
        // frame.
        if (passed < ClosableAfter || cross.SceneObject.Active) return;

        cross.SceneObject.Appear();
        cross.Select();
    }

    public void CloseIfAllowed()
    {
        // it may be on its way out already
        if (shown != null && passed >= ClosableAfter) Close();
    }

    public void Close()
    {
        if (shown is not { } unit) return;

        // Cleared before the unit hears of it: a second call then does nothing, and an ad started
        // from unit.Close isn't wiped out again.
        shown = null;
        var gone = screen;
        gone.Vanish();
        gone.Destroy(1);
        // A rewarded ad left after 4 seconds reports false, from 6 on true. The other formats
        // report true whenever they close.
        unit.Close(passed >= (unit.Format == AdFormat.Rewarded ? Reward : 0));
    }

    SceneObject WholeScreen(Advertiser who)
    {
        const float corner = 64;
        count = Pieces.Words("", Look.TextSize, Look.Texts, Look.Bone);
        hint = Pieces.Words(shown.Format == AdFormat.Rewarded ? "Stay until the end for your reward." : "", Look.SmallSize, Look.Texts, Look.Ash);
        ring = new() { Texture = Ring.Texture, Color = Look.Ember, Fill = ImageFill.Clockwise, TakesPointer = false };
        Label mark = Pieces.Words("×", 44, Look.Texts, Look.Bone);
        cross = new() { Target = mark, Normal = new(1, 1, 1, .8f), Held = Look.Ember, FadeTime = Look.Quick, Clicked = { Close } };
        var emblem = who.Emblem();
        emblem.Get<Pane>().AnchoredPosition = new(0, 190);
        emblem.Transform.LocalScale = new(1.5f);
        SceneObject closes = new("Close")
        {
            Pane.At(Align.TopLeft, 48, 44, corner, corner), new Image { Color = Look.Bone.WithAlpha(.1f), Radius = 32 }, cross,
            new SceneObject("Mark") { Pane.Fill(0, -6), mark }
        };
        // Its place beside the ring stays empty until GoOn brings the cross.
        closes.Active = false;
        return new("Ad")
        {
            new Canvas { Order = 85 }, new CanvasGroup(), new Modal { Taken = { CloseIfAllowed } },
            new SceneObject("Board") { Pane.Fill(-4, -4, -4, -4), new Image { Color = Look.Board.WithAlpha(1) } },
            emblem,
            new SceneObject("Name") { Pane.At(Align.Center, 0, -80, 1700, 130), Pieces.Words(who.Name, 96, Look.Titles, Look.Bone) },
            new SceneObject("Promise") { Pane.At(Align.Center, 0, -180, 1400, 60), Pieces.Words(who.Promise, 38, Look.Titles, Look.Ash) },
            new SceneObject("Kind") { Pane.At(Align.TopRight, 48, 54, 500, 40), Small("Advertisement") },
            new SceneObject("Hint") { Pane.At(Align.Bottom, 0, 60, 1200, 40), hint },
            new SceneObject("Left")
            {
                Pane.At(Align.TopLeft, 134, 44, corner, corner), new SceneObject("Ring") { Pane.Fill(), ring }, new SceneObject("Count") { Pane.Fill(), count }
            },
            closes,
        };
    }

    static SceneObject Strip(Advertiser who)
    {
        var emblem = who.Emblem();
        // An emblem is 200 high, so this makes it 46 in a strip of 52.
        emblem.Transform.LocalScale = new(.23f);
        emblem.Get<Pane>().AnchoredPosition = new(-400, 0);
        Label name = Pieces.Words(who.Name, 27, Look.Titles, Look.Bone), promise = Pieces.Words(who.Promise, 20, Look.Texts, Look.Ash);
        name.Align = Align.Left;
        promise.Align = Align.Right;
        name.Wraps = promise.Wraps = false;
        return new("Banner")
        {
            new Canvas { Order = 20 },
            new SceneObject("Strip")
            {
                Pane.At(Align.Bottom, 900, 52), new Image { Color = Look.Board.WithAlpha(1) }, emblem,
                new SceneObject("Name") { Pane.Fill(84, 0, 420), name }, new SceneObject("Promise") { Pane.Fill(380, 0, 26), promise },
            },
        };
    }

    static SceneObject Card(Advertiser who)
    {
        var emblem = who.Emblem();
        emblem.Get<Pane>().AnchoredPosition = new(0, 70);
        return new("Ad card")
        {
            new Canvas { Order = 20 },
            new SceneObject("Card")
            {
                Pane.At(Align.Center, 0, -10, 600, 440), new Image { Color = Look.Board.WithAlpha(1), Radius = Look.Radius }, emblem,
                new SceneObject("Edge") { Pane.Fill(), new Image { Color = Look.Hairline, Radius = Look.Radius, Line = 1, TakesPointer = false } },
                new SceneObject("Name") { Pane.At(Align.Bottom, 0, 84, 580, 56), Pieces.Words(who.Name, 40, Look.Titles, Look.Bone) },
                new SceneObject("Promise") { Pane.At(Align.Bottom, 0, 42, 580, 36), Pieces.Words(who.Promise, Look.SmallSize, Look.Texts, Look.Ash) },
            },
        };
    }

    static Label Small(string text)
    {
        var label = Pieces.Words(text, Look.SmallSize, Look.Texts, Look.Ash);
        label.Align = Align.Right;
        return label;
    }
}
