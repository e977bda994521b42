/*
 * Tests how playerController carries speed that comes from outside: pushes, blasts, moving
 * platforms and heavy bodies. Start puts the one controller, as a player or as an AI hunter, on a
 * large floor and lets it settle. The tests then apply a speed and compare the distance covered
 * with what that speed would give, so the ranges are narrow on purpose.
 */
namespace HollowHunt.Tests;

/// <summary>What others give a player on his feet: he goes on with it, and the ground brakes him.</summary>
public class MomentumTests : SceneTest
{
    readonly playerController who = new();

    Vector3 Place => who.Transform.Position;

    void Start(bool byAI = false)
    {
        Add(new("Floor") { new BoxCollider { Size = new(100, 1, 100), Center = new(0, -.5f, 0) } });
        if (byAI)
        {
            who.usedByAI = true;
            Add(Controls.Manager());
            Add(CharacterTemplate.Make("Hunter", Bestiary.Monsters[0], who));
        }
        else Add(PlayerTemplate.Make(who, fromBehind: true));
        Run(.5f);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_push_carries_on_and_dies_away(bool byAI)
    {
        Start(byAI);
        who.externalForce(new(6, 0, 0));
        Run(.1f);
        // Unbraked, a speed of 6 would give .6 after a tenth of a second; at rest he must have
        // gone at least .9 but no more than 2.
        Assert.InRange(Place.X, .3f, .7f);
        Run(1);
        float stopped = Place.X;
        Assert.InRange(stopped, .9f, 2);
        Run(1);
        Assert.Equal(stopped, Place.X, .02f);
    }

    [Fact]
    public void A_blast_from_below_throws_somebody_off_his_feet_and_he_flies_on()
    {
        Start();
        who.mainRigidbody.AddForce(new(0, 5, 5), ForceMode.VelocityChange);
        RunUntil(() => !who.playerOnGround, .1f);
        Run(.8f);
        // In the air nothing brakes him, so a speed of 5 for .8 seconds takes him about 4 ahead.
        Assert.InRange(Place.Z, 3.5f, 4.5f);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Whoever_jumps_off_something_fast_goes_on_with_it(bool hangsOnIt)
    {
        Belt belt = new();
        var platform = Add(new("Platform") { Position = new(0, .5f, -40), Parts = [new BoxCollider { Size = new(3, 1, 3) }, belt] });
        // Without a Body the belt moves its transform and the player hangs on it as a child; with
        // a kinematic one, physics moves it and he merely stands on it.
        if (!hangsOnIt) platform.Add(new Body { IsKinematic = true });
        Start();
        // The top of the platform is at height 1. The belt stands still until he has landed on it.
        who.Transform.Position = new(0, 1.02f, -40);
        Run(.2f);
        if (hangsOnIt) who.setPlayerAndCameraParent(belt.Transform);
        belt.Speed = 8;
        Run(1);
        Assert.True(who.playerOnGround);
        who.inputJump();
        RunUntil(() => !who.playerOnGround);
        if (hangsOnIt) who.setPlayerAndCameraParent(null);
        // The belt stops once he is in the air, so the distance can only come from his own speed:
        // 8 for half a second is 4.
        belt.Speed = 0;
        float from = Place.Z;
        Run(.5f);
        Assert.InRange(Place.Z - from, 3.6f, 4.4f);
    }

    [Fact]
    public void Something_heavy_that_hits_him_takes_him_along_and_a_wall_does_not_throw_him_back()
    {
        Start();
        // Without gravity and rotation the cart floats .2 above the floor and comes on straight,
        // without friction or tipping over.
        Body cart = new() { Mass = 900, UseGravity = false, Locks = Locks.Rotation };
        Add(new("Cart") { Position = new(-2, 1, 0), Parts = [new BoxCollider { Size = new(1, 1.6f, 1) }, cart] });
        cart.Velocity = new(5, 0, 0);
        RunUntil(() => Place.X > .2f, 1);
        // The cart stops as soon as he moves, so whatever he covers afterwards is speed that he
        // has taken over.
        cart.Velocity = Vector3.Zero;
        float from = Place.X;
        Run(1);
        Assert.InRange(Place.X - from, .3f, 2);

        // The near face of the wall is 1.5 ahead of him. He runs against it, and after the stick
        // is released he must stay where he is.
        Add(new("Wall") { Position = Place + new Vector3(0, 1, 2), Parts = [new BoxCollider { Size = new(4, 2, 1) }] });
        who.playerInput.overrideInputValues(0, 1, true);
        Run(1.5f);
        from = Place.Z;
        who.playerInput.overrideInputValues(0, 0, true);
        Run(.5f);
        Assert.Equal(from, Place.Z, .05f);
    }

    /// <summary>Goes northwards with whoever stands on it.</summary>
    class Belt : Behaviour
    {
        public float Speed;

        Vector3 Next => Transform.Position + new Vector3(0, 0, Speed * Time.FrameTime);

        protected override void OnPhysicsStep() => Get<Body>()?.MovePosition(Next);

        protected override void OnFrame()
        {
            // Only one of the two methods moves the belt: this one without a Body, the physics
            // step with one.
            if (Get<Body>() == null) Transform.Position = Next;
        }
    }
}
