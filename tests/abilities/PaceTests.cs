/*
 * Checks Time.Scale and Time.PhysicsStep while several features of one player stop or slow time
 * together. The constructor builds the scene and wraps each feature in a Holder, so that the tests
 * can switch them all in the same way. One test lets them overlap in pairs and end in either
 * order; the other begins them together and then takes the player away. The physics step has to
 * follow the pace throughout, .02 at full speed.
 */
namespace HollowHunt.Tests;

/// <summary>Whatever stops or slows time, and in whatever order it ends, the game goes on at its pace.</summary>
public class PaceTests : SceneTest
{
    /// <summary>
    /// Turn is a toggle, so whoever wants a certain state has to ask IsOn first. Stops is false for
    /// what slows time without halting it.
    /// </summary>
    sealed record Holder(string Name, Func<bool> IsOn, Action Turn, bool Stops = true);

    readonly SceneObject player;
    readonly playerComponentsManager who;
    readonly Holder[] holders;
    /// <summary>
    /// Serves as the IsOn of the aiming holder, whose Turn flips it and passes the new state on.
    /// </summary>
    bool aims;

    public PaceTests()
    {
        Add(new("Ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(100, 1, 100) }] });
        Add(new("Game") { new gameManager() });
        Add(new("Players") { new playerCharactersManager() });
        Capability[] can = [new Photography(), new SlowMotion(), new CommandLine(), new Guide()];
        Add(Controls.Manager(can));
        player = Add(PlayerTemplate.Make(fromBehind: true, capabilities: can));
        who = player.GetBelow<playerComponentsManager>();
        pauseOrResumePlayerControllerAndCameraSystem shown = new() { setCustomTimeScale = true };
        Add(new("Something to see") { shown });
        Run(1);
        shown.getCurrentPlayer(who.SceneObject);

        var (pause, photo) = (who.mainPauseManager, who.mainPhotoModeSystem);
        var console = player.GetBelow<consoleMode>();
        var (keys, slow) = (player.GetBelow<GuidedTour>(), who.SceneObject.Get<timeBullet>());
        // The order matters: the tests find the slow motion as the last entry, and one of them
        // begins the holders from the end.
        holders =
        [
            new("pause", () => pause.gamePaused, pause.pause),
            new("keys", () => pause.ingameMenuInfoList.Exists(static menu => menu is { menuOpened: true, Name: GuidedTour.PageName }), keys.ShowOrHideAll),
            new("console", () => console.consoleOpened, () => console.openOrCloseConsoleMode(!console.consoleOpened)),
            new("photo", () => photo.photoModeActive, photo.enableOrDisablePhotoMode),
            new("shown", () => shown.playerComponentsPaused, () => shown.pauseOrPlayPlayerComponents(!shown.playerComponentsPaused)),
            new("aiming", () => aims, () => slow.setBulletTimeState(aims = !aims, aims ? .3f : 1), Stops: false),
            new("slow", () => slow.timeBulletActivated, slow.activateTime, Stops: false),
        ];
    }

    static void Frames()
    {
        for (int i = 0; i < 20; i++) RunFrame();
    }

    [Fact]
    public void Whoever_ends_last_lets_time_go_on()
    {
        List<string> wrong = [];
        // Seven holders give 42 ordered pairs, less the 2 in which both merely slow time, and two
        // ways to end each: 80 cases. They share one player, so a case must leave time at full
        // pace for the next.
        foreach (var one in holders)
            foreach (var other in holders)
                foreach (bool oneFirst in (bool[])[true, false])
                {
                    // there is one slow motion
                    if (one == other || !one.Stops && !other.Stops) continue;

                    string told = $"{one.Name}, {other.Name}, {(oneFirst ? one : other).Name} ends first";
                    void Turn(Holder which, bool on)
                    {
                        if (which.IsOn() != on) which.Turn();
                        Frames();
                        // Compares with what the holders report and not with what was asked of
                        // them, since one may refuse to change while another is on.
                        bool stops = Array.Exists(holders, static holder => holder.Stops && holder.IsOn());
                        if (stops != (Time.Scale == 0)) wrong.Add($"{told}: {which.Name} {(on ? "begins" : "ends")}, {Time.Scale}");
                    }
                    Turn(one, true);
                    Turn(other, true);
                    Turn(oneFirst ? one : other, false);
                    Turn(oneFirst ? other : one, false);
                    Frames();
                    // it couldn't be ended while time stood still
                    float pace = holders[^1].IsOn() ? .25f : 1;
                    // With the slow motion still on, the scale is .25 and the step .02 * .25 =
                    // .005.
                    if ((Time.Scale, Time.PhysicsStep) != (pace, .02f * pace)) wrong.Add($"{told}: then {Time.Scale}, {Time.PhysicsStep}");
                    Turn(holders[^1], false);
                    if ((Time.Scale, Time.PhysicsStep) != (1, .02f)) wrong.Add($"{told}: at last {Time.Scale}, {Time.PhysicsStep}");
                }
        // Failures are gathered first, so that one run names every order that goes wrong.
        Assert.True(wrong.Count == 0, string.Join("\n", wrong));
    }

    [Theory, InlineData("death"), InlineData("switched off"), InlineData("another scene")]
    public void Whoever_is_gone_holds_nothing(string end)
    {
        // All are off at this point, so a bare Turn begins them, the slowing ones before those
        // that stop time.
        foreach (var holder in holders.Reverse())
            if (end != "death" || holder.Name != "pause") holder.Turn();
        // A stop that belongs to nobody has to go as well.
        Time.SetPace(null, 0);
        Frames();
        // Without this check the test could pass although nothing had held time.
        Assert.Equal(0, Time.Scale);

        if (end == "death") who.mainHealth.killByButton();
        else if (end == "switched off")
        {
            // Everything is off for one frame and the player alone comes back, so time must run
            // again without help from the other objects.
            foreach (var root in Scenes.Current.RootObjects) root.Active = false;
            RunFrame();
            player.Active = true;
        }
        else
        {
            Scenes.BuildList.Add(new("Elsewhere", static () => []));
            Scenes.Load("Elsewhere");
        }
        Frames();
        Assert.Equal((1, .02f), (Time.Scale, Time.PhysicsStep));
    }
}
