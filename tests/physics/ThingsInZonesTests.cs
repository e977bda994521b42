/*
 * Follows one crate as a player carries it into and out of a gravity zone, and checks its weight
 * after each way of letting go. The constructor sets up floor, ceiling and player; the test adds
 * the zone and the crate. Take and Go bring player and crate to a place, and AssertWeight measures
 * the fall there. A positive weight pulls down, 0 floats and a negative one rises.
 */
namespace HollowHunt.Tests;

/// <summary>What is carried, dropped and thrown where gravity is another one.</summary>
public class ThingsInZonesTests : SceneTest
{
    static readonly Vector3 inside = new(0, .1f, 9), outside = new(0, .1f, -8);

    readonly playerController who = new();
    readonly Body crate = new() { Mass = 4 };
    readonly grabObjects hands;

    public ThingsInZonesTests()
    {
        Add(new("Floor") { new BoxCollider { Size = new(60, 1, 60), Center = new(0, -.5f, 0) } });
        Add(new("Ceiling") { new BoxCollider { Size = new(12, 1, 12), Center = new(0, 5.5f, 10) } });
        Add(PlayerTemplate.Make(who, true, new WallWalking(), new Carrying()));
        hands = who.Get<grabObjects>();
    }

    /// <summary>
    /// The crate starts at rest at height 2.5, with room above and below. After .3 seconds a weight
    /// of 9.8 gives a speed of about -2.94, -9.8 gives 2.94 and 0 gives none, so the tolerance of
    /// .4 cannot mix them up.
    /// </summary>
    void AssertWeight(float falls, string when)
    {
        crate.Velocity = default;
        crate.Position = crate.Position.WithY(2.5f);
        Run(.3f);
        Assert.True(MathF.Abs(crate.Velocity.Y + falls * .3f) < .4f, $"{when}: {crate.Velocity} at {crate.Position}, weight {crate.UseGravity}");
    }

    void Take()
    {
        who.Transform.Position = crate.Position.WithY(.1f) - new Vector3(0, 0, 1.2f);
        Run(.2f);
        hands.grabCurrenObject(crate.SceneObject);
        Run(1);
        Assert.Equal(crate.SceneObject, hands.objectHeld);
    }

    void Go(Vector3 place)
    {
        var by = place - who.Transform.Position;
        who.Transform.Position = place;
        // The player is moved in one leap, and a crate that physics carries would be left behind,
        // so it is shifted by the same way. A kinematic one is not touched.
        if (!crate.IsKinematic) crate.Position += by;
        Run(.5f);
    }

    [Theory, InlineData("floats in a room", 0, false), InlineData("floats in a room", 0, true), InlineData("turns in a room", -9.8f, false),
        InlineData("turns in a room", -9.8f, true), InlineData("turns", -9.8f, false), InlineData("turns", -9.8f, true)]
    public void A_thing_weighs_what_it_should_wherever_it_is_let_go(string kind, float falls, bool inBothHands)
    {
        var zone = GravityZoneTests.Make(kind);
        foreach (var rule in zone.GetAll<setGravity>())
        {
            (rule.useWithPlayer, rule.useWithAnyRigidbody) = (false, true);
            // The zone must not take the crate out of his hands, because the test wants to carry
            // it in and drop it itself.
            rule.dropObjectIfGabbed = false;
        }
        if (zone.Get<zeroGravityRoomSystem>() is { } room) room.charactersAffectedByGravity = false;
        Add(zone);
        SceneObject thing = new("Crate") { Position = new(0, .2f, -6), Parts = [crate, new BoxCollider { Size = new(.4f) }] };
        Add(inBothHands ? thing.TakesBothHands(new(.4f), null) : thing.CanBeTaken(null));
        Run(.5f);

        Take();
        Go(inside);
        hands.dropObject();
        AssertWeight(falls, "dropped inside");
        crate.Position = outside;
        Run(.2f);
        AssertWeight(9.8f, "pushed out");

        crate.Position = inside;
        crate.Velocity = default;
        Run(.2f);
        AssertWeight(falls, "pushed in");
        crate.Position = new(0, 1, 9);
        Take();
        // Taken inside and let go outside, the crate must not bring the zone's gravity along.
        Go(outside);
        hands.dropObject();
        AssertWeight(9.8f, "carried out");

        Take();
        Go(inside);
        // Nobody calls dropObject this time: the death of the carrier has to free the crate and
        // leave it to the zone.
        applyDamage.killCharacter(who.SceneObject);
        Run(.1f);
        crate.Position = new(3.5f, 1, 9);
        AssertWeight(falls, "its carrier has died");
        // The crate is still inside when the zone vanishes, so it never leaves in the usual way
        // and must get its normal weight back all the same.
        zone.Destroy();
        Run(.1f);
        AssertWeight(9.8f, "the zone is gone");
    }

    [Fact]
    public void Nobody_who_sees_to_his_own_weight_is_taken_for_a_thing()
    {
        var parent = who.Transform.Parent;
        var zone = GravityZoneTests.Make("turns");
        foreach (var rule in zone.GetAll<setGravity>()) (rule.useWithPlayer, rule.useWithAnyRigidbody) = (false, true);
        Add(zone);
        who.Transform.Position = inside;
        Run(1);
        // The zone works on loose bodies but not on players. He has a body too, yet he must stay
        // on the floor, keep his parent and not be given the component for things.
        Assert.True(who.playerOnGround && who.Transform.Parent == parent && who.Get<artificialObjectGravity>() == null);
    }
}
