/*
 * Sends the player and loose things off the end of the world, upwards, sideways and down, and
 * checks that they come back to where they last stood or lay. The constructor loads the scene anew
 * for each case and lets it settle, so a test may take the present place as the one to return to.
 * Most tests wait first until the fall has really happened and then, with a time limit, for the
 * return, as otherwise somebody who never left would pass.
 */
namespace HollowHunt.Tests;

public class SceneEndTests : SceneTest
{
    readonly playerController who;

    public SceneEndTests()
    {
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(EveryScene.Complete(OwnGravity.Recipe));
        Scenes.Load(0);
        Run(1.5f);
        who = Scenes.FindAll<playerController>().Find(static one => !one.usedByAI);
    }

    /// <summary>
    /// Read anew each time, so a place to compare with later has to be copied into a variable
    /// first.
    /// </summary>
    Vector3 Place => who.Transform.Position;

    static void Tap(KeyCode key)
    {
        // The key stays down for some frames, and one more frame runs after it is let go, so that
        // the game notices both.
        Devices.Press(key);
        Run(.05f);
        Devices.Release(key);
        RunFrame();
    }

    [Fact]
    public void Who_turns_over_under_the_open_sky_falls_into_it_and_finds_himself_where_he_stood()
    {
        var stood = Place;
        Tap(KeyCode.U);
        RunUntil(() => Place.Y > 15);
        RunUntil(() => who.playerOnGround && who.Transform.Up.Same(Vector3.Up) && Vector3.Distance(Place, stood) < 1, 12);
    }

    [Fact]
    public void Who_steps_over_the_edge_finds_himself_before_it()
    {
        who.Transform.SetPose(new(-28, 0, 10), Quaternion.Euler(0, -90, 0));
        // The camera is turned with the body, so that W leads towards -X and over the edge.
        who.playerCameraGameObject.Transform.SetPose(Place, who.Transform.Rotation);
        Run(2.4f);
        Devices.Press(KeyCode.W);
        RunUntil(() => Place.Y < -2);
        Devices.Release(KeyCode.W);
        RunUntil(() => who.playerOnGround && Place.Y > -.1f, 6);
        Assert.InRange(Place.X, -29.9f, -25);
    }

    [Fact]
    public void Who_falls_along_a_wall_turned_floor_stands_still_when_he_is_back()
    {
        var stood = Place;
        who.Get<gravitySystem>().changeGravityDirectionDirectly(Vector3.Left, false);
        // The wait shows which way he falls now: towards +X.
        RunUntil(() => Place.X > 25);
        RunUntil(() => who.playerOnGround && Vector3.Distance(Place, stood) < 1, 6);
        // A second later he must still be there; speed left over from the fall would have carried
        // him off.
        Run(1);
        Assert.InRange(Vector3.Distance(Place, stood), 0, 1);
    }

    [Fact]
    public void Whose_game_was_saved_outside_begins_where_the_place_begins()
    {
        var first = Place;
        Scenes.Load(0);
        RunFrame();
        // Loading again makes a new player, and the one from the constructor is no longer the one
        // to watch.
        var now = Scenes.FindAll<playerController>().Find(static one => !one.usedByAI);
        // He is put outside before he has stood anywhere in this scene, so the start is the only
        // place left to return to.
        now.Transform.Position = new(70, -9, 0);
        RunUntil(() => now.playerOnGround && Vector3.Distance(now.Transform.Position, first) < 1, 6);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Who_is_limp_comes_back_with_all_his_limbs(bool dies)
    {
        who.Transform.Position = new(-28, 0, 10);
        Run(1.5f);
        var limp = who.Get<ragdollActivator>();
        if (dies) applyDamage.killCharacter(who.SceneObject);
        else limp.damageToFall();
        Run(.1f);
        var hips = limp.getRootMotion();
        // The array fixes all targets before the first limb moves. Limbs can hang below one
        // another, so moving one would shift the next, and a position read later would be 4 m too
        // far.
        foreach (var (limb, place) in hips.SceneObject.GetAllBelow<Body>().Select(limb => (limb, limb.Transform.Position - new Vector3(4, 0, 0))).ToArray())
            limb.Transform.Position = place;
        RunUntil(() => hips.Position.Y < -2, 4);
        RunUntil(() => hips.Position is { Y: > -.5f, X: > -30 }, 4);
        Run(1);
        // Coming back must neither revive the dead nor kill who was merely limp.
        Assert.Equal(dies, applyDamage.checkIfDead(who.SceneObject));
        Assert.True(hips.Position.Y > -.5f);
    }

    [Fact]
    public void What_falls_off_the_world_lies_where_it_lay_and_only_litter_is_gone()
    {
        var crate = Add(Crate.Thing.MakeLoose());
        var car = Add(Vehicles.Make("Estate"));
        var litter = Add(Crate.Thing.MakeLoose());
        crate.Transform.Position = new(-26, .4f, 10);
        car.Transform.SetPose(new(-25, .1f, 4), Quaternion.Euler(0, -90, 0));
        litter.Transform.Position = new(-26, 2, 14);
        // The litter is made just like the crate and differs in that it flies at once, without
        // having lain anywhere.
        foreach (var one in (SceneObject[])[crate, car, litter]) one.Get<Body>().Velocity = one == litter ? new(-12, 0, 0) : default;
        // Gives the crate and the car time to lie still before they are thrown.
        Run(2);
        foreach (var one in (SceneObject[])[crate, car])
        {
            one.Get<Body>().Velocity = new(-12, 3, 0);
            RunUntil(() => one.Transform.Position.X < -34);
        }
        Run(4);
        Assert.InRange(crate.Transform.Position.X, -26.5f, -25.5f);
        Assert.InRange(car.Transform.Position.X, -25.5f, -24.5f);
        Assert.InRange(car.Transform.Position.Y, -.1f, .4f);
        Assert.True(litter.Transform.Position.Y < -50);
    }

    [Theory]
    [InlineData(.1f, true)]
    [InlineData(.3f, true)]
    [InlineData(.1f, false)]
    [InlineData(.3f, false)]
    public void Who_dies_or_turns_back_while_he_turns_over_stays_near(float after, bool dies)
    {
        var stood = Place;
        Tap(KeyCode.U);
        Run(after);
        if (dies) applyDamage.killCharacter(who.SceneObject);
        else Tap(KeyCode.U);
        // Compares each frame with the one before: a metre in a frame would be 60 m a second,
        // which is no fall but a leap to another place.
        for (float passed = 0, before = Place.Y; passed < 4; passed += 1 / 60f, before = Place.Y)
        {
            RunFrame();
            Assert.True(Vector3.Distance(Place, stood) < 12 && MathF.Abs(Place.Y - before) < 1, $"jumps from {before} to {Place} after {passed} s");
        }
    }

    [Fact]
    public void Where_pilots_fly_high_nobody_falls_up_as_far()
    {
        Scenes.BuildList.Add(EveryScene.Complete(TestTrack.Recipe));
        // The constructor has already put its scene at 0, so this one is number 1.
        Scenes.Load(1);
        Run(1.5f);
        var walker = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        Tap(KeyCode.U);
        RunUntil(() => walker.Transform.Position.Y > 15);
        // He has risen past 15 m and must be down again within 8 s, although this scene leaves
        // room for flying higher.
        RunUntil(() => walker.playerOnGround && walker.Transform.Position.Y < 1, 8);
    }
}
