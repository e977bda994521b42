/*
 * Builds a machine that throws a ball, and keeps that ball in play. Put sets up the dish, the
 * pipe, the thrower and a ball that can be carried off. From then on OnPhysicsStep checks in the
 * machine's own space whether the ball lies free in the dish, counts how long, and at last moves
 * it to the muzzle and sends it flying. The step reads ball without a check, so whoever makes a
 * thrower must set it before physics runs.
 */
namespace HollowHunt;

/// <summary>Throws a ball over the wall, and again for whoever brings it back between his teeth.</summary>
public class BallThrower : Behaviour
{
    /// <summary>Seconds that the ball lies in the dish, and metres a second up and ahead.</summary>
    const float Waits = .8f, Up = 7.2f, Ahead = 2.2f;

    /// <summary>
    /// Metres. Dish is the rim that is built as well as the limit for a ball that counts as
    /// brought, so the two change together.
    /// </summary>
    const float Radius = .065f, Dish = .55f, Muzzle = .95f;

    static readonly Material red = new() { Surface = SurfaceKind.Plain, Color = new(.7f, .08f, .06f), Shine = .4f },
        tin = new() { Surface = SurfaceKind.Metal, Color = new(.36f, .42f, .4f), Wear = .4f };

    static readonly Sound pops = new("ball is thrown", () => Wave.Noise(.18f, 3).Low(900).Struck(.07f).With(Wave.Tone(.2f, t => 190 - 300 * t).Struck(.1f), .8f)
        .Loud(-20).Samples);

    public SceneObject ball;

    /// <summary>
    /// Seconds without a break: a step in which the ball is held or outside sets it back to 0.
    /// </summary>
    float lies;

    /// <param name="at">The wall lies ahead.</param>
    public static void Put(Site at)
    {
        at.Prepare(pops).Tube(tin, default, new(0, .06f, 0), Dish, sides: 24).Tube(Stuffs.Dark, new(0, .05f, 0), new(0, .065f, 0), Dish - .06f, sides: 24)
            .Tube(tin, new(0, .06f, .62f), new(0, .6f, .62f), .1f, sides: 12).Tube(tin, new(0, .55f, .62f), new(0, Muzzle, .8f), .09f, sides: 12)
            .Solid(new(0, .4f, .66f), new(.24f, .8f, .3f), Ground.Metal);
        BallThrower thrower = new();
        at.Put(new("Ball thrower") { thrower });

        SphereCollider near = new() { IsTrigger = true, Radius = .9f };
        thrower.ball = at.At(0, .3f, 0).Moving("Ball", static own => own.Ball(red, default, new(Radius * 2), 16), new Body { Mass = .3f, AngularDrag = 3 },
            new SphereCollider { Radius = Radius }, new SceneObject("Reach") { Layer = GameLayers.Usable, Parts = [near] });
        thrower.ball.CanBeTaken(Crate.Thing.Sounds.Hit);
        thrower.ball.Add(new grabPhysicalObjectSystem
        {
            grabObjectTrigger = near, layerForUsers = 1 << GameLayers.Characters, colliderScale = new(Radius * 2), canBeGrabbedOnGenericMode = true,
        });
    }

    protected override void OnPhysicsStep()
    {
        var place = Transform.ToLocalPoint(ball.Transform.Position);
        // Height is left out of the distance: a ball at (.3, .1, .4) is .5 from the middle and
        // counts, but one at height .5 or above is still passing over.
        bool isBrought = place.WithY(0).Length() < Dish && place.Y < .5f && ball.Get<grabPhysicalObjectSystem>() is { objectGrabed: false };
        lies = isBrought ? lies + Time.FrameTime : 0;
        if (lies < Waits) return;

        lies = 0;
        Sounds.PlayAt(pops, Transform.Position, nearDistance: 2, farDistance: 30);
        ball.Transform.Position = Transform.ToWorldPoint(new(0, Muzzle + .1f, .85f));
        // Replaces the speed instead of adding to it, so that the way the ball landed doesn't
        // matter. The rotation turns the throw to wherever the machine faces.
        ball.Get<Body>().Velocity = Transform.Rotation * new Vector3(Chance.Range(-.5f, .6f), Up, Ahead);
    }
}
