/*
 * Lets a player walk on walls, ceilings and outer edges, and checks that he gets round, ends where
 * he began and never sees the view jerk. Start puts the place and the player into the scene and
 * fetches gravity, so it has to run before GoRound or any call on gravity. Room builds a tunnel
 * that may turn while it is walked in. Positions and directions are compared in the local space of
 * the place, so its own turning does not count as movement of the player.
 */
namespace HollowHunt.Tests;

public class WalkingRoundTests : SceneTest
{
    const float Size = 7;

    readonly playerController who = new();
    gravitySystem gravity;

    /// <summary>Turns about its X axis, so many degrees a second.</summary>
    sealed class Turning : Behaviour
    {
        public float Speed;

        /// <summary>
        /// The new turn is multiplied from the left, so it goes about the world's X axis. The room
        /// turns about nothing else, which keeps that axis equal to its own.
        /// </summary>
        protected override void OnPhysicsStep() => Get<Body>().MoveRotation(Quaternion.About(Vector3.UnitX, Speed * Time.FrameTime) * Get<Body>().Rotation);
    }

    void Start(Vector3 at, SceneObject place, bool fromWithin = false)
    {
        Add(place);
        var player = PlayerTemplate.Make(who, !fromWithin, new WallWalking());
        player.Transform.Position = at;
        Add(player);
        gravity = who.SceneObject.Get<gravitySystem>();
        // Half a second to drop the last few centimetres and find the ground, without which the
        // walk has no valid beginning.
        Run(.5f);
        Assert.True(who.playerOnGround);
    }

    static SceneObject Room(float speed)
    {
        SceneObject room = new("Room") { Tag = "moving", Parts = [new Body { IsKinematic = true }, new Turning { Speed = speed }] };
        for (int side = 0; side < 4; side++)
        {
            bool level = side % 2 == 0;
            // Gives -4 for floor and back wall and 4 for ceiling and front wall. The slabs are 1
            // thick, so their inner faces lie at 3.5, which is Size / 2. They are Size + 2 long,
            // so they overlap in the corners and leave no gap.
            float way = (Size + 1) / 2 * (side < 2 ? -1 : 1);
            room.Add(new BoxCollider { Center = level ? new(0, way, 0) : new(0, 0, way), Size = level ? new(6, 1, Size + 2) : new(6, Size + 2, 1) });
        }
        return room;
    }

    /// <summary>Goes on until as many sides have been below the feet, and then to the spot where the way began.</summary>
    void GoRound(Transform place, int sides)
    {
        gravity.setCircumnavigateSurfaceState(true);
        RunFrame();
        var start = place.ToLocalPoint(who.Transform.Position);
        who.playerInput.overrideInputValues(0, 1, true);

        int walked = 0;
        Vector3 side = place.ToLocalDirection(who.Transform.Up), seen = who.playerCameraGameObject.Transform.Up;
        RunUntil(() =>
        {
            var up = place.ToLocalDirection(who.Transform.Up);
            // Past 80 degrees the next side counts as reached. Its direction is rounded to the
            // nearest axis, for example (0, .17, -.98) to (0, 0, -1), so the next side is measured
            // from a true face and not from the moment of crossing.
            if (Vector3.Angle(up, side) > 80) (walked, side) = (walked + 1, Vector3.Normalize(new(0, MathF.Round(up.Y), MathF.Round(up.Z))));
            var now = who.playerCameraGameObject.Transform.Up;
            // The condition doubles as the check of the view: at each call it compares the camera
            // with what the previous call saw.
            Assert.True(Vector3.Angle(seen, now) < 5, $"the view jerks by {Vector3.Angle(seen, now)} degrees");
            seen = now;
            // The last side counted is the first one again, entered from its back edge, so he
            // still has to walk on past the starting Z.
            return walked == sides && place.ToLocalPoint(who.Transform.Position).Z > start.Z;
        }, 25);

        who.playerInput.overrideInputValues(0, 0, true);
        // Lets him come to a stop and the body straighten up before the end is compared.
        Run(3);
        var end = place.ToLocalPoint(who.Transform.Position);
        Assert.True(Vector3.Distance(start, end) < 1.2f && who.playerOnGround, $"{start} to {end}, on ground: {who.playerOnGround}");
        // The distance alone would not tell which way he stands; his up must also agree with that
        // of the place as it is turned now.
        Assert.InRange(Vector3.Angle(who.Transform.Up, place.Up), 0, 1);
    }

    [Theory, InlineData(0, false), InlineData(12, false), InlineData(-12, false), InlineData(0, true), InlineData(12, true)]
    public void One_walks_all_round_a_room_that_turns_and_comes_back_to_the_same_spot(float speed, bool fromWithin)
    {
        var room = Room(speed);
        Start(new(0, -Size / 2 + .05f, 0), room, fromWithin);
        gravity.setCheckSurfaceInFrontState(true);
        GoRound(room.Transform, 4);
    }

    [Fact]
    public void One_walks_over_the_edges_of_a_block_and_round_it()
    {
        SceneObject block = new("Block") { Tag = "sphere", Parts = [new BoxCollider { Size = new(6, 5, 5) }] };
        // The block's top is at 2.5, so the feet start .05 above it, as they do in the room.
        Start(new(0, 2.55f, 0), block);
        gravity.setCheckSurfaceBelowLedgeState(true);
        GoRound(block.Transform, 4);
    }

    [Theory, InlineData(0), InlineData(20)]
    public void Whoever_turns_to_the_wall_in_a_corner_stands_on_it_though_the_room_turns(float speed)
    {
        var room = Room(speed);
        // Puts him .4 in front of the wall, whose inner face is at 3.5.
        Start(new(0, -Size / 2 + .05f, Size / 2 - .4f), room);
        gravity.setCircumnavigateSurfaceState(true);
        Run(.2f);
        // The room's forward points at that wall, so the opposite direction is up for somebody
        // standing on it. It is handed over once, while the room goes on turning.
        gravity.changeGravityDirectionDirectly(-room.Transform.Forward, false);
        var eyes = who.mainCameraTransform;
        for (int i = 0; i < 90; i++)
        {
            var (place, up) = (eyes.Position, eyes.Up);
            RunFrame();
            // A quarter turn at less than 5 degrees a frame has to be spread over more than 18
            // frames.
            Assert.True(Vector3.Angle(up, eyes.Up) < 5 && Vector3.Distance(place, eyes.Position) < .3f,
                $"the view jerks by {Vector3.Angle(up, eyes.Up)} degrees and {Vector3.Distance(place, eyes.Position)} m");
        }
        Assert.InRange(Vector3.Angle(who.Transform.Up, -room.Transform.Forward), 0, 2.5f);
        // The position is that of the feet, so standing on the wall means a local Z of 3.5.
        Assert.Equal(Size / 2, room.Transform.ToLocalPoint(who.Transform.Position).Z, .1f);
        Assert.True(who.playerOnGround);
    }
}
