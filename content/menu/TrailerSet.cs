/*
 * Prepares the trailer behind a notice and clears up after it. OnStart darkens the picture, hides
 * the options and starts the work in the background; Wait then moves the line and lets a heart
 * beat until all is done and the notice has stood long enough. After that IsReady lets the first
 * shot begin, and once the menu has left the trailer, the options come back and the whole object
 * goes.
 */
namespace HollowHunt;

/// <summary>Builds what the trailer shows, on other threads, and says meanwhile how far it is.</summary>
public class TrailerSet : Behaviour
{
    public Map map;
    public Creature[] cast;
    public Camera camera;
    public ScreenEffects curtain;
    /// <summary>Not seen before the title.</summary>
    public SceneObject options;

    /// <summary>Nobody sees more than shapes yet.</summary>
    static readonly Color dusk = new(.5f, .56f, .66f);

    readonly Image line = new() { Color = Look.Ember, Fill = ImageFill.FromLeft, FillAmount = 0, TakesPointer = false };
    /// <summary>Seconds for which the notice can be read at least, and from one beat of a heart to the next.</summary>
    const float Reads = 4, Beats = 1.1f;

    SceneObject notice, place;
    float shownAt, nextBeat;
    Task<SceneObject> building;
    Task[] all;

    /// <summary>The first shot can begin.</summary>
    public bool IsReady => place is not null && notice is { ActiveInScene: false };

    /// <summary>
    /// Has to be called before the waiting ends, for Wait makes this notice vanish, and IsReady
    /// stays false without one.
    /// </summary>
    public SceneObject Notice() => notice = new("Notice")
    {
        new Canvas { Order = 40 }, new CanvasGroup(),
        new SceneObject("Advice")
        {
            Pane.At(Align.Center, 0, 20, 1400, 60), Pieces.Words("Best heard through headphones, with the lights off.", 36, Look.Titles, Look.Ash)
        },
        new SceneObject("Warning")
        {
            Pane.At(Align.Center, 0, -110, 1400, 40),
            Pieces.Words("This game has flashing lights and sudden noise.", Look.TextSize, Look.Texts, Look.Ash)
        },
        new SceneObject("Track") { Pane.At(Align.Center, 0, -50, 260, 2), new Image { Color = Look.Hairline, TakesPointer = false } },
        new SceneObject("Line") { Pane.At(Align.Center, 0, -50, 260, 2), line },
    };

    protected override void OnStart()
    {
        (curtain.Fade, curtain.Tint) = (Look.Soot, dusk);
        options.Active = false;
        shownAt = Time.RealNow;
        building = Background.Run(() => Scenery.Of(map));
        Sound[] sounds = [Beds.Dread, Beds.Drums, Tallow.Creature.Voice.Notice, Tallow.Creature.Voice.Scream];
        // One task for the place, one for each creature and one for each sound: with a cast of
        // four that makes 9, and the line grows by a ninth for each.
        all = [building, .. cast.Select(creature => Background.Run(() => creature.Meshes)), .. sounds.Select(sound => Background.Run(sound.Prepare))];
    }

    protected override void OnFrame()
    {
        if (place is null) Wait();
        else if (MainMenu.Instance.mainMenuState != MainMenuState.ShowingTrailer)
        {
            options.Active = true;
            curtain.Tint = Color.White;
            SceneObject.Destroy();
        }
        else if (IsReady) curtain.Fade = Color.Clear;
    }

    void Wait()
    {
        float done = all.Count(task => task.IsCompleted) / (float)all.Length;
        // Nears the goal at the same pace at any frame rate: a frame of 1/60 second covers 1 -
        // e^-0.1, about a tenth of what is left.
        line.FillAmount = Maths.Lerp(line.FillAmount, done, 1 - MathF.Exp(-Time.RealFrameTime * 6));
        if (Time.RealNow > nextBeat)
        {
            nextBeat = Time.RealNow + Beats;
            Sounds.Play(Signals.Heart, .8f);
        }
        if (done < 1 || Time.RealNow < shownAt + Reads) return;

        // All tasks have completed, so this doesn't block; if the building failed, it throws here.
        // The place joins the scene in a frame and not on the other thread, and once it is set,
        // OnFrame no longer calls Wait.
        place = building.Result;
        SceneObject.Add(place);
        camera.Backdrop = Backdrop.Sky;
        notice.Vanish();
    }
}
