/*
 * Gives tests a physical body that walks by a wished direction, either a given function or the
 * movement input of an AINavMesh. Each physics step turns the wish into a velocity, keeps the feet
 * at ground height and reports back to the navigation whether there is ground.
 */
namespace HollowHunt.Tests;

/// <summary>A body that goes where it wants, as far as walls and other bodies let it.</summary>
sealed class Walker : Behaviour
{
    const float Step = .3f;

    public float Speed = 4;
    /// <summary>A direction as long as the share of its speed.</summary>
    public Func<Vector3> Wish;

    public static SceneObject Make(Vector3 position, params Component[] others)
    {
        playerController controller = new() { usedByAI = true };
        NavAgent agent = new() { Speed = 1 };
        AINavMesh navigation = new() { agent = agent, playerControllerManager = controller, minDistanceToEnemy = 1 };
        // The input is read anew at each physics step, so the walker follows whatever the
        // navigation decides later.
        var walker = Make(position, () => navigation.AIMoveInput.moveInput);
        foreach (var part in (Component[])[controller, agent, navigation, .. others]) walker.Add(part);
        return walker;
    }

    public static SceneObject Make(Vector3 position, Func<Vector3> wish) =>
        new("Walker")
        {
            Position = position,
            Parts =
            [
                new Body { Locks = Locks.Rotation, UseGravity = false },
                new CapsuleCollider
                {
                    Radius = .35f, Height = 1.8f - Step, Center = new(0, (1.8f + Step) / 2, 0),
                    Material = new() { Friction = 0, FrictionCombine = Combine.Minimum }
                },
                new Walker { Wish = wish },
            ],
        };

    protected override void OnPhysicsStep()
    {
        var body = Get<Body>();
        var velocity = Vector3.MoveTowards(body.Velocity.WithY(0), Wish().ClampLength(1) * Speed, 20 * Time.FrameTime);
        // The ray starts 1 m above the feet and ends .6 m below them, so going down a step still
        // counts as being on the ground.
        bool onGround = Physics.Ray(Transform.Position + Vector3.Up, Vector3.Down, out var ground, 1 + Step * 2, triggers: false);
        if (Get<AINavMesh>() is { } navigation) navigation.onGround = onGround;
        // The height error is closed at ten times its size per second: ground .2 m higher gives 2
        // m/s upward. Without ground the body falls, as its own gravity is off.
        velocity.Y = onGround ? (ground.Point.Y - Transform.Position.Y) * 10 : body.Velocity.Y - 9.81f * Time.FrameTime;
        body.Velocity = velocity;
        // A body almost at rest has no usable direction to look in, so it keeps its rotation.
        if (velocity.WithY(0).Length() > .1f)
            Transform.Rotation = Quaternion.RotateTowards(Transform.Rotation, Quaternion.Look(velocity.WithY(0)), 360 * Time.FrameTime);
    }
}
