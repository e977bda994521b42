/*
 * Checks how a character's up direction is changed: by a turn onto a wall, by the rotation it
 * starts with, and by following another object. Start builds the character, connects the gravity
 * system with controller, camera, body and collider by hand and runs one frame. Options that count
 * at the start therefore have to be set on the gravity field before Start is called. The tests
 * then compare the up direction of the transform with the normals that the gravity system and the
 * controller report.
 */
namespace HollowHunt.Tests;

public class CharacterGravityTests : SceneTest
{
    readonly gravitySystem gravity = new();
    playerController controller;

    void Start(Vector3 angles = default)
    {
        var character = KitCharacter.Make("Ada", others: [gravity, new Body { UseGravity = false }, new CapsuleCollider { Center = new(0, 1, 0) }]);
        // The first child carries the components that the gravity system works with, so the
        // starting angles go there and not on the root.
        var body = character.Transform.Children[0].SceneObject;
        body.Transform.LocalAngles = angles;
        controller = body.Get<playerController>();
        controller.gravityManager = gravity;
        (gravity.playerControllerManager, gravity.playerCameraManager) = (controller, body.Get<playerComponentsManager>().mainPlayerCamera);
        gravity.playerCameraGameObject = controller.playerCameraGameObject;
        gravity.mainRigidbody = body.Get<Body>();
        gravity.playerCollider = body.Get<CapsuleCollider>();
        SceneObject model = new("Model") { Position = new(0, 1, 0) };
        body.Add(model);
        // A metre above the feet; the first test checks that this point stays in place while the
        // character turns about it.
        gravity.gravityCenter = model.Transform;
        controller.Enabled = false; // there is no ground to land on
        Add(character);
        RunFrame();
    }

    [Fact]
    public void A_character_turns_onto_a_wall_with_its_camera_and_keeps_its_pace()
    {
        Start();
        // Set by hand, since the controller is off and can't find out for itself.
        controller.playerOnGround = true;
        Vector3 wall = new(1, 0, 0);
        gravity.mainRigidbody.Velocity = new(0, 0, 3);
        // The direction given is that of the pull, so the character's up ends as its opposite, the
        // wall's normal.
        gravity.changeGravityDirectionDirectlyInvertedValue(-wall, true);
        gravity.changeGravityDirectionDirectly(-wall, false); // too late: it turns already
        Assert.True(gravity.isCharacterRotatingToSurface());

        Run(.25f);
        // The way is 90 degrees, and a value well between shows that the turn takes time and isn't
        // a jump.
        Assert.InRange(Vector3.Angle(gravity.Transform.Up, wall), 20, 70);
        // The body is held still while it turns; its pace comes back only afterwards.
        Assert.Equal(0, gravity.mainRigidbody.Velocity.Length());

        Run(.5f);
        Assert.True(gravity.Transform.Up.Same(wall) && controller.getCurrentNormal().Same(wall) && controller.currentNormal.Same(wall));
        Assert.InRange(Vector3.Angle(controller.playerCameraGameObject.Transform.Up, wall), 0, .1f);
        var middle = gravity.gravityCenter.Position;
        // Z is left out because the character moves along it again once the turn is over.
        Assert.True(new Vector3(middle.X, middle.Y, 0).Same(new(0, 1, 0)), $"{middle}"); // stayed where it was, but for the pace
        Assert.Equal(6, gravity.mainRigidbody.Velocity.Z, .1f);
        Assert.False(gravity.isUsingRegularGravity() || gravity.isCharacterRotatingToSurface());
        Assert.True(gravity.isGravityPowerActive());
    }

    [Theory, InlineData(0, 0, 1, 0), InlineData(-90, -1, 0, 0)]
    public void A_character_may_start_with_its_head_towards_the_ground(float roll, float x, float y, float z)
    {
        (gravity.startWithNewGravity, gravity.usePlayerRotation) = (true, true);
        Start(new(0, 0, roll));
        Assert.True(controller.getCurrentNormal().Same(new(x, y, z)), $"{controller.getCurrentNormal()}");
        Assert.True(gravity.Transform.Up.Same(new(x, y, z)));
    }

    [Fact]
    public void Up_can_follow_another_object_and_comes_back_to_regular_when_it_is_nearly_so()
    {
        Start();
        var ship = Add(new("Ship") { Angles = new(0, 0, 40) }).Transform;
        gravity.setUpdateCurrentNormalByExternalTransformState(true, ship, false);
        RunFrame();
        // One frame is enough: following takes over the ship's tilt of 40 degrees without a
        // gradual turn.
        Assert.True(gravity.getCurrentNormal().Same(ship.Up));

        ship.Angles = new(0, 0, .5f);
        gravity.setUpdateCurrentNormalByExternalTransformState(false, ship, false);
        RunFrame();
        // Half a degree would leave an X of about .009; the comparison is exact, so the normal
        // must have gone to straight up and not just stayed near it.
        Assert.Equal(Vector3.UnitY, controller.currentNormal);
    }
}
