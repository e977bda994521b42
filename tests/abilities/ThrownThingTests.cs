/*
 * Follows thrown things from the hand or from a given speed to what they hit. Ball launches a body
 * that carries launchedObjects, and Target and Wall are what it meets; damage is read from the
 * target's health. The last test has a throwObjectTrayectorySystem compute the arc and measures
 * how near the stone comes to the place looked at.
 */
namespace HollowHunt.Tests;

public class ThrownThingTests : SceneTest
{
    readonly SceneObject thrower = new("Thrower");

    /// <summary>
    /// The thrower is named before the ball enters the scene, and the speed is given once its body
    /// is there.
    /// </summary>
    SceneObject Ball(Vector3 from, Vector3 speed)
    {
        launchedObjects flight = new();
        flight.setCurrentPlayer(thrower);
        var ball = Add(new("Ball")
        {
            Position = from, Parts = [new Body { UseGravity = false }, new SphereCollider { Radius = .1f, Material = new() { Bounce = .5f } }, flight]
        });
        ball.Get<Body>().Velocity = speed;
        return ball;
    }

    static health Target(Vector3 place)
    {
        health life = new() { objectIsCharacter = false };
        Add(new("Target") { Position = place, Parts = [new BoxCollider { Size = new(1) }, life] });
        return life;
    }

    static void Wall(Vector3 place) => Add(new("Wall") { Position = place, Parts = [new BoxCollider { Size = new(1) }] });

    /// <summary>
    /// At a speed of 12 the hit takes about 12 and leaves 88. The launchedObjects component is gone
    /// after it, so the same ball at the same speed does no more harm.
    /// </summary>
    [Fact]
    public void A_thrown_thing_hurts_as_much_as_it_is_fast_and_only_once()
    {
        var life = Target(new(0, 0, 2));
        var ball = Ball(default, new(0, 0, 12));
        Run(.5f);
        Assert.InRange(life.healthAmount, 87.5f, 88.5f);
        Assert.Null(ball.Get<launchedObjects>());

        ball.Get<Body>().Velocity = new(0, 0, 12);
        Run(.5f);
        Assert.InRange(life.healthAmount, 87.5f, 88.5f);
    }

    /// <summary>
    /// The way back from the wall to the target is 2.8 m. The slow ball returns at 1 m/s or less
    /// and needs longer than the second in which it is dangerous.
    /// </summary>
    [Theory]
    [InlineData(16, true)]
    [InlineData(2, false)]
    public void Off_a_wall_it_is_dangerous_for_a_second(float speed, bool hurts)
    {
        Wall(new(0, 0, 2));
        var life = Target(new(0, 0, -2));
        Ball(default, new(0, 0, speed));
        Run(8);
        Assert.Equal(hurts, life.healthAmount < 100);
    }

    /// <summary>Near and far, up and down, and past somebody's own body.</summary>
    [Fact]
    public void Somebody_throws_things_on_an_arc_to_where_he_looks()
    {
        foreach (var place in (Vector3[])[new(0, 0, 5), new(3, 2, 12), new(-2, -1, 25)]) Wall(place);
        Transform eyes = new SceneObject("Eyes") { Position = new(0, 1.6f, -.5f) }.Transform;
        // Stays out of the scene, as the model from which the arm makes the stones it throws.
        SceneObject stone = new("Stone") { Parts = [new Body(), new SphereCollider { Radius = .05f }] };
        throwObjectTrayectorySystem arm = new()
        {
            objectToThrow = stone, mainCameraTransform = eyes, playerCameraGameObject = eyes, layerToCheckThrowObject = 1, addLaunchObjectComponent = true
        };
        var body = KitCharacter.Make("Somebody", others: [arm, new CapsuleCollider { Height = 1.8f, Radius = .3f, Center = new(0, .9f, 0) }]);
        (arm.playerControllerGameObject, arm.playerCollider) = (arm.SceneObject, arm.Get<Collider>());
        // There is no ground here, so the controller is switched off to keep the character in
        // place.
        arm.Get<playerController>().Enabled = false;
        // This point lies inside the capsule of the body, so a stone has to leave through the
        // thrower's own collider.
        arm.SceneObject.Add(new SceneObject("Hand") { Position = new(0, 1.4f, .1f) });
        arm.throwPosition = arm.Transform.Find("Hand");
        Add(eyes.SceneObject);
        Add(body);
        RunFrame();

        // These places lie on the near faces of the walls, half a metre before their centres.
        foreach (var place in (Vector3[])[new(0, .4f, 4.5f), new(3, 2.2f, 11.5f), new(-2, -.8f, 24.5f)])
        {
            eyes.Rotation = Quaternion.Look(place - eyes.Position);
            arm.inputInstantiateObject();
            var thrown = arm.currentObjectToThrow;
            Run(.2f);
            // Until it is thrown, the stone has to stay in the hand.
            Assert.True(Vector3.Distance(thrown.Transform.Position, arm.throwPosition.Position) < .01f);
            arm.inputCalculateThrowDirection();
            arm.inputThrowObject();
            float nearest = float.PositiveInfinity;
            for (int i = 0; i < 100; i++)
            {
                RunFrame();
                // Keeps the nearest approach, since the stone flies on or bounces off afterwards.
                nearest = MathF.Min(nearest, Vector3.Distance(thrown.Transform.Position, place));
            }
            Assert.True(nearest < .35f, $"{nearest} m from {place}");
            // The body is passed through for the throw alone; later the two must collide again.
            Assert.False(Physics.Ignores(thrown.Get<Collider>(), arm.playerCollider));
        }
    }
}
