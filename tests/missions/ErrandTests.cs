/*
 * Plays whole errands in loaded scenes with steps a player could take, and checks experience,
 * level and progress. The constants are pieces of such scripts, joined into walks, talks and
 * choices; To adds walks into the corners of a yard. Since one script goes on where the last one
 * ended, the order of the Play calls matters and a changed place or waiting time can upset all
 * that follow. Player, Gained, Level and Errand look into the scene that is loaded at the time.
 */
namespace HollowHunt.Tests;

/// <summary>A newcomer who has nothing but his keys.</summary>
public class ErrandTests : SceneTest
{
    /// <summary>The first press has the line said at once, the second goes on.</summary>
    const string Hears = "wait .2\nkey Enter\nwait .1\nkey Enter\nwait .2\n", Agrees = "wait .2\nkey Enter\nwait .2\n",
        Talks = "wait .5\nkey E\nwait 1\n", ToMara = "walk 1.5 .4\nlook 1.9 1.5 1.5\n" + Talks, ToAnton = "walk -6.3 14\nlook -7.8 1.5 14\n" + Talks,
        ToIrma = "walk 0 22.5\nlook 0 1.5 24\n" + Talks, Reads = "at -6.1 0 8 270\nwait .3\n" + Talks, Understands = "wait 1\nkey Enter\nwait .5\n",
        Takes = "wait .2\nkey RightArrow\nwait .2\nkey Enter\nwait .3\nkey E\nwait .5\n", Lamps = "walk -8 5\nwalk -11 5.3\nwalk -16.2 11\nwalk -11 16\n";

    /// <summary>
    /// Found anew at each use, so it needs a loaded scene and never holds on to a player from an
    /// earlier one.
    /// </summary>
    static playerComponentsManager Player => Qorvel_Utils.findMainPlayerOnScene().Get<playerComponentsManager>();
    /// <summary>
    /// The sum over all levels, so it keeps growing when a new level is reached.
    /// </summary>
    static int Gained => Player.mainPlayerExperienceSystem.totalExperienceAmount;
    static int Level => Player.mainPlayerExperienceSystem.currentLevel;

    [Fact]
    public void Five_errands_lead_from_the_gate_to_a_new_level_and_a_first_skill()
    {
        Scenes.BuildList.Add(Missions.Recipe);
        Scenes.Load("Missions");
        Run(1);
        Play(ToMara + Hears + Agrees + Hears + Understands + Understands + ToAnton + Hears + Hears);
        Assert.Equal(20, Gained);

        // he sees all of them from above, and has seen enough
        Play(Reads + Takes + Lamps + "wait .5\nkey Backspace .7\nwait 1");
        // The second errand brings 20 more, as the first did. The sums checked from here on are
        // 60, 90 and 150, so the later ones bring 20, 30 and 60.
        Assert.Equal(40, Gained);
        Play(Reads + "key DownArrow\nwait .2\nkey Enter\n" + Takes
            + "walk -8 11\ndown LeftShift\nwalk -12.6 11\nup LeftShift\nwalk -11.5 9.6\nwalk -11.5 13\nwait 1");
        Assert.Equal(60, Gained);

        Play(ToAnton + Hears + Agrees + Hears
            + "down LeftShift\nwalk -7 16.5\nwalk -11 16\nwalk -16.2 11\nwalk -11.2 6\nup LeftShift\nwalk -8 5\nwalk -6 10\n");
        // Running the course doesn't pay yet; the 30 come after the talk with Anton that follows.
        Assert.Equal(60, Gained);
        Play(ToAnton + Hears + Agrees + Hears);
        Assert.Equal((1, 90), (Level, Gained));

        Play("walk -2 16\n" + ToIrma + Hears + Hears + Hears + "wait 2\n" + Understands);
        Assert.Equal((2, 150), (Level, Gained));
        // Kept from before the skill is bought, since the test asks for a higher jump and not for
        // a certain height.
        float jumps = Player.mainPlayerController.jumpPower;
        Play("key F11\nwait .5\nkey Enter\nwait .4\nkey Enter\nwait .4\nkey Escape\nwait .5");
        Assert.True(Player.mainPlayerController.jumpPower > jumps);
        Assert.All(Player.mainObjectiveLogSystem.objectiveSlotInfoList, slot => Assert.True(slot.missionComplete));
        // Without the count, the check above would also pass on an empty list.
        Assert.Equal(5, Player.mainObjectiveLogSystem.objectiveSlotInfoList.Count);
    }

    [Fact]
    public void The_key_with_which_one_speaks_to_somebody_goes_on_with_the_talk_and_ends_it()
    {
        Scenes.BuildList.Add(Missions.Recipe);
        Scenes.Load("Missions");
        Run(1);
        // Enter is not used here: the E that began the talk takes it to its next line, index 1.
        Play(ToMara + "wait 4\nkey E\nwait 3\n");
        Assert.Equal((1, true), (Player.mainDialogSystem.currentDialogContentIndex, Player.mainDialogSystem.dialogActive));
        Play("key DownArrow\nwait .2\nkey DownArrow\nwait .2\nkey Enter\nwait 3\nkey E\nwait 1");
        // Both must be over, the talk and the player's being tied to it, or he would be left
        // unable to walk.
        Assert.False(Player.mainDialogSystem.dialogActive || Player.mainPlayerController.usingDevice);
    }

    /// <summary>The long ways lead through what there is to try out beside the avenue.</summary>
    [Fact]
    public void On_the_way_one_looks_into_the_corners()
    {
        Scenes.BuildList.Add(new("Corners", () => Yard.Build(new DoorsAndHiding(), new GettingAbout(), new Life(), new Missions(), new ShootingRange(),
            new Shoving())));
        Scenes.Load("Corners");
        Run(1);
        Play(ToMara + Hears + Agrees + Hears + Understands + Understands);
        var (visit, lesson) = (Errand("A long avenue"), Errand("The last house"));
        // The paths are worked out before the steps are played, which is possible as corners stay
        // in their places. Those that end at -1 bring him back out before he goes on.
        Play(To<DoorsAndHiding>((0, -1), (0, 5), (0, -1)) + To<GettingAbout>((-6.5f, -1), (-6.5f, .5f), (-6.5f, 8.1f), (4.5f, 8.1f), (4.5f, -1))
            + To<Life>((2.4f, -1), (2.4f, 3), (2.4f, -1)));
        // One step for each of the three corners he has looked into.
        Assert.Equal(3, visit.currentSubObjectiveIndex);

        // Begun directly here instead of through a talk; shooting and shoving are then its two
        // steps.
        lesson.startObjective();
        Play(To<ShootingRange>((1.5f, -1), (1.5f, 1), (-1, 1), (-1, 2.2f)) + "wait .5\nkey Mouse0 1.5\nwait 1\n");
        Play(To<Shoving>((1.5f, -1), (1.5f, 1), (0, 5.1f)) + "wait .5\nkey G\nwait 1");
        Assert.Equal(2, lesson.currentSubObjectiveIndex);

        // whoever defeats somebody has learnt something by it, too
        int before = Gained;
        // The nearest one is taken, and the player is named in the damage, so that the defeat is
        // put down to him.
        var beaten = Scenes.FindAll<StandIn>().MinBy(one => Vector3.Distance(one.Transform.Position, Player.Transform.Position)).SceneObject;
        applyDamage.Hurt(beaten, new(500, Vector3.Forward, beaten.Transform.Position, Player.SceneObject, Player.SceneObject));
        Run(.3f);
        Assert.True(Gained > before);
        Assert.Contains(Scenes.FindAll<Label>(), label => label.Text == "5 experience");
    }

    /// <summary>
    /// Gives null if no errand has that name, which would show at the first use.
    /// </summary>
    static objectiveEventSystem Errand(string name) => Scenes.FindAll<objectiveEventSystem>().Find(errand => errand.generalObjectiveName == name);

    /// <summary>Along the avenue to a corner, and on from place to place in it; then he looks ahead there.</summary>
    static string To<T>(params (float X, float Ahead)[] places) where T : Exhibit
    {
        var corner = Scenes.FindAll<CornerMark>().Find(corner => corner.exhibit is T).Transform;
        // Numbers are written with a point whatever the language of the machine; a decimal comma
        // would spoil the step.
        string Walk(Vector3 to) => FormattableString.Invariant($"walk {to.X} {to.Z}\n");
        // A point 20 ahead in the corner's own directions, straight on from the last place, so
        // that he faces into the corner.
        var ahead = corner.ToWorldPoint(new(places[^1].X, 1.3f, 20));
        // First along the middle of the avenue, where X is 0, to the height of the corner, and
        // then from place to place. Places are given as seen from the corner, so -1 lies just
        // before it.
        return Walk(new(0, 0, corner.Position.Z)) + string.Concat(places.Select(one => Walk(corner.ToWorldPoint(new(one.X, 0, one.Ahead)))))
            + FormattableString.Invariant($"look {ahead.X} {ahead.Y} {ahead.Z}\nwait .5\n");
    }
}
