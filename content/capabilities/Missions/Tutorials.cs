/*
 * Gives a character short paged explanations for the first errand and the first levels. Give makes
 * a reader and a window that hold each other, and its local Add fills the window with one entry
 * for each subject, whose pages come from Page. Two FirstTime components listen to the mission and
 * level events; when one fires, Explain asks isNew and only on true hands the player to its
 * activator. The pause menu links to the same entries, so they can be read again. Way builds the
 * small scene that is filmed for the first page.
 */
namespace HollowHunt;

/// <summary>Short explanations that open as something is needed for the first time.</summary>
static class Tutorials
{
    public const string Errands = "Errands", Skills = "Skills";

    const int Order = 45;
    const float Wide = 760, High = 520, Shown = 190;

    /// <summary>
    /// The factor swells over the first tenth of t and dies away from the start: about .77 at t =
    /// .1 and .07 at t = 1.
    /// </summary>
    static readonly Sound opens = new("explanation",
        () => Signals.Strings([392, 523], 1.1f, t => MathF.Min(1, t * 10) * MathF.Exp(-t * 2.6f)).Loud(-25).Samples);

    public static SceneObject Give(playerComponentsManager character)
    {
        // The reader comes first, because the way back and the buttons of the pages are tied to
        // its methods while they are built.
        var reader = character.Add(new playerTutorialSystem { tutorialsEnabled = true });
        tutorialUISystem window = new() { mainPlayerTutorialSystem = reader };
        reader.mainTutorialUISystem = window;
        SceneObject all = new("Window")
        {
            Pane.Fill(), new CanvasGroup(), new FadesIn(), new WayBack { HoldsSelection = true, Taken = { reader.closeTutorial } }
        };
        all.Active = false;
        window.tutorialsPanel = all.Transform;

        // 480 by 270 has the same shape as the 338 by 190 picture on the page, so the film isn't
        // stretched there.
        FilmPlayer films = new() { Width = 480, Height = 270 };
        SceneObject screen = new("Films") { films };
        window.mainVideoPlayerPanel = screen.Transform;
        // One image serves twice: the film is given it to draw on, and the first page holds it as
        // its picture.
        Image seen = new() { TakesPointer = false };

        Add(Errands, .6f, new() { Name = "The way", videoFile = way, videoRawImage = seen },
            ("Missions", "A mark shows where to go. When the place isn't in sight, an arrow at the edge of the screen points to it.", "",
                new("Screen") { Pane.At(Align.Center, 338, Shown), seen, Arrow() }),
            ("Missions", "All that you have taken on stands in your list. There you can begin it or give it up.", KeyNames.Missions, null));
        // once he has seen that there is a new level
        Add(Skills, 2.5f, null,
            ("Skills", "With each new level you get a point. Spend it on something that you want to be good at.", KeyNames.Skills, null));

        // the first errand and the first level
        var log = character.mainObjectiveLogSystem;
        // Both questions are asked when the event comes, not now. Errands are explained while the
        // log holds fewer than two, levels while the current one is below 3.
        FirstTime starts = new() { explains = new() { tutorialName = Errands }, isNew = () => log.objectiveSlotInfoList.Count < 2 },
            rises = new() { explains = new() { tutorialName = Skills }, isNew = () => character.mainPlayerExperienceSystem.currentLevel < 3 };
        character.mainObjectiveStationUISystem.eventOnMissionAccepted.Add(starts.Explain, character.SceneObject);
        // The listener goes on each level, not just the first, and leaves it to isNew to drop the
        // later ones.
        foreach (var level in character.mainPlayerExperienceSystem.levelInfoList) level.eventsOnLevelReached.Add(rises.Explain, character.SceneObject);
        // whoever wants to read it again finds it there
        PauseMenu.AddPage(character.mainPauseManager, "Explanations",
            [.. window.tutorialInfoList.Select(one => Pieces.LinkTo(one.tutorialPanelList[0].Name, window.activateTutorialByName, one.Name))]);
        return new("Tutorials") { new Canvas { Order = Order }, window, starts, starts.explains, rises, rises.explains, screen, all.Audible() };

        void Add(string name, float delay, videoInfo film, params (string Title, string Text, string Action, SceneObject Picture)[] pages)
        {
            // For Errands the Name becomes "Errands Controls". The links in the pause menu pass
            // this whole name, while the activators are given the bare one.
            tutorialInfo tutorial = new()
            {
                Name = $"{name} Controls", panelGameObject = new(name) { Pane.Fill() }, playTutorialOnlyOnce = true, unlockCursorOnTutorialActive = true,
                useSoundOnTutorialOpen = true, soundOnTutorialOpen = opens, openTutorialDelay = delay, setCustomTimeScale = true,
                containsVideo = film != null, videoInfoList = film is null ? [] : [film]
            };
            // Pages are added in the order in which they are read. Their index also decides which
            // dot glows and what the button says.
            for (int i = 0; i < pages.Length; i++)
            {
                var page = Page(pages[i], i, pages.Length, reader);
                tutorial.panelGameObject.Add(page);
                tutorial.tutorialPanelList.Add(new() { Name = pages[i].Title, panelGameObject = page });
            }
            tutorial.panelGameObject.Active = false;
            window.tutorialInfoList.Add(tutorial);
            all.Add(tutorial.panelGameObject);
        }
    }

    static SceneObject Page((string Title, string Text, string Action, SceneObject Picture) told, int number, int count, playerTutorialSystem reader)
    {
        // A page without a picture shows the key of its action instead. With a picture the action
        // isn't looked at, which is why the first page can leave it empty.
        var picture = told.Picture ?? new("Key") { Pane.At(Align.Center, 300, 60), new Row { Align = Align.Center }, KeyStrip.Key(told.Action) };
        var text = Pieces.Text(told.Text, align: Align.TopLeft);
        text.Get<Label>().Color = Look.Bone;
        SceneObject dots = new("Pages") { Pane.At(Align.BottomLeft, Look.Margin, 62, 200, 10), new Row { Gap = 10 } };
        // A single page gets no dots. With two pages there are two, and on page 0 the first one
        // glows.
        for (int i = 0; i < count && count > 1; i++)
            dots.Add(new SceneObject("Page") { new Pane { Size = new(10) }, new Image { Color = i == number ? Look.Ember : Look.Hairline, Radius = 5 } });
        // The last page only changes the word on the button: of two pages the first says "Go on"
        // and the second "All right", but both call the same method of the reader.
        var on = PressedByUse.On(Pieces.MainButton(number < count - 1 ? "Go on" : "All right", reader.setNextPanelOnTutorial), true);
        on.Get<Pane>().Size = new(240, Look.RowHeight + 8);
        var page = Pieces.Panel("Page", Pane.At(Align.Center, Wide, High), Pieces.Heading(told.Title), Pieces.Line(),
            new("Picture") { Pane.At(Align.Center, Wide, Shown), picture }, text);
        page.Add(dots);
        page.Add(new SceneObject("Foot") { Pane.At(Align.BottomRight, Look.Margin, 32, 240, Look.RowHeight + 8), on });
        return page.SpokenBy("Missions");
    }

    /// <summary>Stands at the edge for what isn't in sight.</summary>
    static SceneObject Arrow() => new("Beyond")
    {
        Angles = new(0, 0, -90),
        Parts = [Pane.At(Align.Right, 10, 0, 40, 40), new Image { Texture = MapIcons.WayThere, Color = Look.Ember, TakesPointer = false }]
    };

    /// <summary>Somebody walks to what is marked.</summary>
    static readonly Film way = new("The way", 4.6f) { Stage = Way };

    static SceneObject Way()
    {
        Site site = new();
        // The slab is .2 high with its middle at -.1, so its upper face lies at 0, where the body
        // walks.
        site.Box(ground, new(0, -.1f, 0), new(40, .2f, 40)).At(.9f, 0, 3).Lantern(Lamps.Flame, 3, 6);
        site.At(.9f, 3.9f, 3).Turned(45, 0, 45).Box(mark, default, new(.4f));
        // Root motion lets the walk itself carry the body from z -4.5 towards the mark at z 3;
        // nothing else here moves it. It runs in real time because an open explanation sets its
        // own time scale.
        var body = Scenery.Body(Survivor.Creature, Scenery.Only("Walk", Clips.Walk));
        (body.Get<Animator>().ApplyRootMotion, body.Get<Animator>().InRealTime) = (true, true);
        body.Transform.LocalPosition = new(0, 0, -4.5f);
        return new("The way")
        {
            site.Finish(), body,
            new SceneObject("Eye") { Position = new(-1.6f, 2.1f, -9), Angles = new(0, 11, 0), Parts = [new Camera { FieldOfView = 32 }] },
            new SceneObject("Air")
            {
                new Atmosphere
                {
                    SkyTop = new(.2f, .33f, .52f), SkyHorizon = new(.86f, .62f, .42f), AmbientAbove = new(.36f, .42f, .52f),
                    AmbientAround = new(.36f, .34f, .34f), AmbientBelow = new(.2f, .18f, .15f)
                }
            },
            new SceneObject("Sun")
            {
                Angles = new(24, -52, 0), Parts = [new Light { Kind = LightKind.Directional, Color = new(1, .78f, .52f), Intensity = 1.5f }]
            },
        };
    }

    /// <summary>
    /// Static fields are set from top to bottom, so the film is made before these two. That works
    /// because it holds the method Way and not its result; building the scene at once would use
    /// them before they are set.
    /// </summary>
    static readonly Material ground = new() { Surface = SurfaceKind.Grass, Color = new(.34f, .42f, .2f), Wear = .5f },
        mark = new() { Color = Look.Ember, Glow = Look.Ember };
}

/// <summary>Explains what somebody meets for the first time in his life, and not again in the next place.</summary>
public class FirstTime : Behaviour
{
    public tutorialActivatorSystem explains;
    /// <summary>
    /// Must be set before Explain is called. The answer isn't remembered here, so it has to come
    /// from something that changes as the player gets on.
    /// </summary>
    public Func<bool> isNew;

    public void Explain(SceneObject player)
    {
        if (isNew()) explains.activateTutorial(player);
    }
}
