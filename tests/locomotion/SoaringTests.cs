/*
 * Takes a player through free fall, gliding, jetpack and flight, and checks how he moves in the
 * air and that he is himself again on the ground. Begin takes the way of moving and the stretch of
 * the trail to start from, and fills the fields that Place and the tests read; only the test of
 * the empty jetpack does without it and builds a bare character. Time passes only through Run,
 * RunUntil and the scripts, so each check sees the state after the keys before it.
 */
namespace HollowHunt.Tests;

public class SoaringTests : SceneTest
{
    playerController who;
    Transform corner;

    Vector3 Place => corner.ToLocalPoint(who.Transform.Position);

    void Begin(WayAbout way, Stretch from)
    {
        foreach (var thing in Yard.Build(new Playground([way]), way)) Add(thing);
        Run(1);
        who = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        corner = Scenes.FindAll<CornerMark>().Find(mark => mark.exhibit is Playground).Transform;
        var (spot, yaw) = Trail.Spot(from);
        var at = corner.ToWorldPoint(spot);
        Play(string.Create(System.Globalization.CultureInfo.InvariantCulture, $"at {at.X} {at.Y} {at.Z} {corner.Angles.Y + yaw}\n wait .4"));
    }

    [Fact]
    public void A_long_fall_is_a_free_one_and_wings_end_it()
    {
        Begin(new Gliding(), Stretch.Glider);
        var fall = who.Get<freeFallCharacterActivator>();
        // The extra 25 m make the fall long enough to turn into a free one within the 2 s that
        // follow.
        who.Transform.Position += new Vector3(0, 25, 0);
        Devices.Press(KeyCode.W);
        RunUntil(() => fall.freeFallActive, 2);
        Devices.Press(KeyCode.LeftShift);
        Run(.1f);
        Assert.True(fall.fallTurboActive);
        Devices.Release(KeyCode.LeftShift);
        Run(.1f);
        Assert.False(fall.fallTurboActive);
        // In free fall the air state is 3 and the capsule lies along Z; after landing they have to
        // be back at -1 and Y, or he would collide like somebody lying down.
        Assert.Equal((3, Axis.Z), (who.currentAirID, who.capsule.Axis));
        float before = who.getVerticalSpeed();
        Play("key J .1\n wait .6");
        Assert.True(who.IsHeld && !fall.freeFallActive && who.capsule.Axis == Axis.Y, "doesn't glide upright");
        // Vertical speed is negative on the way down, so greater means slower: from -30 it has to
        // rise above -15.
        Assert.True(who.getVerticalSpeed() > before / 2);
        RunUntil(() => who.playerOnGround, 25);
        Devices.Release(KeyCode.W);
        Run(.5f);
        Assert.True(!who.IsHeld && who.capsule.Axis == Axis.Y && who.currentAirID == -1);
        Assert.Equal(100, who.Get<health>().healthAmount);
    }

    [Fact]
    public void Wings_carry_him_from_the_tower_to_the_avenue()
    {
        Begin(new Gliding(), Stretch.Glider);
        Play("down W\n wait 1\n key J .1");
        RunUntil(() => who.playerOnGround, 15);
        Assert.True(Place.Z < 1, $"lands at {Place}");
    }

    [Fact]
    public void A_jetpack_that_begins_empty_can_be_filled_as_far_as_its_bar_goes()
    {
        // No fuel is given, so it starts with none, and the bar's Most of 20 is the limit: of the
        // 50 added below, 20 are kept.
        jetpackSystem jets = new() { jetpack = new("Jets"), jetpackFuelRate = 1, jetpackSlider = new() { Most = 20 } };
        Add(KitCharacter.Make("Somebody", true, [jets]));
        RunFrame();
        Assert.False(jets.canUseJetpack());
        jets.getJetpackFuel(50);
        Assert.Equal((true, 20), (jets.canUseJetpack(), jets.jetpackFuelAmount));
    }

    [Fact]
    public void A_jetpack_lifts_him_onto_the_tower_as_long_as_it_has_fuel()
    {
        Begin(new Jetpack(), Stretch.Jetpack);
        var jets = who.Get<jetpackSystem>();
        // Holding Space before he has reached the jetpack must give no more than a leap; the short
        // walk after it takes him there.
        Play("key Space .8\n wait .8");
        Assert.False(jets.jetPackEquiped || who.IsHeld);
        Play("key W .5\n wait .4\n down Space");
        RunUntil(() => Place.Y > Trail.OnTower + .5f, 5);
        Play("key W .6\n wait .8\n up Space");
        RunUntil(() => who.playerOnGround, 5);
        Run(.3f);
        Assert.Equal(Trail.OnTower, Place.Y, .1f);
        Run(4);
        // The amount to pick is what the tank lacks, so 0 after four seconds of rest means that it
        // has filled itself again.
        Assert.Equal(0, jets.getJetpackFuelAmountToPick(), .01f);

        Devices.Press(KeyCode.Space);
        // The start is awaited first, as the wait for the end would otherwise be over at once.
        // Burnt dry from full, the tank lacks about 7.
        RunUntil(() => jets.usingJetpack, 2);
        RunUntil(() => !jets.usingJetpack, 9);
        Assert.Equal(7, jets.getJetpackFuelAmountToPick(), .1f);
    }

    [Fact]
    public void Who_flies_goes_where_he_looks_and_stands_where_he_lands()
    {
        Begin(new Flying(), Stretch.Flight);
        Play("key F3 .1\n wait .2");
        // F3 alone doesn't lift him off the ground; he is held by the flight only after the steps
        // that follow.
        Assert.False(who.IsHeld);
        Play("key W .6\n wait .3\n mouse 0 -200 .3");
        float from = Place.Y;
        Tap(KeyCode.W, 1.5f);
        Assert.True(who.IsHeld && Place.Y > from + 1.5f, $"is at {Place}");
        from = Place.Y;
        Run(1.5f);
        // Without W he may coast a little, but has to stay within 3 m of this height and slow to
        // under 2 m/s.
        Assert.Equal(from, Place.Y, 3f);
        Assert.True(who.mainRigidbody.Velocity.Length() < 2);
        // all round himself, until he goes there
        Play("mouse 900 0 .3");
        // The mouse turns the camera and leaves the body behind by more than 45 degrees; W then
        // brings the body round to within 10.
        Assert.True(FacesAside() > 45);
        Tap(KeyCode.W, .6f);
        Assert.True(FacesAside() < 10);
        Devices.Press(KeyCode.C);
        RunUntil(() => who.playerOnGround, 6);
        Devices.Release(KeyCode.C);
        Run(.3f);
        Assert.False(who.IsHeld || who.flyModeActive);
        // After this call F3 must no longer start the flight, which the last check confirms.
        who.Get<flySystem>().setOriginalFlyModeEnabledState();
        Play("key F3 .1\n wait .2");
        Assert.False(who.flyModeActive);

        float FacesAside() => Vector3.Angle(who.Transform.Forward, who.playerCameraTransform.Forward);
    }

    [Fact]
    public void Nobody_hangs_on_a_post_that_he_has_fallen_onto()
    {
        Begin(new Jetpack(), Stretch.Jetpack);
        // the stand that it hung on
        var post = corner.ToWorldPoint(Trail.Spot(Stretch.Jetpack).Place + new Vector3(0, 0, 1.8f));
        // From 19 m above the post he reaches free fall, so the landing has to hurt him and leave
        // him on the ground instead of hanging.
        who.Transform.Position = post + new Vector3(0, 19, 0);
        RunUntil(() => who.Get<freeFallCharacterActivator>().freeFallActive, 2);
        Run(4);
        Assert.True(who.Get<health>().healthAmount < 100 && who.playerOnGround, $"has {who.Get<health>().healthAmount} and is at {who.Transform.Position}");
    }
}
