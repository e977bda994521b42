/*
 * Checks how the view passes from one player camera to another when the player takes over a second
 * character 6 m away. The constructor builds both and puts the second rig to rest; Change hands
 * over the pose of the first eye and then swaps which rig is live. One test follows the flight
 * frame by frame, the other cuts it short in several ways, and both want the second camera back in
 * its place in its own rig.
 */
namespace HollowHunt.Tests;

/// <summary>The player becomes another character, and the view goes with him.</summary>
public class HandOverTests : SceneTest
{
    readonly playerCamera first, second;

    public HandOverTests()
    {
        foreach (var part in Duel.Build()) Add(part);
        first = Scenes.Find<playerCamera>();
        var other = PlayerTemplate.Make(fromBehind: true);
        other.Transform.Position = new(6, 0, 0);
        second = other.GetBelow<playerCamera>();
        Add(other);
        second.enableAICamera();
        (second.adjustCameraToPreviousCharacterDirectionActive, second.useSmoothCameraTransitionBetweenCharacters) = (true, true);
        second.smoothCameraTransitionBetweenCharactersSpeed = 8;
        Run(1);
    }

    /// <summary>
    /// The listener has to go with the camera, so that the player hears from where he sees.
    /// </summary>
    static bool Sees(playerCamera rig) => rig.mainCamera.Enabled && rig.mainCamera.Get<SoundListener>().Enabled;

    void Change()
    {
        var eye = first.mainCamera.Transform;
        // The pose is read while the first still has the view, for the second camera's flight
        // begins there.
        second.setPreviousCharacterControl(first.playerControllerManager.SceneObject, eye.Position, eye.Rotation, false);
        first.enableAICamera();
        second.disableAICamera();
    }

    [Fact]
    public void The_view_flies_over_without_a_jump_and_looks_the_same_way()
    {
        Assert.True(Sees(first) && !Sees(second));
        // Turned away from where the second looks, or the check for the same direction would prove
        // little.
        first.playerCameraTransform.Turn(Vector3.UnitY, 70);
        RunFrame();
        // The first distance is measured from the old camera, so the swap itself may not jump
        // either.
        var at = first.mainCamera.Transform.Position;
        Change();
        Assert.True(!Sees(first) && Sees(second));
        for (int i = 0; i < 90; i++)
        {
            RunFrame();
            var now = second.mainCamera.Transform.Position;
            Assert.True(Vector3.Distance(at, now) < .4f, $"jumps by {Vector3.Distance(at, now)} metres in frame {i}");
            at = now;
        }
        Assert.Equal(default, second.mainCamera.Transform.LocalPosition);
        Assert.True(Vector3.Angle(first.playerCameraTransform.Forward, second.playerCameraTransform.Forward) < 1);
        Assert.True(second.cameraCanBeUsed && second.cameraCanRotate);
        Assert.Equal("Third Person", second.currentStateName);
    }

    [Theory]
    [InlineData("without speed"), InlineData("and back at once"), InlineData("dies"), InlineData("is switched off")]
    public void However_the_flight_ends_the_camera_is_in_its_place(string how)
    {
        if (how == "without speed") second.smoothCameraTransitionBetweenCharactersSpeed = 0;
        Change();
        Run(.1f);
        switch (how)
        {
            case "and back at once":
                second.enableAICamera();
                first.disableAICamera();
                Assert.True(Sees(first) && !Sees(second));
                break;
            case "dies":
                applyDamage.killCharacter(second.playerControllerManager.SceneObject);
                Run(1.5f);
                break;
            case "is switched off":
                // Off and on with no frame in between, and the place is checked straight after, so
                // the switching itself must end the flight.
                second.SceneObject.Active = false;
                second.SceneObject.Active = true;
                break;
        }
        Assert.Equal(default, second.mainCamera.Transform.LocalPosition);
        // the dead have no view of their own
        if (how != "dies") Assert.True(second.cameraCanBeUsed && second.cameraCanRotate);
    }
}
