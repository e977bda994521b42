/*
 * Loads one map per test and tries what is peculiar to it: curtains, bells, lifts, lamps, lights
 * and the like. Tests without a hunt come in through Enter below, those with hunters through
 * HuntOnMapsTests.Enter, which hands back the hunters; where a hunt matters, StartOfHunt.Begin
 * follows. From then on a test moves bodies directly or plays short scripts, lets some seconds run
 * and reads the state of the device. What comes and goes is sampled in loops, so the lengths of
 * the waits belong to what is tested.
 */
namespace HollowHunt.Tests;

/// <summary>What one can play with in a place, besides running.</summary>
public class TricksOfPlacesTests : SceneTest
{
    [Fact]
    public void The_audience_looks_at_whoever_runs_and_a_fallen_curtain_hides_him_until_it_is_wound_up()
    {
        Enter(Theatre.Map);
        var player = Scenes.Find<playerController>();
        var rows = Scenes.FindAll<Spectators>();
        Run(1);
        // Nobody has run yet, so no row may have turned; this is the rest position that the later
        // check returns to.
        Assert.All(rows, row => Assert.Equal(0, row.Looks));
        player.Transform.Position = new(-12, -1.2f, -5);
        player.Get<playerComponentsManager>().mainPlayerCamera.setLookAngleValue(new(90, 0));
        Devices.Press(KeyCode.W);
        Devices.Press(KeyCode.LeftShift);
        Run(1.5f);
        // Rows may turn to either side, hence the absolute value; one row beyond 30 is enough.
        Assert.Contains(rows, row => MathF.Abs(row.Looks) > 30);
        Devices.Release(KeyCode.W);
        Devices.Release(KeyCode.LeftShift);
        Run(4);
        Assert.All(rows, row => Assert.Equal(0, row.Looks));

        Assert.False(IsHidden());
        Scenes.Find<StageCurtain>().Fall();
        // The curtain must be down after 1.2 seconds, and up again 20 seconds later without
        // anybody's help.
        Run(1.2f);
        Assert.True(IsHidden());
        Run(20);
        Assert.False(IsHidden());

        // A line across the stage at height 1.5 stands in for a spectator's sight: it meets
        // something on the ground layer only while the curtain is down.
        static bool IsHidden() => Physics.Line(new(0, 1.5f, -12), new(0, 1.5f, 0), GameLayers.Ground, triggers: false);
    }

    [Fact]
    public void Hunters_come_to_see_who_rings_for_the_cage()
    {
        var hunters = HuntOnMapsTests.Enter(SaltMine.Map.Name);
        Scenes.Find<StartOfHunt>().Begin();
        // one of them would go and show himself instead
        Scenes.Find<Prompter>().Enabled = false;
        Run(1);
        var cage = Scenes.Find<RattlingCage>();
        var shaft = cage.Transform.Position;
        // Distances are kept from before the ring, because a hunter counts as come when he is 15
        // nearer than he was, or within 12. From 50 he must get below 35; from 20 the limit is 12,
        // not 5. One who began within 12 counts even if he stays.
        var far = hunters.ConvertAll(Far);
        cage.Ring();
        Run(22);
        // whoever only wanders comes past one by one
        int come = hunters.Where((hunter, i) => Far(hunter) < MathF.Max(12, far[i] - 15)).Count();
        Assert.True(come >= 3, $"{come} came");

        float Far(playerController hunter) => Vector3.Distance(hunter.Transform.Position, shaft);
    }

    [Fact]
    public void Paper_over_a_hole_bears_neither_hunter_nor_hunted_and_is_mended()
    {
        var hunters = HuntOnMapsTests.Enter(CouncilHall.Map.Name);
        // Hunters are playerControllers too, so the tag tells which one is hunted.
        var player = Scenes.FindAll<playerController>().Find(one => one.Tag == Passers.Player);
        var skins = Scenes.FindAll<PaperSkin>();
        Assert.All(skins, skin => Assert.True(skin.IsWhole));
        // Each is set just above a different skin, so that one falling through does not open the
        // hole for the other.
        player.Transform.Position = skins[0].Transform.Position + new Vector3(0, .1f, 0);
        hunters[0].Transform.Position = skins[1].Transform.Position + new Vector3(0, .1f, 0);
        Run(1.5f);
        // Both must lie on the floor beneath, between 2 and 3 down: neither held by the paper nor
        // falling on without end.
        foreach (var fallen in (SceneObject[])[player.SceneObject, hunters[0].SceneObject]) Assert.InRange(fallen.Transform.Position.Y, -3, -2);
        Assert.False(skins[0].IsWhole);
        // Only the player is taken out of the hole; the skin he tore then has 42 seconds to become
        // whole.
        player.Transform.Position = new(2, 0, -18);
        Run(42);
        Assert.True(skins[0].IsWhole);
    }

    [Fact]
    public void On_the_little_town_somebody_stands_behind_whoever_looks_at_it_a_second_time()
    {
        Enter(CouncilHall.Map);
        var town = Scenes.Find<LittleTown>();
        Play("""
            at 5 0 -17 0
            look 6 .9 -14
            wait 1
            """);
        Assert.False(town.HasTwo);
        // The little figure stands where the player does at a scale of 1 to 24: his x of 5 becomes
        // 5 / 24, about .208, from the middle of the town, give or take .03.
        Assert.Equal(5 / 24f, town.you.Position.X - town.Transform.Position.X, .03f);
        // The second figure needs a look away and a look back; the first look alone, checked
        // above, must show only one.
        Play("""
            look 2 1 -30
            wait 2
            look 6 .9 -14
            wait 1
            """);
        Assert.True(town.HasTwo);
    }

    [Fact]
    public void A_lift_that_never_stops_takes_one_up_over_the_top_and_down_and_lets_him_out()
    {
        Enter(Sanatorium.Map);
        var player = Scenes.Find<playerController>().Transform;
        Play("at -.87 .6 2.95 180");
        float highest = 0;
        // Rides for at most 30 seconds, until he is at the height of the upper floor on the far
        // side. He starts at x -.87, so passing 3.2 on the way up does not end the ride; x must
        // have gone beyond .5 first.
        for (int i = 0; i < 60 && !(player.Position.X > .5f && player.Position.Y is > 3.2f and < 3.5f); i++)
        {
            Run(.5f);
            highest = MathF.Max(highest, player.Position.Y);
        }
        // A highest point between 7 and 9, far above the floor where he gets out, shows that he
        // went over the top and did not just turn back.
        Assert.InRange(highest, 7, 9);
        Play("key W 1.3");
        Assert.Equal(3.2f, player.Position.Y, .1f);
        // He began at z 2.95; below 1.5 he has walked out of the lift and not merely stood in it
        // at the right height.
        Assert.True(player.Position.Z < 1.5f, $"he stands at {player.Position}");
    }

    [Fact]
    public void Hunters_come_for_whoever_stands_in_the_long_light_but_not_for_him_behind_a_wall_and_it_can_be_stopped()
    {
        var hunters = HuntOnMapsTests.Enter(Lighthouse.Map.Name);
        Scenes.Find<StartOfHunt>().Begin();
        var beam = Scenes.Find<LongBeam>();
        Vector3 open = new(2, 1.2f, -24), inside = new(2, 7.2f, 10);
        int lit = 0, litInside = 0;
        // 26 samples over 13 seconds. The open point must be lit in one to six of them, so the
        // beam passes over it and does not rest there; the point indoors must never be lit.
        for (int i = 0; i < 26; i++)
        {
            Run(.5f);
            if (beam.IsLit(open)) lit++;
            if (beam.IsLit(inside)) litInside++;
        }
        Assert.InRange(lit, 1, 6);
        Assert.Equal(0, litInside);
        Assert.Contains(hunters, hunter => Vector3.Distance(hunter.Transform.Position, open) < 30);

        beam.Stop();
        Assert.True(beam.IsDark);
        // Once stopped, the beam must miss the open point for 12 seconds, and 10 seconds later it
        // must burn again.
        for (int i = 0; i < 24; i++)
        {
            Run(.5f);
            Assert.False(beam.IsLit(open));
        }
        Run(10);
        Assert.False(beam.IsDark);
    }

    [Fact]
    public void Whoever_hides_in_a_cab_puts_out_the_lights_of_a_tram_far_away_and_hunters_go_there()
    {
        var hunters = HuntOnMapsTests.Enter(TramDepot.Map.Name);
        Scenes.Find<StartOfHunt>().Begin();
        var player = Scenes.FindAll<playerController>().Find(one => one.Tag == Passers.Player);
        var lights = Scenes.FindAll<TramLights>();
        // The lights nearest to the player belong to the tram he will hide in; he is put one step
        // in front of them.
        var own = lights.MinBy(one => Vector3.Distance(one.Transform.Position, player.Transform.Position));
        var before = own.Transform.Position + own.Transform.Forward;
        // Invariant writes a decimal point whatever the culture of the machine; a decimal comma
        // would spoil the numbers in the script.
        Play(FormattableString.Invariant($"at {before.X} 0 {before.Z} 90\nwait .5\nkey E"));
        Run(2);
        Assert.True(player.Get<hideCharacterFixedPlaceSystemPlayerManagement>().playerHiding);

        Play("key S .2");
        // Single demands that exactly one tram is dark and returns it; it must not be his own, or
        // the hunters would be led to him.
        var dark = Assert.Single(lights, one => !one.shine.Active);
        Assert.NotEqual(own, dark);
        bool isVisited = false;
        for (int i = 0; i < 22; i++)
        {
            Run(1);
            // A hunter may come and leave again between the start and the end, so one visit in any
            // second is remembered.
            isVisited |= hunters.Exists(hunter => Vector3.Distance(hunter.Transform.Position, dark.Transform.Position) < 10);
        }
        Assert.True(isVisited);
        Assert.All(lights, one => Assert.True(one.shine.Active));
    }

    [Fact]
    public void Nobody_sees_through_sunflowers_until_a_machine_has_cut_them_and_it_stops_for_whoever_stands_before_it()
    {
        Enter(Farm.Map);
        var field = Scenes.Find<SunflowerField>();
        var machine = Scenes.Find<Harvester>();
        Vector3 among = new(-10, 1.5f, 8), beyond = new(-2, 1.5f, 8);
        // Only the layer for hiding places stops this line, and the ground layer does not, so it
        // is the flowers that block the view and no wall.
        Assert.True(Physics.Line(among, beyond, GameLayers.Hides, triggers: false));
        Assert.False(Physics.Line(among, beyond, GameLayers.Ground, triggers: false));
        int whole = field.Standing;
        Run(12);
        Assert.InRange(field.Cut, 3, 9);
        Assert.False(Physics.Line(among, beyond, GameLayers.Hides, triggers: false));

        var player = Scenes.Find<playerController>().Transform;
        // Six units ahead in the machine's own space, so he stands in its way whichever direction
        // it has taken by now.
        player.Position = machine.Transform.ToWorldPoint(new(0, 0, 6));
        Run(.5f);
        Assert.True(machine.Waits);
        int cut = field.Cut;
        Run(3);
        Assert.Equal(cut, field.Cut);
        player.Position = new(30, 0, -24);
        Run(100);
        // With him out of the way it must go on, yet leave flowers to hide in. The bounds are
        // whole numbers: of 48 flowers, 9 to 24 may be cut.
        Assert.InRange(field.Cut, whole / 5, whole / 2);
    }

    [Fact]
    public void Whoever_looks_at_the_coats_a_second_time_counts_one_fewer()
    {
        Enter(Farm.Map);
        var coats = Scenes.Find<FewerCoats>();
        int all = coats.Left;
        // Time alone takes no coat; only the look elsewhere and the second look below do.
        Run(1);
        Assert.Equal(all, coats.Left);
        Play("""
            look 30 1.6 -12
            wait 4
            look -46 5 -12
            wait 1
            """);
        Assert.Equal(all - 1, coats.Left);
    }

    [Fact]
    public void Reading_lamps_burn_only_where_somebody_moves()
    {
        Enter(Library.Map);
        var lamps = Scenes.Find<ReadingLamps>();
        Play("""
            at -14 2.8 10 90
            wait 3
            """);
        Assert.Equal(0, lamps.Burning);
        // W stays down after the script ends, so he is still walking when the lamps are counted.
        Play("down W\nwait 1.2");
        Assert.InRange(lamps.Burning, 1, 8);
        Play("up W\nwait 3");
        Assert.Equal(0, lamps.Burning);
    }

    [Fact]
    public void Whoever_stands_still_in_the_dark_sees_by_the_lamps_who_comes()
    {
        HuntOnMapsTests.Enter(Library.Map.Name);
        Scenes.Find<StartOfHunt>().Begin();
        var player = Scenes.FindAll<playerController>().Find(one => one.Tag == Passers.Player);
        bool isSeen = false;
        for (int i = 0; i < 60 && !player.isPlayerDead(); i++)
        {
            Run(.5f);
            // The first seven samples, up to 3.5 seconds, are left out. A lamp more than 8 away
            // from a player who stands still must have been lit by somebody else.
            isSeen |= i > 6 && Scenes.FindAll<ReadingLamp>().Exists(lamp => lamp.shine.Active && Vector3.Distance(lamp.Transform.Position,
                player.Transform.Position) > 8);
        }
        Assert.True(isSeen);
    }

    [Fact]
    public void Whoever_hides_in_the_lift_for_books_sends_it_to_another_floor_and_climbs_out_there()
    {
        Enter(Library.Map);
        var player = Scenes.Find<playerController>();
        Play("at 8 0 .6 180\nwait .5\nkey E");
        Run(2);
        Assert.True(player.Get<hideCharacterFixedPlaceSystemPlayerManagement>().playerHiding);

        // Each press sends the lift on and needs time to arrive; two of them bring him from height
        // 0 to 5.6.
        Play("key W .2");
        Run(4);
        Play("key W .2");
        Run(4);
        Play("key E");
        Run(2);
        Assert.False(player.Get<hideCharacterFixedPlaceSystemPlayerManagement>().playerHiding);
        Assert.Equal(5.6f, player.Transform.Position.Y, .2f);
    }

    [Fact]
    public void Bars_bear_whoever_stands_on_them_and_hunters_look_up_through_them_as_through_no_boards()
    {
        var hunter = HuntOnMapsTests.Enter(Library.Map.Name)[0];
        var player = Scenes.FindAll<playerController>().Find(one => one.Tag == Passers.Player);
        player.Transform.Position = new(0, 2.9f, 10);
        hunter.Transform.Position = new(0, .05f, 6);
        Run(.5f);
        // He was let go at 2.9 and rests at 2.8, so the bars hold him and he has not dropped to
        // the hunter.
        Assert.Equal(2.8f, player.Transform.Position.Y, .1f);
        Assert.True(IsSeen());
        // The colliders stay as they are and only leave their layer, so sight is lost through the
        // layer alone.
        foreach (var part in Scenes.FindAll<BoxCollider>()) if (part.SceneObject.Layer == GameLayers.Gratings) part.SceneObject.Layer = 0;
        Assert.False(IsSeen());

        bool IsSeen() => hunter.Get<Mind>().Senses.checkIfTargetIsPhysicallyVisible(player.SceneObject, true);
    }

    [Fact]
    public void A_shelf_on_wheels_shuts_the_way_in_and_opens_the_way_out()
    {
        Enter(Library.Map);
        var chain = Scenes.Find<OnOneChain>();
        Run(.5f);
        // Whichever shelf is pushed, both change places. If the first way is shut and the second
        // open, one push leaves the first open and the second shut; pushing the same shelf twice
        // running swaps them back.
        foreach (var shelf in (doorSystem[])[chain.one, chain.other, chain.other])
        {
            bool was = IsShut(chain.one.Transform);
            Assert.NotEqual(was, IsShut(chain.other.Transform));
            shelf.changeDoorsStateByButton();
            Run(1.5f);
            Assert.NotEqual(was, IsShut(chain.one.Transform));
            Assert.Equal(was, IsShut(chain.other.Transform));
        }

        // The mask takes in layer 0 and the doors, and the line goes through the way from one side
        // to the other.
        static bool IsShut(Transform way) =>
            Physics.Line(way.ToWorldPoint(new(1, 0, -1)), way.ToWorldPoint(new(1, 0, 1)), 1 | 1 << GameLayers.Doors, triggers: false);
    }

    /// <summary>
    /// Loads the map with a player on foot. Load(0) takes the first scene in the list, so this has
    /// to be the first one added in a test.
    /// </summary>
    static void Enter(Map map)
    {
        Scenes.BuildList.Add(EveryScene.Complete(OnFoot.In(map)));
        Scenes.Load(0);
        RunFrame();
        RunFrame();
    }
}
